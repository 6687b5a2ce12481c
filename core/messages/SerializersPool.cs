using System.Globalization;

namespace core;

/// <summary>Which serializer writes and reads which type id. Filled at start-up, only read afterwards.</summary>
public class SerializersPool
{
    /// <summary>How deep records may lie inside each other; more would end the process with a full stack.</summary>
    private const int MAX_NESTING = 32;

    private static readonly Logger logger = new("SerializersPool");

    [ThreadStatic]
    private static int nesting;

    private readonly Dictionary<int, AbstractSerializer> serializersMap = [];

    public void registerMessage(int type, AbstractSerializer serializer)
    {
        if (!serializersMap.TryAdd(type, serializer))
        {
            throw new InvalidOperationException(FormattableString.Invariant($"Duplicate serializer: {type}"));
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

    /// <summary>Null for the empty text and for a record of another class; a text that is no record throws a <see cref="FormatException"/>.</summary>
    public T? deserializeObject<T>(string text) where T : class => read<T>(new Slice(text, 0, text.Length));

    internal T? read<T>(Slice slice) where T : class
    {
        if (slice.isEmpty)
        {
            return null;
        }
        int bracket = slice.span.IndexOf('[');
        if (bracket < 0 || !int.TryParse(slice.span[..bracket], CultureInfo.InvariantCulture, out int type))
        {
            throw new FormatException($"'{slice.shortened()}' is no record");
        }
        if (nesting >= MAX_NESTING)
        {
            throw new FormatException($"records lie more than {MAX_NESTING} deep in each other");
        }
        nesting++;
        try
        {
            AbstractSerializer serializer = findSerializer(type);
            Serializable record = serializer.newObj();
            int from = slice.start + bracket + 1;
            serializer.deserializeContent(record, new Tokenizer(slice.text, from, Math.Max(from, slice.end - 1)));
            return record as T;
        }
        finally
        {
            nesting--;
        }
    }

    internal void write(TextBuffer output, Serializable? record)
    {
        if (record == null)
        {
            throw new InvalidOperationException("a record that must be there is missing");
        }
        findSerializer(record.type).write(output, record);
    }
}
