/*
 * Leaves the difficulty check and the objective to subclasses: createMission asks createObjective
 * for one objective of the given difficulty and wraps it in a mission with the given end.
 */
namespace core;

/// <summary>Makes missions with one objective, always of the same type.</summary>
public abstract class SingleMissionCreator(MissionObjectiveProcessorPool pool, string gameType) : MissionCreator(pool, gameType)
{
    public abstract int objectiveType { get; }

    public abstract bool supportsDifficulty(float difficulty);
    public abstract MissionObjective createObjective(float difficulty);

    public override LocalMission createMission(float difficulty, long validUntil) =>
        mission(difficulty, validUntil, createObjective(difficulty));
}
