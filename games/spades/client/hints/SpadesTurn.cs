using core;
using spades;

namespace client;

/// <summary>What a hint must know of the player's own turn.</summary>
public class SpadesTurn(ActiveGame activeGame) : OwnTurn
{
    /// <summary>Null unless the player can play a card now.</summary>
    private (ClientModel table, SpadesStatus status)? own =>
        activeGame.clientModel is { status: SpadesStatus { gameStatus: CardStatus.WAIT_FOR_MOVE } status } table
        && status.playerOnTurn >= 0 && status.playerOnTurn == table.ownSeatOnPlace() && !table.speculatedMoves.hasMove() ? (table, status) : null;

    public bool hasValidDrop => validMoves().Count > 0;

    /// <summary>What the player may play as it is, in the order of his hand.</summary>
    public List<Card> validMoves() => own is { } turn
        ? SpadesGameUtil.validMoves(SpadesClientModelUtil.parse(turn.table.playerCards(turn.status.playerOnTurn).cards), trickOf(turn.table), turn.status)
        : [];

    /// <summary>The card would take the trick; the others may still beat it unless it is an ace or the last one.</summary>
    public bool isLikelyToWin(Card card) =>
        canWin(card) && (card.number == SpadesModelUtil.ACE || trickOf(activeGame.clientModel!).Count == SpadesModelConfig.SEATS - 1);

    public bool canWin(Card card) =>
        own is { } turn && SpadesGameUtil.canWinTheBottomCards(card, trickOf(turn.table), turn.status);

    public bool breaksSpades(Card card) => own is { status: { canThrowTrump: false } status } && card.suit == status.trumpSuit;

    /// <summary>What a strong player would play now who knows no more than this one.</summary>
    public string? bestCard()
    {
        if (own is not ({ } table, { } status))
        {
            return null;
        }
        var cardsOnTable = new CardsOnTable(
            new CardSet(), new CardBox(CardBox.DEAL_CARDS), new CardBox(CardBox.BOTTOM_CARDS), takenPiles: SpadesModelConfig.SEATS);
        var model = new SpadesModel(
            new SpadesModelConfig(), status, new Players(SpadesModelConfig.SEATS, SpadesModelConfig.SEATS), cardsOnTable);
        model.bottomCards().addAll(trickOf(table));
        model.playerCards(status.playerOnTurn).addAll(SpadesClientModelUtil.parse(table.playerCards(status.playerOnTurn).cards));
        return (ComputerMoves.computerPlayMove(status.playerOnTurn, model, skill: 1, hasHumanTeammate: false, mission: null,
            isMissionSecondTry: false, superSkill: false) as SpadesDropCardMove)?.card;
    }

    private static List<Card> trickOf(ClientModel table) => SpadesClientModelUtil.parse(table.bottomCards().cards);
}
