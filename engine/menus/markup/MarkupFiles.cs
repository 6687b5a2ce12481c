/*
 * Turns the shorthand of menu XML into plain elements. get keeps one written-out tree per path;
 * writeOut does the work for a tree just read. From there expand copies a repeated element once
 * per number, and expandOne fills in its {name} values and then yields an included file, a macro's
 * element or the element itself with its children. Values travel down as dictionaries of their
 * own, so an inner repeat or macro leaves the outer values alone.
 */
using System.Text.RegularExpressions;

namespace engine;

/// <summary>
/// Reads menu files and writes out their shorthand: macros, repeated elements and included files. The result holds only
/// elements that become objects.
/// </summary>
internal static partial class MarkupFiles
{
    private const string MACRO_FILE = "macros";

    /// <summary>
    /// Finished trees by path. Each request for a path gets the same Element, also where other
    /// files include it, so a change to it shows in all those places.
    /// </summary>
    private static readonly Dictionary<string, Element> READY = [];
    /// <summary>
    /// Filled at the first element that is no include, then kept.
    /// </summary>
    private static Dictionary<string, Element>? macros;

    public static bool exists(string path) => File.Exists(Path.Combine(AppContext.BaseDirectory, "resources", inResources(path)));

    /// <summary>The written-out element of a file, by its path below resources/scenes, without extension. Any thread.</summary>
    public static Element get(string path)
    {
        // An included file calls get again from inside this lock; that works because a thread may
        // enter a lock it already holds.
        lock (READY)
        {
            if (!READY.TryGetValue(path, out Element? element))
            {
                READY[path] = element = writeOut(Element.read(inResources(path)));
            }
            return element;
        }
    }

    public static Element writeOut(Element root)
    {
        // The outermost element starts without values, so {n} outside a repeat or macro is a
        // mistake.
        List<Element> made = expand(root, []);
        return made.Count == 1 ? made[0] : throw root.mistake("a menu file needs exactly one outermost element");
    }

    private static string inResources(string path) => $"scenes/{path}.xml";

    private static Dictionary<string, Element> readMacros()
    {
        Dictionary<string, Element> found = [];
        foreach (Element macro in Element.read(inResources(MACRO_FILE)).children)
        {
            string name = macro.text("name") ?? throw macro.mistake("a macro needs a name");
            if (macro.children.Count != 1)
            {
                throw macro.mistake($"the macro '{name}' needs exactly one element");
            }
            // A later macro of the same name replaces an earlier one. Its element is not expanded
            // here, as its values are known only where it is used.
            found[name] = macro;
        }
        return found;
    }

    private static List<Element> expand(Element element, Dictionary<string, string> values)
    {
        if (element.text("repeat") is not { } repeat)
        {
            return [expandOne(element, values)];
        }
        // The ends may hold values themselves: inside another repeat at n = 2, "0..{n}" becomes
        // "0..2".
        string[] ends = fill(element, repeat, values).Split("..");
        if (ends.Length != 2 || !int.TryParse(ends[0], out int first) || !int.TryParse(ends[1], out int last))
        {
            throw element.mistake($"repeat=\"{repeat}\" must look like 0..4");
        }
        List<Element> made = [];
        // Both ends count: 0..4 makes five copies, 2..2 makes one and 3..1 none.
        for (int number = first; number <= last; number++)
        {
            // The copied dictionary keeps the outer values, while {n} means the innermost repeat.
            made.Add(expandOne(element, new Dictionary<string, string>(values) { ["n"] = number.ToString() }));
        }
        return made;
    }

    private static Element expandOne(Element element, Dictionary<string, string> values)
    {
        Element made = element.copy(text => fill(element, text, values));
        made.remove("repeat");
        if (made.kind == "include")
        {
            string file = made.text("file") ?? throw made.mistake("<include> needs a file");
            // Values from here do not reach the included file, since its tree is kept by path
            // alone.
            return exists(file) ? get(file) : throw made.mistake($"there is no file 'resources/{inResources(file)}'");
        }
        // Children are expanded with the values around the use, before a macro's own values exist.
        List<Element> children = [.. element.children.SelectMany(child => expand(child, values))];
        macros ??= readMacros();
        if (macros.TryGetValue(made.kind, out Element? macro))
        {
            return useMacro(macro, made, children);
        }
        made.children.AddRange(children);
        return made;
    }

    /// <summary>
    /// The macro's attributes are its values with their defaults. Whatever else the use names goes to the macro's element,
    /// and so do the children, unless the macro has a place marked for them.
    /// </summary>
    private static Element useMacro(Element macro, Element use, List<Element> children)
    {
        Dictionary<string, string> values = [];
        foreach (string name in macro.names)
        {
            // A macro with title="Menu" used with title="Play" fills {title} with "Play"; without
            // it, with "Menu".
            values[name] = use.text(name) ?? macro.text(name)!;
        }
        // The macro's own name is no value. Were it left in, a name given by the use would not be
        // passed on below.
        values.Remove("name");
        Element made = expandOne(macro.children[0], values);
        foreach (string name in use.names)
        {
            if (!values.ContainsKey(name))
            {
                made.set(name, use.text(name)!);
            }
        }
        (Element parent, int index) = findPlace(made) ?? (made, made.children.Count);
        // An index at the end means that no place is marked: nothing is removed and the children
        // are appended.
        if (index < parent.children.Count)
        {
            parent.children.RemoveAt(index);
        }
        parent.children.InsertRange(index, children);
        return made;
    }

    private static (Element parent, int index)? findPlace(Element top)
    {
        // Direct children are searched before deeper ones, and the first marker found is the one
        // that is filled.
        int index = top.children.FindIndex(child => child.kind == "children");
        return index >= 0 ? (top, index) : top.children.Select(findPlace).FirstOrDefault(found => found != null);
    }

    /// <summary>
    /// With n = 2, "slot{n}" becomes "slot2". Inserted text is not searched again.
    /// </summary>
    private static string fill(Element element, string text, Dictionary<string, string> values) => !text.Contains('{')
        ? text
        : VALUE.Replace(text, found => values.TryGetValue(found.Groups[1].Value, out string? value)
            ? value
            : throw element.mistake($"nothing gives {found.Value} a value"));

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex VALUE { get; }
}
