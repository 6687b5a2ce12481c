namespace client;

/// <summary>
/// What the player sees after the splash: the terms until he has agreed to them, then what a link asked for, else the
/// start screen.
/// </summary>
public class StartupFlow(TermsOfServiceManager termsOfServiceManager, DeepLinks deepLinks, InQueue inQueue)
{
    public void proceed()
    {
        if (!termsOfServiceManager.hasAcceptedLatest())
        {
            inQueue.post(GameMovesProcedureMessage.openMenu("terms_of_service"));
            return;
        }
        // first of all, because a link may name a menu that this edition doesn't have
        inQueue.post(GameMovesProcedureMessage.openMenu("intro"));
        deepLinks.splashScreenDone();
        deepLinks.checkPendingAction();
    }
}
