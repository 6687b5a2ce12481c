/*
 * Carries out a player's move at a Septica table and tells the players and watchers about it.
 * process clears the fields that only the server may fill, lets the subclass play the move in the
 * game, and either returns a failed answer to the sender or books the move and sends it round. One
 * move object serves for the booking and for all messages, so its dealt cards are filled anew for
 * each receiver.
 */
using core;

namespace septica;

/// <summary>Applies a move and shows everybody only the cards that he may see.</summary>
public abstract class SepticaMoveProcessor<M>(CardServerGame table) : MoveProcessor<M>(table) where M : SepticaMove
{
    protected abstract SepticaResultMessage play(SepticaGame game, M move);

    protected override void process(M move, int senderId)
    {
        if (!checkSenderOfTheMove(move, senderId))
        {
            return;
        }
        // whatever a client claims
        (move.moveCardsToTakenBox, move.containsCards) = (-1, 0);
        // The lists come filled by the client, so they are emptied before the game or the booking
        // sees the move.
        move.dealtCards0.Clear();
        move.dealtCards1.Clear();
        SepticaResultMessage answer = play((SepticaGame)model.game, move);
        // A refused move goes back to its sender alone; it is neither booked nor counted for
        // missions.
        if (!answer.isSuccess)
        {
            sendAnswerBack(move, answer, senderId);
            return;
        }
        book(move, answer, senderId);
        sendSepticaMoveToUsers(move, answer);
        processMission(move);
    }

    protected virtual void book(M move, SepticaResultMessage answer, int senderId)
    {
        move.moveCardsToTakenBox = answer.moveCardsToTakenBox;
        bookMove(move, senderId);
    }

    private void sendSepticaMoveToUsers(SepticaMove move, SepticaResultMessage answer)
    {
        (move.gameId, move.moveCardsToTakenBox) = (model.id, answer.moveCardsToTakenBox);
        // Seat -1 matches neither player, so on an anonymized table both lists hold blanks here.
        show(move, answer, visibleFor: -1);
        gameSender.sendMessageToWatchers(move);
        // Set after the watchers' message, so only the messages to players carry this value.
        move.containsCards = answer.dealToPlayer0.Count > 0 ? 1 : 0;
        foreach (GameUser user in findPlayersGameUsers())
        {
            show(move, answer, user.seatOnPlace);
            gameSender.sendMessageToUser(move, user.id());
        }
    }

    private void show(SepticaMove move, SepticaResultMessage answer, int visibleFor)
    {
        fill(move.dealtCards0, answer.dealToPlayer0, visibleFor == 0);
        fill(move.dealtCards1, answer.dealToPlayer1, visibleFor == 1);
    }

    private void fill(List<string> shown, List<string> dealt, bool own)
    {
        shown.Clear();
        // Blanks keep the number of cards: three hidden cards are sent as three blanks.
        shown.AddRange(own || !model.anonimized() ? dealt : dealt.Select(_ => Card.BLANK));
    }
}

public class SepticaDropCardMoveProcessor(CardServerGame table) : SepticaMoveProcessor<SepticaDropCardMove>(table)
{
    protected override SepticaResultMessage play(SepticaGame game, SepticaDropCardMove move) => game.dropCard(move);
}

public class SepticaDoNotPlayMoveProcessor(CardServerGame table) : SepticaMoveProcessor<SepticaDoNotPlayMove>(table)
{
    protected override SepticaResultMessage play(SepticaGame game, SepticaDoNotPlayMove move) => game.doNotPlay(move);

    /// <summary>The table waits only for the word "stay", not for the trick that the clients still clear away.</summary>
    protected override void book(SepticaDoNotPlayMove move, SepticaResultMessage answer, int senderId) => bookMove(move, senderId);
}
