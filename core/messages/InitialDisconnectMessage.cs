namespace core;

/// <summary>A connection dropped and may come back. Made on this side; it never travels.</summary>
public class InitialDisconnectMessage : Message
{
    public const int INITIAL_DISCONNECT_MESSAGE_TYPE = 35;

    public InitialDisconnectMessage(int commId)
    {
        type = INITIAL_DISCONNECT_MESSAGE_TYPE;
        this.commId = commId;
    }

    public int commId { get; }
}
