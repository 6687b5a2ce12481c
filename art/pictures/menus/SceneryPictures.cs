/*
 * Paints small landscapes in a rounded window. paint() does what they share, which is the sky, the
 * sun and the outline, and calls the view's own drawing in between. Those drawings work from back
 * to front and take the colours of land from the view. The racing scenes are a landscape with a
 * car on top, and city() serves with and without one.
 */
using SkiaSharp;

namespace art;

/// <summary>Where quests and races lead: a small view of each scenery.</summary>
internal static class SceneryPictures
{
    /// <summary>The views are drawn from 0 to 300; their land goes on at both sides.</summary>
    private const float BESIDE = 30;
    private const float WIDTH = 300 + BESIDE * 2;
    private const float HEIGHT = 200;

    /// <summary>
    /// The sky colours are used by paint() alone, far and near by the drawings. The view is handed
    /// to its own drawing, so that one method can serve several sets of colours.
    /// </summary>
    private readonly record struct View(uint sky, uint horizon, uint far, uint near, Action<SKCanvas, View> things);

    private static readonly (string name, View view)[] ALL =
    [
        ("pirate", new(0x4FB4F0, 0xDFF6FF, 0x2FA5CC, 0x58C8DE, pirate)),
        ("city", new(0xFF9A6B, 0xFFE3B0, 0x8A5FB8, 0x6BBF6B, city)),
        ("racing_city", new(0x3C3A8C, 0xE88AC0, 0x5A3C9C, 0x4A3A78, (canvas, view) => { city(canvas, view); car(canvas, Palette.RED); })),
        ("racing_desert", new(0xFFC46B, 0xFFF0C8, 0xE89A50, 0xF5C074, (canvas, view) => { dunes(canvas, view); car(canvas, Palette.BLUE); })),
        ("racing_mountain", new(0x6BB8F0, 0xEAF8FF, 0x6C86B8, 0x7CC46C, (canvas, view) => { peaks(canvas, view); car(canvas, Palette.GOLD); })),
    ];

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
        ALL.Select(one => ("menu/quest/" + one.name, (Func<SKBitmap>)(() => paint(one.view))));

    private static SKBitmap paint(View view) => Brush.paint(WIDTH, HEIGHT, canvas =>
    {
        using SKPath window = Brush.box(0, 0, WIDTH, HEIGHT, 28);
        canvas.inside(window, () =>
        {
            // The window itself is filled before the move to the right, so it needs no allowance
            // for BESIDE. The sun, drawn after the move, stands at 226 + 30 = 256 in the picture.
            canvas.fill(window, Palette.of(view.sky), Palette.of(view.horizon));
            canvas.at(BESIDE, 0, 1, 0, () =>
            {
                canvas.glow(226, 56, 70, SKColors.White.WithAlpha(150));
                canvas.ball(226, 56, 20, Palette.of(0xFFF6D0));
                view.things(canvas, view);
            });
            // Drawn last, so that no scenery covers it. The clip cuts off its outer half, and
            // about 2.5 of the 5 remain visible.
            canvas.line(window, Palette.INK.WithAlpha(50), 5);
        });
    }, 2.2f);

    private static void pirate(SKCanvas canvas, View view)
    {
        // The sea comes first, then the island with its palm, then the ship.
        canvas.fill("M-30 128L330 128L330 200L-30 200Z", Palette.of(view.far));
        canvas.line("M16 150L70 150M210 146L268 146M130 184L196 184", Palette.of(view.near), 6);
        canvas.fill("M-50 170C-12 126 78 130 104 172Z", Palette.of(0xFFE0A0));
        canvas.line("M40 142C44 116 50 100 62 82", Palette.of(0xA8683C), 9);
        canvas.line("M62 82C40 66 22 76 14 92M62 82C56 58 36 52 22 56M62 82C78 58 100 62 108 78M62 82C82 76 96 88 98 104", Palette.GREEN, 10);
        canvas.line(182, 52, 182, 134, Palette.of(0x6B3A1E), 6);
        canvas.fill("M150 62C168 56 200 56 216 62C222 84 220 100 212 114C196 108 170 108 154 114C160 98 158 80 150 62Z", Palette.of(0x35294F));
        using SKPath skull = Brush.shape("M184 74A14 13 0 0 1 198 88L192 100L176 100L170 88A14 13 0 0 1 184 74Z");
        canvas.fill(skull, Palette.CREAM);
        canvas.ball(179, 88, 3.5f, Palette.of(0x35294F));
        canvas.ball(189, 88, 3.5f, Palette.of(0x35294F));
        // The hull follows the mast and hides its foot, which reaches down to 134.
        canvas.fill("M128 124L240 120C238 156 218 164 184 164C150 164 134 154 128 124Z", Palette.of(0xB5651D));
        canvas.line("M136 134L234 131", Palette.GOLD, 5);
    }

    private static void city(SKCanvas canvas, View view)
    {
        SKColor far = Palette.of(view.far);
        // The houses start left of 0 and end right of 300 to fill the sides as well. Being 200
        // high, they run out of the picture, and their lower corners never show.
        foreach ((float x, float top, float width) in new[] { (-40f, 70f, 42f), (10, 84, 44), (60, 52, 38), (104, 96, 50), (160, 66, 40), (206, 92, 36), (248, 72, 44), (300, 88, 50) })
        {
            using SKPath house = Brush.box(x, top, width, 200, 6);
            canvas.fill(house, Palette.mix(far, SKColors.White, 0.2f), far);
            // One lit line for each floor, 16 apart and only above 150, where the ground begins to
            // cover the houses. The house with its top at 70 gets lines at 82, 98, 114, 130 and
            // 146.
            for (float y = top + 12; y < 150; y += 16)
            {
                // The format :0 writes whole numbers, so no decimal comma can get into the path in
                // some languages.
                canvas.line($"M{x + 10:0} {y:0}L{x + width - 10:0} {y:0}", Palette.of(0xFFE58A).WithAlpha(200), 5);
            }
        }
        canvas.fill("M-30 150C70 130 230 130 330 152L330 200L-30 200Z", Palette.of(view.near));
        road(canvas);
    }

    private static void dunes(SKCanvas canvas, View view)
    {
        canvas.fill("M-30 138C40 76 120 84 170 116C220 84 280 88 330 128L330 200L-30 200Z", Palette.of(view.far));
        canvas.fill("M-30 158C70 120 210 160 330 126L330 200L-30 200Z", Palette.of(view.near));
        // The cactus is a single path of stem and two arms, drawn before the road so that the road
        // stays in front.
        canvas.line("M58 134L58 80M58 112C40 112 38 104 38 92M58 104C76 104 78 96 78 86", Palette.GREEN, 13);
        road(canvas);
    }

    private static void peaks(SKCanvas canvas, View view)
    {
        canvas.fill("M-40 186L70 44L130 112L190 58L340 188Z", Palette.of(view.far));
        // The snow starts at the same points as the peaks, (70, 44) and (190, 58). Move them
        // together.
        canvas.fill("M70 44L44 78L62 74L74 88L92 70L98 76ZM190 58L170 76L186 82L198 76L214 84Z", SKColors.White);
        canvas.fill("M-30 156C70 122 220 124 330 158L330 200L-30 200Z", Palette.of(view.near));
        road(canvas);
    }

    private static void road(SKCanvas canvas)
    {
        canvas.line("M-50 187L350 175", Palette.of(0x54486C), 34);
        // Dashes of 34 begin every 76 and climb with the road, which rises by 12 over its 400. A
        // new slope for one needs the same for the other.
        canvas.line("M-66 186L-32 185M10 184L44 183M86 182L120 181M162 180L196 179M238 178L272 177M314 176L348 175", Palette.CREAM, 5);
    }

    /// <summary>
    /// Placed to fit road(): the wheels reach down to 150 + 20 + 14 = 184, close to the road's
    /// middle there, and the tilt of -2 degrees roughly follows its slope.
    /// </summary>
    private static void car(SKCanvas canvas, SKColor color) => canvas.at(140, 150, 1, -2, () =>
    {
        using SKPath body = Brush.shape("M-56 18L-56 2C-54 -8 -42 -10 -30 -10C-20 -30 12 -32 26 -10C44 -8 56 -4 58 18Z");
        canvas.sticker(body, color, Palette.edgeOn(color), 4, 3);
        canvas.fill("M-20 -10C-12 -23 6 -24 14 -10Z", Palette.of(0xDFF6FF));
        foreach (int side in new[] { -1, 1 })
        {
            canvas.ball(side * 32, 20, 14, Palette.NIGHT);
            canvas.ball(side * 32, 20, 6, Palette.CREAM);
        }
    });
}
