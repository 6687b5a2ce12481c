namespace client;

/// <summary>Shows notifications outside of the game's own screen. Main thread only.</summary>
public interface NotificationScheduler
{
    /// <summary>The data of the notification with which the player last came back; empty for none.</summary>
    string openedBy { get; }

    /// <summary>From now on only these are pending.</summary>
    void replaceAll(IReadOnlyList<NotificationResult> notifications);
}
