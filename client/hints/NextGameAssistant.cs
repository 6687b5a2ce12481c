using engine;

namespace client;

/// <summary>The player has closed the score, and nothing happens any more: points at the button behind which the next game starts.</summary>
public class NextGameAssistant(AssistantServices services, HintPanel panel) : MenuButtonAssistant("next_game", services, panel)
{
    private const int PAUSE_MS = 10000;

    private static SceneObject? button => findButton("in_game_menu", "results_button");

    protected override long waitBeforeDisplay() => 5000;

    protected override bool available() => activeGame is { isOffline: true, decidesOnGames: true, isActiveAndPlaying: false }
        && !isShownWithin(PAUSE_MS) && services.userJourney.isAtTable && canBePressed(button);

    protected override long display()
    {
        panel.tapButton(middleOf(button!));
        return 3000;
    }
}
