namespace core;

/// <summary>Lists the tables that a user may join.</summary>
public class FindServerGamesMsgProcessor(GamePool pool, MessageSender sender)
{
    public void process(ServerMsg serverMsg, int commId)
    {
        var msg = (FindGamesSrvMsg)serverMsg;
        msg.result = pool.findGames().FindAll(game => msg.filter.Count == 0 || msg.filter.Contains(game.gameType));
        sender.sendMessage(msg, commId);
    }
}
