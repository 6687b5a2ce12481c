using core;

namespace crazyeights;

/// <summary>Base of this game's processors: applies the rules and shows everybody only the cards he may see.</summary>
public abstract class CrazyEightsMoveProcessor<M>(CardServerGame table) : MoveProcessor<M>(table) where M : CrazyEightsMove
{
    private const int NOBODYS_SEAT = -1;

    protected CrazyEightsGame game => (CrazyEightsGame)model.game;

    /// <summary>Lets the table help beginners with the cards just drawn.</summary>
    protected void helpWithDraws(CrazyEightsResultMessage answer)
    {
        var help = new CardHelp(table);
        foreach (CrazyEightsDraw draw in answer.draws)
        {
            help.shuffleDraw(draw.drawer, draw.cards);
        }
    }

    /// <summary>Tells everybody of the move, or the sender why it is refused; true when it was accepted.</summary>
    protected bool processDefaultMove(M move, CrazyEightsResultMessage answer, int senderId, bool isMoveCounted)
    {
        // whatever a client claims to have been drawn
        move.draws.Clear();
        move.addToDealBox.Clear();
        if (answer.code != ResultCode.SUCCESS)
        {
            sendAnswerBack(move, answer, senderId);
            return false;
        }
        move.gameId = model.id;
        bookMove(move, senderId, isMoveCounted);
        move.addToDealBox.AddRange(answer.addToDealBox.Select(card => model.anonimized() ? Card.BLANK : card));
        foreach (GameUser user in findPlayersGameUsers())
        {
            transferDraws(move, answer, user.seatOnPlace);
            gameSender.sendMessageToUser(move, user.id());
        }
        transferDraws(move, answer, NOBODYS_SEAT);
        gameSender.sendMessageToWatchers(move);
        return true;
    }

    private void transferDraws(M move, CrazyEightsResultMessage answer, int visibleFor)
    {
        move.draws.Clear();
        foreach (CrazyEightsDraw draw in answer.draws)
        {
            bool open = !model.anonimized() || (visibleFor >= 0 && game.model.sameTeam(visibleFor, draw.drawer));
            var shown = new CrazyEightsDraw { drawer = draw.drawer, shield = draw.shield };
            shown.cards.AddRange(draw.cards.Select(card => open ? card : Card.BLANK));
            move.draws.Add(shown);
        }
    }
}
