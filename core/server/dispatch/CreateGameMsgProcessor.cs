/*
 * Turns a request for a new table into one in the pool: the user's quota is checked first, then
 * the wanted name is cleaned, the pool builds and registers the table, and the request goes back
 * with id and final name filled in. An unknown connection gets no answer; a refusal is a result
 * code under the uuid of the request.
 */
namespace core;

/// <summary>Makes a table that a user asks for; he joins it himself.</summary>
public class CreateGameMsgProcessor(Config config, GamePool pool, MessageSender sender, GlobalUsers globalUsers)
{
    private static readonly Logger logger = new("CreateGameMsgProcessor");

    public void process(ServerMsg serverMsg, int commId)
    {
        var msg = (CreateGameSrvMsg)serverMsg;
        if (globalUsers.findUser(commId) is not { } user)
        {
            return;
        }
        if (user.numCreatedGames >= config.generalConfig.maxCreatedGamesPerUser)
        {
            sender.sendMessage(new ResultMessage(ResultCode.TO_MANY_CREATED_GAMES, msg.uuid), commId);
            return;
        }
        // the name stands in lists that everybody reads; one that marks a special table is not for users to give
        string name = Escaping.withoutDelimiters(msg.gameName ?? "");
        // A name with a special mark becomes empty here and gets the default below. Null covers a
        // full pool as well as an unknown game type or number of players, so each is answered with
        // SERVER_FULL.
        if (create(msg, TableNames.isOrdinary(name) ? name : "") is not { } game)
        {
            sender.sendMessage(new ResultMessage(ResultCode.SERVER_FULL, msg.uuid), commId);
            return;
        }
        msg.gameId = game.model.id;
        // The id exists only once the pool has registered the table, so the default name is made
        // here: id 7 without a name gives "Game 7".
        msg.gameName = game.model.name = game.model.name.Length > 0 ? game.model.name : $"Game {msg.gameId}";
        game.model.computerSkill = msg.computerSkill;
        user.userCreatedGame();
        sender.sendMessage(msg, commId);
    }

    private CardServerGame? create(CreateGameSrvMsg msg, string name)
    {
        // A full pool throws, while other refusals return null; the catch makes one way of failing
        // out of both.
        try
        {
            return pool.createGame(
                msg.gameType ?? "", name, msg.numPlayers, ServerGameLifecycleParams.ON_REQUEST, msg.additionalInfo);
        }
        catch (InvalidOperationException exception)
        {
            logger.w(exception.Message);
            return null;
        }
    }
}
