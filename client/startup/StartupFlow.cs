namespace client;

/// <summary>
/// What the player sees after the splash: the terms until he has agreed to them, then the tutorial if he is new, then the start
/// screen, or what a link asked for.
/// </summary>
public class StartupFlow(TermsOfServiceManager termsOfServiceManager, DeepLinks deepLinks, Tutorial tutorial, KeptSeat keptSeat, InQueue inQueue)
{
    private const string START = "intro";

    /// <summary>The player has come to the start screen.</summary>
    public bool finished { get; private set; }

    /// <summary>The menu that it leads to from here.</summary>
    public string nextMenu =>
        !termsOfServiceManager.hasAcceptedLatest() ? "terms_of_service" : tutorial.shouldDisplay() ? "tutorial" : START;

    public void proceed()
    {
        string menu = nextMenu;
        // first of all, because a link may name a menu that this edition doesn't have
        inQueue.post(GameMovesProcedureMessage.openMenu(menu));
        if (menu != START)
        {
            return;
        }
        deepLinks.splashScreenDone();
        if (!deepLinks.checkPendingAction())
        {
            keptSeat.claim();
        }
        finished = true;
    }
}
