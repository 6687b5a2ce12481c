namespace client;

/// <summary>What the player sees after the splash: the terms until he has agreed to them, then the start screen.</summary>
public class StartupFlow(TermsOfServiceManager termsOfServiceManager, InQueue inQueue)
{
    public void proceed() => inQueue.post(
        GameMovesProcedureMessage.openMenu(termsOfServiceManager.hasAcceptedLatest() ? "intro" : "terms_of_service"));
}
