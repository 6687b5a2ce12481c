namespace core;

/// <summary>Exceptions that were caught and survived, until somebody reports them.</summary>
public class NonFatalExceptionsRepo
{
    /// <summary>A fault that comes again and again must not fill the memory.</summary>
    private const int MOST = 100;

    private readonly Lock gate = new();
    private HashSet<Exception> exceptions = new(ReferenceEqualityComparer.Instance);

    public void addException(Exception exception)
    {
        lock (gate)
        {
            if (exceptions.Count < MOST)
            {
                exceptions.Add(exception);
            }
        }
    }

    /// <summary>Does something that may fail without harm to what follows.</summary>
    public void attempt(Action step, Logger logger)
    {
        try
        {
            step();
        }
        catch (Exception exception)
        {
            addException(exception);
            logger.e(exception);
        }
    }

    /// <summary>Hands over what was collected and starts anew.</summary>
    public ISet<Exception> fetchExceptions()
    {
        lock (gate)
        {
            HashSet<Exception> collected = exceptions;
            exceptions = new HashSet<Exception>(ReferenceEqualityComparer.Instance);
            return collected;
        }
    }
}
