using core;

namespace spades;

/// <summary>Shows the finished tricks of the running deal to whoever asks: they lay open for everybody.</summary>
public class SpadesHandsMoveProcessor(CardServerGame table) : MoveProcessor<SpadesHandsMove>(table)
{
    protected override void process(SpadesHandsMove move, int senderId)
    {
        move.hands = ((SpadesGame)model.game).spadesModel().hands;
        gameSender.sendMessageToUser(move, senderId);
    }
}
