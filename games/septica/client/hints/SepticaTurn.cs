using core;
using septica;

namespace client;

/// <summary>What a hint must know of the player's own turn.</summary>
public class SepticaTurn(ActiveGame activeGame) : OwnTurn
{
    /// <summary>Null unless the player can play a card now.</summary>
    private ClientModel? own =>
        activeGame.clientModel is { status: SepticaStatus { gameStatus: CardStatus.WAIT_FOR_MOVE, playerOnTurn: >= 0 and var onTurn } } table
        && onTurn == table.ownSeatOnPlace() && !table.speculatedMoves.hasMove() ? table : null;

    public bool hasValidDrop => own is { } table && SepticaClientModelUtil.validMoves(table, table.ownSeatOnPlace()).Count > 0;

    /// <summary>It would take the trick that the other has begun; null when there is none.</summary>
    public string? cuttingCard => own is { } table && SepticaClientModelUtil.parse(table.bottomCards()) is [var first]
        ? SepticaClientModelUtil.parse(table.playerCards(table.ownSeatOnPlace())).Find(card => SepticaGameUtil.cuts(card, first))?.hash
        : null;

    public string? bestCard()
    {
        if (own is not { } table)
        {
            return null;
        }
        int seat = table.ownSeatOnPlace();
        SepticaMove best = ComputerMoves.computerPlayMove(seat, SepticaClientModelUtil.parse(table.playerCards(seat)),
            SepticaClientModelUtil.parse(table.bottomCards()), skill: 1);
        return (best as SepticaDropCardMove)?.card;
    }
}
