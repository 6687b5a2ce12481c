/*
 * Paints the icons for the Spades missions, one drawing for the player's own and the team's
 * version of each. The icons for won and avoided tricks share trick and differ only in badge and
 * colour, and the icon for broken spades reuses the mark shown at the table.
 */
using SkiaSharp;
using static art.ClassicSigns;

namespace art;

/// <summary>What missions ask for at a table of Spades.</summary>
internal static class SpadesMissionIcons
{
    public static IEnumerable<(string path, Func<SKBitmap> paint)> all() =>
    [
        .. ObjectiveIcons.icons("spades_win_hands", "spades_team_win_hands", canvas => trick(canvas, Palette.GREEN, DONE)),
        .. ObjectiveIcons.icons("spades_avoid_winning_hands", "spades_team_avoid_win_hands",
            canvas => trick(canvas, Palette.RED, AVOIDED)),
        .. ObjectiveIcons.icons("spades_break_spades", "team_broken_spade", BrokenSpades.drawMark),
        .. ClassicSuit.ALL.SelectMany(suit => ObjectiveIcons.icons("take_suit_" + suit.letter, "team_suit_" + suit.letter, canvas =>
        {
            // The card lying face down comes first, so the open one covers part of it.
            card(canvas, 14, 4, 14, suit, isFace: false);
            card(canvas, -6, 0, -8, suit);
        })),
    ];

    private static void trick(SKCanvas canvas, SKColor color, string sign)
    {
        card(canvas, -24, 6, -24, ClassicSuit.HEARTS);
        card(canvas, 20, 6, 20, ClassicSuit.CLUBS);
        // Drawn after the other two, so that the spade lies on top.
        card(canvas, -2, -2, 0, ClassicSuit.SPADES);
        badge(canvas, 34, -34, color, sign);
    }
}
