using engine;

namespace client;

/// <summary>A link from outside opens a part of the game: at once, or when splash and terms are gone.</summary>
public class DeepLinks(InQueue inQueue, ActiveGame activeGame, OnlineConnectionManager onlineConnectionManager)
{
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
        if (!appInitialized || Array.Find(Section.ALL, section => section.link == pendingAction) is not { } wanted)
        {
            return false;
        }
        pendingAction = "";
        if (wanted.needsServer && !onlineConnectionManager.isConfigured)
        {
            return false;
        }
        activeGame.activeSection = wanted.name;
        // other people must not wait for him
        inQueue.post(activeGame.clientModel is { isOffline: false }
            ? GameMovesProcedureMessage.exitGame(menu: wanted.menu) : GameMovesProcedureMessage.openMenu(wanted.menu));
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
