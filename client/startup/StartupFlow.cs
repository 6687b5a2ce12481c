namespace client;

/// <summary>
/// What the player sees after the splash: the terms until he has agreed to them, then what a link asked for, then the tutorial
/// if he is new, else the start screen.
/// </summary>
public class StartupFlow(TermsOfServiceManager termsOfServiceManager, DeepLinks deepLinks, Tutorial tutorial, InQueue inQueue)
{
    /// <summary>The player has come to the start screen, or where a link led him.</summary>
    public bool finished { get; private set; }

    public void proceed()
    {
        if (!termsOfServiceManager.hasAcceptedLatest())
        {
            open("terms_of_service");
            return;
        }
        if (!deepLinks.checkPendingAction())
        {
            if (tutorial.shouldDisplay())
            {
                open("tutorial");
                return;
            }
            open("intro");
        }
        finished = true;
    }

    private void open(string menu) => inQueue.post(GameMovesProcedureMessage.openMenu(menu));
}
