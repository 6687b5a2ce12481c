namespace client;

/// <summary>Opens the link to the server inside the program, or opens it again.</summary>
public class LocalServerConnectProcedureMessage : ProcedureMessage
{
    public const int TYPE = 501;
    public const int STATUS_INITIAL = 0;
    public const int STATUS_RECONNECT = 1;

    public LocalServerConnectProcedureMessage(int status)
    {
        type = TYPE;
        this.status = status;
    }

    public int status { get; }
}
