using SkiaSharp;

namespace art;

/// <summary>Small views of the rooms, in their own colours.</summary>
internal static class RoomPictures
{
    private const float SIZE = 200;

    public static IEnumerable<(string, Func<SKBitmap>)> all() => RoomStyles.ALL.Select(style =>
        ($"menu/background/{style.path[..style.path.IndexOf('/')]}_icons/{style.name}", (Func<SKBitmap>)(() => paint(style))));

    private static SKBitmap paint(RoomStyle style) => Brush.paint(SIZE, SIZE, canvas =>
    {
        using SKPath view = Brush.box(4, 4, SIZE - 8, SIZE - 8, 40);
        canvas.inside(view, () =>
        {
            SKColor haze = Palette.of(style.air.haze);
            canvas.fill(view, Palette.mix(haze, SKColors.White, 0.3f), haze);
            using SKPath far = Brush.box(0, 92, SIZE, 60, 0);
            canvas.fill(far, Palette.of(style.ground.far), Palette.of(style.ground.near));
            canvas.oval(100, 178, 150, 62, Palette.of(style.ground.inner));
            foreach ((float x, float size) in new[] { (28f, 1f), (172f, 1.1f), (62f, 0.6f) })
            {
                canvas.at(x, 122, size, 0, () => tree(canvas, style));
            }
            canvas.oval(100, 160, 62, 27, Palette.of(style.table.wood));
            canvas.oval(100, 154, 62, 27, Palette.of(style.table.woodLight));
            canvas.oval(100, 154, 51, 20, Palette.of(style.table.felt));
        });
        canvas.line(view, Palette.CREAM, 7);
    }, 1.5f);

    private static void tree(SKCanvas canvas, RoomStyle style)
    {
        SKColor dark = Palette.of(style.growth.dark);
        SKColor light = Palette.of(style.growth.light);
        canvas.line("M0 8Q-4 -20 2 -46", Palette.of(0x9A6238), 9);
        switch (style.tall)
        {
            case TallThing.PALM:
                canvas.line("M2 -48Q-18 -66 -36 -40M2 -48Q22 -66 38 -38M2 -48Q-8 -78 -28 -72M2 -48Q14 -78 32 -70", dark, 11);
                canvas.line("M2 -50Q-18 -68 -36 -42M2 -50Q22 -68 38 -40", light, 6);
                break;
            case TallThing.FIR:
            case TallThing.CRYSTAL:
                canvas.fill("M0 -92L30 -8L-30 -8Z", dark);
                canvas.fill("M0 -92L8 -8L-30 -8Z", light);
                break;
            default:
                canvas.ball(2, -50, 32, dark);
                canvas.ball(-4, -56, 24, light);
                break;
        }
    }
}
