using SkiaSharp;

namespace art;

/// <summary>The shape that the cards of all games have.</summary>
internal static class CardPaper
{
    public const float WIDTH = 352;
    public const float HEIGHT = 480;
    public const float MARGIN = 4;
    public const float ROUNDING = 38;

    public static SKBitmap card(Action<SKCanvas> draw) => Brush.paint(WIDTH, HEIGHT, draw);

    /// <summary>The card's shape in this colour. Gives the field inside its border.</summary>
    public static SKPath paper(SKCanvas canvas, SKColor color, float border = 17, float rounding = 25)
    {
        using SKPath whole = Brush.box(MARGIN, MARGIN, WIDTH - MARGIN * 2, HEIGHT - MARGIN * 2, ROUNDING);
        canvas.fill(whole, color);
        return Brush.box(border, border, WIDTH - border * 2, HEIGHT - border * 2, rounding);
    }
}
