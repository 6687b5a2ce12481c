/*
 * Builds six toy emojis as meshes and hands out a blueprint for each by its path. Five are heads
 * or hands put together from balls, bars and boxes, and the heart is cut from an outline. The
 * heads share one ball around the origin, and their features are placed on its front by onFace.
 * Each built emoji is a parent with a face below it, which EmojiMotions then sets moving.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>Toy faces that pop up at a plate, about 1 high, looking along z.</summary>
internal static class Emojis
{
    private const float RADIUS = 0.5f;
    private static readonly Color YELLOW = Tint.of(0xFFCB3C, 0.5f);
    private static readonly Color ANGRY = Tint.of(0xF0603C, 0.5f);
    private static readonly Color DARK = Tint.of(0x3A1C2A, 0.7f);
    private static readonly Color TEETH = Tint.of(0xFFFFFF, 0.4f);
    private static readonly Color TEAR = Tint.of(0x5CC4FF, 0.9f);

    /// <summary>
    /// The position here is the code in the path and also picks the motion, so a new or moved shape
    /// needs the same change in EmojiMotions.
    /// </summary>
    private static readonly Func<Shape>[] SHAPES = [like, love, laughing, amazed, sad, angry];

    public static IEnumerable<(string path, Func<SceneObject> build)> blueprints() => SHAPES.Select((shape, code) =>
    {
        string path = FormattableString.Invariant($"emoji/emoji_{code}");
        // Made once per code, outside the builder, so all emojis of that code share one mesh.
        var mesh = new Mesh(path, () => shape().toMesh());
        return (path, (Func<SceneObject>)(() =>
        {
            var emoji = new SceneObject("emoji");
            // The face must be added before the motion, which takes the first child.
            new SceneObject("face", emoji).show(mesh);
            EmojiMotions.addTo(emoji, code);
            return emoji;
        }));
    });

    private static Shape like()
    {
        Color cuff = Tint.of(0x2F86EB, 0.3f);
        var hand = new Blob { creaseShade = 0.4f, creaseWidth = 0.15f };
        hand.ball(new Vector3(0, -0.08f, 0), new Vector3(0.25f, 0.27f, 0.17f), YELLOW, 0.05f);
        hand.bar(new Vector3(0.12f, 0.05f, 0), new Vector3(0.05f, 0.42f, 0), 0.12f, 0.095f, YELLOW, 0.06f);
        for (int finger = 0; finger < 4; finger++)
        {
            // The fingers lie 0.125 apart but are about 0.144 thick, so neighbours touch. The
            // small blend of 0.012 keeps the creases between them.
            float y = 0.1f - finger * 0.125f;
            hand.bar(new Vector3(0.05f, y, 0.1f), new Vector3(-0.24f, y, 0.1f), 0.072f, 0.07f, YELLOW, 0.012f);
        }
        // The cuff joins after skinning and thinning, so neither changes its edges.
        return hand.skin(30).thinned(1400).add(Solids.box(new Vector3(0.34f, -0.08f, 0), new Vector3(0.18f, 0.56f, 0.36f), 0.06f, cuff));
    }

    private static Shape love()
    {
        using SKPath outline = SKPath.ParseSvgPathData(
            "M0 .46C-.17 .33 -.5 .1 -.5 -.16C-.5 -.35 -.36 -.46 -.23 -.46C-.12 -.46 -.04 -.38 0 -.28C.04 -.38 .12 -.46 .23 -.46C.36 -.46 .5 -.35 .5 -.16C.5 .1 .17 .33 0 .46Z");
        Color red = Tint.of(0xF0425C, 0.6f);
        // Half the thickness of the heart. The outline's y grows downwards as in SVG, with the tip
        // at 0.46 and the lobes at -0.46.
        Shape half = Extruded.extrude(outline, 0.17f, 0.17f, 0.15f, Tint.mix(red, Color.WHITE.withOpacity(0.6f), 0.15f), red, 0.06f);
        // The turn stands the flat half upright. The second copy is mirrored in y before the turn,
        // which puts it behind the first, so the heart is rounded on both sides.
        return new Shape().add(half, Matrix4x4.CreateRotationX(MathF.PI / 2)).add(half,
            Matrix4x4.CreateScale(1, -1, 1) * Matrix4x4.CreateRotationX(MathF.PI / 2));
    }

    private static Shape laughing()
    {
        Shape face = head(YELLOW);
        foreach (int side in new[] { -1, 1 })
        {
            // The middle point is higher than the ends, which makes an eye squeezed shut by
            // laughing.
            line(face, (side * 0.27f, 0.08f), (side * 0.18f, 0.16f), (side * 0.09f, 0.08f));
            face.add(Solids.ball(onFace(side * 0.36f, 0.02f), new Vector3(0.05f, 0.07f, 0.05f), TEAR, 8));
        }
        // The factor 0.97 sinks the mouth a little into the head, while the teeth below sit on the
        // surface and so stay in front of it.
        face.add(Solids.ball(onFace(0, -0.16f) * 0.97f, new Vector3(0.21f, 0.14f, 0.07f), DARK, 14));
        return face.add(Solids.ball(onFace(0, -0.09f), new Vector3(0.15f, 0.035f, 0.05f), TEETH, 10));
    }

    private static Shape amazed()
    {
        Shape face = head(YELLOW);
        foreach (int side in new[] { -1, 1 })
        {
            eye(face, side, 0.075f);
            line(face, (side * 0.24f, 0.26f), (side * 0.17f, 0.31f), (side * 0.1f, 0.28f));
        }
        return face.add(Solids.ball(onFace(0, -0.18f) * 0.97f, new Vector3(0.09f, 0.12f, 0.06f), DARK, 12));
    }

    private static Shape sad()
    {
        Shape face = head(YELLOW);
        foreach (int side in new[] { -1, 1 })
        {
            eye(face, side, 0.06f);
            // The brows rise towards the middle, from 0.19 to 0.27, which looks sorrowful; those
            // of the angry face fall from 0.24 to 0.12.
            line(face, (side * 0.26f, 0.19f), (side * 0.17f, 0.24f), (side * 0.1f, 0.27f));
        }
        line(face, (-0.14f, -0.24f), (0, -0.17f), (0.14f, -0.24f));
        return face.add(Solids.ball(onFace(0.2f, -0.06f), new Vector3(0.05f, 0.08f, 0.05f), TEAR, 10));
    }

    private static Shape angry()
    {
        Shape face = head(ANGRY);
        foreach (int side in new[] { -1, 1 })
        {
            eye(face, side, 0.06f);
            line(face, (side * 0.28f, 0.24f), (side * 0.18f, 0.18f), (side * 0.08f, 0.12f));
        }
        line(face, (-0.13f, -0.22f), (0, -0.16f), (0.13f, -0.22f));
        return face;
    }

    /// <summary>
    /// Centre and radius must stay those that onFace reckons with, or the features float or sink.
    /// </summary>
    private static Shape head(Color color) => Solids.ball(Vector3.Zero, RADIUS, color, 24);

    private static void eye(Shape face, int side, float size)
    {
        Vector3 at = onFace(side * 0.17f, 0.07f);
        face.add(Solids.ball(at, new Vector3(size, size * 1.35f, size * 0.6f), DARK, 10));
        // The glint is shifted by 0.02 to the same side on both eyes, not mirrored, as if from one
        // light.
        face.add(Solids.ball(at + new Vector3(0.02f, size * 0.6f, size * 0.5f), size * 0.3f, TEETH, 6));
    }

    /// <summary>A soft stroke through three points of the face.</summary>
    private static void line(Shape face, (float x, float y) from, (float x, float y) over, (float x, float y) to)
    {
        const float thick = 0.028f;
        Vector3 middle = onFace(over.x, over.y);
        // Only the three points lie on the ball; the bars between them run straight, slightly
        // below its surface, so widely spaced points would let a stroke sink in.
        face.add(new Blob { creaseShade = 0 }.bar(onFace(from.x, from.y), middle, thick, thick, DARK, 0.02f)
            .bar(middle, onFace(to.x, to.y), thick, thick, DARK, 0.02f).skin(20));
    }

    /// <summary>
    /// Gives the front point of the head's ball above x and y. They must lie within the radius, or
    /// the root is NaN: an eye at 0.17 and 0.07 gets z = 0.465, while 0.3 and 0.4 lie right on the
    /// rim with z = 0.
    /// </summary>
    private static Vector3 onFace(float x, float y) => new(x, y, MathF.Sqrt(RADIUS * RADIUS - x * x - y * y));
}
