namespace client;

/// <summary>A connection to a server is gone for good.</summary>
public class RemoteServerDisconnectProcedureMessage : ProcedureMessage
{
    public const int TYPE = 503;

    public RemoteServerDisconnectProcedureMessage(int serverId)
    {
        type = TYPE;
        this.serverId = serverId;
    }

    public int serverId { get; }
}
