using engine;

namespace client;

/// <summary>A link from outside opens a part of the game: at once, or when splash and terms are gone.</summary>
public class DeepLinks(InQueue inQueue)
{
    /// <summary>What stands behind the link's question mark, and the menu it means.</summary>
    private static readonly Dictionary<string, string> menus = new()
    {
        ["openTournaments"] = "tournaments",
        ["openDailyMissions"] = "quest_road",
        ["openMultiplayer"] = "multiplayer",
        ["openQuest"] = "quest_list",
        ["openCompetition"] = "duel",
        ["openSpecialEvent"] = "race_road",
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
        if (!appInitialized || !menus.TryGetValue(pendingAction, out string? menu))
        {
            return false;
        }
        pendingAction = "";
        inQueue.post(GameMovesProcedureMessage.openMenu(menu));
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
