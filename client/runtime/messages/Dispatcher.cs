using core;

namespace client;

/// <summary>Offers every message of the queue to all processors, one message at a time.</summary>
public class Dispatcher : Looper
{
    private static readonly Logger logger = new("Dispatcher");

    private readonly InQueue inQueue;
    private readonly ClientMessageProcessor[] processors;

    public Dispatcher(
        InQueue inQueue, ClientGames clientGames, ProcedureManager procedureManager, LocalMessagesController localMessages,
        OnConnectActionsController onConnectActions)
        : base(1, "dispatcher-")
    {
        this.inQueue = inQueue;
        processors = [clientGames, procedureManager, localMessages, onConnectActions];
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
        try
        {
            foreach (ClientMessageProcessor processor in processors)
            {
                processed |= processor.process(entry.msg, entry.senderId);
            }
            if (!processed)
            {
                logger.i($"Message: '{entry.msg}' not processed");
            }
        }
        catch (Exception exception)
        {
            logger.e(exception);
        }
    }
}
