/*
 * Holds the strategy of reminders in force and keeps it and the translations across starts. Call
 * initialize first: it loads the built-in strategy, then the stored one, then the stored texts.
 * Later downloads come in through newStrategyLoaded and newTranslationsLoaded, and what can't be
 * used leaves both memory and store unchanged.
 */
using core;

namespace client;

/// <summary>Knows which reminders there are and when: from the last download, else from the program itself.</summary>
public class NotificationsManager(
    Serializer serializer, KeyValueStore store, TextResources resources, NotificationLocalization notificationLocalization)
{
    private const string STRATEGY_KEY = "saved_notification_strategy";

    private static readonly Logger logger = new("NotificationsManager");

    private readonly CachedStorageItem<string> translationsItem = new(store, "saved_notification_translations", "");

    private NotificationsStrategy builtIn = new();

    public NotificationsStrategy strategy { get; private set; } = new();

    public void initialize(string gameType)
    {
        builtIn = (resources.load($"configs/{gameType}-notification") is { } text ? serializer.decode<NotificationsStrategy>(text.TrimEnd()) : null) ?? new();
        // Must follow the loading of builtIn, because read takes replacements for odd rules from
        // it.
        strategy = store.read(STRATEGY_KEY, read) ?? builtIn;
        notificationLocalization.reload(translationsItem.value);
    }

    /// <summary>
    /// Any difference counts, not just a higher version: with "5" in force, a published "4" asks
    /// for a download too. Null asks for none.
    /// </summary>
    public bool needsUpdate(string? version) => version != null && version != strategy.version;

    /// <summary>Only what can be read is kept.</summary>
    public void newStrategyLoaded(string data)
    {
        if (read(data) is not { } news)
        {
            logger.w("a downloaded strategy of notifications can't be read");
            return;
        }
        strategy = news;
        // The text is stored as downloaded, not as repaired, so each start checks it again against
        // the built-in rules of the program then running.
        store.setString(STRATEGY_KEY, data);
        store.flush();
    }

    /// <inheritdoc cref="newStrategyLoaded"/>
    public void newTranslationsLoaded(string data)
    {
        if (notificationLocalization.reload(data))
        {
            translationsItem.value = data;
        }
        else
        {
            logger.w("there is no text in the downloaded texts of notifications");
        }
    }

    /// <summary>One rule that makes no sense would keep all others from being followed.</summary>
    private NotificationsStrategy? read(string text)
    {
        NotificationsStrategy? news = serializer.decode<NotificationsStrategy>(text);
        if (news?.configs.FindAll(rule => !GameNotifications.isSound(rule)) is { Count: > 0 } odd)
        {
            logger.w($"rules for notifications that make no sense stay as they were made: {string.Join(", ", odd.Select(rule => rule.notificationType))}");
            // An odd rule gives way to the built-in one of its type, or drops out where there is
            // none, since OfType skips nulls: A, B, C with an odd B and no built-in B becomes A,
            // C.
            news.configs = [.. news.configs.Select(rule => odd.Contains(rule) ? builtIn.findConfigOfType(rule.notificationType) : rule).OfType<NotificationConfig>()];
        }
        return news;
    }
}
