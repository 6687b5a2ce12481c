using core;

namespace zorvane;

public class ZorvaneModel(CardModelConfig modelConfig, ZorvaneStatus ownStatus, Players players, CardsOnTable cardsOnTable)
    : CardModel(modelConfig, ownStatus, new CardSettings(), players, cardsOnTable)
{
    /// <summary>What this table plays, one grid a game; without it nothing happens here.</summary>
    public ZorvanePlaySequence? playSequence { get; set; }

    public ZorvaneStatus zorvaneStatus() => ownStatus;

    /// <summary>Cards come from the deck with every grid.</summary>
    public override bool isPlayable() => status.isPlayable();

    public override void import(CardModelState state)
    {
        status.import(state.status);
        clearAllBoxes();
        cardSet().putCardsToCardBox(dealCards());
    }
}
