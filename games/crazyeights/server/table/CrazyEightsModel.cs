using core;

namespace crazyeights;

/// <summary>The data of one table.</summary>
public class CrazyEightsModel(
    CardModelConfig config, CrazyEightsStatus playStatus, CardSettings settings, Players players, CardsOnTable cardsOnTable)
    : CardModel(config, playStatus, settings, players, cardsOnTable)
{
    /// <summary>Cards drawn in a row while drawing until one can be played.</summary>
    public int drawnConsecutiveCards { get; set; }

    public CrazyEightsStatus crazyEightsStatus() => (CrazyEightsStatus)status;
    public CrazyEightsSettings crazyEightsSettings() => (CrazyEightsSettings)settings;

    public override CardModelState export()
    {
        CardModelState state = base.export();
        state.drawnConsecutiveCards = drawnConsecutiveCards;
        return state;
    }

    public override void import(CardModelState state)
    {
        base.import(state);
        drawnConsecutiveCards = state.drawnConsecutiveCards;
    }

    /// <summary>A booster is a new card each time; all others come from the deck.</summary>
    public override Card? deserializeCard(string card, CardSet cardSet) =>
        CrazyEightsCard.isCardSuperWild(card) ? CrazyEightsCard.parse(card) : base.deserializeCard(card, cardSet);
}
