using core;
using engine;

namespace tests;

/// <summary>Collects what a player should never find in the log: errors and exceptions of engine and game.</summary>
public sealed class ErrorLog : IDisposable
{
    private readonly Action<LogLevel, string> sinkBefore = Log.sink;
    private readonly LogSink? gameSinkBefore = Logger.sink;

    public ErrorLog()
    {
        Logger.sink = new app.EngineLog();
        Log.sink = (level, line) =>
        {
            if (level >= LogLevel.ERROR)
            {
                lines.Add(line);
            }
        };
    }

    public List<string> lines { get; } = [];

    public void Dispose() => (Log.sink, Logger.sink) = (sinkBefore, gameSinkBefore);
}
