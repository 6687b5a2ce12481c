using crazyeights;

namespace client;

/// <summary>What a hint must know of the player's own turn.</summary>
public class CrazyEightsTurn(ActiveGame activeGame) : OwnTurn
{
    /// <summary>Null unless the player can do something now.</summary>
    private (ClientModel table, CrazyEightsStatus status)? own =>
        activeGame.clientModel is { status: CrazyEightsStatus status } table && status.isGameActiveAndPlaying() && status.waitingForMove()
        && status.playerOnTurn >= 0 && status.playerOnTurn == table.ownSeatOnPlace() && !table.speculatedMoves.hasMove() ? (table, status) : null;

    public bool isOwn => own != null;
    public bool hasValidDrop => validDrops().Count > 0;

    /// <summary>What the player may play now, in the order of his hand.</summary>
    public List<CrazyEightsCard> validDrops() => own is { } turn
        ? cardsOf(turn.table, turn.status.playerOnTurn).FindAll(card => CrazyEightsGameUtil.checkValidDrop(
            card, turn.status.bottomCard, turn.status.currentColor, turn.status.stackedCards > 0, hasBoosters(turn.table)))
        : [];

    /// <summary>The player holds a card after which he chooses the colour.</summary>
    public bool canChangeColor => own is { } turn && turn.table.playerCards(turn.status.playerOnTurn).cards.Any(CrazyEightsCard.changesColor);

    public bool opponentsHaveFewCards(int most) => own is { } turn && Enumerable.Range(0, turn.status.numPlayers).Any(seat =>
        turn.status.result.findTeam(seat) != turn.status.result.findTeam(turn.status.playerOnTurn) && turn.table.playerCards(seat).size() <= most);

    /// <summary>What a strong player would play now.</summary>
    public string? bestCard()
    {
        if (own is not ({ } table, { } status))
        {
            return null;
        }
        int seat = status.playerOnTurn;
        List<List<CrazyEightsCard>> partners =
        [
            .. Enumerable.Range(0, status.numPlayers).Where(other => other != seat && status.result.findTeam(other) == status.result.findTeam(seat))
                .Select(other => cardsOf(table, other)),
        ];
        return (ComputerMoves.computerPlayMove(seat, cardsOf(table, seat), partners, status.bottomCard, status.currentColor, status.gameStatus,
            skill: 1, status.stackedCards, hasBoosters(table)) as CrazyEightsDropCardMove)?.card;
    }

    private static bool hasBoosters(ClientModel table) => (table.settings as CrazyEightsSettings)?.boostersEnabled != false;

    private static List<CrazyEightsCard> cardsOf(ClientModel table, int seat) =>
        [.. table.playerCards(seat).cards.Select(CrazyEightsCard.parse).OfType<CrazyEightsCard>()];
}
