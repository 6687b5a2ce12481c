using engine;

namespace client;

/// <summary>Whoever looks at a room learns that he takes a seat by touching it.</summary>
public class OnlineSeatOnPlaceAssistant(AssistantServices services, HintPanel panel)
    : MenuButtonAssistant("online_seat_on_place", services, panel)
{
    private const float ASIDE = 300;

    private static IEnumerable<SceneObject> seats =>
        findButton("multiplayer_menu", "seat_on_place")?.children.Where(seat => seat.name.StartsWith("seat_item_") && seat.activeSelf) ?? [];

    protected override long waitBeforeDisplay() => 5000;

    protected override bool available() => !used && !services.userActions.hasUserTakenAction(name)
        && services.userJourney.isOnMultiplayerScreen && seats.Any(isFree);

    protected override long display()
    {
        SceneObject[] shown = [.. seats];
        int free = Array.FindIndex(shown, isFree);
        SceneObject button = shown[free].find("seat_button")!;
        // towards the middle of the row
        float aside = shown.Length * 0.5f > free ? ASIDE : -ASIDE;
        panel.setDescription(middleOf(button) + units(aside, -50), Loc.t("assistant.seat_on_place"));
        panel.tapButton(middleOf(button) + units(0, 30));
        return 4500;
    }

    private static bool isFree(SceneObject seat) => canBePressed(seat.find("seat_button"));
}
