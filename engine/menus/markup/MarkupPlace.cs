/*
 * Applies the size, anchor and offset from a menu element to its owner's Area, and the spacing
 * values to its Layout if it has one. apply does the first placing and each later one; readAgain
 * walks all scene objects and calls it for those concerned. Lengths pass through length and read
 * into a share of the parent plus canvas units. The values given last are remembered, and an area
 * that no longer matches them counts as changed by code and keeps its own.
 */
using System.Numerics;

namespace engine;

/// <summary>
/// Size and place of an object as its menu file gives them. They are read again when the window's orientation or the
/// direction of reading changes; what code has set since then stays, be it only the height.
/// </summary>
internal sealed class MarkupPlace(Element element, Natural natural) : Component
{
    /// <summary>
    /// Differences in canvas units below this count as rounding, not as a change made by code.
    /// </summary>
    private const float UNCHANGED = 0.01f;

    /// <summary>
    /// What the file gave at the last apply, already in canvas units.
    /// </summary>
    private Vector2 givenPosition;
    private Vector2 givenSize;

    /// <summary>Canvas units of one unit in the file: those of the theme unless the element counts in canvas units.</summary>
    private float unit => element.choice("units", MarkupUnits.THEME) == MarkupUnits.CANVAS ? 1 : Theme.unit;

    /// <summary>Hangs where lines begin or end.</summary>
    private bool followsReading => element.value("anchor") is { } anchor && (anchor.Contains("start") || anchor.Contains("end"));

    /// <param name="isTurned">Otherwise only the direction of reading has changed.</param>
    public static void readAgain(bool isTurned)
    {
        foreach (SceneObject root in Scene.roots)
        {
            applyBelow(root, isTurned);
        }
    }

    /// <summary>
    /// The owner must have an area. With isNew nothing has been given before, so there is nothing
    /// to compare with and all values come from the file.
    /// </summary>
    public void apply(bool isNew)
    {
        Area area = owner.area!;
        if (area.layout is { } layout)
        {
            applyLayout(layout);
        }
        Vector2 hold = anchorPoint("anchor", natural.anchor);
        Length width = length("width", 0, natural.width);
        Length height = length("height", 1, natural.height);
        Vector2 share = new(width.share, height.share);
        // Without a pivot the object is held by the same point it is anchored to: one at the top
        // left touches that corner with its own top left.
        Vector2 pivot = anchorPoint("pivot", hold);
        Vector2 position = element.pair("at", Vector2.Zero) * unit;
        if (TextDirection.isRightToLeft && followsReading)
        {
            // The start is now on the right, so an offset of 20 away from it has to become -20.
            position.X = -position.X;
        }
        Vector2 size = new(width.units, height.units);
        // Read before the area is changed, for the comparison with the given values below.
        Vector2 oldPosition = area.anchoredPosition;
        Vector2 oldSize = area.extraSize;
        // The share is laid out around the hold: half the width spans 0.25 to 0.75 when centered,
        // 0 to 0.5 at the left and 0.5 to 1 at the right. A share of 0 puts both ends on the hold
        // itself.
        area.anchor(hold * (Vector2.One - share), hold * (Vector2.One - share) + share, pivot);
        area.fitsWidth = width.kind == LengthKind.FIT;
        area.fitsHeight = height.kind == LengthKind.FIT;
        // The area has one value for both directions, so "*" for either the width or the height
        // sets it.
        area.grow = width.kind == LengthKind.GROW || height.kind == LengthKind.GROW ? 1 : 0;
        // The position is judged as a whole: if code has moved the object along one axis, both
        // coordinates stay.
        if (isNew || Vector2.Distance(oldPosition, givenPosition) < UNCHANGED)
        {
            area.anchoredPosition = position;
        }
        // The axes are compared one by one below, so a height set by code survives while the width
        // follows the file. Objects that fit or grow take the file's size in any case.
        bool isAllNew = isNew || area.fitsWidth || area.fitsHeight || area.grow > 0;
        area.extraSize = new Vector2(
            isAllNew || isUnchanged(oldSize.X, givenSize.X) ? size.X : oldSize.X,
            isAllNew || isUnchanged(oldSize.Y, givenSize.Y) ? size.Y : oldSize.Y);
        (givenPosition, givenSize) = (position, size);
    }

    private static bool isUnchanged(float old, float given) => Math.Abs(old - given) < UNCHANGED;

    private static void applyBelow(SceneObject top, bool isTurned)
    {
        // When only the direction of reading has changed, objects whose anchor names neither start
        // nor end are passed over, but their children are still visited.
        if (top.get<MarkupPlace>() is { } place && (isTurned || place.followsReading))
        {
            place.apply(false);
        }
        foreach (SceneObject child in top.children)
        {
            applyBelow(child, isTurned);
        }
    }

    private void applyLayout(Layout layout)
    {
        // A single number counts for both directions: "8" means 8 and 8, while "4,8" is read as a
        // pair.
        Vector2 gap = element.value("gap") is { } given && !given.Contains(',')
            ? new Vector2(element.number("gap", 0))
            : element.pair("gap", Vector2.Zero);
        layout.spacing = gap * unit;
        layout.padding = element.edges("padding") * unit;
        layout.columns = (int)element.number("columns", 1);
        // Without "pack" a row gathers its children in the middle, other layouts at the top
        // center.
        Vector2 pack = anchorPoint("pack", new Vector2(0.5f, layout.kind == LayoutKind.ROW ? 0.5f : 1));
        // pack counts from the bottom, the layout's alignment from the top, so "top" (1) becomes
        // 0.
        layout.alignment = pack with { Y = 1 - pack.Y };
        layout.isMirrored = element.flag("mirrored", true);
    }

    /// <summary>"top left", "center", or two shares from the bottom left corner.</summary>
    private Vector2 anchorPoint(string name, Vector2 otherwise)
    {
        if (element.value(name) is not { } given)
        {
            return otherwise;
        }
        if (given.Contains(','))
        {
            return element.pair(name, given, ',');
        }
        // An axis that no word names stays in the middle: "top" gives (0.5, 1), "left" gives (0,
        // 0.5). Of two words for one axis the later wins.
        Vector2 point = new(0.5f, 0.5f);
        foreach (string word in given.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            point = word switch
            {
                "left" => point with { X = 0 },
                "right" => point with { X = 1 },
                "start" => point with { X = TextDirection.isRightToLeft ? 1 : 0 },
                "end" => point with { X = TextDirection.isRightToLeft ? 0 : 1 },
                "top" => point with { Y = 1 },
                "bottom" => point with { Y = 0 },
                "center" => point,
                _ => throw element.mistake($"{name}=\"{given}\" must be made of top, bottom, left, right, start, end and center"),
            };
        }
        return point;
    }

    /// <summary>
    /// A width or height of its own goes before the one in "size". Part 0 of "300x80" is the width
    /// 300, part 1 the height 80.
    /// </summary>
    private Length length(string name, int part, Length otherwise)
    {
        string? given = element.value(name);
        if (element.value("size") is { } both)
        {
            string[] parts = both.Split('x');
            if (parts.Length != 2)
            {
                throw element.mistake($"size=\"{both}\" needs a width and a height with 'x' between them");
            }
            given ??= parts[part];
        }
        // Natural lengths are always in theme units, even when the element itself counts in canvas
        // units.
        return given == null ? otherwise with { units = otherwise.units * Theme.unit } : read(name, given.Trim());
    }

    /// <summary>"120", "50%", "100%-20", "fit" for as much as the content needs, "*" for the room the others leave.</summary>
    private Length read(string name, string given)
    {
        switch (given)
        {
            case "fit":
                return new Length(0, 0, LengthKind.FIT);
            case "*":
                return new Length(0, 0, LengthKind.GROW);
        }
        // "100%-20" splits into the share 1 and the rest "-20". Without a percent sign the index
        // is -1, so the share is 0 and the rest starts at 0, the whole text.
        int percent = given.IndexOf('%');
        float share = percent < 0 ? 0 : element.number(name, given[..percent], given) / 100;
        string rest = given[(percent + 1)..];
        return new Length(share, rest == "" ? 0 : element.number(name, rest, given) * unit, LengthKind.GIVEN);
    }
}

internal enum MarkupUnits { THEME, CANVAS }

/// <summary>
/// FIT and GROW carry no share or units; apply turns them into settings of the area.
/// </summary>
internal enum LengthKind { GIVEN, FIT, GROW }

/// <summary>A share of the parent plus some units.</summary>
internal readonly record struct Length(float share, float units, LengthKind kind = LengthKind.GIVEN)
{
    public static readonly Length ALL = new(1, 0);
    public static readonly Length FIT = new(0, 0, LengthKind.FIT);
    public static readonly Length GROW = new(0, 0, LengthKind.GROW);
}

/// <summary>The size and anchor of an object whose file names none; units are those of the theme.</summary>
internal readonly record struct Natural(Length width, Length height, Vector2 anchor)
{
    public static Natural sized(Vector2 size) => new(new Length(0, size.X), new Length(0, size.Y), new Vector2(0.5f, 0.5f));
}
