using engine;

namespace client;

/// <summary>Tells what the button does that gives a trick away, when it shows for the first time.</summary>
public class SepticaStayAssistant(AssistantServices services, HintPanel panel) : MenuButtonAssistant("septica_stay", services, panel)
{
    private const float ASIDE = 160;
    private const float ABOVE = 190;

    private static SceneObject? button => findButton("in_game_menu", "stay_button");

    protected override long waitBeforeDisplay() => 1000;

    protected override bool available() => !used && canBePressed(button) && services.userJourney.isAtTable;

    protected override long display()
    {
        panel.setDescription(middleOf(button!) + units(ASIDE, ABOVE), Loc.t("rules.stay"));
        panel.tapButton(middleOf(button!));
        return 6000;
    }
}
