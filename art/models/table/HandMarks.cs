/*
 * Builds the shield, the points badge and the touch area of a hand as separate scene objects
 * without a parent, from static meshes shared between calls. The pill shape and the flat text are
 * also used by PlayerPlate, so a change to them shows there too.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>What hangs on a hand of cards. All of it lies flat and is read from above, like a card.</summary>
internal static class HandMarks
{
    private static readonly Color CREAM = Tint.of(0xFFF6E2, 0.3f);
    private static readonly Color CREAM_EDGE = Tint.of(0xD9BE93, 0.2f);

    private static readonly Mesh SHIELD = new("cards/shield", () =>
    {
        using SKPath outer = SKPath.ParseSvgPathData(
            "M 0 -5 C 1.6 -3.9 3.2 -3.6 4.2 -3.6 L 4.2 0 C 4.2 2.6 2.2 4.4 0 5.4 C -2.2 4.4 -4.2 2.6 -4.2 0 L -4.2 -3.6 C -3.2 -3.6 -1.6 -3.9 0 -5 Z");
        using SKPath inner = scaled(outer, 0.78f);
        // Receives the right half of the inner shield, which is added again in a lighter colour.
        using var half = new SKPath();
        using SKPath right = SKPath.ParseSvgPathData("M 0 -6 L 6 -6 L 6 6 L 0 6 Z");
        // The rectangle is larger than the inner shield, which reaches only 4.2 * 0.78 = 3.3 to
        // the right, so just the middle line cuts it.
        inner.Op(right, SKPathOp.Intersect, half);
        return Extruded.extrude(outer, 0.5f, 1, 0.3f, CREAM, CREAM_EDGE, 0.5f)
            .add(Extruded.extrude(inner, 0.75f, 0.4f, 0.15f, Tint.of(0x1FA7A0, 0.4f), Tint.of(0x126E6C, 0.3f), 0.5f))
            .add(Extruded.extrude(half, 0.85f, 0.3f, 0.12f, Tint.of(0x5FD3C6, 0.4f), Tint.of(0x1FA7A0, 0.3f), 0.5f)).toMesh();
    });

    private static readonly Mesh BADGE = new("cards/points", () => pill(4.2f, 2.1f).toMesh());

    /// <summary>
    /// Serves only as a collider's shape; at 15 x 8.5 it is larger than the badge of 8.4 x 4.2.
    /// </summary>
    private static readonly Mesh TOUCHED = new("cards/touched", () => Solids.box(Vector3.Zero, new Vector3(15, 1, 8.5f), 0.1f, Color.WHITE).toMesh());

    public static SceneObject shield() => new SceneObject("shield").show(SHIELD);

    public static SceneObject points()
    {
        SceneObject badge = new SceneObject("points").show(BADGE);
        // Only place and size are set here; the number has to be filled in through this child.
        write(badge, "text", new Vector3(0, 0.62f, 0), 2.6f);
        return badge;
    }

    public static SceneObject touchArea()
    {
        var area = new SceneObject("area");
        area.add(new Collider(TOUCHED));
        return area;
    }

    /// <summary>A dark tag with a light rim for numbers.</summary>
    public static Shape pill(float halfWidth, float halfHeight)
    {
        using SKPath rim = Outline.roundedRectangle(halfWidth, halfHeight, halfHeight);
        using SKPath face = Outline.roundedRectangle(halfWidth * 0.92f, halfHeight - halfWidth * 0.08f, halfHeight);
        // The face is smaller by 0.08 of the half width on every side, so the rim is equally broad
        // all round: 0.336 for a half width of 4.2.
        return Extruded.extrude(rim, 0.4f, 0.6f, 0.15f, CREAM, CREAM_EDGE, 0.4f)
            .add(Extruded.extrude(face, 0.5f, 0.2f, 0.06f, Tint.of(0x2B1B44, 0.1f), Tint.of(0x2B1B44, 0.1f), 0.4f));
    }

    /// <summary>Text that lies flat and is read from above, its top toward -z.</summary>
    public static void write(SceneObject on, string name, Vector3 at, float size) =>
        new SceneObject(name, on) { localPosition = at, localEuler = new Vector3(90, 180, 0) }.add(new SceneText { size = size });

    private static SKPath scaled(SKPath path, float by)
    {
        // The result is a new path that the caller disposes; the given one keeps its size, since
        // the shield still extrudes it afterwards.
        var smaller = new SKPath();
        path.Transform(SKMatrix.CreateScale(by, by), smaller);
        return smaller;
    }
}
