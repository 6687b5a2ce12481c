/*
 * Groups the reminder rules under a version and finds one by its kind, giving the first match or
 * null.
 */
namespace core;

/// <summary>When the machine reminds the player of the game.</summary>
public class NotificationsStrategy : Serializable
{
    public const int TYPE = 1001;

    public NotificationsStrategy() => type = TYPE;

    public string version { get; set; } = "";
    /// <summary>
    /// Joined by "|", which splitting cuts even inside brackets, so no rule's text may hold it.
    /// </summary>
    public List<NotificationConfig> configs { get; set; } = [];

    public NotificationConfig? findConfigOfType(string type) => configs.Find(config => config.notificationType == type);
}

public class NotificationsStrategySerializer(SerializersPool pool)
    : RecordSerializer<NotificationsStrategy>(NotificationsStrategy.TYPE, pool, new Fields<NotificationsStrategy>()
        .text(n => n.version, (n, v) => n.version = v)
        .records(n => n.configs, '|'));
