/*
 * Seats a user who is at the table without a seat, in place of a computer. The move goes out
 * twice: first to the others without shield and cards, then to himself with his hand and those of
 * open team mates.
 */
namespace core;

/// <summary>Gives a user a seat and shows him its cards.</summary>
public class SeatOnPlaceMoveProcessor(CardServerGame table) : MoveProcessor<SeatOnPlaceMove>(table)
{
    protected override void process(SeatOnPlaceMove move, int senderId)
    {
        if (findUser(senderId) is not { seatOnPlace: < 0 } user)
        {
            sendAnswerBack(move, ResultCode.ERROR, senderId);
            return;
        }
        // The rules copy the shield from the move to the seat here, so this must come before the
        // move's shield is reset.
        ResultMessage answer = model.game.seatOnPlace(move);
        if (answer.code != ResultCode.SUCCESS)
        {
            sendAnswerBack(move, answer, senderId);
            return;
        }
        move.userId = user.id();
        user.seatOnPlace = move.place;
        // the others learn nothing of the seat's shield and cards
        move.shield.reset();
        (move.cards, move.teamMatesCards) = ([], []);
        sendAnswerBack(move, senderId, false);
        move.asResponse = true;
        move.cards = CardModelUtil.convertListCardToString(model.playerCards(move.place).cards());
        move.teamMatesCards = [.. Enumerable.Range(0, model.numPlayers()).Where(seat => isOpenTeamMate(move.place, seat))
            .Select(seat => CardModelUtil.convertCardBoxToClientCardBox(model.playerCards(seat), false))];
        if (user.isOperator)
        {
            model.changeSettings(move.settings);
        }
        gameSender.sendMessageToUser(move, senderId);
    }
}
