/*
 * Passes events and exceptions on to the analytics service, holding them in two bounded queues
 * until the service answers initialize() that it is available. From then on logEvent() calls the
 * service directly on the caller's thread, while exceptions still queue up and leave only through
 * check(), which has to be called repeatedly.
 */
using System.Globalization;
using core;

namespace client;

/// <summary>Keeps events and exceptions until the service behind it is ready. Any thread may report.</summary>
public class AnalyticsBackend(AnalyticsService service, Timer timer, ServerComponent localServer)
{
    private const int CHECK_INTERVAL_MS = 1000;

    /// <summary>Something that fails in every frame, or a service that never comes, must not fill the memory.</summary>
    private const int MOST_PENDING = 1000;

    private const string AMOUNT = "amount";

    private static readonly Logger logger = new("AnalyticsBackend");

    private readonly Lock gate = new();
    private readonly Queue<PendingAnalyticsEvent> eventsBuffer = [];
    private readonly Queue<Exception> exceptionsBuffer = [];
    /// <summary>
    /// Set on whichever thread the service answers and read without the gate, so it is volatile.
    /// </summary>
    private volatile bool initialized;
    private long lastCheck;

    private record PendingAnalyticsEvent(string name, OrderedDictionary<string, string> parameters);

    public void initialize() => service.checkDependencies(status =>
    {
        initialized = status == AnalyticsService.AVAILABLE;
        if (initialized)
        {
            logger.d("events are being logged");
        }
        else
        {
            logger.w($"events can't be logged: {status}");
        }
    });

    public void logEvent(string name, OrderedDictionary<string, string> parameters)
    {
        if (initialized)
        {
            service.logEvent(name, transformParameters(parameters));
            return;
        }
        keep(eventsBuffer, new PendingAnalyticsEvent(name, parameters));
    }

    public void reportException(Exception exception) => keep(exceptionsBuffer, exception);

    /// <summary>Passes on what has been collected, at most once a second. Called by a worker, again and again.</summary>
    public void check()
    {
        if (!initialized || timer.steadyMillis() - lastCheck < CHECK_INTERVAL_MS)
        {
            return;
        }
        lastCheck = timer.steadyMillis();
        // What the local server has collected joins the same queue first, so it goes out in this
        // very round.
        foreach (Exception exception in localServer.serverNonFatalExceptions().fetchExceptions())
        {
            reportException(exception);
        }
        while (take(exceptionsBuffer) is { } exception)
        {
            logger.i($"Reporting: {exception}");
            service.logException(exception);
        }
        while (take(eventsBuffer) is { } pending)
        {
            // As initialized is true by now, this reaches the service instead of queueing the
            // event again.
            logEvent(pending.name, pending.parameters);
        }
    }

    private void keep<T>(Queue<T> buffer, T last)
    {
        lock (gate)
        {
            buffer.Enqueue(last);
            // Each queue has this limit to itself: the 1001st entry pushes out the oldest one.
            if (buffer.Count > MOST_PENDING)
            {
                buffer.Dequeue();
            }
        }
    }

    /// <summary>
    /// Null means empty. The gate is released before the caller hands the entry to the service, so
    /// reporting threads don't wait for that call.
    /// </summary>
    private T? take<T>(Queue<T> buffer) where T : class
    {
        lock (gate)
        {
            return buffer.TryDequeue(out T? first) ? first : null;
        }
    }

    /// <summary>An amount goes along as a number too.</summary>
    private static List<(string, object)> transformParameters(OrderedDictionary<string, string> parameters)
    {
        List<(string, object)> result = [];
        foreach ((string name, string value) in parameters)
        {
            result.Add((name, value));
            if (name == AMOUNT)
            {
                // "2.6" goes along as that text and then as the number 3; halves round to the even
                // neighbour, so "2.5" gives 2. The invariant culture reads the dot as decimal
                // point whatever the computer's language.
                result.Add((AnalyticsService.VALUE, (long)Math.Round(double.Parse(value, CultureInfo.InvariantCulture))));
            }
        }
        return result;
    }
}
