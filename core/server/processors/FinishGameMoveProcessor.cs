/*
 * Ends the game by its rules, which count the points, and then settles ratings, mission and
 * announcement in that order. Only a table without a mission works out here whether the match is
 * over and rates its players. The announcement goes out at once, except for a decided mission
 * game, whose result is handed to the table to be told later.
 */
namespace core;

/// <summary>Counts the points of a decided game. Only the table itself can finish.</summary>
public class FinishGameMoveProcessor(CardServerGame table) : MoveProcessor<FinishGameMove>(table)
{
    protected override void process(FinishGameMove move, int senderId)
    {
        // Read before finishGame, which sets the status to FINISHED and would make this false.
        bool isDecided = table.checkStatus(CardStatus.WAIT_FOR_FINISH);
        if (senderId != CardServerGameModel.GAME_SENDER_ID || model.game.finishGame().code != ResultCode.SUCCESS)
        {
            return;
        }
        if (!model.hasMission)
        {
            move.finishSession = model.status().result.hasTotalWinner();
            updateRatings();
            move.ratedUsers = model.movesPlayed.findRatedUsers(model.numPlayers());
        }
        model.finishedWithTotalWinner = move.finishSession;
        countForMission(move);
        if (model.hasMission && isDecided)
        {
            // The mission has counted the game already; tell reads status and users only when it
            // runs.
            table.tellResultLater(() => tell(move));
        }
        else
        {
            tell(move);
        }
    }

    private void tell(FinishGameMove move)
    {
        move.anonimizeDealCards = model.anonimized();
        model.movesPlayed.movePlayed(move.clientDuration());
        move.status = model.status();
        move.users = [.. model.users.findAllUsers().Select(user => user.createClientUser())];
        sendAnswerBack(move, ResultCode.SUCCESS, CardServerGameModel.GAME_SENDER_ID);
        sendMissionUpdate();
    }

    private void updateRatings()
    {
        // These are seats, not user ids: if seats 0 and 2 form the winning team, the set is {0,
        // 2}.
        HashSet<int> winners = [.. Enumerable.Range(0, model.numPlayers()).Where(model.game.isLastGameWinner)];
        foreach ((int user, double rating) in model.movesPlayed.recalculateRatings(model.numPlayers(), winners))
        {
            // Who played but is no longer at the table is skipped; the cast cuts decimals, so
            // 1512.9 becomes 1512.
            if (findUser(user) is { } present)
            {
                present.user.rating = (int)rating;
            }
        }
    }
}
