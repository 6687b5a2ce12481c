namespace engine;

public enum LogLevel { INFO, WARNING, ERROR, EXCEPTION }

/// <summary>Where the engine and, through it, the whole program writes its lines. Any thread may write.</summary>
public static class Log
{
    private static readonly Lock GATE = new();

    /// <summary>Receives every line; the console unless the program or a test puts something else in its place.</summary>
    public static Action<LogLevel, string> sink { get; set; } = writeToConsole;

    public static void info(string line) => write(LogLevel.INFO, line);
    public static void warning(string line) => write(LogLevel.WARNING, line);
    public static void error(string line) => write(LogLevel.ERROR, line);
    public static void exception(Exception exception) => write(LogLevel.EXCEPTION, exception.ToString());

    private static void write(LogLevel level, string line)
    {
        lock (GATE)
        {
            sink(level, line);
        }
    }

    /// <summary>A full disk or a closed terminal takes the line, never the game.</summary>
    private static void writeToConsole(LogLevel level, string line)
    {
        try
        {
            (level == LogLevel.INFO ? Console.Out : Console.Error).WriteLine($"{level} {line}");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // there is nowhere left to say so
        }
    }
}
