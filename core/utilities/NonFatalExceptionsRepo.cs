namespace core;

/// <summary>Exceptions that were caught and survived, until somebody reports them.</summary>
public class NonFatalExceptionsRepo
{
    private readonly Lock gate = new();
    private HashSet<Exception> exceptions = new(ReferenceEqualityComparer.Instance);

    public void addException(Exception exception)
    {
        lock (gate)
        {
            exceptions.Add(exception);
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
