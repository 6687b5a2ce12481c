/*
 * Takes messages from InQueue and hands each to the processors in their given order. The queue's
 * arrival callback wakes the loop, and doWork handles at most one message per call, waking itself
 * again until the queue is empty.
 */
using core;

namespace client;

/// <summary>Offers every message of the queue to all processors, one message at a time.</summary>
public class Dispatcher : Looper
{
    private static readonly Logger logger = new("Dispatcher");

    private readonly InQueue inQueue;
    private readonly ClientMessageProcessor[] processors;
    private readonly AnalyticsBackend analyticsBackend;

    public Dispatcher(
        InQueue inQueue, IEnumerable<ClientMessageProcessor> processors, AnalyticsBackend analyticsBackend)
        : base(1, "dispatcher-")
    {
        (this.inQueue, this.processors, this.analyticsBackend) = (inQueue, [.. processors], analyticsBackend);
        inQueue.arrived = wake;
    }

    protected override void doWork()
    {
        if (inQueue.take() is not { } entry)
        {
            return;
        }
        // there may be more: look again at once
        wake();
        bool processed = false;
        foreach (ClientMessageProcessor processor in processors)
        {
            try
            {
                // The call stands right of |=, so later processors get the message even after one
                // has claimed it.
                processed |= processor.process(entry.msg, entry.senderId);
            }
            catch (Exception exception)
            {
                logger.e(exception);
                analyticsBackend.reportException(exception);
                // A failure counts as handled: it is reported once, and the remaining processors
                // still run.
                processed = true;
            }
        }
        if (!processed)
        {
            logger.i($"Message: '{entry.msg}' not processed");
        }
    }
}
