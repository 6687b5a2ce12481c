namespace client;

/// <summary>
/// What the player sees after the splash: the terms until he has agreed to them, then what a link asked for, else the start screen,
/// before which the tutorial comes if he is new.
/// </summary>
public class StartupFlow(TermsOfServiceManager termsOfServiceManager, DeepLinks deepLinks, Greeting greeting, KeptSeat keptSeat, InQueue inQueue)
{
    private const string TERMS = "terms_of_service";
    private const string START = "intro";

    /// <summary>The first menu that he sees unless a link leads elsewhere.</summary>
    public string nextMenu => termsOfServiceManager.hasAcceptedLatest() ? greeting.menuBefore ?? START : TERMS;

    public void proceed()
    {
        if (!termsOfServiceManager.hasAcceptedLatest())
        {
            inQueue.post(GameMovesProcedureMessage.openMenu(TERMS));
            return;
        }
        deepLinks.splashScreenDone();
        if (!deepLinks.checkPendingAction())
        {
            inQueue.post(GameMovesProcedureMessage.openMenu(START));
            keptSeat.claim();
        }
    }
}
