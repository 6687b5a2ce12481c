namespace core;

/// <summary>Takes over a person's new shield; nobody else learns of it.</summary>
public class ShieldMoveProcessor(CardServerGame table) : MoveProcessor<ShieldMove>(table)
{
    protected override void process(ShieldMove move, int senderId)
    {
        if (findUser(senderId) is { seatOnPlace: >= 0 } user)
        {
            model.player(user.seatOnPlace).shield.import(move.shield);
        }
        else
        {
            sendAnswerBack(move, ResultCode.ERROR, senderId);
        }
    }
}
