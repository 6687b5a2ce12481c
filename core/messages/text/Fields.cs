using System.Collections.Immutable;
using System.Runtime.InteropServices;

namespace core;

/// <summary>
/// The fields of a record in the order in which they are written. An optional field, added after the record's first
/// version, keeps its default when the text ends before it.
/// </summary>
public sealed class Fields<T> where T : Serializable
{
    private readonly List<Field> all = [];

    private delegate void Writer(TextBuffer output, T record, SerializersPool pool);

    private delegate void Reader(T record, Slice field, Tokenizer input, SerializersPool pool);

    private record Field(Writer write, Reader? read, bool optional, int inlineType = -1);

    // ---- plain values ----

    public Fields<T> number(Func<T, int> get, Action<T, int> set, bool optional = false) => add(
        (output, record, _) => output.append(get(record)),
        (record, field, _, _) => set(record, field.number<int>()),
        optional);

    /// <summary>How many seats a table has; a number out of reason is refused, since memory is taken for each.</summary>
    public Fields<T> seats(Func<T, int> get, Action<T, int> set) => add(
        (output, record, _) => output.append(get(record)),
        (record, field, _, _) => set(record, field.seats()));

    public Fields<T> longNumber(Func<T, long> get, Action<T, long> set, bool optional = false) => add(
        (output, record, _) => output.append(get(record)),
        (record, field, _, _) => set(record, field.number<long>()),
        optional);

    public Fields<T> real(Func<T, float> get, Action<T, float> set, bool optional = false) => add(
        (output, record, _) => output.append(get(record)),
        (record, field, _, _) => set(record, field.number<float>()),
        optional);

    public Fields<T> flag(Func<T, bool> get, Action<T, bool> set, bool optional = false) => add(
        (output, record, _) => output.append(get(record) ? '1' : '0'),
        (record, field, _, _) => set(record, field.span is "1"),
        optional);

    /// <summary>Written as it stands: it must not hold a delimiter or a bracket.</summary>
    public Fields<T> text(Func<T, string?> get, Action<T, string> set, bool optional = false) => add(
        (output, record, _) => output.append(get(record)),
        (record, field, _, _) => set(record, field.ToString()),
        optional);

    public Fields<T> escaped(Func<T, string?> get, Action<T, string> set, bool optional = false) => add(
        (output, record, _) => output.append(Escaping.escapeDelimiters(get(record))),
        (record, field, _, _) => set(record, Escaping.unescapeDelimiters(field.ToString())),
        optional);

    /// <summary>A field that no longer means anything; its place is kept for older readers.</summary>
    public Fields<T> unused(string text = "") => add((output, _, _) => output.append(text), (_, _, _, _) => { }, true);

    // ---- records in records ----

    /// <summary>
    /// Another record, by its own type. One that may be missing is written as the empty field; read from such a field,
    /// or from a record of another class, it stays what it is in a new record.
    /// </summary>
    public Fields<T> record<R>(Func<T, R?> get, Action<T, R> set, bool mayBeMissing = false, bool optional = false)
        where R : Serializable => add(
        (output, record, pool) =>
        {
            R? inner = get(record);
            if (inner != null || !mayBeMissing)
            {
                pool.writeRecord(output, inner);
            }
        },
        (record, field, input, pool) =>
        {
            if (pool.read<R>(field, input) is { } inner)
            {
                set(record, inner);
            }
            else if (!mayBeMissing && get(record) == null)
            {
                throw new FormatException($"a {typeof(T).Name} without its {typeof(R).Name}");
            }
        },
        optional);

    public Fields<T> records<R>(Func<T, List<R>> get, char delimiter, bool optional = false) where R : Serializable => add(
        (output, record, pool) => output.append(CollectionsMarshal.AsSpan(get(record)), delimiter, pool.writeRecord),
        (record, field, input, pool) => field.split(delimiter, get(record), (input, pool), static (piece, context) =>
            context.pool.read<R>(piece, context.input)
                ?? throw new FormatException($"'{piece.shortened()}' is no {typeof(R).Name}")),
        optional);

    // ---- lists of values ----

    public Fields<T> numbers(Func<T, List<int>> get, char delimiter = ',', bool optional = false) => add(
        (output, record, _) =>
            output.append(CollectionsMarshal.AsSpan(get(record)), delimiter, static (output, number) => output.append(number)),
        (record, field, _, _) => field.split(delimiter, get(record), 0, static (piece, _) => piece.number<int>()),
        optional);

    /// <summary>At least one number.</summary>
    public Fields<T> numberArray(Func<T, int[]> get, Action<T, int[]> set) => add(
        (output, record, _) => output.append<int>(get(record), ',', static (output, number) => output.append(number)),
        (record, field, _, _) => set(record, field.isEmpty
            ? throw new FormatException("a list of numbers is empty")
            : [.. field.split(',', static piece => piece.number<int>())]));

    public Fields<T> texts(Func<T, List<string>> get, bool optional = false) => add(
        (output, record, _) => output.append(CollectionsMarshal.AsSpan(get(record)), ',', static (output, text) => output.append(text)),
        (record, field, _, _) => field.split(',', get(record), 0, static (piece, _) => piece.ToString()),
        optional);

    public Fields<T> cards(Func<T, List<string>> get, bool optional = false) => add(
        (output, record, _) => CardsSerializer.write(output, get(record)),
        (record, field, input, _) => CardsSerializer.read(field, get(record), input),
        optional);

    /// <summary>For cards that are replaced and never changed.</summary>
    public Fields<T> cards(Func<T, ImmutableArray<string>> get, Action<T, ImmutableArray<string>> set) => add(
        (output, record, _) => CardsSerializer.write(output, get(record).AsSpan()),
        (record, field, input, _) =>
        {
            List<string> cards = [];
            CardsSerializer.read(field, cards, input);
            set(record, [.. cards]);
        });

    public Fields<T> map<K>(Func<T, Dictionary<K, string>> get) where K : IParsable<K> => add(
        (output, record, _) => output.append(SerializationUtil.serializeMap(get(record))),
        (record, field, _, _) => SerializationUtil.deserializeMap(field.ToString(), get(record)));

    // ---- the fields of the class it extends ----

    /// <summary>The base's fields stand in front of the record's own.</summary>
    public Fields<T> inline(int baseType)
    {
        all.Add(new Field(
            (output, record, pool) => pool.findSerializer(baseType).writeContent(output, record), null, false, baseType));
        return this;
    }

    /// <summary>The base's fields stand in one field of their own: "0[", its content, "]".</summary>
    public Fields<T> wrapped(int baseType) => add(
        (output, record, pool) =>
        {
            output.append("0[");
            pool.findSerializer(baseType).writeContent(output, record);
            output.append(']');
        },
        (record, field, input, pool) =>
        {
            int from = Math.Min(field.start + 2, field.end);
            input.readContent(from, Math.Max(from, field.end - 1), pool.findSerializer(baseType), record);
        });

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

    internal void read(T record, Tokenizer input, SerializersPool pool)
    {
        foreach (Field field in all)
        {
            if (field.read == null)
            {
                pool.findSerializer(field.inlineType).deserializeContent(record, input);
            }
            else if (!field.optional || input.hasNext())
            {
                field.read(record, input.nextSlice(), input, pool);
            }
        }
    }

    private Fields<T> add(Writer write, Reader read, bool optional = false)
    {
        all.Add(new Field(write, read, optional));
        return this;
    }
}
