using core;
using engine;

namespace client;

/// <summary>What carries a "new" badge until the player opens it.</summary>
public class NewContent
{
    private const char SEPARATOR = ',';

    private readonly CachedStorageItem<string> unopenedItem;
    private readonly CachedStorageItem<string> pendingNewItems;
    private readonly HashSet<string> unopenedItems;

    /// <summary>What this version brings, and what was announced since the last start, gets its badge now.</summary>
    public NewContent(KeyValueStore store, GameConfig edition)
    {
        unopenedItem = new(store, "unopened_new_content", "");
        pendingNewItems = new(store, "new_content_pending_items", "");
        unopenedItems = [.. split(unopenedItem.value)];
        var lastInsertedVersion = new CachedStorageItem<string>(store, "new_content_version", "");
        if (lastInsertedVersion.value != Application.version)
        {
            unopenedItems.UnionWith(edition.newInThisVersion);
            lastInsertedVersion.value = Application.version;
        }
        if (pendingNewItems.value.Length > 0)
        {
            unopenedItems.UnionWith(split(pendingNewItems.value));
            pendingNewItems.value = "";
        }
        save();
    }

    /// <summary>Shown from the next start on.</summary>
    public void addNewContentItem(ISet<string> items)
    {
        if (items.Count > 0)
        {
            pendingNewItems.value = string.Join(SEPARATOR, items);
        }
    }

    public bool shouldDisplayNewContent(string item) => unopenedItems.Contains(item);

    /// <summary>Shows the badge exactly when the place has something new.</summary>
    public void checkAndDisplay(SceneObject element, string place)
    {
        element.setActive(shouldDisplayNewContent(place));
        EngineUtil.findObject(element, "text").get<Label>()!.text = Loc.t("common.new");
    }

    public void userClickedOnNewContent(string item)
    {
        if (unopenedItems.Remove(item))
        {
            save();
        }
    }

    private void save() => unopenedItem.value = string.Join(SEPARATOR, unopenedItems);

    private static string[] split(string items) => items.Split(SEPARATOR, StringSplitOptions.RemoveEmptyEntries);
}
