/*
 * Maps the name of each kind to three functions: list its items, find the lock of one item, select
 * one. The public methods look the kind up and forward to the service behind it. An unknown kind
 * gives null from lockOf, but unlockAndSelect and createItemMsg index the table and throw.
 */
using core;

namespace client;

/// <summary>Everything that can be unlocked for some days, by its kind: a "background", "avatar", "animal", "frame" or "quest".</summary>
public class Unlocks(
    BackgroundsService backgroundsService, AvatarService avatarService, AnimalsService animalsService, FrameService frameService,
    QuestService questService)
{
    /// <summary>What ends so soon isn't worth telling.</summary>
    private const int SHORTEST_MS = 1000;

    /// <summary>
    /// Lists and locks are fetched at each call, and the order here is that of findUnlockedItems.
    /// Avatars find their lock by the item, while a quest has nothing to select.
    /// </summary>
    private readonly OrderedDictionary<string, Kind> kinds = new()
    {
        ["background"] = new(() => [.. Room.NATURE.Concat(Room.DREAMS).Select(room => room.name)], _ => backgroundsService.items, backgroundsService.selectBackground),
        ["avatar"] = new(() => AvatarService.ALL, avatarService.itemsOf, avatarService.selectAvatar),
        ["animal"] = new(() => AnimalsService.animals, _ => animalsService.items, animalsService.selectAnimal),
        ["frame"] = new(() => FrameService.ALL, _ => frameService.items, frameService.selectFrame),
        ["quest"] = new(() => questService.quests, _ => questService.items, _ => { }),
    };

    private record Kind(Func<string[]> items, Func<string, LockedItemsService> lockOf, Action<string> select);

    /// <summary>Null for a kind that doesn't exist.</summary>
    public LockedItemsService? lockOf(string kind, string item) => kinds.GetValueOrDefault(kind)?.lockOf(item);

    public void unlockAndSelect(string kind, string item)
    {
        kinds[kind].lockOf(item).unlock(item);
        kinds[kind].select(item);
    }

    public UserItemMsg createItemMsg(string kind, string item) =>
        new() { itemType = kind, itemName = item, expiresIn = kinds[kind].lockOf(item).timeLeft(item) };

    /// <summary>
    /// Time left is read at the call: 999 ms is dropped, 1000 ms is kept.
    /// </summary>
    public List<UserItemMsg> findUnlockedItems() =>
    [
        .. kinds.SelectMany(kind => kind.Value.items().Select(item => createItemMsg(kind.Key, item))).Where(item => item.expiresIn >= SHORTEST_MS),
    ];
}
