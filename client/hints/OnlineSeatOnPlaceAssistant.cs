using System.Numerics;
using engine;

namespace client;

/// <summary>Whoever looks at a room learns that he takes a seat by touching it.</summary>
public class OnlineSeatOnPlaceAssistant(AssistantServices services, HintPanel panel)
    : MenuButtonAssistant("online_seat_on_place", services, panel)
{
    /// <summary>Canvas units from the upper edge of the seats: the number of the room stands there.</summary>
    private const float ABOVE = 150;

    private static SceneObject? room => findButton("multiplayer_menu", "seat_on_place");

    private static IEnumerable<SceneObject> seats =>
        room?.children.Where(seat => seat.name.StartsWith("seat_item_") && seat.activeSelf) ?? [];

    protected override long waitBeforeDisplay() => 5000;

    protected override bool available() => !used && !services.userActions.hasUserTakenAction(name)
        && services.userJourney.isOnMultiplayerScreen && seats.Any(isFree);

    protected override long display()
    {
        SceneObject button = seats.First(isFree).find("seat_button")!;
        Area area = room!.area!;
        panel.setDescription(area.toScreen(area.size * new Vector2(0.5f, 1)) + units(0, ABOVE), Loc.t("assistant.seat_on_place"));
        panel.tapButton(middleOf(button) + units(0, 30));
        return 4500;
    }

    private static bool isFree(SceneObject seat) => canBePressed(seat.find("seat_button"));
}
