/*
 * Answers reconnect tokens through the token processor, drops initial disconnects, and queues each
 * other message in received as its uuid with its connection id, so tests can check what arrived,
 * in what order and where.
 */
using core;

namespace tests;

/// <summary>A server's end, remote or inside the program.</summary>
public sealed class ServerEnd : ConnectionEnd
{
    private readonly ReconnectTokenMsgProcessor tokens;

    public ServerEnd(core.Timer timer, bool isLocal = false) : base(timer, isServer: true, isLocal) =>
        tokens = new ReconnectTokenMsgProcessor(pool, sender, this);

    public override void processMessage(Message? msg, int commId)
    {
        if (msg is ReconnectTokenServerMsg token)
        {
            tokens.process(token, commId);
        }
        else if (msg is not InitialDisconnectMessage)
        {
            received.Enqueue((msg!.uuid, commId));
        }
    }
}
