using engine;
using SkiaSharp;

namespace art;

/// <summary>Title and splash of games with classic cards and a name of one word.</summary>
internal static class ClassicTitles
{
    private const float WIDTH = 1300;
    private const float HEIGHT = 290;
    private const float SIZE = 172;
    private const float MASCOT = 240;

    /// <summary>What upright screens show of a splash, less the edges of the letters.</summary>
    private const float UPRIGHT_WIDTH = 540;

    private static readonly SKColor EDGE = Palette.of(0x3A1B63);

    /// <summary>Mascot and name together stand in the middle.</summary>
    public static SKBitmap title(ClassicMascot mascot, string name) => Brush.paint(WIDTH, HEIGHT, canvas =>
    {
        float width = TextPainter.width(name, SIZE);
        float left = (WIDTH - MASCOT - width) / 2;
        mascot.draw(canvas, left + MASCOT / 2 - 12, HEIGHT / 2 - 4, 212, EDGE, 0.12f);
        TitlePicture.letters(canvas, name, left + MASCOT + width / 2, HEIGHT / 2 + 4, SIZE);
    });

    public static SKBitmap splash(ClassicMascot mascot, string name, Func<SKBitmap>[] fan) => SplashPicture.paint(fan, canvas =>
    {
        mascot.draw(canvas, SplashPicture.MIDDLE, 196, 271, EDGE, 0.12f);
        TitlePicture.letters(canvas, name, SplashPicture.MIDDLE, 430, SIZE * Math.Min(1, UPRIGHT_WIDTH / TextPainter.width(name, SIZE)));
    });
}
