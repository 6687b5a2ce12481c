namespace core;

/// <summary>The tagged log writer that each logging class owns.</summary>
public class Logger(string tag)
{
    public const int VERBOSE = 0;
    public const int DEBUG = 1;
    public const int INFO = 2;
    public const int WARNING = 3;
    public const int ERROR = 4;

    /// <summary>Calls below this level write nothing.</summary>
    public const int LEVEL = DEBUG;

    /// <summary>Where the lines go; without one they go nowhere.</summary>
    public static LogSink? sink { get; set; }

    public virtual void v(string text) => write(VERBOSE, text);
    public virtual void v(Exception exception) => write(VERBOSE, exception);
    public virtual void d(string text) => write(DEBUG, text);
    public virtual void d(Exception exception) => write(DEBUG, exception);
    public virtual void i(string text) => write(INFO, text);
    public virtual void i(Exception exception) => write(INFO, exception);
    public virtual void w(string text) => write(WARNING, text);
    public virtual void w(Exception exception) => write(WARNING, exception);
    public virtual void e(string text) => write(ERROR, text);
    public virtual void e(Exception exception) => write(ERROR, exception);

    private void write(int level, string text)
    {
        if (LEVEL > level || sink is not { } target)
        {
            return;
        }
        string line = $"[{tag}] {text}";
        switch (level)
        {
            case WARNING:
                target.warning(line);
                break;
            case ERROR:
                target.error(line);
                break;
            default:
                target.log(line);
                break;
        }
    }

    private static void write(int level, Exception exception)
    {
        if (LEVEL <= level)
        {
            sink?.exception(exception);
        }
    }
}
