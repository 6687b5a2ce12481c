using core;

namespace spades;

/// <summary>How many tricks a computer promises.</summary>
public static class ComputerBids
{
    // below this skill a bid is up to two tricks off
    private const double COUNTS_WELL = 0.4;
    private const int ERRORS = 4;
    private const int LOWEST_ERROR = -2;

    // so many small spades bring nothing; each further one is a trick
    private const int IDLE_TRUMPS = 3;
    private const int IDLE_TRUMPS_OF_THE_BEST = 2;

    private const int TEN = 10;
    private const int JACK = 12;
    private const int QUEEN = 13;
    private const int KING = 14;

    public static int makeBidBySkill(List<Card> hand, string trumpSuit, float skill, bool superSkill)
    {
        int bid = makeBestBid(hand, trumpSuit, superSkill);
        return skill < COUNTS_WELL ? Math.Max(0, bid + LOWEST_ERROR + Random.Shared.Next(ERRORS)) : bid;
    }

    public static int makeBestBid(List<Card> hand, string trumpSuit, bool superSkill)
    {
        float sum = 0;
        foreach (string suit in SpadesModelUtil.SUITS)
        {
            sum += makeBidPerSuit(hand, suit, suit == trumpSuit, superSkill);
        }
        return rounded(sum);
    }

    /// <summary>What the high cards are worth depends on those above them in the same hand.</summary>
    public static float makeBidPerSuit(List<Card> hand, string suit, bool isTrump, bool superSkill)
    {
        float value = 0;
        int count = 0;
        foreach (Card card in hand.Where(card => card.suit == suit).OrderByDescending(SpadesModelUtil.strength))
        {
            count++;
            value += isTrump ? trumpValue(card, value) : plainValue(card, value);
        }
        float extra = count - value - (superSkill ? IDLE_TRUMPS_OF_THE_BEST : IDLE_TRUMPS);
        return isTrump && extra > 0 ? value + extra : value;
    }

    private static float trumpValue(Card card, float above) => card.number switch
    {
        SpadesModelUtil.ACE or KING => 1,
        QUEEN => rounded(above) > 0 ? 1 : 0.7f,
        JACK or TEN => above >= 1 ? 0.8f : 0.3f,
        _ => 0,
    };

    private static float plainValue(Card card, float above) => card.number switch
    {
        SpadesModelUtil.ACE => 1,
        KING => above > 0 ? 1 : 0.7f,
        QUEEN => above >= 2 ? 0.1f : 0.05f,
        _ => 0,
    };

    private static int rounded(float value) => (int)MathF.Round(value, MidpointRounding.ToEven);
}
