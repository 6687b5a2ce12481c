/*
 * Offers the rooms as backgrounds, spread over three lists of one PickerMenu. LISTS is the single
 * source: lists turns it into room names for the base class, and icons finds the picture for such
 * a name. A press on an unlocked room goes to backgroundsService.
 */
namespace client;

public class ChangeBackgroundMenu(InQueue inQueue, BackgroundsService backgroundsService)
    : PickerMenu("change_background", "settings.change_background", inQueue)
{
    private static readonly (string list, Room[] rooms)[] LISTS =
        [("nature_list", Room.NATURE), ("dream_list", Room.DREAMS), ("surface_list", Room.SURFACES)];

    /// <summary>
    /// Has to stand below LISTS, since static fields are initialized in the order of the text.
    /// ToDictionary throws on a duplicate key, so a room's name must be unique across all three
    /// lists.
    /// </summary>
    private static readonly Dictionary<string, string> icons =
        LISTS.SelectMany(list => list.rooms).ToDictionary(room => room.name, room => room.icon);

    protected override IEnumerable<(string, string[])> lists =>
        LISTS.Select(list => (list.list, list.rooms.Select(room => room.name).ToArray()));

    public override void localize()
    {
        base.localize();
        setText("dream_title", Loc.t("settings.dream_environments_title"));
        setText("surface_title", Loc.t("settings.surfaces_title"));
    }

    public override IEnumerable<string> slowPictures => lists.SelectMany(list => list.Item2).Select(picture);
    protected override string blueprint => "menu/items/room_item";
    protected override string picture(string item) => icons[item];
    protected override string current() => backgroundsService.currentBackground();
    protected override LockedItemsService? lockOf(string item) =>
        backgroundsService.isBackgroundUnlocked(item) ? null : backgroundsService.items;

    protected override void select(string item) => backgroundsService.selectBackground(item);
}
