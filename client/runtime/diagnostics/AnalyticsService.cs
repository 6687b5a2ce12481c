namespace client;

/// <summary>Takes what is worth knowing about the running program. Any thread may call, and none waits for a disk.</summary>
public interface AnalyticsService
{
    /// <summary>The answer to "are you ready?" that lets events through; any other one names what is missing.</summary>
    const string AVAILABLE = "Available";

    /// <summary>The name of the parameter that carries a number.</summary>
    const string VALUE = "value";

    /// <summary>Answers once, perhaps later and on another thread.</summary>
    void checkDependencies(Action<string> answer);

    /// <param name="parameters">Names with texts or whole numbers, in this order.</param>
    void logEvent(string name, IReadOnlyList<(string name, object value)> parameters);

    void logException(Exception exception);
}
