using SkiaSharp;

namespace art;

/// <summary>What missions ask for at a table of Spades.</summary>
internal static class SpadesMissionIcons
{
    private static readonly SKColor DEEP = Palette.of(0x2B1B44);

    public static IEnumerable<(string path, Func<SKBitmap> paint)> all() =>
    [
        .. ObjectiveIcons.icons("spades_win_hands", "spades_team_win_hands", canvas => trick(canvas, Palette.GREEN, "M-9 1L-2 8L10 -7")),
        .. ObjectiveIcons.icons("spades_avoid_winning_hands", "spades_team_avoid_win_hands",
            canvas => trick(canvas, Palette.RED, "M-7 -7L7 7M7 -7L-7 7")),
        .. ObjectiveIcons.icons("spades_break_spades", "team_broken_spade", BrokenSpades.drawMark),
        .. ClassicSuit.ALL.SelectMany(suit => ObjectiveIcons.icons("take_suit_" + suit.letter, "team_suit_" + suit.letter, canvas =>
        {
            card(canvas, 14, 4, 14, suit, isFace: false);
            card(canvas, -6, 0, -8, suit);
        })),
    ];

    private static void trick(SKCanvas canvas, SKColor color, string sign)
    {
        card(canvas, -24, 6, -24, ClassicSuit.HEARTS);
        card(canvas, 20, 6, 20, ClassicSuit.CLUBS);
        card(canvas, -2, -2, 0, ClassicSuit.SPADES);
        canvas.at(34, -34, 1, 0, () =>
        {
            canvas.ball(0, 2, 22, DEEP);
            canvas.ball(0, 0, 19, color);
            canvas.line(sign, SKColors.White, 6);
        });
    }

    private static void card(SKCanvas canvas, float x, float y, float degrees, ClassicSuit suit, bool isFace = true) => canvas.at(x, y, 1, degrees, () =>
    {
        using SKPath paper = Brush.box(-28, -39, 56, 78, 9);
        canvas.sticker(paper, Palette.CREAM, DEEP, 4, 4);
        if (isFace)
        {
            suit.drawThick(canvas, 0, 0, 20, 1, 2);
        }
    });
}
