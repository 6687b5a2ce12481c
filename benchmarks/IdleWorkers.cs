using System.Diagnostics;

/// <summary>Budget: all connection workers of both sides take less than 2 % of one core while nothing happens.</summary>
public static class IdleWorkers
{
    private const int MEASURED_MS = 10000;

    public static void measure()
    {
        using var link = new LocalLink();
        Thread.Sleep(1000);
        TimeSpan before = Process.GetCurrentProcess().TotalProcessorTime;
        Thread.Sleep(MEASURED_MS);
        double used = (Process.GetCurrentProcess().TotalProcessorTime - before).TotalMilliseconds;
        Console.WriteLine(FormattableString.Invariant($"idle workers take {used / MEASURED_MS:P2} of one core"));
    }
}
