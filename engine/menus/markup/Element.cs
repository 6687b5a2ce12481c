/*
 * Turns XML into a tree of elements and gives their attributes as numbers, flags, choices, pairs
 * and edges. The private read walks the reader recursively and keeps attributes as raw text;
 * parsing waits until a typed method asks. Those methods go through value and text, so that asking
 * also marks the attribute as known, and refuseUnknown must therefore come after the last of them.
 * A value that can't be understood ends in a MarkupException with file and line.
 */
using System.Globalization;
using System.Numerics;
using System.Xml;

namespace engine;

/// <summary>
/// An element of a theme or menu file. Every attribute that is read counts as known; <see cref="refuseUnknown"/>
/// reports those nobody asked for. A value "upright | lying" differs by the window's orientation.
/// </summary>
internal sealed class Element(string kind, string file, int line)
{
    /// <summary>
    /// A class, so that text() marks the entry in the dictionary itself and not a copy.
    /// </summary>
    private sealed class Entry(string text)
    {
        public readonly string text = text;
        public bool isKnown;
    }

    private static readonly XmlReaderSettings SETTINGS = new() { IgnoreComments = true, IgnoreWhitespace = true };

    private readonly Dictionary<string, Entry> attributes = [];

    public string kind { get; } = kind;
    public string file { get; } = file;
    public int line { get; } = line;
    public List<Element> children { get; } = [];
    public IEnumerable<string> names => attributes.Keys;

    /// <param name="path">From the resources folder.</param>
    public static Element read(string path)
    {
        string file = "resources/" + path;
        try
        {
            using XmlReader reader = XmlReader.Create(Path.Combine(AppContext.BaseDirectory, file), SETTINGS);
            return read(reader, file);
        }
        catch (XmlException exception)
        {
            throw new MarkupException(file, exception.LineNumber, exception.Message, exception);
        }
    }

    public static Element parse(string text, string file)
    {
        using XmlReader reader = XmlReader.Create(new StringReader(text), SETTINGS);
        return read(reader, file);
    }

    /// <summary>The same element, possibly of another kind, with its attributes passed through a function and no children.</summary>
    public Element copy(Func<string, string> change)
    {
        // File and line stay, so a mistake in the copy points to where the element was written.
        // The entries are new and count as unknown until the copy itself is asked.
        var made = new Element(kind, file, line);
        foreach ((string name, Entry entry) in attributes)
        {
            made.set(name, change(entry.text));
        }
        return made;
    }

    public void set(string name, string value) => attributes[name] = new Entry(value);
    public void remove(string name) => attributes.Remove(name);
    public bool has(string name) => attributes.ContainsKey(name);

    /// <summary>
    /// Only makes the exception; the caller throws it, or takes just its message for a warning.
    /// </summary>
    public MarkupException mistake(string what) => new(file, line, what);

    /// <summary>
    /// Null means that the attribute is missing; an empty one gives an empty string. The value
    /// comes uncut, with any '|' in it.
    /// </summary>
    public string? text(string name)
    {
        if (!attributes.TryGetValue(name, out Entry? entry))
        {
            return null;
        }
        entry.isKnown = true;
        return entry.text;
    }

    /// <summary>The half of the value that holds for the window's orientation.</summary>
    public string? value(string name)
    {
        if (text(name) is not { } whole)
        {
            return null;
        }
        // "10 | 20" gives "10" in portrait and "20" otherwise. The orientation is asked at each
        // call, so a result holds only until the window is turned.
        int bar = whole.IndexOf('|');
        return bar < 0 ? whole : (Canvas.isPortrait ? whole[..bar] : whole[(bar + 1)..]).Trim();
    }

    public float number(string name, float otherwise) =>
        value(name) is { } given ? number(name, given, given) : otherwise;

    public bool flag(string name, bool otherwise = false) => value(name) switch
    {
        null => otherwise,
        "true" => true,
        "false" => false,
        { } other => throw mistake($"{name}=\"{other}\" must be true or false"),
    };

    public T choice<T>(string name, T otherwise) where T : struct, Enum
    {
        if (value(name) is not { } given)
        {
            return otherwise;
        }
        // TryParse would take numbers too, so a leading digit is refused. An empty value already
        // fails in TryParse, so given[0] is there when it is read.
        return Enum.TryParse(given, true, out T chosen) && !char.IsDigit(given[0])
            ? chosen
            : throw mistake($"{name}=\"{given}\" must be one of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");
    }

    public Vector2 pair(string name, Vector2 otherwise) =>
        value(name) is { } given ? pair(name, given, ',') : otherwise;

    /// <summary>Left, top, right, bottom; one number stands for all four, two for the sides and for top and bottom.</summary>
    public Vector4 edges(string name)
    {
        if (value(name) is not { } given)
        {
            return Vector4.Zero;
        }
        // "10,4" gives left and right 10, top and bottom 4; three numbers are refused.
        float[] parts = Array.ConvertAll(given.Split(','), part => number(name, part, given));
        return parts.Length switch
        {
            1 => new Vector4(parts[0]),
            2 => new Vector4(parts[0], parts[1], parts[0], parts[1]),
            4 => new Vector4(parts[0], parts[1], parts[2], parts[3]),
            _ => throw mistake($"{name}=\"{given}\" needs one, two or four numbers with commas"),
        };
    }

    public Vector2 pair(string name, string given, char separator)
    {
        string[] parts = given.Split(separator);
        return parts.Length == 2
            ? new Vector2(number(name, parts[0], given), number(name, parts[1], given))
            : throw mistake($"{name}=\"{given}\" needs two numbers with '{separator}' between them");
    }

    /// <summary>
    /// The invariant culture keeps the point as decimal sign in any language, and the Float style
    /// allows spaces around a number, so the parts of "4, 8" need no trimming.
    /// </summary>
    public float number(string name, string part, string given) =>
        float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out float parsed)
            ? parsed
            : throw mistake($"'{part.Trim()}' in {name}=\"{given}\" is no number");

    public void refuseUnknown()
    {
        foreach ((string name, Entry entry) in attributes)
        {
            if (!entry.isKnown)
            {
                throw mistake($"<{kind}> has no attribute '{name}'");
            }
        }
    }

    /// <summary>
    /// Expects the reader before or on the element's start and leaves it behind the element's end;
    /// the loop over the children relies on that.
    /// </summary>
    private static Element read(XmlReader reader, string file)
    {
        reader.MoveToContent();
        var element = new Element(reader.Name, file, ((IXmlLineInfo)reader).LineNumber);
        // Has to be asked before the attributes are visited, since it speaks of the node the
        // reader stands on.
        bool isEmpty = reader.IsEmptyElement;
        while (reader.MoveToNextAttribute())
        {
            element.set(reader.Name, reader.Value);
        }
        reader.MoveToElement();
        // Goes on to the first child or the end tag. An empty element has no end tag, so this step
        // already leaves it behind.
        reader.Read();
        while (!isEmpty && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType != XmlNodeType.Element)
            {
                throw new MarkupException(file, ((IXmlLineInfo)reader).LineNumber, "text belongs into attributes");
            }
            element.children.Add(read(reader, file));
        }
        if (!isEmpty)
        {
            reader.Read();
        }
        return element;
    }
}
