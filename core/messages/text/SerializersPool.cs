using System.Globalization;

namespace core;

/// <summary>Which serializer writes and reads which type id. Filled at start-up, only read afterwards.</summary>
public class SerializersPool
{
    private static readonly Logger logger = new("SerializersPool");

    private readonly Dictionary<int, AbstractSerializer> serializersMap = [];

    public SerializersPool() => writeRecord = (output, record) =>
        findSerializer((record ?? throw new InvalidOperationException("a record that must be there is missing")).type)
            .write(output, record);

    /// <summary>Appends a record by its own type.</summary>
    internal Action<TextBuffer, Serializable?> writeRecord { get; }

    public void registerMessage(int type, AbstractSerializer serializer)
    {
        if (!serializersMap.TryAdd(type, serializer))
        {
            throw new InvalidOperationException(FormattableString.Invariant(
                $"Duplicate serializer: {type}, used by {serializersMap[type]} and {serializer}"));
        }
    }

    /// <summary>Registers each under the type it writes.</summary>
    public void registerAll(params ReadOnlySpan<AbstractSerializer> serializers)
    {
        foreach (AbstractSerializer serializer in serializers)
        {
            registerMessage(serializer.type, serializer);
        }
    }

    public AbstractSerializer findSerializer(int type)
    {
        if (serializersMap.TryGetValue(type, out AbstractSerializer? serializer))
        {
            return serializer;
        }
        logger.w(FormattableString.Invariant($"PROBLEM {type}"));
        throw new FormatException(FormattableString.Invariant($"no record has the type {type}"));
    }

    public string serializeObject(Serializable record) => findSerializer(record.type).serialize(record);

    /// <summary>
    /// Null for the empty text and for a record of another class; a text that is no record throws a <see cref="FormatException"/>.
    /// </summary>
    public T? deserializeObject<T>(string text) where T : class =>
        read<T>(new Slice(text, 0, text.Length), new Tokenizer(text));

    internal T? read<T>(Slice slice, Tokenizer input) where T : class
    {
        if (slice.isEmpty)
        {
            return null;
        }
        int bracket = slice.span.IndexOf('[');
        if (bracket < 0 || slice.span[^1] != ']' || !int.TryParse(slice.span[..bracket], CultureInfo.InvariantCulture, out int type))
        {
            throw new FormatException($"'{slice.shortened()}' is no record");
        }
        AbstractSerializer serializer = findSerializer(type);
        Serializable record = serializer.newObj();
        int from = slice.start + bracket + 1;
        input.readContent(from, Math.Max(from, slice.end - 1), serializer, record);
        return record as T;
    }
}
