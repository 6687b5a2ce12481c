namespace core;

/// <summary>Writes and reads the records of one type: its id, "[", the fields joined by ":", "]".</summary>
public abstract class AbstractSerializer(int type, SerializersPool serializersPool)
{
    public int type { get; } = type;

    protected internal SerializersPool serializersPool { get; } = serializersPool;

    public abstract Serializable newObj();

    /// <summary>Appends the fields, without the type id and the brackets.</summary>
    public abstract void writeContent(TextBuffer output, Serializable record);

    public abstract void deserializeContent(Serializable record, Tokenizer fields);

    public string serialize(Serializable record) =>
        TextBuffer.write((this, record), static (output, job) => job.Item1.write(output, job.record));

    internal void write(TextBuffer output, Serializable record)
    {
        output.append(type);
        output.append('[');
        writeContent(output, record);
        output.append(']');
    }
}
