/*
 * Answers a search by filling the request's own result from the pool, without tables whose names
 * start with the mission or race mark; an empty filter lets every game type through.
 */
namespace core;

/// <summary>Lists the tables that a user may join.</summary>
public class FindServerGamesMsgProcessor(GamePool pool, MessageSender sender)
{
    public void process(ServerMsg serverMsg, int commId)
    {
        var msg = (FindGamesSrvMsg)serverMsg;
        msg.result = pool.findGames().FindAll(game =>
            !game.name.StartsWith(TableNames.MISSION, StringComparison.Ordinal)
            && !game.name.StartsWith(TableNames.RACE, StringComparison.Ordinal)
            && (msg.filter.Count == 0 || msg.filter.Contains(game.gameType)));
        sender.sendMessage(msg, commId);
    }
}
