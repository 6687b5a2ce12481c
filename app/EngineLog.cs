using engine;

namespace app;

/// <summary>Writes the lines of the game's rules and services into the engine's log.</summary>
public sealed class EngineLog : core.LogSink
{
    public void log(string line) => Log.info(line);
    public void warning(string line) => Log.warning(line);
    public void error(string line) => Log.error(line);
    public void exception(Exception exception) => Log.exception(exception);
}
