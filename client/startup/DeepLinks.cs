using engine;

namespace client;

/// <summary>A link from outside opens a part of the game: at once, or when splash and terms are gone.</summary>
public class DeepLinks(InQueue inQueue, ActiveGame activeGame, OnlineConnectionManager onlineConnectionManager)
{
    /// <summary>What stands behind the link's question mark, and what it means.</summary>
    private static readonly Dictionary<string, (string section, string menu, bool isOnline)> menus = new()
    {
        ["openTournaments"] = ("tournament", "tournaments", true),
        ["openDailyMissions"] = ("daily_missions", "quest_road", false),
        ["openMultiplayer"] = ("multiplayer", "multiplayer", true),
        ["openQuest"] = ("quest", "quest_list", false),
        ["openCompetition"] = ("duel", "duel", true),
        ["openSpecialEvent"] = ("race", "race_road", true),
    };

    private string pendingAction = "";
    private bool appInitialized;

    public void boot()
    {
        Application.linkOpened.add(onDeepLinkActivated);
        if (Application.launchUrl.Length > 0)
        {
            onDeepLinkActivated(Application.launchUrl);
        }
    }

    public void splashScreenDone() => appInitialized = true;

    /// <summary>True when the link has opened a menu.</summary>
    public bool checkPendingAction()
    {
        if (!appInitialized || !menus.TryGetValue(pendingAction, out (string section, string menu, bool isOnline) wanted))
        {
            return false;
        }
        pendingAction = "";
        if (wanted.isOnline && !onlineConnectionManager.isConfigured)
        {
            return false;
        }
        activeGame.activeSection = wanted.section;
        inQueue.post(GameMovesProcedureMessage.openMenu(wanted.menu));
        return true;
    }

    private void onDeepLinkActivated(string url)
    {
        if (url.Split('?') is [_, var action, ..])
        {
            pendingAction = action;
            checkPendingAction();
        }
    }
}
