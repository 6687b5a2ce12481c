using engine;

namespace client;

/// <summary>Points at a button of the pause menu until the player has pressed it once, or has seen the hint to its end.</summary>
public class GameMenuAssistant(
    string name, string button, string text, float above, Func<bool> isDue, AssistantServices services, HintPanel panel)
    : MenuButtonAssistant(name, services, panel)
{
    private SceneObject? target => findButton("game_menu", button);

    protected override long waitBeforeDisplay() => 5000;

    protected override bool available() =>
        !used && !services.userActions.hasUserTakenAction(name) && services.userJourney.isGameMenuOpen && isDue() && canBePressed(target);

    protected override long display()
    {
        panel.setDescription(middleOf(target!) + units(0, above), Loc.t(text));
        panel.tapButton(middleOf(target!));
        return 4500;
    }
}
