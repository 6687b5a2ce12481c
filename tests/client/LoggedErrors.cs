using engine;

namespace tests;

/// <summary>What the program reports as errors until this is disposed.</summary>
public sealed class LoggedErrors : IDisposable
{
    private readonly Action<LogLevel, string> before = Log.sink;

    public LoggedErrors() => Log.sink = (level, line) => lines.AddRange(level >= LogLevel.ERROR ? [line] : []);

    public List<string> lines { get; } = [];

    public void Dispose() => Log.sink = before;
}
