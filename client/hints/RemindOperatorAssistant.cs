using engine;

namespace client;

/// <summary>Friends sit at the table, and only the player can start the game: he is told so now and then.</summary>
public class RemindOperatorAssistant(AssistantServices services, HintPanel panel) : MenuButtonAssistant("remind_operator", services, panel)
{
    private const int PAUSE_MS = 120000;

    protected override long waitBeforeDisplay() => used ? 12000 : 3000;

    protected override bool available() => activeGame is { isOperator: true, isActiveAndPlaying: false, clientModel: { code: > 0, users.Count: >= 2 } }
        && !isShownWithin(PAUSE_MS) && services.userJourney.isAtTable;

    protected override long display()
    {
        panel.setDescription(Canvas.toScreen(Canvas.size / 2) + units(0, 250), Loc.t("assistant.operator_start_game"));
        return 3000;
    }
}
