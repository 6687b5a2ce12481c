using core;

namespace client;

/// <summary>Quests that the player has unlocked for coins, practically for ever.</summary>
public class QuestService(Timer timer, KeyValueStore store, ServerComponent localServer)
{
    private const long PERIOD_MS = 3_153_600_000_000;

    public LockedItemsService items { get; } = new(timer, store, PERIOD_MS, "quest_unlocked_");

    /// <summary>All that there are.</summary>
    public string[] quests => [.. localServer.questManager().questConfig?.order ?? []];

    public bool isQuestUnlocked(string quest) => items.isUnlocked(quest);
    public void unlockQuest(string quest) => items.unlock(quest);
}
