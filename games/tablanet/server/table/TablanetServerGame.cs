/*
 * Binds the three move types of the game to their processors, and makes the moves that no person
 * sends. Those take the same road as a player's: the first cards go through processOwn, a
 * computer's move through processMove.
 */
using core;

namespace tablanet;

/// <summary>The server of one table: lays the first cards open and plays the computer seats.</summary>
public class TablanetServerGame : CardServerGame
{
    public TablanetServerGame(CardServerGameModel model, Config config, MessageSender sender, Timer timer) : base(model, config, sender, timer)
    {
        addProcessor(TablanetDropCardMove.TYPE, new TablanetMoveProcessor<TablanetDropCardMove>(this, (game, move) => game.dropCard(move)));
        addProcessor(TablanetTakeCardsMove.TYPE, new TablanetMoveProcessor<TablanetTakeCardsMove>(this, (game, move) => game.takeCards(move)));
        addProcessor(TablanetFirstFourCardsMove.TYPE, new TablanetFirstFourCardsMoveProcessor(this));
    }

    protected override bool checkForStatusGameSpecific()
    {
        // Both must hold: the table is still waiting for its first cards, and the configured time
        // since the last turn has passed.
        bool due = checkStatus(TablanetStatus.WAIT_TRANSFER_FIRST_CARDS) && checkLastTurnDiff(config.serverGameConfig.waitTransferFirstFourCards);
        if (due)
        {
            processOwn(new TablanetFirstFourCardsMove());
        }
        return due;
    }

    public override void playComputerMove(int place, float skill, int senderId) => whileLocked(() =>
    {
        // Checked inside the lock, so that the status belongs to the cards read next; in another
        // status the call does nothing.
        if (checkStatus(CardStatus.WAIT_FOR_MOVE))
        {
            PlayerMove move = ComputerMoves.computerPlayMove(place, model.playerCards(place).cards(), model.bottomCards().cards(), skill);
            move.gameId = model.id;
            processMove(move, senderId);
        }
    });
}
