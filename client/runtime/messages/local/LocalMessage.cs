using core;

namespace client;

/// <summary>Something the client tells itself; never sent.</summary>
public class LocalMessage : Message
{
    public const int LOCAL_MESSAGE_TYPE = 2000;

    public LocalMessage() => type = LOCAL_MESSAGE_TYPE;
}
