/*
 * Copies the profile that a client sent onto his user, with delimiters taken out of the texts, and
 * then tells each table he has joined, one after the other and under that table's lock. An unknown
 * connection is ignored; everybody else gets USER_INITIAL_UPDATE at the end, even without a table.
 */
namespace core;

/// <summary>Takes over a user's profile and tells it to everybody at his tables.</summary>
public class UserInfoMsgProcessor(GamePool pool, GlobalUsers globalUsers, MessageSender sender)
{
    public void process(ServerMsg serverMsg, int commId)
    {
        var msg = (UserInfoServerMsg)serverMsg;
        if (globalUsers.findUser(commId) is not { } user)
        {
            return;
        }
        ClientUser news = msg.user;
        // these will stand in lists that everybody at a table reads
        user.name = Escaping.withoutDelimiters(news.name ?? "");
        user.uuid = Escaping.withoutDelimiters(news.uuid);
        user.frame = Escaping.withoutDelimiters(news.frame);
        user.animal = Escaping.withoutDelimiters(news.animal);
        (user.rating, user.imageId, user.requestedComputerSkill) = (news.rating, news.imageId, news.requestedComputerSkill);
        (user.gamesWon, user.missionsPassed) = (news.gamesWon, news.missionsPassed);
        foreach (int gameId in user.joinedGames())
        {
            // The table may have ended since the ids were collected; then there is nobody to tell.
            if (pool.game(gameId) is { } game)
            {
                game.whileLocked(() => tell(game, msg, user));
            }
        }
        sender.sendMessage(new ResultMessage(ResultCode.USER_INITIAL_UPDATE, msg.uuid), commId);
    }

    /// <summary>
    /// Runs under the table's lock. False means that the user is no longer at this table, and
    /// nothing is sent.
    /// </summary>
    private static bool tell(CardServerGame game, UserInfoServerMsg msg, User user)
    {
        if (game.model.users.findUser(user.id) is not { } member)
        {
            return false;
        }
        // The same message serves all tables, so its user is replaced each time by the member as
        // this table knows him.
        msg.user = member.createClientUser();
        game.gameSender.sendMessageToAllUsers(msg);
        game.model.adaptSkillTo(user);
        return true;
    }
}
