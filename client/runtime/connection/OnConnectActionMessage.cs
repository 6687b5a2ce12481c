namespace client;

/// <summary>The connection to a remote server was given up while the player was there.</summary>
public class OnConnectActionMessage : LocalMessage
{
    public const int TYPE = 2011;

    private OnConnectActionMessage() => type = TYPE;

    public int commId { get; private init; }

    public static OnConnectActionMessage disconnect(int commId) => new() { commId = commId };
}
