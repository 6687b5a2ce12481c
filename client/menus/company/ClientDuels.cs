/*
 * Takes duel messages that arrive with a positive commId and passes them to the duel menu. Clubs,
 * matched players and results have their own methods there, while other duel messages go to every
 * watcher. The work is handed to the main thread executor, so process returns before the menu has
 * changed.
 */
using core;

namespace client;

/// <summary>Hears of duels from the remote server.</summary>
public class ClientDuels(DuelMenu duelMenu, MainThreadExecutor mainThreadExecutor, IEnumerable<DuelWatcher> duelWatchers) : ClientMessageProcessor
{
    private readonly DuelWatcher[] watchers = [.. duelWatchers];

    public bool process(Message message, int commId)
    {
        // A refusal doesn't end the method: the menu checks by forMessage what was refused, and
        // the next condition still decides the return value.
        if (commId > 0 && message is ResultMessage { isSuccess: false } refusal)
        {
            mainThreadExecutor.executeFixedTick(() => duelMenu.refused(refusal.forMessage));
        }
        if (commId <= 0 || message is not DuelMsg duel)
        {
            return false;
        }
        mainThreadExecutor.executeFixedTick(() =>
        {
            switch (duel)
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
                // Watchers don't hear of the three kinds handled above.
                default:
                    Array.ForEach(watchers, watcher => watcher.process(duel));
                    break;
            }
        });
        return true;
    }
}
