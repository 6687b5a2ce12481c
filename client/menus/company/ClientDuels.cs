using core;

namespace client;

/// <summary>Hears of duels from the remote server.</summary>
public class ClientDuels(DuelMenu duelMenu, MainThreadExecutor mainThreadExecutor) : ClientMessageProcessor
{
    public bool process(Message message, int commId)
    {
        if (commId <= 0 || message is not DuelMsg)
        {
            return false;
        }
        mainThreadExecutor.executeFixedTick(() =>
        {
            switch (message)
            {
                case FindDuelClubsMsg list:
                    duelMenu.loadItems(list.clubs);
                    break;
                case MatchedUsersDuelMsg matched:
                    duelMenu.matchedUsers(matched.users);
                    break;
                case DuelWinnerMsg result:
                    duelMenu.displayWinners(result);
                    break;
            }
        });
        return true;
    }
}
