/*
 * Paints the pieces of the mission panels: a ground for the progress ring, an hourglass with its
 * sand apart, and the banners for success and failure. paint wraps the drawings that work around
 * 0, 0 in a square of 128; sand, success and failure use canvases of their own sizes, measured
 * from the upper left. The glass and both pictures of sand come from the one path BULB, so a
 * change to it reaches all three.
 */
using SkiaSharp;

namespace art;

/// <summary>Parts of the panels that show how a mission goes.</summary>
internal static class MissionPictures
{
    private const string FOLDER = "menu/missions/";
    private const float SIZE = 128;
    private const float SAND_WIDTH = 44;
    private const float SAND_HEIGHT = 34;

    /// <summary>The upper half of the glass; the lower one mirrors it.</summary>
    private const string BULB = "M-31 -44L31 -44C31 -18 7 -14 5 0L-5 0C-7 -14 -31 -18 -31 -44Z";

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        (FOLDER + "objective_ground", paint(objectiveGround)),
        (FOLDER + "sand_clock", paint(sandClock)),
        (FOLDER + "sand_top", () => sand(1)),
        (FOLDER + "sand_bottom", () => sand(-1)),
        (FOLDER + "success", success),
        (FOLDER + "failure", failure),
    ];

    /// <summary>A dark track for the ring and a light middle, which takes the tint.</summary>
    private static void objectiveGround(SKCanvas canvas)
    {
        canvas.ball(0, 0, 60, Palette.NIGHT.WithAlpha(235));
        // 11 wide around 51, so it covers 45.5 to 56.5 and leaves a dark gap of 3.5 both to the
        // disc and to the rim.
        canvas.ring(0, 0, 51, SKColors.White.WithAlpha(56), 11);
        canvas.ball(0, 0, 42, Palette.CREAM);
    }

    private static void sandClock(SKCanvas canvas)
    {
        canvas.ball(0, 0, 60, Palette.NIGHT.WithAlpha(235));
        using SKPath upper = Brush.shape(BULB);
        // A copy, since Transform changes a path in place and upper is still needed as it is.
        using var lower = new SKPath(upper);
        lower.Transform(SKMatrix.CreateScale(1, -1));
        foreach (SKPath half in new[] { upper, lower })
        {
            half.placed(0, 0, 0.86f);
            canvas.fill(half, Palette.of(0xD8ECFF).WithAlpha(90));
            canvas.line(half, Palette.of(0xE8F4FF), 4);
        }
        canvas.line("M-31 -41L31 -41M-31 41L31 41", Palette.of(0x7A3F00), 15);
        canvas.line("M-31 -41L31 -41M-31 41L31 41", Palette.GOLD, 9);
    }

    /// <summary>No larger than the sand, so that a share of the picture is that share of the sand.</summary>
    private static SKBitmap sand(float side) => Brush.paint(SAND_WIDTH, SAND_HEIGHT, canvas =>
    {
        using SKPath half = Brush.shape(BULB);
        // BULB is 62 wide and 44 high, so this fits it to the canvas of 44 by 34, and side = -1
        // also flips it. Both numbers have to follow any change to BULB.
        half.Transform(SKMatrix.CreateScale(SAND_WIDTH / 62, side * SAND_HEIGHT / 44));
        // Upright, the sand lies from -34 to 0 and must come down by 34; flipped, it already lies
        // from 0 to 34.
        half.Transform(SKMatrix.CreateTranslation(SAND_WIDTH / 2, side > 0 ? SAND_HEIGHT : 0));
        canvas.fill(half, Palette.of(0xFFD76A), Palette.of(0xF5A52A));
    }, 3);

    /// <summary>A glow and paper behind the stars.</summary>
    private static SKBitmap success() => Brush.paint(580, 270, canvas =>
    {
        canvas.Save();
        // Stretches the round glow to an oval and moves its centre as well: 138 * 2.1 is about
        // 290, the middle of the 580. Restore must come before the rays, or they would be
        // stretched too.
        canvas.Scale(2.1f, 1);
        canvas.glow(138, 130, 130, Palette.of(0xFFE97A).WithAlpha(215));
        canvas.Restore();
        Rays.draw(canvas, 290, 130, 128, SKColors.White.WithAlpha(60));
        // The fixed seed repeats the same scatter in each run, but one more call to random would
        // shift the pieces after it.
        var random = new Random(5);
        SKColor[] paper = [Palette.of(0xFFC21A), Palette.of(0xF45C72), Palette.of(0x7BE0AB), Palette.of(0x8CC4FF), Palette.CREAM];
        for (int k = 0; k < 40; k++)
        {
            canvas.at(290 + (k % 2 == 0 ? -1 : 1) * random.between(120, 282), random.between(10, 215), 1, random.between(0, 180), () =>
            {
                using SKPath piece = Brush.box(-7, -4, 14, 8, 2);
                canvas.fill(piece, paper[k % paper.Length]);
            });
        }
    }, 3);

    /// <summary>Stars that the player hasn't got, in the rain.</summary>
    private static SKBitmap failure() => Brush.paint(580, 270, canvas =>
    {
        var random = new Random(8);
        for (int k = 0; k < 46; k++)
        {
            (float x, float y, float length) = (random.between(12, 568), random.between(4, 225), random.between(12, 26));
            canvas.line(x, y, x - length * 0.22f, y + length, Palette.of(0xA9C6FF).WithAlpha(110), 4);
        }
        canvas.oval(290, 228, 210, 16, Palette.NIGHT.WithAlpha(90));
        dullStar(canvas, 158, 168, 58, -24);
        dullStar(canvas, 422, 168, 58, 24);
        canvas.at(290, 128, 1, -4, () => sadStar(canvas));
    }, 3);

    private static void dullStar(SKCanvas canvas, float x, float y, float radius, float degrees) => canvas.at(x, y, 1, degrees, () =>
    {
        using SKPath star = Outline.star(5, 0.88f, 0.5f).placed(0, 0, radius);
        using SKPath face = Outline.star(5, 0.88f, 0.5f).placed(0, -radius * 0.03f, radius * 0.96f);
        // Three layers from back to front: with radius 58 the dark one gets an edge of about 14
        // and the next about 7, while the lighter face is smaller and slightly raised.
        canvas.thick(star, Palette.of(0x2A2052), radius * 0.12f + 7, 5);
        canvas.thick(star, Palette.of(0x8A7CB4), radius * 0.12f, 0);
        canvas.thick(face, Palette.of(0xA99CCF), radius * 0.09f, 0);
    });

    private static void sadStar(SKCanvas canvas)
    {
        dullStar(canvas, 0, 0, 92, 0);
        foreach (int side in new[] { -1, 1 })
        {
            canvas.ball(side * 20, -2, 15, SKColors.White);
            canvas.ball(side * 20, 5, 7.5f, Palette.NIGHT);
            // side mirrors the brow, which runs from -24 near the middle down to -17 outside.
            canvas.line(side * 9, -24, side * 31, -17, Palette.of(0x4A3B78), 6);
        }
        canvas.line("M-16 38C-10 26 10 26 16 38", Palette.of(0x4A3B78), 7);
        canvas.fill("M34 16C42 28 44 34 44 39A10 10 0 0 1 24 39C24 34 26 28 34 16Z", Palette.of(0x8FD4FF));
    }

    private static Func<SKBitmap> paint(Action<SKCanvas> draw) => () => Brush.centered(SIZE, draw, 3);
}
