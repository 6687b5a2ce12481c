using SkiaSharp;

namespace art;

/// <summary>The signs of a game: on the card that leads to it from the others, and its mascot beside what is told of it.</summary>
internal static class GameSticker
{
    public const float EDGE = 7;
    public const float DROP = 6;

    private const float SIZE = 256;

    private static readonly SKColor MASCOT_EDGE = Palette.of(0x3A1B63);

    /// <summary>Draws around the middle.</summary>
    public static (string path, Func<SKBitmap> paint) sticker(Action<SKCanvas> draw) =>
        ("sticker", () => Brush.centered(SIZE, draw, 2.5f));

    /// <param name="draw">Around the middle, at most 170 wide and 200 high, with an edge of this colour.</param>
    public static (string path, Func<SKBitmap> paint) mascot(Action<SKCanvas, SKColor> draw) =>
        ("mascot", () => Brush.paint(180, 240, canvas => canvas.at(90, 116, 1, 0, () => draw(canvas, MASCOT_EDGE))));

    /// <summary>An empty card.</summary>
    public static void paper(SKCanvas canvas, float x, float y, float width, float turn, SKColor edge) => canvas.at(x, y, 1, turn, () =>
    {
        using SKPath card = Brush.box(-width / 2, -width * 0.66f, width, width * 1.32f, width * 0.17f);
        canvas.thick(card, edge, EDGE, DROP);
        canvas.fill(card, SKColors.White, Palette.PAPER);
    });
}
