using System.Collections.Concurrent;
using core;

namespace client;

/// <summary>Brings what the local server says about missions from the dispatcher to the main thread, one message a tick.</summary>
public class ClientLocalMissions(
    LocalMissionUpdateProcessor updates, ClientSender sender, MenuManager menuManager, ClientGames tables, ActiveGame activeGame,
    IEnumerable<MissionWatcher> watchers)
    : ClientMessageProcessor, FixedTickListener
{
    private static readonly Logger logger = new("ClientLocalMissions");

    /// <summary>So long the card that counts may fly before the player is told what it has brought.</summary>
    private const int MOST_TICKS_BEHIND = 75;

    private readonly ConcurrentQueue<MissionMsg> queue = new();
    private int ticksBehind;
    private bool hasAsked;

    public bool process(Message message, int commId)
    {
        // a remote server's are about tournaments
        if (commId > 0 || message is not MissionMsg mission)
        {
            return false;
        }
        queue.Enqueue(mission);
        return true;
    }

    public void fixedTick()
    {
        if (!hasAsked && menuManager.isOpen)
        {
            hasAsked = true;
            // the last run may have ended between a win and its coins
            sender.sendMessage(new RequestMissionResultsMsg(), ClientSender.LOCAL_SERVER);
        }
        bool isEarly = queue.TryPeek(out MissionMsg? next) && next is LocalMissionUpdateMsg
            && activeGame.isActiveAndPlaying && tables.isBehind;
        // what stands behind another one in the queue has waited with it
        ticksBehind = isEarly ? ticksBehind + 1 : 0;
        if (ticksBehind is > 0 and <= MOST_TICKS_BEHIND || !queue.TryDequeue(out MissionMsg? message))
        {
            return;
        }
        switch (message)
        {
            case LocalMissionUpdateMsg { mission: { } mission } update:
                updates.processUpdateResult(mission, update.isSecondTry);
                break;
            case FindLocalMissionsMsg found:
                updates.processFindMissions(found);
                break;
            case ExtendMissionMsg { mission: { } mission } extension:
                updates.processExtension(mission, extension.secondTry);
                break;
            case QuestsSummaryMsg { summary: var summary }:
                foreach (MissionWatcher watcher in watchers)
                {
                    watcher.processQuestSummary(summary);
                }
                break;
            default:
                logger.w($"Unprocessed type {message.type}");
                break;
        }
    }
}
