using core;

namespace client;

/// <summary>Shows missions and how far the player is with them: roads, lists, panels. Main thread only.</summary>
public interface MissionWatcher
{
    /// <summary>All missions of a road; those of all other roads are forgotten.</summary>
    void loadMissions(List<LocalMission> missions) { }

    /// <summary>The player got on with a mission, or its neighbour opened it. After the missions came, once for each.</summary>
    void processMissionData(LocalMissionStatus status) { }

    /// <summary>How many levels of each quest are passed.</summary>
    void processQuestSummary(List<QuestSummary> summary) { }

    /// <summary>A level is won or lost for now. Its result menu has been asked for and opens next.</summary>
    void missionFinished(FinishedMission result) { }
}

/// <param name="isWon">Otherwise it is a level of a quest that can only be won with more attempts.</param>
/// <param name="nextMissionId">The level after it on the same road; -1 for none.</param>
/// <param name="coins">What the player gets for it; see <see cref="LocalMissionRewards.claim"/>.</param>
public record FinishedMission(LocalMissionStatus status, bool isWon, int nextMissionId, int coins);
