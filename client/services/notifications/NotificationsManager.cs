using core;

namespace client;

/// <summary>Knows which reminders there are and when: from the last download, else from the program itself.</summary>
public class NotificationsManager(
    Serializer serializer, KeyValueStore store, TextResources resources, NotificationLocalization notificationLocalization)
{
    private const string STRATEGY_KEY = "saved_notification_strategy";

    private static readonly Logger logger = new("NotificationsManager");

    private readonly CachedStorageItem<string> translationsItem = new(store, "saved_notification_translations", "");

    public NotificationsStrategy strategy { get; private set; } = new();

    public void initialize(string gameType)
    {
        strategy = store.read(STRATEGY_KEY, serializer.decode<NotificationsStrategy>)
            ?? (resources.load($"configs/{gameType}-notification") is { } builtIn
                ? serializer.decode<NotificationsStrategy>(builtIn.TrimEnd())
                : null)
            ?? new NotificationsStrategy();
        notificationLocalization.reload(translationsItem.value);
    }

    public bool needsUpdate(string? version) => version != null && version != strategy.version;

    /// <summary>Only what can be read is kept.</summary>
    public void newStrategyLoaded(string data)
    {
        if (serializer.decode<NotificationsStrategy>(data) is not { } news)
        {
            logger.w("a downloaded strategy of notifications can't be read");
            return;
        }
        strategy = news;
        store.setString(STRATEGY_KEY, data);
        store.flush();
    }

    public void newTranslationsLoaded(string data)
    {
        notificationLocalization.reload(data);
        translationsItem.value = data;
    }
}
