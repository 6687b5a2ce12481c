using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>What shows the colour in play: a cushion under the pile and the arrows that circle it.</summary>
internal static class CrazyEightsSurface
{
    /// <summary>The table makes the cushion this much larger: level, and in height.</summary>
    private const float WIDE = 20;
    private const float HIGH = 10;

    private const float RADIUS = 9.2f;
    private const float ARROW_INNER = 11.5f;
    private const float ARROW_OUTER = 13.1f;
    private const float ARROW_REACH = 14.5f;

    private static readonly Matrix4x4 SMALL = Matrix4x4.CreateScale(1 / WIDE, 1 / HIGH, 1 / WIDE);

    private static readonly Mesh SURFACE = new("crazyeights/surface", () =>
    {
        Color face = Color.WHITE.withOpacity(0.1f);
        return new Shape().add(Turned.turn(48, [new(0, 0, face), new(RADIUS, 0, face)], RADIUS), SMALL).toMesh();
    });

    /// <summary>Deep enough to reach the felt when the cushion leans.</summary>
    private static readonly Mesh RIM = new("crazyeights/rim", () =>
    {
        Color cream = Tint.of(0xFFF3DC, 0.3f);
        Rim[] outline = [.. Turned.tube(RADIUS + 0.2f, 0, 0.42f, 0.5f, 8, _ => cream), new(RADIUS + 0.62f, -3.9f, Tint.of(0xD9BE93, 0.1f))];
        return new Shape().add(Turned.turn(48, outline), SMALL).toMesh();
    });

    private static readonly Mesh ARROW = new("crazyeights/arrow", () =>
    {
        using SKPath outline = arrow(border: 0);
        return bothSides(outline, 0.38f, Color.WHITE.withOpacity(0.35f), new Color(0.72f, 0.72f, 0.78f, 0.3f));
    });

    private static readonly Mesh ARROW_BASE = new("crazyeights/arrow_base", () =>
    {
        using SKPath outline = arrow(border: 0.52f);
        return bothSides(outline, 0.3f, Tint.of(0xFFF6E2, 0.2f), Tint.of(0xD9BE93, 0.2f));
    });

    public static SceneObject surface()
    {
        var cushion = new SceneObject("crazyeights_surface");
        new SceneObject("surface", cushion).show(SURFACE, Look.pictured());
        new SceneObject("rim", cushion).show(RIM);
        return cushion;
    }

    /// <summary>Points along the way it goes when it turns against the clock; the table turns it over for the other way.</summary>
    public static SceneObject direction()
    {
        SceneObject arrow = new SceneObject("crazyeights_direction").show(ARROW, Look.pictured());
        new SceneObject("base", arrow).show(ARROW_BASE);
        return arrow;
    }

    private static SKPath arrow(float border)
    {
        const float middle = (ARROW_INNER + ARROW_OUTER) / 2;
        const int tail = -40;
        const int neck = 22;
        int[] bend = [.. Enumerable.Range(0, (neck - tail) / 2 + 1).Select(step => tail + step * 2)];
        return Outline.soft(
        [
            .. bend.Select(degrees => Outline.at(ARROW_INNER, degrees)),
            Outline.at(ARROW_INNER - 1.35f, neck), Outline.at(middle, 50), Outline.at(ARROW_OUTER + 1.35f, neck),
            .. bend.Reverse().Select(degrees => Outline.at(ARROW_OUTER, degrees)),
        ], 0.7f, border);
    }

    /// <summary>The same from above and from below.</summary>
    private static MeshData bothSides(SKPath outline, float half, Color face, Color side)
    {
        Shape upper = Extruded.extrude(outline, half, half, 0.16f, face, side, 0.5f);
        return new Shape().add(upper).add(upper, Matrix4x4.CreateScale(1, -1, 1)).pictured(ARROW_REACH).toMesh();
    }
}
