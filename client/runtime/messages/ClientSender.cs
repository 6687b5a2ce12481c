using core;

namespace client;

public class ClientSender(ConnectionWriters connectionWriters, Serializer serializer)
    : DefaultMessageSender(connectionWriters, serializer)
{
    /// <summary>The one inside the program.</summary>
    public const int LOCAL_SERVER = 0;
}
