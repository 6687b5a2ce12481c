/*
 * Builds the hints that don't depend on a particular game. AssistantRepo puts them before those
 * that a game adds and asks them in this order, so a hint that starts keeps the later ones
 * waiting.
 */
namespace client;

/// <summary>The hints of every edition, in the order in which they come first.</summary>
public class BuiltInAssistants(AssistantServices services, HintPanel panel, TableHand hand)
{
    public IEnumerable<Assistant> all()
    {
        (UserActions actions, ActiveGame activeGame) = (services.userActions, services.activeGame);
        // The conditions are passed as functions because they are asked again at each check, long
        // after the list was built. The gift hint, for example, becomes due once "gift_received"
        // is recorded and stops being due with "send_gift".
        return
        [
            new OnlineSeatOnPlaceAssistant(services, panel),
            new GameMenuAssistant("share_code", "share", "assistant.share_code", above: 100,
                () => activeGame is { isOperator: true, isOffline: false }, services, panel),
            new GameMenuAssistant("game_menu_start_game", "start_game", "assistant.start_game", above: 100,
                () => !activeGame.isActiveAndPlaying, services, panel),
            new RemindOperatorAssistant(services, panel),
            new NextGameAssistant(services, panel),
            new WaitForOperatorAssistant(services, panel),
            new PlayerPictureAssistant("player_info_menu", "assistant.player_info_menu", wait: 25000,
                () => !actions.hasUserTakenAction("player_info_menu"), services, panel, hand),
            new PlayerPictureAssistant("send_gift", "assistant.send_gift", wait: 5000,
                () => actions.hasUserTakenAction("gift_received") && !actions.hasUserTakenAction("send_gift"), services, panel, hand),
        ];
    }
}
