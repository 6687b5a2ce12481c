using System.Diagnostics;
using Xunit;

namespace tests;

/// <summary>For explicit tests that need an environment which this process can't have.</summary>
public static class OwnProcess
{
    /// <summary>Fails with what the test has written, if it fails.</summary>
    public static void run(string method, params (string name, string value)[] environment) => run("", method, environment);

    /// <param name="before">Commands of the shell, which sets the limits of the process.</param>
    public static void run(string before, string method, params (string name, string value)[] environment)
    {
        string tests = Path.Combine(AppContext.BaseDirectory, "tests");
        var start = new ProcessStartInfo("bash", ["-c", $"{before} exec '{tests}' -noColor -method '*.{method}' -explicit only"])
        {
            RedirectStandardOutput = true,
        };
        foreach ((string name, string value) in environment)
        {
            start.Environment[name] = value;
        }
        using Process process = Process.Start(start)!;
        string output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Assert.True(process.ExitCode == 0 && output.Contains("Total: 1,"), output);
    }
}
