/*
 * Runs one Septica table: the constructor assigns a processor to each of the two move types, and
 * playComputerMove lets the computer choose a move that then goes through processMove.
 */
using core;

namespace septica;

/// <summary>The server of one table.</summary>
public class SepticaServerGame : CardServerGame
{
    private const float BEST_SKILL = 1;

    public SepticaServerGame(CardServerGameModel model, Config config, MessageSender sender, Timer timer) : base(model, config, sender, timer)
    {
        addProcessor(SepticaDropCardMove.TYPE, new SepticaDropCardMoveProcessor(this));
        addProcessor(SepticaDoNotPlayMove.TYPE, new SepticaDoNotPlayMoveProcessor(this));
    }

    public override void playComputerMove(int place, float skill, int senderId) => whileLocked(() =>
    {
        // Checked under the lock, so a call that comes when the table no longer waits for a move
        // does nothing.
        if (checkStatus(CardStatus.WAIT_FOR_MOVE))
        {
            bool isSuper = ComputerPlayer.isSuperAvatar(model.users.computerPlayers[place].imageId);
            // The computer gets only its own cards and those on the table to decide with.
            SepticaMove move = ComputerMoves.computerPlayMove(
                place, model.playerCards(place).cards(), model.bottomCards().cards(), isSuper ? BEST_SKILL : skill);
            move.gameId = model.id;
            processMove(move, senderId);
        }
    });
}
