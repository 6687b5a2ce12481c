/*
 * Makes a tree of scene objects from a tree of elements. For each element, buildOne adds an Area,
 * lets the function for its kind add components, applies what all kinds may have, places the
 * object, refuses unread attributes and goes on with the children. The kind's function returns a
 * Natural, a size and anchor that inLayout may still adapt to a layout around it. Scroll bars are
 * only collected on the way and joined to their views once the tree stands, because a view may
 * come later in the file.
 */
using System.Numerics;

namespace engine;

/// <summary>Makes objects of the written-out elements of a menu file. Each kind of element has one entry in the table.</summary>
internal sealed class MarkupBuilder
{
    private static readonly Vector2 MIDDLE = new(0.5f, 0.5f);
    private static readonly Natural WHOLE = new(Length.ALL, Length.ALL, MIDDLE);

    /// <summary>
    /// The builder is handed in for the scroll bar, which is collected in it; the other kinds need
    /// no state. A new attribute also needs code that reads it, or refuseUnknown will reject it.
    /// </summary>
    private static readonly Dictionary<string, Func<MarkupBuilder, SceneObject, Element, Natural>> KINDS = new()
    {
        ["menu"] = (_, menu, _) => hidden(menu),
        ["node"] = (_, _, _) => WHOLE,
        ["column"] = (_, column, _) => addLayout(column, LayoutKind.COLUMN),
        ["row"] = (_, row, _) => addLayout(row, LayoutKind.ROW),
        ["grid"] = (_, grid, _) => addLayout(grid, LayoutKind.GRID),
        ["label"] = (_, label, element) => addLabel(label, element),
        ["rich"] = (_, rich, element) => addRichLabel(rich, element),
        ["image"] = (_, image, element) => addImage(image, element),
        ["button"] = (_, button, element) => addButton(button, element),
        ["toggle"] = (_, toggle, element) => addToggle(toggle, element),
        ["slider"] = (_, slider, element) => addSlider(slider, element),
        ["input"] = (_, input, element) => addInput(input, element),
        ["scroll"] = (_, scroll, element) => addScrollView(scroll, element),
        ["scrollbar"] = (builder, bar, element) => builder.addScrollBar(bar, element),
    };

    private readonly List<(ScrollBar bar, string? view, Element element)> bars = [];

    /// <summary>
    /// The parent's layout, if it has one, decides how the root's natural size is adapted.
    /// </summary>
    public static SceneObject build(Element root, SceneObject? parent) => build(root, parent, parent?.area?.layout?.kind);

    /// <summary>An object without a parent yet, to be put into a list: as wide as that, and as high as its content.</summary>
    public static SceneObject buildRow(Element root) => build(root, null, LayoutKind.COLUMN);

    private static SceneObject build(Element root, SceneObject? parent, LayoutKind? around)
    {
        var builder = new MarkupBuilder();
        SceneObject made = builder.buildOne(root, parent, around);
        foreach ((ScrollBar bar, string? view, Element element) in builder.bars)
        {
            bar.view = findNearest(bar.owner, view);
            // A bar without "of" may stay without a view; only a name that leads nowhere is a
            // mistake.
            if (bar.view == null && view != null)
            {
                throw element.mistake($"there is no <scroll> named '{view}'");
            }
        }
        return made;
    }

    /// <summary>Of the bar's own menu, even where that is included in a larger file.</summary>
    private static ScrollView? findNearest(SceneObject bar, string? name)
    {
        // Goes up from the bar's parent, and the nearest ancestor with a match wins. An object of
        // the right name but without a ScrollView doesn't count, and the search goes on above it.
        for (SceneObject? around = bar.parent; around != null; around = around.parent)
        {
            if ((name == null ? around.getBelow<ScrollView>() : around.find(name)?.get<ScrollView>()) is { } found)
            {
                return found;
            }
        }
        return null;
    }

    private SceneObject buildOne(Element element, SceneObject? parent, LayoutKind? around)
    {
        if (!KINDS.TryGetValue(element.kind, out Func<MarkupBuilder, SceneObject, Element, Natural>? make))
        {
            throw element.mistake($"there is no element or macro <{element.kind}>");
        }
        var made = new SceneObject(element.text("name") ?? element.kind, parent);
        made.add(new Area());
        Natural natural = make(this, made, element);
        addCommon(made, element);
        var place = made.add(new MarkupPlace(element, inLayout(around, element, natural)));
        place.apply(true);
        // Must follow the kind's function, addCommon and the placing: reading is what makes an
        // attribute known, and any earlier a valid one could be refused.
        element.refuseUnknown();
        foreach (Element child in element.children)
        {
            // Children are adapted to this object's own layout; without one, null lets them keep
            // their natural size.
            buildOne(child, made, made.area!.layout?.kind);
        }
        return made;
    }

    /// <summary>Inside a row or column, what would fill its parent takes a line of its own instead.</summary>
    private static Natural inLayout(LayoutKind? around, Element element, Natural natural)
    {
        if (around == null || natural.width != Length.ALL)
        {
            return natural;
        }
        if (element.kind != "label")
        {
            // In a row only the width becomes FIT. Otherwise, in a grid too, the width stays, and
            // a height of ALL becomes FIT while any other is kept.
            return around == LayoutKind.ROW
                ? natural with { width = Length.FIT }
                : natural with { height = natural.height == Length.ALL ? Length.FIT : natural.height };
        }
        // The name needs no check here, as addLabel ran before and refuses an unknown style, with
        // the same default.
        TextStyle style = Theme.current.text(element.text("style") ?? "text");
        // A label that doesn't wrap gets the height of one line: size 20 with a line spacing of
        // 1.2 would make 24 units.
        Length line = style.wraps ? Length.FIT : new Length(0, style.size * Theme.current.lineSpacing);
        return around == LayoutKind.ROW ? natural with { width = Length.GROW } : natural with { height = line };
    }

    /// <summary>What any element may have: a look, a pose, a click and a sound.</summary>
    private static void addCommon(SceneObject made, Element element)
    {
        // A menu was already switched off by hidden() and stays so unless the file says otherwise.
        // Without this test the missing attribute would count as false and open it.
        if (element.kind != "menu" || element.has("hidden"))
        {
            made.setActive(!element.flag("hidden"));
        }
        if (element.has("frame") || element.has("picture"))
        {
            // The returned size is dropped, so a frame on another kind of element leaves its
            // natural size alone.
            addImage(made, element);
        }
        // The flag is asked first so that it becomes known on a button too, where no second Button
        // is added.
        if (element.flag("click") && made.get<Button>() == null)
        {
            made.add(new Button());
        }
        if (element.flag("sound"))
        {
            made.add(new SoundSource());
        }
        float scale = element.number("scale", 1);
        made.localScale = new Vector3(scale, scale, 1);
        // the file turns clockwise, as one sees it
        made.localEuler = new Vector3(0, 0, -element.number("turn", 0));
    }

    private static Natural hidden(SceneObject menu)
    {
        menu.setActive(false);
        return WHOLE;
    }

    private static Natural addLayout(SceneObject made, LayoutKind kind)
    {
        made.add(new Layout { kind = kind });
        return WHOLE;
    }

    /// <summary>
    /// The text is read uncut, so a '|' in it is not taken for two orientations. A missing color or
    /// align stays null, which keeps "not given" apart from a chosen CENTER.
    /// </summary>
    private static Natural addLabel(SceneObject made, Element element)
    {
        made.add(new Label
        {
            text = element.text("text") ?? "",
            style = textStyle(element, "text"),
            color = color(element, "color"),
            align = element.has("align") ? element.choice("align", TextAlign.CENTER) : null,
        });
        return WHOLE;
    }

    private static Natural addRichLabel(SceneObject made, Element element)
    {
        made.add(new RichLabel { text = element.text("text") ?? "" });
        return new Natural(Length.ALL, Length.FIT, new Vector2(0.5f, 1));
    }

    private static Natural addImage(SceneObject made, Element element)
    {
        // An image element with a frame or picture comes here twice, first by its kind and then
        // through addCommon, so an Image that is already there is used again.
        Image image = made.get<Image>() ?? made.add(new Image());
        image.color = color(element, "tint") ?? Color.WHITE;
        image.fillKind = element.choice("fill", FillKind.WHOLE);
        image.fillAmount = element.number("amount", 1);
        if (element.text("frame") is { } frame)
        {
            image.frame = frame;
            if (Theme.current.frame(frame) == null && Theme.current.shape(frame) == null)
            {
                throw element.mistake($"the theme has no frame or shape '{frame}'");
            }
        }
        image.sprite = picture(element, "picture");
        // Only a theme frame brings a size. With a shape, a picture alone or a frame of size zero
        // the answer is WHOLE.
        Vector2 size = image.frame == null ? Vector2.Zero : Theme.current.frame(image.frame)?.size ?? Vector2.Zero;
        return size == Vector2.Zero ? WHOLE : Natural.sized(size);
    }

    private static Natural addButton(SceneObject made, Element element)
    {
        string? text = element.text("text");
        string? icon = element.text("icon");
        // A text leads to "blue" even beside an icon, an icon alone to "icon". With neither and no
        // given style there is no frame, and the button's natural size is WHOLE.
        string? style = element.text("style") ?? (text != null ? "blue" : icon != null ? "icon" : null);
        Frame? frame = style == null ? null : Theme.current.frame(style);
        if (frame == null && style != null)
        {
            throw element.mistake($"the theme has no button '{style}'");
        }
        made.add(new Button
        {
            style = style, interactable = element.flag("interactable", true), answersEscape = element.flag("escape"),
        });
        if (icon != null)
        {
            bool isShape = Theme.current.shape(icon) != null;
            // A shape of the theme wins over a picture of the same name.
            made.add(new Image { frame = isShape ? icon : null, sprite = isShape ? null : picture(element, "icon") });
        }
        // With a text the style is never null, and a style without a frame was refused above, so
        // no text is dropped here.
        if (text != null && frame != null)
        {
            addButtonText(made, frame, text);
        }
        return frame == null ? WHOLE : Natural.sized(frame.size);
    }

    /// <summary>
    /// The label is made directly and not by buildOne, so it gets no MarkupPlace and is anchored
    /// here. Its text style comes from the button's frame.
    /// </summary>
    private static void addButtonText(SceneObject button, Frame frame, string text)
    {
        var label = new SceneObject("text", button);
        Area area = label.add(new Area());
        area.anchor(new Vector2(0.06f, 0.11f), new Vector2(0.94f, 1), MIDDLE);
        label.add(new Label { text = text, style = frame.label });
    }

    private static Natural addToggle(SceneObject made, Element element)
    {
        made.add(new Toggle { isOn = element.flag("on"), interactable = element.flag("interactable", true) });
        // The size is that of "switch_on" in both states, so the theme must have this frame.
        return Natural.sized(Theme.current.frame("switch_on")!.size);
    }

    private static Natural addSlider(SceneObject made, Element element)
    {
        // The value is not held between the ends here; Slider.share clamps it for showing, so 5
        // between 0 and 1 puts the knob at the upper end.
        made.add(new Slider
        {
            minimum = element.number("minimum", 0), maximum = element.number("maximum", 1), value = element.number("value", 0),
        });
        return Natural.sized(Theme.current.frame("slider")!.size);
    }

    private static Natural addInput(SceneObject made, Element element)
    {
        // The limit is cut to a whole number, 12.9 to 12; a missing one gives 0, which means no
        // limit.
        made.add(new TextInput { placeholder = element.text("placeholder") ?? "", characterLimit = (int)element.number("limit", 0) });
        return Natural.sized(Theme.current.frame("input")!.size);
    }

    private static Natural addScrollView(SceneObject made, Element element)
    {
        // ScrollView moves only its first child with an area, so a second one would not scroll
        // along.
        if (element.children.Count != 1)
        {
            throw element.mistake("<scroll> needs exactly one element inside, for example a <column>");
        }
        made.add(new ScrollView());
        return WHOLE;
    }

    private Natural addScrollBar(SceneObject made, Element element)
    {
        // The element is kept as well, so that a wrong view name can later be reported with its
        // line.
        bars.Add((made.add(new ScrollBar()), element.text("of"), element));
        return Natural.sized(Theme.current.frame("scrollbar")!.size) with { anchor = new Vector2(1, 0.5f) };
    }

    private static string textStyle(Element element, string otherwise)
    {
        string style = element.text("style") ?? otherwise;
        // Checked while the menu is built, when the element can still tell file and line.
        return Theme.current.hasText(style) ? style : throw element.mistake($"the theme has no text style '{style}'");
    }

    private static Color? color(Element element, string name)
    {
        if (element.text(name) is not { } given)
        {
            return null;
        }
        try
        {
            // Names from the theme come first, and only what it doesn't know is parsed as a
            // written-out color. What can't be parsed is reported at the element's place.
            return Theme.current.findColor(given) ?? Color.parse(given);
        }
        catch (FormatException exception)
        {
            throw element.mistake(exception.Message);
        }
    }

    /// <summary>A picture that nobody has painted yet is no reason to show no menu, but it is said where it is wanted.</summary>
    private static Texture? picture(Element element, string name)
    {
        if (element.text(name) is not { } path)
        {
            return null;
        }
        // Without a source nothing can be looked up, so no warning comes. The mistake is made only
        // for its message with the place and is not thrown; the texture is asked for either way.
        if (Resources.source is { } source && source.picture(path) == null)
        {
            Log.warning(element.mistake($"there is no picture '{path}'").Message);
        }
        return Resources.texture(path);
    }
}
