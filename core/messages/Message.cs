namespace core;

/// <summary>Base of everything a client and a server say to each other.</summary>
public class Message : Serializable
{
    public const int MESSAGE_TYPE = 1;
    private const int MAX_UUID = 100000;

    public Message() => type = MESSAGE_TYPE;

    /// <summary>An answer names its request by this number.</summary>
    public int uuid { get; set; } = Random.Shared.Next(MAX_UUID);

    /// <summary>True for what the client shows at once, ahead of the moves that it paces.</summary>
    public virtual bool isImmediate() => false;
}

public class MessageSerializer(SerializersPool pool) : RecordSerializer<Message>(Message.MESSAGE_TYPE, pool,
    new Fields<Message>().number(m => m.uuid, (m, v) => m.uuid = v));
