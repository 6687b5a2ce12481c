namespace core;

/// <summary>Writes and reads whole records for connections and stores.</summary>
public class Serializer(SerializersPool serializersPool)
{
    public SerializersPool serializersPool { get; } = serializersPool;

    public string encode(Serializable record) => serializersPool.serializeObject(record);

    /// <inheritdoc cref="SerializersPool.deserializeObject{T}"/>
    public T? decode<T>(string text) where T : class => serializersPool.deserializeObject<T>(text);

    /// <summary>
    /// Reads what a store has kept. A lost or an additional bracket can leave a record that reads well, but breaks every message
    /// that it becomes a part of: it is refused.
    /// </summary>
    public T decodeStored<T>(string text) where T : Serializable => endsWithItsBracket(text) && decode<T>(text) is { } record
        ? record
        : throw new FormatException($"a stored {typeof(T).Name} is damaged");

    private static bool endsWithItsBracket(string text)
    {
        int open = 0;
        for (int i = 0; i < text.Length; i++)
        {
            open += text[i] == '[' ? 1 : text[i] == ']' ? -1 : 0;
            if (text[i] == ']' && open <= 0)
            {
                return open == 0 && i == text.Length - 1;
            }
        }
        return false;
    }
}
