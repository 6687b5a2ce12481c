namespace core;

/// <summary>The tagged log writer that each logging class owns: for details, information, warnings and errors.</summary>
public class Logger(string tag)
{
    /// <summary>Where the lines go; without one they go nowhere.</summary>
    public static LogSink? sink { get; set; }

    public void d(string text) => sink?.log(line(text));
    public void i(string text) => sink?.log(line(text));
    public void w(string text) => sink?.warning(line(text));
    public void e(string text) => sink?.error(line(text));
    public void e(Exception exception) => sink?.exception(exception);

    private string line(string text) => $"[{tag}] {text}";
}
