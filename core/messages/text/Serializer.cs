namespace core;

/// <summary>Writes and reads whole records for connections and stores.</summary>
public class Serializer(SerializersPool serializersPool)
{
    public SerializersPool serializersPool { get; } = serializersPool;

    public string encode(Serializable record) => serializersPool.serializeObject(record);

    /// <inheritdoc cref="SerializersPool.deserializeObject{T}"/>
    public T? decode<T>(string text) where T : class => serializersPool.deserializeObject<T>(text);
}
