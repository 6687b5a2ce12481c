/*
 * Stands in for a whole client in connection tests: it opens and resumes connections and sorts
 * what arrives. Incoming messages are only queued by processMessage; stepDispatcher then handles
 * them, either on the background thread after start or when a test calls it, as BreakingTalk does.
 * Token messages go through the client's own processor, reports of broken connections to one
 * queue, and the rest to the received messages. Tests follow the course through the public queues
 * broken and opened.
 */
using System.Collections.Concurrent;
using client;
using core;

namespace tests;

/// <summary>A client's end, with what the client does about tokens.</summary>
public sealed class ClientEnd : ConnectionEnd
{
    /// <summary>
    /// Carries messages from the readers to the dispatcher, each with the connection it came over.
    /// </summary>
    private readonly ConcurrentQueue<(Message, int)> arrived = new();
    private readonly Dispatcher dispatcher;
    private readonly InQueue requests;
    private readonly ReconnectTokenServerMsgProcessor tokens;

    /// <summary>Place 0 is for the server inside the program; without one it leads nowhere.</summary>
    public ClientEnd(core.Timer timer, ServerEnd? localServer = null) : base(timer)
    {
        dispatcher = new Dispatcher(this);
        requests = new InQueue(new Config { clientConfig = { inQueueMaxMessages = 10 } }, new ActiveServerConnections());
        tokens = new ReconnectTokenServerMsgProcessor(pool, requests);
        (LocalCommChannel serverEnd, LocalCommChannel clientEnd) = LocalCommChannel.pair();
        if (localServer == null)
        {
            // The handshake is written before the pool gets the other end, so it is ready to be
            // read. Taking place 0 this way gives later connections other ids, as in a client with
            // a local server.
            serverEnd.writeBytes(PeerFrames.HANDSHAKE);
            pool.newConnection(clientEnd);
            return;
        }
        // The server takes its end first; connect then sends the request for a token over the
        // other.
        localServer.pool.newConnection(serverEnd);
        connect(clientEnd);
    }

    /// <summary>Connections that broke and may be taken up again.</summary>
    public ConcurrentQueue<int> broken { get; } = new();

    /// <summary>Connections that begin a conversation of their own.</summary>
    public ConcurrentQueue<int> opened { get; } = new();

    public override void start()
    {
        base.start();
        dispatcher.start();
    }

    public override void Dispose()
    {
        base.Dispose();
        dispatcher.stop();
    }

    public int connect(CommChannel channel)
    {
        int id = pool.newConnection(channel);
        // A token message without arguments opens a new conversation; reconnect sends one with the
        // old token instead.
        sender.sendMessage(new ReconnectTokenServerMsg(), id);
        return id;
    }

    /// <summary>Asks to go on with a broken connection over a new transport.</summary>
    public int reconnect(int old, CommChannel channel)
    {
        // The new transport first gets an id of its own, and the request goes out over that. Only
        // the token in it names the old conversation, so the old connection must still be in the
        // pool. Once resumed, the talk goes on under the old id.
        int id = pool.newTemporaryConnection(old, channel);
        sender.sendMessage(new ReconnectTokenServerMsg(pool.connection(old)!.reconnectToken, false), id);
        return id;
    }

    /// <summary>Replaces the link to the server inside the program after it broke.</summary>
    public void reopenLocalLink(ServerEnd localServer)
    {
        // The old link is set to wait for a transport before a new one is asked for.
        pool.connection(0)!.awaitTransport();
        askForLocalLink(localServer);
    }

    /// <summary>As after every text that can't be read.</summary>
    public void askForLocalLink(ServerEnd localServer) =>
        new LocalServerConnectProcedure(new LocalConnectionListener(localServer.pool), new ActiveServerConnections(), pool, sender)
            .process(new LocalServerConnectProcedureMessage(LocalServerConnectProcedureMessage.STATUS_RECONNECT));

    public override void processMessage(Message? msg, int commId)
    {
        arrived.Enqueue((msg!, commId));
        // Wakes the background thread if it runs; a test that steps by itself does not depend on
        // this.
        dispatcher.wake();
    }

    public void stepDispatcher()
    {
        // Works until the queue is empty, so one call also handles messages that arrive meanwhile,
        // in order of arrival.
        while (arrived.TryDequeue(out (Message message, int connection) entry))
        {
            switch (entry.message)
            {
                case ReconnectTokenServerMsg msg:
                    process(msg, entry.connection);
                    break;
                case InitialDisconnectMessage msg:
                    // The id is taken from the message itself, which names the broken connection.
                    broken.Enqueue(msg.commId);
                    break;
                default:
                    received.Enqueue((entry.message.uuid, entry.connection));
                    break;
            }
        }
    }

    private void process(ReconnectTokenServerMsg msg, int commId)
    {
        // The processor answers through the request queue, which holds only ten messages. It is
        // emptied right after each token, so it can't fill up, and what is found there belongs to
        // this connection.
        tokens.process(msg, commId);
        while (requests.take() is { } request)
        {
            // Such a request is taken as the sign that a new conversation has begun; other
            // requests are removed without effect.
            if (request.msg is GameMovesProcedureMessage)
            {
                opened.Enqueue(commId);
            }
        }
    }

    /// <summary>
    /// Does the same step in the background that a test can also call by hand.
    /// </summary>
    private class Dispatcher(ClientEnd end) : Looper(1, "dispatcher-")
    {
        protected override void doWork() => end.stepDispatcher();
    }
}
