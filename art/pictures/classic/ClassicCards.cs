using engine;
using SkiaSharp;
using static art.CardPaper;

namespace art;

/// <summary>Cards with the classic suits. In a fan only their left third is seen: it holds a large index and the suit's mark.</summary>
internal static class ClassicCards
{
    public const float INDEX_X = 66;

    /// <summary>There is no 11.</summary>
    public static readonly int[] ALL_NUMBERS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 13, 14];

    private const float INDEX_HEIGHT = 94;

    /// <summary>Right of the index; the marks stand round the middle of what the small index leaves free.</summary>
    private const float FIELD = 122;
    private const float MIDDLE = 198;

    /// <summary>Columns and rows of the marks, from -1 to 1 in the free field.</summary>
    private static readonly Dictionary<int, (float x, float y)[]> PLACES = new()
    {
        [2] = [(0, -.66f), (0, .66f)],
        [3] = [(0, -.8f), (0, 0), (0, .8f)],
        [4] = [(-1, -.74f), (1, -.74f), (-1, .74f), (1, .74f)],
        [5] = [(-1, -.8f), (1, -.8f), (0, 0), (-1, .8f), (1, .8f)],
        [6] = [(-1, -.82f), (1, -.82f), (-1, 0), (1, 0), (-1, .82f), (1, .82f)],
        [7] = [(-1, -.84f), (1, -.84f), (0, -.42f), (-1, 0), (1, 0), (-1, .84f), (1, .84f)],
        [8] = [(-1, -.86f), (1, -.86f), (0, -.43f), (-1, 0), (1, 0), (0, .43f), (-1, .86f), (1, .86f)],
        [9] = [(-1, -.89f), (1, -.89f), (-1, -.3f), (1, -.3f), (0, 0), (-1, .3f), (1, .3f), (-1, .89f), (1, .89f)],
        [10] = [(-1, -.89f), (1, -.89f), (0, -.595f), (-1, -.3f), (1, -.3f), (-1, .3f), (1, .3f), (0, .595f), (-1, .89f), (1, .89f)],
    };

    /// <summary>The faces and the back, by their paths in the game's folder.</summary>
    public static IEnumerable<(string path, Func<SKBitmap> paint)> deck(int[] numbers, ClassicMascot mascot, Func<ClassicSuit, int, SKBitmap> face) =>
    [
        .. from suit in ClassicSuit.ALL from number in numbers
           select ($"cards/{char.ToLowerInvariant(suit.letter)}{number}", (Func<SKBitmap>)(() => face(suit, number))),
        ("cards/back", () => back(mascot)),
    ];

    /// <param name="number">1 is the ace, 12 to 14 are jack, queen and king.</param>
    /// <param name="sign">What else the game says of the card, below its index.</param>
    public static SKBitmap face(ClassicSuit suit, int number, Action<SKCanvas>? sign = null) => card(canvas =>
    {
        using SKPath field = paper(canvas, Palette.of(0xF3DFBC));
        canvas.fill(field, SKColors.White, Palette.of(0xFFF4DF));
        switch (number)
        {
            case 1 when suit == ClassicSuit.SPADES:
                ClassicMascot.SPADE.draw(canvas, MIDDLE + 14, HEIGHT / 2, 204, suit.deep, 0.1f, suit);
                break;
            case 1:
                suit.drawThick(canvas, MIDDLE + 10, HEIGHT / 2, 88, 9, 10);
                break;
            case > 10:
                CourtPictures.draw(canvas, new SKRect(FIELD, 30, WIDTH - 30, HEIGHT - 30), suit, number);
                break;
            default:
                float size = number switch { < 4 => 50, < 7 => 39, < 9 => 36, _ => 32 };
                foreach ((float x, float y) in PLACES[number])
                {
                    canvas.at(MIDDLE + x * 47, HEIGHT / 2 + y * 184, 1, y > 0.01f ? 180 : 0, () => suit.draw(canvas, 0, 0, size, suit.color));
                }
                break;
        }
        string name = number switch { 1 => "A", 12 => "J", 13 => "Q", 14 => "K", _ => number.ToString() };
        index(canvas, suit, name, number is > 1 and <= 10);
        sign?.Invoke(canvas);
        // small, for those who see it upside down
        canvas.at(WIDTH, HEIGHT, 0.55f, 180, () => index(canvas, suit, name, number is > 1 and <= 10));
    });

    private static SKBitmap back(ClassicMascot mascot) => card(canvas =>
    {
        using SKPath field = paper(canvas, Palette.CREAM);
        canvas.fill(field, mascot.backTop, mascot.backBottom);
        canvas.inside(field, () =>
        {
            for (int k = 0; k < 63; k++)
            {
                (int column, int row) = (k % 7, k / 7);
                ClassicSuit suit = ClassicSuit.ALL[(column + row * 2) % 4];
                canvas.at(column * 62 - 10 + row % 2 * 31, row * 58 + 10, 1, k * 37 % 40 - 20,
                    () => suit.draw(canvas, 0, 0, 17, SKColors.White.WithAlpha(34)));
            }
            canvas.glow(WIDTH / 2, HEIGHT / 2, 210, SKColors.White.WithAlpha(80));
        });
        using SKPath line = Brush.box(31, 31, WIDTH - 62, HEIGHT - 62, 16);
        canvas.line(line, Palette.CREAM.WithAlpha(150), 4);
        mascot.draw(canvas, WIDTH / 2, HEIGHT / 2, 204, mascot.backDeep);
    });

    /// <inheritdoc cref="CardPaper.paper"/>
    public static SKPath paper(SKCanvas canvas, SKColor color) => CardPaper.paper(canvas, color, border: 14, rounding: 28);

    private static void index(SKCanvas canvas, ClassicSuit suit, string name, bool isNumeral)
    {
        canvas.at(INDEX_X, 84, 1, 0, () =>
        {
            // two figures or a round letter, as narrow as one figure
            canvas.Scale(name == "10" ? 0.78f : name is "A" or "Q" ? 0.84f : 0.94f, 1);
            TextPainter.draw(canvas, name, 0, 0, INDEX_HEIGHT / TextPainter.CAPITAL, suit.color, isNumeral, suit.deep, 4, 6);
        });
        suit.drawThick(canvas, INDEX_X, 196, 40, 4, 6);
    }
}
