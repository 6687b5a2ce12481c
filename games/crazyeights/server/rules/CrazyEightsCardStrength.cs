using core;

namespace crazyeights;

/// <summary>Which of two cards serves a player better.</summary>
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
}
