namespace crazyeights;

/// <summary>Whether the first of two cards serves a player better.</summary>
public static class CrazyEightsCardStrength
{
    public static bool strongerForPoints(CrazyEightsCard c1, CrazyEightsCard c2)
    {
        if (c1.isWild || c2.isWild)
        {
            return c1.isWild && c2.number != CrazyEightsCard.WILD_FOUR_NUMBER;
        }
        return c1.number == CrazyEightsCard.DRAW_TWO_NUMBER
            || (c1.number == CrazyEightsCard.SKIP_NUMBER && c2.number != CrazyEightsCard.DRAW_TWO_NUMBER);
    }

    /// <param name="bottomColor">Null right after the deal.</param>
    public static bool strongerForChangeColor(CrazyEightsCard c1, CrazyEightsCard c2, string? bottomColor) =>
        c1.isWild || (bottomColor != null && c1.suit != bottomColor)
        || ((bottomColor == null || c2.suit == bottomColor) && strongerForPoints(c1, c2));

    public static bool strongerForSkip(CrazyEightsCard card) => attacks(card) || card.number == CrazyEightsCard.SKIP_NUMBER;

    public static bool strongerForColor(CrazyEightsCard card, string? color) => !card.isWild && card.suit == color;

    public static bool strongerForAttackCards(CrazyEightsCard c1, CrazyEightsCard c2) => attacks(c1) || strongerForPoints(c1, c2);

    /// <summary>Until the number of changes is reached, cards that change the colour are wanted, then such that keep it.</summary>
    /// <param name="bottomColor">Null right after the deal.</param>
    public static bool strongerForExactChangeColor(CrazyEightsCard c1, CrazyEightsCard c2, string? bottomColor, bool completed) =>
        bottomColor == null ? c1.isWild
        : completed ? c1.isWild || c1.suit == bottomColor
        : c2.isWild || c1.suit != bottomColor;

    private static bool attacks(CrazyEightsCard card) => CrazyEightsCard.isStackingCard(card.hash);
}
