/*
 * Answers a spying seat with the other hands, in a move sent to that seat alone. Each seat looked
 * at lands either in shields or in positions, whose entries match those of cards by index. With
 * four seats, a spy on 0, an open partner on 2 and a shield on 3, positions is [1] and shields is
 * [3].
 */
namespace core;

/// <summary>Shows a seat on turn the hands of the others, but for those that a shield protects.</summary>
public class SpyMoveProcessor(CardServerGame table) : MoveProcessor<SpyMove>(table)
{
    protected override void process(SpyMove move, int senderId)
    {
        bool mayAsk = isSenderSeatingOnThePlace(senderId, move.place) && model.status().playerOnTurn == move.place;
        ResultMessage answer = mayAsk ? model.game.spy(move) : new ResultMessage(ResultCode.ERROR, move.uuid);
        if (answer.code != ResultCode.SUCCESS)
        {
            sendAnswerBack(move, answer, senderId);
            return;
        }
        (move.asResponse, move.positions, move.cards, move.shields) = (true, [], [], []);
        for (int seat = 0; seat < model.numPlayers(); seat++)
        {
            // Skipped before the shield is asked, since asking may use it up.
            if (seat == move.place || isOpenTeamMate(move.place, seat))
            {
                continue;
            }
            if (model.game.tryUseShield(seat))
            {
                move.shields.Add(seat);
                continue;
            }
            move.positions.Add(seat);
            move.cards.Add(CardModelUtil.convertCardBoxToClientCardBox(model.playerCards(seat), false));
        }
        gameSender.sendMessageToUser(move, senderId);
        (move.positions, move.cards) = ([], []);
        // The hands were emptied just above, so the protected players learn of the spying but see
        // no cards; seats without a user are passed over.
        foreach (int seat in move.shields)
        {
            if (model.users.findUserBySeatingPlace(seat) is { } protectedUser)
            {
                gameSender.sendMessageToUser(move, protectedUser.id());
            }
        }
    }
}
