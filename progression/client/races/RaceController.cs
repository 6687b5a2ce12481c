/*
 * Turns the two race messages that it knows into calls on RaceManager, which it runs in a fixed
 * tick because that class belongs to the main thread.
 */
using core;

namespace client;

/// <summary>Hears of the race from the remote server.</summary>
public class RaceController(RaceManager raceManager, MainThreadExecutor mainThreadExecutor) : ClientMessageProcessor
{
    public bool process(Message message, int commId)
    {
        Action? take = message switch
        {
            RaceSyncMsg sync => () => raceManager.processSync(sync),
            RacePostScoreMsg post => () => raceManager.processRankings(post.raceScoresInfo, post.raceRewards),
            _ => null,
        };
        // Nothing is queued for another message or for a connection id of 0 or less.
        if (commId <= 0 || take == null)
        {
            return false;
        }
        mainThreadExecutor.executeFixedTick(take);
        return true;
    }
}
