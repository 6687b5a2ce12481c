namespace core;

/// <summary>Where log lines go; the program hands in the engine's log, a test its own.</summary>
public interface LogSink
{
    void log(string line);
    void warning(string line);
    void error(string line);
    void exception(Exception exception);
}
