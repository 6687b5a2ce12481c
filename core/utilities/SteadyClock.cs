using System.Diagnostics;
using System.Runtime.InteropServices;

namespace core;

/// <summary>
/// Only goes forward, also while the computer sleeps: what waits for other people or for a date goes on meanwhile. On Linux and
/// macOS <see cref="Stopwatch"/> leaves that time out.
/// </summary>
public static class SteadyClock
{
    // clock ids of the C library
    private const int LINUX_BOOTTIME = 7;
    private const int MACOS_MONOTONIC = 6;

    [StructLayout(LayoutKind.Sequential)]
    private struct TimeSpec
    {
        public nint seconds;
        public nint nanoseconds;
    }

    /// <summary>Since a moment that is the same during a run.</summary>
    public static TimeSpan elapsed()
    {
        int id = OperatingSystem.IsLinux() ? LINUX_BOOTTIME : OperatingSystem.IsMacOS() ? MACOS_MONOTONIC : -1;
        return id >= 0 && clock_gettime(id, out TimeSpec time) == 0
            ? new TimeSpan(time.seconds * TimeSpan.TicksPerSecond + time.nanoseconds / TimeSpan.NanosecondsPerTick)
            : Stopwatch.GetElapsedTime(0);
    }

    [DllImport("libc")]
    private static extern int clock_gettime(int id, out TimeSpec time);
}
