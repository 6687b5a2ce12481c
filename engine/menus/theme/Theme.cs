/*
 * Loads the colours, text styles, frames and shapes of menus from theme.xml and hands them out by
 * name. current builds the one Theme at its first use, and the constructor reads the palette
 * before all else because inks, frames and layers look their colours up in it. Palette, texts and
 * shapes stay as read, while frames grows: frame derives recoloured ones on demand and keeps them.
 * The read methods turn an element into an object, filling in defaults, and report mistakes
 * through the element.
 */
using System.Collections.Concurrent;
using System.Numerics;

namespace engine;

/// <summary>
/// What menus are made of, read from resources/theme.xml. Its sizes are given for a screen of 720 x 1280 or 1600 x 900;
/// <see cref="unit"/> turns them into canvas units.
/// </summary>
internal sealed class Theme
{
    /// <summary>
    /// Upright, 1280 theme units span the canvas's long side; lying, 1600 do, so one unit is
    /// smaller there.
    /// </summary>
    private const float UPRIGHT = Canvas.LONG_SIDE / 1280;
    private const float LYING = Canvas.LONG_SIDE / 1600;

    /// <summary>
    /// Lazy runs this once even when several threads ask. If the file has a mistake, the same
    /// exception comes back at each later use.
    /// </summary>
    private static readonly Lazy<Theme> LOADED = new(() => new Theme(Element.read("theme.xml")));

    private readonly Dictionary<string, Color> palette = [];
    private readonly Dictionary<string, TextStyle> texts = [];
    /// <summary>
    /// Unlike the other tables this one is also written after loading, hence the concurrent kind. A
    /// null marks a name already found to be no frame.
    /// </summary>
    private readonly ConcurrentDictionary<string, Frame?> frames = [];
    private readonly Dictionary<string, Shape> shapes = [];

    private Theme(Element file)
    {
        Element colors = only(file, "colors");
        foreach (string name in colors.names)
        {
            palette[name] = Color.parse(colors.text(name)!);
        }
        Element allTexts = only(file, "texts");
        smallestText = allTexts.number("smallest", 0);
        shrinkStep = allTexts.number("step", 1);
        lineSpacing = allTexts.number("line", 1.2f);
        // An element without attributes gives the default ink, white with an edge, here on the
        // colour "night". It borrows the file's name and line for messages.
        ink = readInk(new Element("scene", file.file, file.line))(color("night"));
        foreach (Element text in allTexts.children)
        {
            TextStyle style = readText(text);
            texts[style.name] = style;
        }
        foreach (Element frame in only(file, "frames").children)
        {
            Frame made = readFrame(frame);
            frames[made.name] = made;
        }
        foreach (Element shape in only(file, "shapes").children)
        {
            string name = required(shape, "name");
            shapes[name] = new Shape(
                name, required(shape, "path"), shape.number("stroke", 0), shape.flag("fill"));
            shape.refuseUnknown();
        }
    }

    public static Theme current => LOADED.Value;

    /// <summary>Canvas units of one theme unit in the window's orientation.</summary>
    public static float unit => Canvas.isPortrait ? UPRIGHT : LYING;

    /// <summary>Of texts that stand on no frame, but on the scene.</summary>
    public Ink ink { get; }

    public float smallestText { get; }
    public float shrinkStep { get; }
    public float lineSpacing { get; }

    /// <summary>
    /// Throws on an unknown name; findColor gives null instead.
    /// </summary>
    public Color color(string name) => palette[name];
    public Color? findColor(string name) => palette.TryGetValue(name, out Color color) ? color : null;
    /// <summary>
    /// An unknown style falls back to the one named "text", so the theme has to define it.
    /// </summary>
    public TextStyle text(string name) => texts.TryGetValue(name, out TextStyle? style) ? style : texts["text"];
    public bool hasText(string name) => texts.ContainsKey(name);
    public Shape? shape(string name) => shapes.GetValueOrDefault(name);

    /// <summary>A frame that the widgets themselves are drawn with.</summary>
    public Frame part(string name) => frame(name) ?? throw new InvalidOperationException($"theme.xml has no frame '{name}'");

    /// <summary>"dialog", "dialog_blue" for the same in another colour of the palette, or "blue" for a button in it.</summary>
    public Frame? frame(string name)
    {
        // Frames from the file and those derived earlier are found here; only a new name goes
        // through the steps below.
        if (!frames.TryGetValue(name, out Frame? frame))
        {
            // Only the last underscore splits: "dialog_dark_blue" is the frame "dialog_dark" in
            // "blue". Without one the index is -1, so "blue" is taken whole as a colour for the
            // frame "button".
            int split = name.LastIndexOf('_');
            Frame? plain = frames.GetValueOrDefault(split < 0 ? "button" : name[..split]);
            frame = plain != null && findColor(name[(split + 1)..]) is { } face ? plain.inColor(face, name) : null;
            // Failures are kept too, so an unknown name is worked out once and then answered from
            // the table.
            frames[name] = frame;
        }
        return frame;
    }

    private static TextStyle readText(Element element)
    {
        var style = new TextStyle(
            required(element, "name"), element.number("size", 26), element.choice("align", TextAlign.CENTER),
            element.flag("numerals"), element.flag("soft"), element.flag("wraps"), element.number("mostOfHeight", 1),
            element.number("widest", float.PositiveInfinity));
        element.refuseUnknown();
        return style;
    }

    private Frame readFrame(Element element)
    {
        // The frame's own colour has no face to refer to yet, so white stands in for it.
        Color face = readColor(element, "color", "white").on(Color.WHITE);
        Func<Color, Ink> inkOn = readInk(element);
        // A zero size says that the frame has no usual size.
        Vector2 size = element.value("size") is { } given ? element.pair("size", given, 'x') : Vector2.Zero;
        var frame = new Frame(
            required(element, "name"), face, size, element.text("label") ?? "text", inkOn, [.. element.children.Select(readLayer)]);
        element.refuseUnknown();
        return frame;
    }

    /// <summary>Text named by the frame has no edge unless one is named too; otherwise it is white with an edge.</summary>
    private Func<Color, Ink> readInk(Element element)
    {
        // With text="ink" alone, edge width and drop are both 0. With no attributes they are both
        // Ink.EDGE, which is 2. An edgeWidth in the file overrides either, and drop follows it
        // unless given.
        bool isPlain = element.has("text") && !element.has("edge");
        float edgeWidth = element.number("edgeWidth", isPlain ? 0 : Ink.EDGE);
        float drop = element.number("drop", edgeWidth);
        ThemeColor ground = readColor(element, "ground", "face");
        ThemeColor text = readColor(element, "text", "white");
        ThemeColor? edge = element.has("edge") ? readColor(element, "edge", "face") : null;
        // A function rather than a finished ink, because colours may depend on the face:
        // Frame.inColor passes it on to be worked out again for the new face. Where no edge is
        // named, the palette needs a colour "ink".
        return face => new Ink(ground.on(face), text.on(face), edge?.on(face) ?? Ink.edgeOf(face, color("ink")), edgeWidth, drop);
    }

    private FrameLayer readLayer(Element element)
    {
        if (!Enum.TryParse(element.kind, true, out LayerKind kind))
        {
            throw element.mistake($"a frame has no layer <{element.kind}>");
        }
        // "from" and "to" each fall back to this colour. If neither is given, both ends are equal
        // and the layer is painted flat.
        string color = element.text("color") ?? "face";
        // A block's opacity is read from "shadow" and starts at 0.27; other kinds read "opacity"
        // and start at 1.
        var layer = new FrameLayer(
            kind, element.edges("inset"), readMeasure(element, "radius"), readColor(element, "from", color),
            readColor(element, "to", element.text("from") == null ? color : element.text("to") ?? color),
            element.number("width", 0), element.number("blur", 0), element.number("drop", 0),
            kind == LayerKind.BLOCK ? element.number("shadow", 0.27f) : element.number("opacity", 1),
            readMeasure(element, "lip"), element.has("edge") ? readColor(element, "edge", "face") : null,
            element.number("height", 0));
        element.refuseUnknown();
        return layer;
    }

    private ThemeColor readColor(Element element, string name, string otherwise)
    {
        try
        {
            return ThemeColor.parse(element.text(name) ?? otherwise, palette);
        }
        catch (FormatException exception)
        {
            // A bad colour is reported through the element, like other mistakes in the theme.
            throw element.mistake(exception.Message);
        }
    }

    private static Measure readMeasure(Element element, string name)
    {
        // "25%" becomes a share of 0.25 and "12" a length of 12; a missing attribute counts as 0.
        string given = element.text(name) ?? "0";
        return given.EndsWith('%')
            ? new Measure(element.number(name, given[..^1], given) / 100, true)
            : new Measure(element.number(name, given, given), false);
    }

    private static string required(Element element, string name) =>
        element.text(name) ?? throw element.mistake($"<{element.kind}> needs the attribute '{name}'");

    /// <summary>
    /// Takes the first section of this kind; the constructor cannot go on without it.
    /// </summary>
    private static Element only(Element file, string kind) =>
        file.children.Find(child => child.kind == kind) ?? throw file.mistake($"<{kind}> is missing");
}
