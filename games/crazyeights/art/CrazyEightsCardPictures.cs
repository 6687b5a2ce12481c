/*
 * Paints the faces, the back and the selection frame for each style, and lists them with their
 * paths. A face is built in layers: paper, coloured field, faint ground, outline, then the small
 * index on the left and the large sign. Suit and value decide the colours first, and index and
 * sign receive the same suit and ink so that they match. Painting is deferred: all and shown only
 * hand out functions.
 */
using SkiaSharp;
using static art.CardPaper;

namespace art;

/// <summary>Two sets of cards. In a fan only their left third is seen: it holds index and mark, the large sign stands right of it.</summary>
internal static class CrazyEightsCardPictures
{
    /// <summary>
    /// Values 1 to 9 are plain figures. From here to 14 they are made once per colour, whereas 15
    /// and 16 exist only in the super suit.
    /// </summary>
    private const int REVERSE = 10;
    private const int DRAW_TWO = 11;
    private const int SKIP = 12;
    private const int DRAW_FOUR = 13;
    private const int CHANGE_COLOR = 14;
    private const int SUPER_CHANGE_COLOR = 15;
    private const int SUPER_DRAW_TWO = 16;

    /// <summary>
    /// Middles of the two columns: the index and its mark share the first, the large sign uses the
    /// second.
    /// </summary>
    private const float INDEX_X = 66;
    private const float SIGN_X = 206;

    /// <summary>What a set of cards is painted with.</summary>
    /// <param name="isBright">Coloured figures on cream instead of cream figures on colour.</param>
    private sealed record Style(bool isBright, SKColor backTop, SKColor backBottom, SKColor backDeep);

    /// <summary>
    /// The keys also become folder names in the pictures' paths, and shown looks up set0 by its
    /// key.
    /// </summary>
    private static readonly Dictionary<string, Style> STYLES = new()
    {
        ["set0"] = new(false, Palette.of(0x6A52CC), Palette.of(0x3B2A8C), Palette.of(0x1D1050)),
        ["set1"] = new(true, Palette.of(0x22B0A8), Palette.of(0x0E6A72), Palette.of(0x063B44)),
    };

    /// <summary>The most playful set, for pictures that show some cards.</summary>
    public static Func<SKBitmap> shown(Suit suit, int value) => () => face(suit, value, STYLES["set0"]);

    public static IEnumerable<(string path, Func<SKBitmap> paint)> all()
    {
        foreach ((string name, Style style) in STYLES)
        {
            string folder = $"cards/{name}/";
            foreach (Suit suit in Suit.COLORS)
            {
                for (int value = 1; value <= CHANGE_COLOR; value++)
                {
                    // A copy for each turn: the painter runs later, and a captured loop variable
                    // would by then hold its final value, 15, for all cards.
                    int shown = value;
                    yield return ($"{folder}{char.ToLowerInvariant(suit.mark)}{value}", () => face(suit, shown, style));
                }
            }
            yield return (folder + "s15", () => face(Suit.SUPER, SUPER_CHANGE_COLOR, style));
            yield return (folder + "s16", () => face(Suit.SUPER, SUPER_DRAW_TWO, style));
            yield return (folder + "back", () => back(style));
            // Does not depend on the style; the same frame is listed in each set's folder.
            yield return (folder + "selected", selected);
        }
    }

    private static SKBitmap face(Suit color, int value, Style style) => card(canvas =>
    {
        // Draw four and change colour are listed under each colour but look alike there, because
        // the given colour is replaced. The super cards already arrive with their own suit.
        Suit suit = value is DRAW_FOUR or CHANGE_COLOR ? Suit.WILD : color;
        // Only coloured suits turn cream in the bright style; wild and super cards keep their dark
        // field in both.
        bool isBright = style.isBright && suit.isColor;
        using SKPath field = paper(canvas, isBright ? suit.color : suit == Suit.SUPER ? Palette.of(0xFFD35A) : Palette.CREAM);
        if (isBright)
        {
            canvas.fill(field, Palette.CREAM, Palette.of(0xFFEFD2));
        }
        else
        {
            // Yellow is not darkened at the bottom as the other suits are.
            canvas.fill(field, Palette.mix(suit.color, suit.light, 0.3f), suit == Suit.YELLOW ? suit.color : suit.color.darker(0.93f));
        }
        canvas.inside(field, () => ground(canvas, suit, isBright));
        canvas.line(field, suit.deep.WithAlpha(60), 3);
        // On a cream field the figures need the suit's colour, since cream ones would vanish.
        SKColor ink = isBright ? suit.color : value == SUPER_DRAW_TWO ? Palette.of(0xFFE08A) : Palette.CREAM;
        index(canvas, suit, value, ink);
        sign(canvas, suit, value, ink);
    });

    private static void ground(SKCanvas canvas, Suit suit, bool isBright)
    {
        // Coloured suits get one large faint mark behind the sign, the others rays from the card's
        // middle, as they have no single colour to show.
        if (suit.isColor)
        {
            // Yellow takes a higher alpha than the other colours on a coloured field, 150 instead
            // of 112.
            SKColor faint = suit.light.WithAlpha((byte)(isBright ? 62 : suit == Suit.YELLOW ? 150 : 112));
            suit.drawMark(canvas, 208, 262, 186, faint, SKColors.Transparent);
        }
        else
        {
            Rays.draw(canvas, WIDTH / 2, HEIGHT / 2, 420, suit.light.WithAlpha(70));
        }
        using SKPath glint = Brush.shape("M0 0L352 0L352 40C250 70 90 150 0 320Z");
        canvas.fill(glint, SKColors.White.WithAlpha(52), SKColors.White.WithAlpha(8));
    }

    private static void index(SKCanvas canvas, Suit suit, int value, SKColor ink)
    {
        const float edge = 7;
        const float drop = 5;
        SKColor deep = suit.deep;
        switch (value)
        {
            case REVERSE or SKIP:
                using (SKPath sign = (value == REVERSE ? CardSigns.reverse() : CardSigns.skip()).placed(INDEX_X, 82, 70))
                {
                    canvas.sticker(sign, ink, deep, edge, drop);
                }
                break;
            case DRAW_TWO or SUPER_DRAW_TWO:
                CardSigns.number(canvas, "+2", 74, 80, 56, ink, deep, edge, drop);
                break;
            case DRAW_FOUR:
                CardSigns.number(canvas, "+4", 74, 80, 56, ink, deep, edge, drop);
                break;
            case CHANGE_COLOR or SUPER_CHANGE_COLOR:
                CardSigns.petals(canvas, 72, 76, 40, deep, edge, drop, false);
                break;
            default:
                CardSigns.number(canvas, value.ToString(), INDEX_X, 82, 82, ink, deep, edge, drop);
                break;
        }
        // Wild and super cards belong to no colour, so they end here without the small marks.
        if (!suit.isColor)
        {
            return;
        }
        bool isBarred = value is 6 or 9;
        if (isBarred)
        {
            bar(canvas, INDEX_X, 143, 32, 9, ink, deep, edge);
        }
        // The bar under a 6 or 9 lies around y = 143, so the mark moves down from 174 to 190 to
        // leave it room.
        suit.drawSticker(canvas, INDEX_X, isBarred ? 190 : 174, 27, ink, deep, 6, 4);
        // The same mark again in the opposite corner, turned by 180, so that the card reads from
        // both ends.
        canvas.at(WIDTH - 50, HEIGHT - 52, 1, 180, () => suit.drawSticker(canvas, 0, 0, 21, ink, deep, 5, 0));
    }

    private static void sign(SKCanvas canvas, Suit suit, int value, SKColor ink)
    {
        SKColor deep = suit.deep;
        switch (value)
        {
            case REVERSE or SKIP:
                using (SKPath sign = (value == REVERSE ? CardSigns.reverse() : CardSigns.skip()).placed(SIGN_X, 244, 166))
                {
                    canvas.sticker(sign, ink, deep, 11, 11);
                }
                break;
            case DRAW_TWO:
                CardSigns.smallCard(canvas, 178, 184, 104, -12, suit, deep);
                CardSigns.smallCard(canvas, 246, 202, 104, 11, suit, deep);
                CardSigns.number(canvas, "+2", SIGN_X, 326, 104, ink, deep, 12, 9);
                break;
            case DRAW_FOUR:
                for (int k = 0; k < Suit.COLORS.Length; k++)
                {
                    // Distance from the middle of the fan. With four colours it runs -1.5, -0.5,
                    // 0.5, 1.5: the cards stand at x 143, 185, 227, 269, the outer ones 10 lower
                    // than the inner and tilted by 18 instead of 6.
                    float aside = k - 1.5f;
                    CardSigns.smallCard(canvas, SIGN_X + aside * 42, 206 + MathF.Abs(aside) * 10, 80, aside * 12, Suit.COLORS[k], deep);
                }
                CardSigns.number(canvas, "+4", SIGN_X, 336, 104, ink, deep, 12, 9);
                break;
            case CHANGE_COLOR:
                CardSigns.petals(canvas, SIGN_X, 262, 106, deep, 11, 11, true);
                break;
            case SUPER_CHANGE_COLOR:
                // The star comes first, as the petals are drawn on top of it; the same order holds
                // for the figure of the next case.
                CardSigns.star(canvas, SIGN_X, 262, 116, deep, 10, 11);
                CardSigns.petals(canvas, SIGN_X, 268, 48, deep, 7, 4, false);
                break;
            case SUPER_DRAW_TWO:
                CardSigns.star(canvas, SIGN_X, 262, 116, deep, 10, 11);
                CardSigns.number(canvas, "+2", SIGN_X, 270, 64, Palette.CREAM, deep, 10, 6);
                break;
            default:
                CardSigns.number(canvas, value.ToString(), SIGN_X, 244, 196, ink, deep, 12, 12);
                if (value is 6 or 9)
                {
                    bar(canvas, SIGN_X, 392, 72, 18, ink, deep, 11);
                }
                break;
        }
    }

    /// <summary>Tells six from nine: played cards lie at any angle.</summary>
    private static void bar(SKCanvas canvas, float x, float y, float length, float width, SKColor ink, SKColor deep, float edge)
    {
        using SKPath bar = Brush.box(x - (length + width) / 2, y - width / 2, length + width, width, width / 2);
        // The length counts without the round ends: 72 long and 18 thick gives a box 90 wide,
        // centred on x.
        canvas.sticker(bar, ink, deep, edge, edge / 2);
    }

    private static SKBitmap back(Style style) => card(canvas =>
    {
        using SKPath field = paper(canvas, Palette.CREAM);
        canvas.fill(field, style.backTop, style.backBottom);
        canvas.inside(field, () =>
        {
            // Seven columns by nine rows make the 63 marks.
            for (int k = 0; k < 63; k++)
            {
                (int column, int row) = (k % 7, k / 7);
                // Each row starts two colours further on, so that with four colours no mark stands
                // directly above one of its own colour.
                Suit suit = Suit.COLORS[(column + row * 2) % Suit.COLORS.Length];
                // Odd rows shift by 31, half a column. The tilt looks random but is the same on
                // each run, from -20 to 19: k = 1 gives 17, k = 2 gives 14.
                canvas.at(column * 62 - 10 + row % 2 * 31, row * 58 + 10, 1, k * 37 % 40 - 20,
                    () => suit.drawMark(canvas, 0, 0, 17, SKColors.White.WithAlpha(30), SKColors.Transparent));
            }
            canvas.glow(WIDTH / 2, HEIGHT / 2, 210, SKColors.White.WithAlpha(70));
        });
        using SKPath line = Brush.box(32, 32, WIDTH - 64, HEIGHT - 64, 15);
        canvas.line(line, Palette.CREAM.WithAlpha(130), 4);
        // Drawn after the pattern and the inner line, so that both pass behind the mascot.
        Mascot.draw(canvas, WIDTH / 2, HEIGHT / 2, 204, style.backDeep);
    });

    /// <summary>Lies over a chosen card.</summary>
    private static SKBitmap selected() => card(canvas =>
    {
        using SKPath frame = Brush.box(MARGIN + 7, MARGIN + 7, WIDTH - (MARGIN + 7) * 2, HEIGHT - (MARGIN + 7) * 2, ROUNDING - 7);
        // The frame is inset by 7 because the line of 14 is centred on it: its outer side then
        // ends exactly at the margin. The fill is faint enough for the card below to show through.
        canvas.fill(frame, Palette.of(0xFFE14D).WithAlpha(46));
        canvas.line(frame, Palette.of(0xFFE14D), 14);
    });
}
