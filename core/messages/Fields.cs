/*
 * Describes how a record becomes text and back, as a list of fields that is built once by chained
 * calls and then walked by write and read. Each call adds a pair of functions: one appends the
 * value to a TextBuffer, the other sets it from a Slice of the text. Fields carry no names and are
 * matched by position alone, so the order of the calls is the format, and both ends of a
 * connection need the same order. Nested records and base classes are left to other serializers,
 * which are looked up in the SerializersPool.
 */
namespace core;

/// <summary>
/// The fields of a record in the order in which they are written. An optional field, added after the record's first
/// version, keeps its default when the text ends before it.
/// </summary>
public sealed class Fields<T> where T : Serializable
{
    private readonly List<Field> all = [];

    private delegate void Writer(TextBuffer output, T record, SerializersPool pool);

    private delegate void Reader(T record, Slice field, SerializersPool pool);

    /// <summary>
    /// A null reader marks the fields of a base class that were added by inline; inlineType then
    /// names the base, and is -1 for other fields.
    /// </summary>
    private record Field(Writer write, Reader? read, bool optional, int inlineType = -1);

    // ---- plain values ----

    public Fields<T> number(Func<T, int> get, Action<T, int> set, bool optional = false) => value(get, set, optional);

    public Fields<T> longNumber(Func<T, long> get, Action<T, long> set, bool optional = false) => value(get, set, optional);

    public Fields<T> real(Func<T, float> get, Action<T, float> set, bool optional = false) => value(get, set, optional);

    /// <summary>
    /// Whatever is not exactly "1" reads as false, an empty field too.
    /// </summary>
    public Fields<T> flag(Func<T, bool> get, Action<T, bool> set, bool optional = false) => add(
        (output, record, _) => output.append(get(record) ? '1' : '0'),
        (record, field, _) => set(record, field.span is "1"),
        optional);

    /// <summary>Written as it stands: it must not hold a delimiter or a bracket.</summary>
    public Fields<T> text(Func<T, string?> get, Action<T, string> set, bool optional = false) => add(
        (output, record, _) => output.append(get(record)),
        (record, field, _) => set(record, field.ToString()),
        optional);

    /// <summary>
    /// Keeps delimiters in free text from being taken for the end of a field: "a:b" is written as
    /// "a___b" and turned back on reading.
    /// </summary>
    public Fields<T> escaped(Func<T, string?> get, Action<T, string> set, bool optional = false) => add(
        (output, record, _) => output.append(Escaping.escapeDelimiters(get(record))),
        (record, field, _) => set(record, Escaping.unescapeDelimiters(field.ToString())!),
        optional);

    // ---- records in records ----

    /// <summary>Another record, by its own type. One that may be missing is written as the empty field.</summary>
    public Fields<T> record<R>(Func<T, R?> get, Action<T, R?> set, bool mayBeMissing = false, bool optional = false)
        where R : Serializable => add(
        (output, record, pool) =>
        {
            // A missing record writes nothing, but its delimiters remain and keep the later fields
            // in place: a Move with uuid 17, no status, game 5 and no response flag has the
            // content "17::5:0". Without mayBeMissing, a null is handed to the pool.
            R? inner = get(record);
            if (inner != null || !mayBeMissing)
            {
                pool.write(output, inner);
            }
        },
        (record, field, pool) => set(record, pool.read<R>(field)),
        optional);

    /// <summary>Another record that is always written by the serializer of this type, whatever its class.</summary>
    public Fields<T> recordOfType<R>(int type, Func<T, R> get, Action<T, R?> set, bool optional = false)
        where R : Serializable => add(
        (output, record, pool) => pool.findSerializer(type).write(output, get(record)),
        (record, field, pool) => set(record, pool.read<R>(field)),
        optional);

    /// <summary>
    /// Reading adds to the list that the record already holds, so the record must create it, and it
    /// should be empty beforehand if only the read items are wanted.
    /// </summary>
    public Fields<T> records<R>(Func<T, List<R>> get, char delimiter, bool optional = false) where R : Serializable => add(
        (output, record, pool) => join(output, get(record), delimiter, item => pool.write(output, item)),
        (record, field, pool) => get(record).AddRange(field.split(delimiter, piece => pool.read<R>(piece)!)),
        optional);

    // ---- lists of values ----

    public Fields<T> numbers(Func<T, List<int>> get, char delimiter = ',', bool optional = false) => add(
        (output, record, _) => join(output, get(record), delimiter, item => output.append(item)),
        (record, field, _) => get(record).AddRange(field.split(delimiter, piece => piece.number<int>())),
        optional);

    /// <summary>At least one number.</summary>
    public Fields<T> numberArray(Func<T, int[]> get, Action<T, int[]> set) => add(
        (output, record, _) => join(output, get(record), ',', item => output.append(item)),
        (record, field, _) => set(record, field.isEmpty
            ? throw new FormatException("a list of numbers is empty")
            : [.. field.split(',', piece => piece.number<int>())]));

    /// <summary>
    /// Items are written as they stand, so none may hold a comma: "a,b" would come back as two
    /// items.
    /// </summary>
    public Fields<T> texts(Func<T, List<string>> get, bool optional = false) => add(
        (output, record, _) => join(output, get(record), ',', item => output.append(item)),
        (record, field, _) => get(record).AddRange(field.split(',', piece => piece.ToString())),
        optional);

    /// <summary>
    /// Three hidden cards travel as "_b_3" and come back as three times "b". The writer looks at
    /// the first card only, so a list must be hidden as a whole or not at all.
    /// </summary>
    public Fields<T> cards(Func<T, List<string>> get, bool optional = false) => add(
        (output, record, _) => CardsSerializer.write(output, get(record)),
        (record, field, _) => get(record).AddRange(CardsSerializer.read(field)),
        optional);

    // ---- the fields of the class it extends ----

    /// <summary>The base's fields stand in front of the record's own.</summary>
    public Fields<T> inline(int baseType)
    {
        // The base is looked up when a record is written or read, not here, so its serializer may
        // be registered later than this one.
        all.Add(new Field((output, record, pool) => pool.findSerializer(baseType).writeContent(output, record), null, false, baseType));
        return this;
    }

    /// <summary>The base's fields stand in one field of their own: "0[", its content, "]".</summary>
    public Fields<T> wrapped(int baseType) => add(
        (output, record, pool) =>
        {
            // The brackets hold the base's own ":" together within one field; the reader cuts off
            // these two characters and the last one.
            output.append("0[");
            pool.findSerializer(baseType).writeContent(output, record);
            output.append(']');
        },
        (record, field, pool) =>
        {
            // For "0[7:1]" from 10 to 16 the tokenizer gets 12 to 15, which is "7:1". The limits
            // keep the range from turning negative when the field is shorter than its brackets.
            int from = Math.Min(field.start + 2, field.end);
            var tokens = new Tokenizer(field.text, from, Math.Max(from, field.end - 1));
            pool.findSerializer(baseType).deserializeContent(record, tokens);
        });

    /// <summary>A field that fits no other kind.</summary>
    public Fields<T> custom(Action<TextBuffer, T> write, Action<T, string> read, bool optional = false) =>
        add((output, record, _) => write(output, record), (record, field, _) => read(record, field.ToString()), optional);

    /// <summary>
    /// Optional fields are written like the others; being optional matters only to read. The
    /// delimiter stands between fields, also beside empty ones, and never after the last.
    /// </summary>
    internal void write(TextBuffer output, T record, SerializersPool pool)
    {
        for (int i = 0; i < all.Count; i++)
        {
            if (i > 0)
            {
                output.append(':');
            }
            all[i].write(output, record, pool);
        }
    }

    /// <summary>
    /// Inlined base fields are taken from the same tokenizer, which then stands at the record's own
    /// first field. An optional field is skipped only once the text has ended, so a new one belongs
    /// at the very end: further forward it would take the text of the field behind it.
    /// </summary>
    internal void read(T record, Tokenizer tokens, SerializersPool pool)
    {
        foreach (Field field in all)
        {
            if (field.read == null)
            {
                pool.findSerializer(field.inlineType).deserializeContent(record, tokens);
            }
            else if (!field.optional || tokens.hasNext())
            {
                field.read(record, tokens.nextSlice(), pool);
            }
        }
    }

    private Fields<T> value<V>(Func<T, V> get, Action<T, V> set, bool optional) where V : struct, ISpanFormattable, ISpanParsable<V> =>
        add((output, record, _) => output.append(get(record)), (record, field, _) => set(record, field.number<V>()), optional);

    /// <summary>
    /// Appends at the end and returns the same object, so the chain of calls sets the order in the
    /// text.
    /// </summary>
    private Fields<T> add(Writer write, Reader read, bool optional = false)
    {
        all.Add(new Field(write, read, optional));
        return this;
    }

    /// <summary>
    /// An empty list writes nothing and leaves an empty field.
    /// </summary>
    private static void join<R>(TextBuffer output, IReadOnlyList<R> items, char delimiter, Action<R> write)
    {
        for (int i = 0; i < items.Count; i++)
        {
            if (i > 0)
            {
                output.append(delimiter);
            }
            write(items[i]);
        }
    }
}
