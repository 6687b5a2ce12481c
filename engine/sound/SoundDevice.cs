using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace engine;

/// <summary>The machine's loudspeakers. Without them the game is silent and otherwise the same.</summary>
public static unsafe class SoundDevice
{
    private const int SAMPLE_BITS = 32;
    private const int EARS = 2;

    internal static Mixer mixer { get; } = new();

    /// <summary>Answered when the device has.</summary>
    internal static Task<bool> isThere { get; private set; } = Task.FromResult(false);

    /// <summary>Looks for a device on another thread, since some take long to answer.</summary>
    public static void open()
    {
        isThere = Task.Run(start);
        Application.paused.add(isPaused => mixer.isPaused = isPaused);
        Application.quitting.add(close);
    }

    private static bool start()
    {
        hushLibraries();
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.warning("there is no sound device: the game is silent");
            return false;
        }
        AudioStream stream = Raylib.LoadAudioStream(Mixer.FRAMES_PER_SECOND, SAMPLE_BITS, EARS);
        Raylib.SetAudioStreamCallback(stream, &fetch);
        Raylib.PlayAudioStream(stream);
        return true;
    }

    /// <summary>A missing device is one line of ours instead of forty of theirs.</summary>
    private static void hushLibraries()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out IntPtr alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out IntPtr setHandler))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&ignore);
        }
    }

    private static void close()
    {
        if (isThere is { IsCompletedSuccessfully: true, Result: true })
        {
            isThere = Task.FromResult(false);
            Raylib.CloseAudioDevice();
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void ignore() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void fetch(void* samples, uint frames) => mixer.fill(new Span<float>(samples, (int)frames * EARS));
}
