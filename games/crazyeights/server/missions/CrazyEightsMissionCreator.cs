using core;

namespace crazyeights;

/// <summary>Makes missions with one objective.</summary>
public class CrazyEightsMissionCreator(MissionObjectiveProcessorPool pool, string gameType, CrazyEightsObjective row)
    : GameMissionCreator(pool, gameType)
{
    public override bool supportsDifficulty(float difficulty) => difficulty < row.tooDifficult;

    public override LocalMission createMission(float difficulty, long validUntil) =>
        createSingleMission(gameType, numPlayers(difficulty), difficulty, validUntil);

    public override MissionObjective createObjective(float difficulty)
    {
        MissionObjective objective = row.kind == ObjectiveKind.ColorCards
            ? new MissionColorObjective { color = CrazyEightsCard.STRING_COLORS[Random.Shared.Next(CrazyEightsCard.STRING_COLORS.Length)] }
            : new MissionObjective();
        (objective.objectiveType, objective.targetPoints) = (row.type, generateRandomNumber(difficulty, row.least, row.most));
        return objective;
    }
}
