using core;

namespace zorvane;

/// <summary>The puzzle has levels instead of daily missions.</summary>
public class ZorvaneDefaultMissionCreator(MissionObjectiveProcessorPool pool) : MissionCreator(pool)
{
    public override bool supportsDifficulty(float difficulty) => true;
    public override bool isAllMissions() => true;
    public override List<LocalMission> createAllMissions(long validUntil) => [];
}
