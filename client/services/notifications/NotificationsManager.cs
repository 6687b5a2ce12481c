using core;

namespace client;

/// <summary>Knows which reminders there are and when: from the last download, else from the program itself.</summary>
public class NotificationsManager(
    Serializer serializer, KeyValueStore store, TextResources resources, NotificationLocalization notificationLocalization)
{
    private const string STRATEGY_KEY = "saved_notification_strategy";
    private const string TRANSLATIONS_KEY = "saved_notification_translations";

    private static readonly Logger logger = new("NotificationsManager");

    public NotificationsStrategy strategy { get; private set; } = new();

    public void initialize(string gameType)
    {
        strategy = store.read(STRATEGY_KEY, serializer.decode<NotificationsStrategy>)
            ?? (resources.load($"configs/{gameType}-notification") is { } builtIn
                ? serializer.decode<NotificationsStrategy>(builtIn.TrimEnd())
                : null)
            ?? new NotificationsStrategy();
        notificationLocalization.reload(store.getText(TRANSLATIONS_KEY) ?? "");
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
        save(STRATEGY_KEY, data);
    }

    public void newTranslationsLoaded(string data)
    {
        notificationLocalization.reload(data);
        save(TRANSLATIONS_KEY, data);
    }

    private void save(string key, string data)
    {
        store.setString(key, data);
        store.flush();
    }
}
