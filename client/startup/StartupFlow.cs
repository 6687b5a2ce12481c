namespace client;

/// <summary>
/// What the player sees after the splash: the terms until he has agreed to them, then the tutorial if he is new, then the start
/// screen, or what a link asked for.
/// </summary>
public class StartupFlow(TermsOfServiceManager termsOfServiceManager, DeepLinks deepLinks, Tutorial tutorial, KeptSeat keptSeat, InQueue inQueue)
{
    /// <summary>The player has come to the start screen.</summary>
    public bool finished { get; private set; }

    public void proceed()
    {
        if (!termsOfServiceManager.hasAcceptedLatest())
        {
            open("terms_of_service");
            return;
        }
        if (tutorial.shouldDisplay())
        {
            open("tutorial");
            return;
        }
        // first of all, because a link may name a menu that this edition doesn't have
        open("intro");
        deepLinks.splashScreenDone();
        if (!deepLinks.checkPendingAction())
        {
            keptSeat.claim();
        }
        finished = true;
    }

    private void open(string menu) => inQueue.post(GameMovesProcedureMessage.openMenu(menu));
}
