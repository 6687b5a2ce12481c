/*
 * Paints the wide opening picture from back to front: sky, sea and sand, palms on both sides, a
 * glow, the fan of cards and at last the title. The cards and the title come from the caller, so
 * the scene itself knows no particular game. MIDDLE is public so that the title can be placed on
 * the same axis as the fan.
 */
using SkiaSharp;

namespace art;

/// <summary>The first thing a player sees. Upright screens show only its middle, so the title stands there.</summary>
internal static class SplashPicture
{
    public const float MIDDLE = WIDTH / 2;
    private const float WIDTH = 1920;
    private const float HEIGHT = 1080;
    private const float HORIZON = 640;

    /// <param name="fan">Cards of the game.</param>
    /// <param name="title">Draws its mascot and its name above them.</param>
    public static SKBitmap paint(Func<SKBitmap>[] fan, Action<SKCanvas> title) => Brush.paint(WIDTH, HEIGHT, canvas =>
    {
        beach(canvas);
        palm(canvas, 250, 960, 1.25f);
        palm(canvas, 90, 1010, 0.9f);
        canvas.at(WIDTH, 0, 1, 0, () =>
        {
            // Mirrors the palms on the right, so that their trunks lean towards the middle as
            // well: x = 230 lands at 1920 - 230 = 1690. The scale has to stay within at(), or the
            // glow, the cards and the title would be mirrored too.
            canvas.Scale(-1, 1);
            palm(canvas, 230, 970, 1.3f);
            palm(canvas, 60, 1000, 0.85f);
        });
        canvas.glow(MIDDLE, 480, 620, SKColors.White.WithAlpha(120));
        for (int k = 0; k < fan.Length; k++)
        {
            // Distances from the middle of the fan: five cards get -2 to 2, four get -1.5 to 1.5.
            // Later cards lie over earlier ones, and an empty fan draws none.
            card(canvas, fan[k], k - (fan.Length - 1) / 2f);
        }
        title(canvas);
    });

    private static void beach(SKCanvas canvas)
    {
        using SKPath sky = Brush.box(0, 0, WIDTH, HORIZON, 0);
        canvas.fill(sky, Palette.of(0x45AEEE), Palette.of(0xD4F2FA));
        // Clipped to the sky, or the rays would run on over the horizon.
        canvas.inside(sky, () => Rays.draw(canvas, MIDDLE, 480, 1300, SKColors.White.WithAlpha(38)));
        foreach ((float x, float y, float size) in new[] { (330f, 250f, 1f), (1560f, 210f, 1.2f), (700f, 560f, 0.8f), (1320f, 570f, 0.9f) })
        {
            canvas.at(x, y, size, 0, () => cloud(canvas));
        }
        using SKPath sea = Brush.box(0, HORIZON, WIDTH, 300, 0);
        canvas.fill(sea, Palette.of(0x2FA8D8), Palette.of(0x7FE3E0));
        canvas.line("M180 700L330 700M520 730L600 730M1290 705L1420 705M1580 740L1680 740M700 690L770 690", SKColors.White.WithAlpha(120), 6);
        canvas.oval(MIDDLE, 1080, 1250, 262, SKColors.White.WithAlpha(150));
        using SKPath sand = Brush.shape("M-300 1100A1260 250 0 0 1 2220 1100Z");
        // The arc peaks at 1100 - 250 = 850 and is still at about 938 at the picture's sides. The
        // sea ends at 640 + 300 = 940, so the sand just covers its lower edge; a flatter arc would
        // leave a gap.
        canvas.fill(sand, Palette.of(0xFFE9B8), Palette.of(0xF2C27C));
    }

    private static void cloud(SKCanvas canvas)
    {
        SKColor white = SKColors.White;
        // The shade lies lower and is thicker than the white line after it, so about 11 of it
        // remain visible below the cloud.
        canvas.line("M-110 30L110 30", Palette.of(0xDDF1FB), 62);
        canvas.line("M-110 22L110 22", white, 56);
        canvas.ball(-48, -12, 56, white);
        canvas.ball(34, -28, 72, white);
    }

    private static void palm(SKCanvas canvas, float x, float y, float size) => canvas.at(x, y, size, 0, () =>
    {
        canvas.oval(10, 4, 120, 20, Palette.of(0xB98A50).WithAlpha(110));
        canvas.line("M0 0C-10 -160 10 -300 70 -440", Palette.of(0x8E5A34), 46);
        canvas.line("M-6 0C-16 -160 4 -300 64 -440", Palette.of(0xB87A48), 28);
        // Leaves in pairs, left and right, from the dark low ones to the light upper ones. The
        // last pair hangs down in front of the trunk's top.
        foreach ((int degrees, uint color) in new[]
            { (-172, 0x1F8A50u), (-10, 0x1F8A50u), (-140, 0x2FA75Fu), (-42, 0x2FA75Fu), (-110, 0x4CC46Au), (-74, 0x4CC46Au), (160, 0x3DB566u), (22, 0x3DB566u) })
        {
            canvas.at(68, -446, 1, degrees, () =>
            {
                bool isLeft = degrees is < -90 or > 90;
                // The leaf is drawn to the right with its tip bent down. Turned past the vertical,
                // as at -172 degrees, it would bend up, so it is flipped first.
                canvas.Scale(1, isLeft ? -1 : 1);
                canvas.fill("M0 -12C90 -62 210 -44 262 62C236 48 222 46 206 50C196 34 182 28 164 34C150 18 134 14 116 22C90 8 40 10 0 14Z", Palette.of(color));
                canvas.line("M10 0C90 -34 180 -20 236 38", SKColors.White.WithAlpha(60), 6);
            });
        }
        // The coconuts come last and cover the place where the leaves meet.
        canvas.ball(52, -430, 20, Palette.of(0x7A4524));
        canvas.ball(86, -424, 18, Palette.of(0x94582F));
    });

    private static void card(SKCanvas canvas, Func<SKBitmap> paint, float aside)
    {
        const float scale = 0.52f;
        using SKBitmap picture = paint();
        using SKImage image = SKImage.FromBitmap(picture);
        // The square of the distance lowers the outer cards in an arc: at aside = 2 a card stands
        // 172 to the right, 44 lower and turned by 18 degrees.
        canvas.at(MIDDLE + aside * 86, 712 + aside * aside * 11, scale, aside * 9, () =>
        {
            using SKPath outline = Brush.box(-172, -236, 344, 472, 38);
            canvas.shadow(outline, 14, 12, 110);
            canvas.DrawImage(image, -picture.Width / 2f, -picture.Height / 2f, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        });
    }
}
