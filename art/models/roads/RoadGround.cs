/*
 * Turns a RoadPlan into what is seen of it: the mesh of the ridge, strips of the way, the plane
 * out to the horizon, and the picture that lies on the ground. Meshes and pictures share one
 * rectangle of the ground, x from -REACH to REACH and z from BEFORE ahead of the first stand to
 * BEHIND past the last. The texture coordinates, the painters' canvas and the shadow image are all
 * laid out on it, so a change to one must be made in the others. Shadows are first cast as a sharp
 * image, then tinted and blurred into the picture.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>The ridge with its picture from above: colours by height, patches, grain and the shadows of all that stands there.</summary>
internal sealed class RoadGround(RoadStyle style)
{
    /// <summary>Half the width that the picture covers.</summary>
    private const float REACH = 84;

    /// <summary>
    /// The picture is 168 * 5 = 840 pixels wide; its height grows with the number of stands.
    /// </summary>
    private const float PIXELS_PER_UNIT = 5;

    /// <summary>Shadows alone are soft.</summary>
    private const float SHADOW_PIXELS_PER_UNIT = 3;

    private const float ROW = 3;

    /// <summary>Where the sun is: to the upper left behind who walks the road.</summary>
    public static readonly Vector3 TO_SUN = Vector3.Normalize(new Vector3(-0.5f, 0.82f, -0.42f));

    /// <summary>Of ground as in the rooms.</summary>
    private static readonly Color LIGHT = new(0.86f, 0.86f, 0.86f, 0);

    private static readonly float[] COLUMNS = [0, 4, 8, 12, 16, 20, 24, 28, 32, 36, 40, 44, 48, 53, 58, 64, REACH - 20];

    private readonly RoadPlan plan = style.plan;

    private float length => plan.end + RoadPlan.BEFORE + RoadPlan.BEHIND;
    private SKRect area => SKRect.Create(-REACH, -RoadPlan.BEFORE, REACH * 2, length);

    public MeshData land()
    {
        var land = new Shape();
        // Mirrors the right half; Skip(1) keeps the middle column from appearing twice.
        float[] columns = [.. COLUMNS.Skip(1).Reverse().Select(aside => -aside), .. COLUMNS];
        // Rounded down, so the mesh can end up to one row short of the picture: five stands give a
        // length of 238 and 79 rows, which end at z = 177 instead of 178.
        int rows = (int)(length / ROW);
        for (int row = 0; row <= rows; row++)
        {
            float z = row * ROW - RoadPlan.BEFORE;
            foreach (float aside in columns)
            {
                Vector3 at = level(plan.on(aside, z));
                // The outermost columns drop to the sea's level, which closes the sides. High up
                // the ridge hasn't fallen that far by itself: 64 aside it loses about 34² * 0.045
                // = 52, while twenty stands climb 84.
                at.Y = MathF.Abs(aside) < columns[^1] ? at.Y : RoadPlan.LOW;
                int corner = land.corner(at, slope(at.X, z), LIGHT, pictured(at));
                // The first row and column have no neighbours behind them. The others reach back
                // by columns.Length to the row before, which only works while corners are added
                // row by row and nothing else is added between.
                if (row > 0 && aside > columns[0])
                {
                    land.triangle(corner, corner - 1, corner - columns.Length);
                    land.triangle(corner - 1, corner - columns.Length - 1, corner - columns.Length);
                }
            }
        }
        return land.toMesh();
    }

    /// <summary>A part of the way itself, a little above the ground and with edges as sharp as the camera is near.</summary>
    public MeshData way(float from, float to, float step, Vector3 place)
    {
        var way = new Shape();
        Way look = style.way;
        // step must be above 0, or the loop doesn't end. The last piece can reach past the limit
        // by less than one step.
        for (float z = MathF.Max(from, 12 - RoadPlan.BEFORE); z < MathF.Min(to, plan.end + 46); z += step)
        {
            // The remainder keeps the sign of z, so the second range continues the dashes below 0:
            // z = -3 is marked just as z = 1 is. A dash is 2.2 long in a pattern of 4.
            bool isMark = z % 4 is > 0 and < 2.2f or < -1.8f;
            strip(-RoadPlan.WAY, -0.22f, look.surface);
            strip(-0.22f, 0.22f, isMark ? look.mark : look.surface);
            strip(0.22f, RoadPlan.WAY, look.surface);
            if (look.isRaceTrack)
            {
                // Floor rather than a plain cast, which would round towards 0 and make one block
                // twice as long around z = 0.
                uint kerb = (int)MathF.Floor(z / 2) % 2 == 0 ? look.border : look.otherBorder;
                strip(-RoadPlan.WAY - 0.9f, -RoadPlan.WAY, kerb);
                strip(RoadPlan.WAY, RoadPlan.WAY + 0.9f, kerb);
            }

            void strip(float left, float right, uint color)
            {
                Vector3[] corners = [plan.onWay(left, z), plan.onWay(right, z), plan.onWay(right, z + step), plan.onWay(left, z + step)];
                // Corners are relative to place, so the mesh must be drawn there, but slope and
                // picture are looked up at the true position. The strips share no corners, which
                // keeps their colours from running into each other.
                int[] numbers = [.. corners.Select(at => way.corner(at - place + new Vector3(0, 0.12f, 0), slope(at.X, at.Z), Tint.of(color).times(0.9f), pictured(at)))];
                way.triangle(numbers[0], numbers[1], numbers[2]);
                way.triangle(numbers[0], numbers[2], numbers[3]);
            }
        }
        return way.toMesh();
    }

    /// <summary>The sea, or the floor of the valley, to the horizon.</summary>
    public MeshData distance()
    {
        Ground ground = style.room.ground;
        Color near = Tint.of(ground.near).times(0.92f);
        Color far = Tint.of(ground.far).times(0.95f);
        Shape disc = Turned.turn(48, [new(0, 0, near), new(120, 0, near), new(300, 0, Tint.mix(near, far, 0.6f)), new(1000, 0, far)]);
        // A quarter below the lowest level of the land, so that the two surfaces don't lie in one
        // plane.
        return new Shape().add(disc, Matrix4x4.CreateTranslation(0, RoadPlan.LOW - 0.25f, plan.end / 2)).toMesh();
    }

    /// <summary>The colours of the ground with the shadows of all that stands there; painted once, the next start has it at once.</summary>
    public Func<SKBitmap> land(string path, Func<Task<SKImage>> shadows) => kept(path, PIXELS_PER_UNIT, canvas =>
    {
        // asked for first, while the scenery that they are made of is there
        Task<SKImage> fallen = shadows();
        // Paints while the shadows are in the making; Result then blocks this thread until they
        // are done, and throws if they failed.
        paintLand(canvas);
        paintShadows(canvas, fallen.Result);
    });

    /// <summary>Only the shadows, on white.</summary>
    public Func<SKBitmap> shade(string path, Func<Task<SKImage>> shadows) =>
        kept(path, SHADOW_PIXELS_PER_UNIT, canvas => paintShadows(canvas, shadows().Result));

    private Func<SKBitmap> kept(string path, float pixelsPerUnit, Action<SKCanvas> paint)
    {
        (int width, int height) = ((int)(REACH * 2 * pixelsPerUnit), (int)(length * pixelsPerUnit));
        return Photograph.kept(path, width, height, () =>
        {
            var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(picture);
            canvas.Clear(SKColors.White);
            canvas.Scale(pixelsPerUnit);
            // Comes after the scale, so it counts in units of the ground. From here on the
            // painters use x and z of the world as they are.
            canvas.Translate(REACH, RoadPlan.BEFORE);
            paint(canvas);
            return picture;
        }).paint;
    }

    private void paintLand(SKCanvas canvas)
    {
        Ground ground = style.room.ground;
        canvas.Clear(Palette.of(ground.near));
        // From low to high: each area lies within the one before and covers its middle, so the
        // order makes the bands. Heights below 0 are ground under the sea, which shows as
        // shallows.
        fill(-5.5f, Tint.mix(ground.near, ground.shallow, 0.5f), 3);
        fill(-3.2f, ground.shallow, 2);
        if (ground.isWater)
        {
            fill(-1.6f, Tint.mix(ground.shallow, ground.foam, 0.5f), 0.8f);
            fill(-0.5f, ground.foam, 0.3f);
        }
        fill(0.1f, ground.edge, 0.8f);
        fill(1.1f, ground.outer, 1);
        fill(2.6f, ground.inner, 2.4f);
        // A fixed seed, so the same plan gives the same patches. One more or one fewer draw
        // changes the ones after it.
        var random = new Random(3);
        using SKPath land = outline(1.8f);
        canvas.inside(land, () =>
        {
            blurred(canvas, 1.8f, () =>
            {
                for (float z = -RoadPlan.BEFORE; z < plan.end + RoadPlan.BEHIND; z += 2.2f)
                {
                    foreach (int side in new[] { -1, 1 })
                    {
                        float aside = side * random.between(11, 34);
                        // A third of the patches for each colour. Those within 15 of the middle
                        // are fainter.
                        uint color = random.Next(3) == 0 ? ground.middle : random.Next(2) == 0 ? ground.patch : ground.otherPatch;
                        using SKPaint paint = brush(color, 0, (byte)(MathF.Abs(aside) < 15 ? 100 : 190));
                        canvas.DrawOval(RoadPlan.axis(z) + aside, z, random.between(3, 8), random.between(2.5f, 6), paint);
                    }
                }
            });
            blurred(canvas, 0.12f, () =>
            {
                using SKPaint light = brush(Tint.mix(ground.middle, 0xFFFFFF, 0.4f), 0, 90);
                using SKPaint dark = brush(ground.edge, 0, 80);
                // The number of grains grows with the road: five stands get 88 * 9 = 792, a single
                // stand none.
                for (int k = 0; k < plan.end * 9; k++)
                {
                    float z = random.between(-RoadPlan.BEFORE, plan.end + 60);
                    canvas.DrawOval(RoadPlan.axis(z) + random.between(-36, 36), z, random.between(0.15f, 0.5f), random.between(0.1f, 0.25f), k % 3 == 0 ? light : dark);
                }
            });
        });

        void fill(float above, uint color, float blur)
        {
            using SKPath area = outline(above);
            using SKPaint paint = brush(color, blur, 255);
            canvas.DrawPath(area, paint);
        }
    }

    /// <summary>All at once: to blur each thing by itself takes ten times as long.</summary>
    private static void blurred(SKCanvas canvas, float blur, Action paint)
    {
        using SKImageFilter filter = SKImageFilter.CreateBlur(blur, blur);
        using var layer = new SKPaint { ImageFilter = filter };
        // What is painted now gathers in a layer of its own; the blur is applied once, when
        // Restore puts the layer down.
        canvas.SaveLayer(layer);
        paint();
        canvas.Restore();
    }

    /// <summary>Round all ground that is so high above the sea.</summary>
    private SKPath outline(float above)
    {
        var right = new List<SKPoint>();
        var left = new List<SKPoint>();
        for (float z = -RoadPlan.BEFORE + 1; z < plan.end + RoadPlan.BEHIND - 1; z += 1.5f)
        {
            // Here even the middle is too low, as at the beach: for 0.1 above the sea, z = -33 is
            // left out at -7.1 and z = -32 is in at -6.6.
            if (plan.height(0, z) < RoadPlan.LOW + above)
            {
                continue;
            }
            right.Add(new SKPoint(RoadPlan.axis(z) + border(1, z), z));
            left.Add(new SKPoint(RoadPlan.axis(z) - border(-1, z), z));
        }
        // Up the right side and back down the left, so that the closed line doesn't cross itself
        // at every step.
        left.Reverse();
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. right, .. left], true);
        return builder.Detach();

        float border(int side, float z)
        {
            float away = 0;
            // Goes outwards in halves to the first point that is too low; ground that rises again
            // further out isn't found. REACH ends the search where the ridge stays high.
            while (away < REACH && plan.height(side * away, z) > RoadPlan.LOW + above)
            {
                away += 0.5f;
            }
            return away;
        }
    }

    /// <summary>Where the sun doesn't reach the ground, with sharp edges; as large as <see cref="area"/>.</summary>
    public SKImage shadows(Shape casters)
    {
        using var surface = SKSurface.Create(new SKImageInfo(
            (int)(area.Width * SHADOW_PIXELS_PER_UNIT), (int)(area.Height * SHADOW_PIXELS_PER_UNIT), SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(SHADOW_PIXELS_PER_UNIT);
        surface.Canvas.Translate(REACH, RoadPlan.BEFORE);
        using var solid = new SKPaint { Color = SKColors.White };
        SKPoint[] corners = casters.shadow(shadowOf);
        using SKVertices triangles = SKVertices.CreateCopy(SKVertexMode.Triangles, corners, null);
        // Fills the triangles with solid white on a transparent image, so shadows that overlap are
        // no denser than one.
        surface.Canvas.DrawVertices(triangles, SKBlendMode.Dst, solid);
        return surface.Snapshot();
    }

    private void paintShadows(SKCanvas canvas, SKImage shadows)
    {
        using SKColorFilter tint = SKColorFilter.CreateBlendMode(new SKColor(0x3A, 0x2C, 0x6B, 118), SKBlendMode.SrcIn);
        using SKImageFilter blur = SKImageFilter.CreateBlur(0.35f, 0.35f);
        using var paint = new SKPaint { ColorFilter = tint, ImageFilter = blur };
        canvas.DrawImage(shadows, area, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    private SKPoint shadowOf(Vector3 corner)
    {
        Vector3 at = corner;
        for (int step = 0; step < 3; step++)
        {
            float above = at.Y - MathF.Max(RoadPlan.LOW, plan.heightAt(at.X, at.Z));
            // Slides the corner down the sun's ray by 0.85 of its height above the ground and
            // measures again, as the ground there may be higher or lower. On level ground three
            // steps leave 0.15³, or 0.3%, of the height; a corner 10 up lands about 6.1 to the
            // right and 5.1 further on. The -4 limits how far a buried corner is pulled back in
            // one step.
            at -= TO_SUN * MathF.Max(above, -4) / TO_SUN.Y * 0.85f;
        }
        return new SKPoint(at.X, at.Z);
    }

    private static Vector3 level(Vector3 at) => at with { Y = MathF.Max(at.Y, RoadPlan.LOW) };

    private Vector3 slope(float x, float z)
    {
        float at(float x, float z) => MathF.Max(RoadPlan.LOW, plan.heightAt(x, z));
        // The normal from the heights one unit to either side, hence the 2. Where all four are at
        // the sea's level it points straight up.
        return Vector3.Normalize(new Vector3(at(x - 1, z) - at(x + 1, z), 2, at(x, z - 1) - at(x, z + 1)));
    }

    /// <summary>
    /// Must match the canvas: x = -84 gives 0 and 84 gives 1, and z = -60 is the picture's first
    /// row.
    /// </summary>
    private Vector2 pictured(Vector3 at) => new(0.5f + at.X / REACH / 2, (at.Z + RoadPlan.BEFORE) / length);

    private static SKPaint brush(uint color, float blur, byte opacity) => new()
    {
        IsAntialias = true, Color = Palette.of(color).WithAlpha(opacity), MaskFilter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null,
    };
}
