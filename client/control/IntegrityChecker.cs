using core;
using engine;

namespace client;

/// <summary>Looks twice a second for states that the client should never stay in, ends them and says so in the log.</summary>
public class IntegrityChecker(
    ActiveGame activeGame, ClientGames clientGames, ClientSender clientSender, InQueue inQueue, MenuManager menuManager,
    AnalyticsBackend analyticsBackend, Timer timer) : FixedTickListener
{
    private const int INTERVAL_MS = 500;

    /// <summary>On a slow machine, or in fast time, the table needs frames and not seconds.</summary>
    private const int GRACE_FRAMES_PER_SECOND = 30;
    private const int FORGOTTEN_GAME_MS = 10000;
    private const string CARD_BOX = "card_box";
    private const float OUT_OF_SIGHT = 1000;
    private const float AWAY_SECONDS = 0.1f;

    private readonly IntegrityCheckReporting twoCardBoxes = new("Two cards boxes attached to camera", 1000);
    private readonly IntegrityCheckReporting cardBoxInMenu = new("card box attached to camera while primary menu displayed", 2500);
    private readonly Dictionary<ClientGameId, IntegrityCheckReporting> notJoinedGames = [];
    private long lastCheck;
    private double lastFrame;
    private int frames;

    public void fixedTick()
    {
        if (lastFrame != Application.seconds)
        {
            (lastFrame, frames) = (Application.seconds, frames + 1);
        }
        if (lastCheck + INTERVAL_MS < timer.steadyMillis())
        {
            checkGames();
            checkCardBoxes();
            lastCheck = timer.steadyMillis();
        }
    }

    /// <summary>Leaves tables that nobody looks at, each once. The usual ones in the program stay joined.</summary>
    private void checkGames()
    {
        ClientGameId focused = new(activeGame.serverId, activeGame.gameId);
        ClientGameId[] waiting = [.. clientGames.allGameKeys().Where(id => id != focused && (id.serverId > 0 || isChallenge(id)))];
        foreach (ClientGameId gone in notJoinedGames.Keys.Except(waiting).ToArray())
        {
            notJoinedGames.Remove(gone);
        }
        foreach (ClientGameId id in waiting)
        {
            notJoinedGames.TryAdd(id, new IntegrityCheckReporting("not joined game waiting to be destroyed", FORGOTTEN_GAME_MS));
            if (!notJoinedGames[id].isSettled && isDue(notJoinedGames[id], true))
            {
                notJoinedGames[id].isSettled = true;
                clientSender.sendMessage(new LeaveMove(id.gameId), id.serverId);
                inQueue.processMessage(new LeaveMove(id.gameId) { asResponse = true }, id.serverId);
            }
        }
    }

    private bool isChallenge(ClientGameId id) => clientGames.clientModelById(id)?.isChallenge == true;

    private void checkCardBoxes()
    {
        SceneObject[] boxes = [.. Camera.main!.owner.children.Where(child => child.name.StartsWith(CARD_BOX))];
        if (isDue(twoCardBoxes, boxes.Length > 1))
        {
            putAway(boxes[0]);
        }
        // on a busy machine the table may not yet have heard that the player has gone
        if (isDue(cardBoxInMenu, boxes.Length > 0 && MenuManager.isAwayFromTables(menuManager.activeMenu) && !clientGames.isBehind))
        {
            putAway(boxes[^1]);
        }
    }

    private static void putAway(SceneObject box)
    {
        box.setParent(null);
        Tweens.moveLocal(box, box.localPosition with { Y = OUT_OF_SIGHT }, AWAY_SECONDS);
    }

    /// <summary>True, and reported, once for every time that it lasts too long.</summary>
    private bool isDue(IntegrityCheckReporting finding, bool isSeen)
    {
        long now = timer.steadyMillis();
        if (!isSeen || finding.detectedAt < 0)
        {
            (finding.detectedAt, finding.detectedInFrame) = (isSeen ? now : -1, frames);
            return false;
        }
        if (finding.detectedAt + finding.graceMs >= now || finding.detectedInFrame + finding.graceMs * GRACE_FRAMES_PER_SECOND / 1000 > frames)
        {
            return false;
        }
        finding.detectedAt = -1;
        string text = "Integrity check: " + finding.text;
        Log.error(text);
        analyticsBackend.reportException(new InvalidOperationException(text));
        return true;
    }

    /// <summary>Something that may be seen for a moment, but not for longer.</summary>
    private class IntegrityCheckReporting(string text, int graceMs)
    {
        public string text { get; } = text;
        public int graceMs { get; } = graceMs;

        /// <summary>-1 while it is not seen.</summary>
        public long detectedAt { get; set; } = -1;

        public int detectedInFrame { get; set; }

        /// <summary>All was done about it.</summary>
        public bool isSettled { get; set; }
    }
}
