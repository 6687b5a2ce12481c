using System.Collections.Concurrent;
using core;

namespace client;

/// <summary>
/// The client's one inbound queue: what servers send and what the client's parts ask of each other, in the order of
/// arrival. Own requests carry the connection id 0.
/// </summary>
public class InQueue(Config config, ActiveServerConnections serverConnections) : MessageProcessor
{
    private static readonly Logger logger = new("InQueue");

    private readonly ConcurrentQueue<DispatchMessage> waiting = new();

    /// <summary>Called when something came in.</summary>
    public Action? arrived { get; set; }

    public void processMessage(Message? msg, int commId)
    {
        if (waiting.Count < config.clientConfig.inQueueMaxMessages)
        {
            waiting.Enqueue(new DispatchMessage(msg!, commId));
        }
        else
        {
            logger.i($"Message discarded '{msg}'");
        }
        arrived?.Invoke();
    }

    /// <summary>A request of the client to itself.</summary>
    public void post(Message message) => processMessage(message, 0);

    public void commConnected(int commId)
    {
        logger.d($"Connection established '{commId}'");
        serverConnections.connectionEstablished(commId);
    }

    public void commDisconnected(int commId)
    {
        logger.d($"Connection lost '{commId}'");
        serverConnections.connectionLost(commId);
        post(new RemoteServerDisconnectProcedureMessage(commId));
    }

    /// <summary>Null when nothing waits.</summary>
    public DispatchMessage? take() => waiting.TryDequeue(out DispatchMessage? first) ? first : null;
}
