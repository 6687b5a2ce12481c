/*
 * Makes missions with a single objective from one row, whose least and most bound the target. The
 * limit is exclusive: WinExactPoints, limited at 0.8, is already left out at a difficulty of 0.8.
 */
using core;

namespace septica;

public class SepticaMissionCreator(MissionObjectiveProcessorPool pool, SepticaObjective row) : MissionCreator(pool)
{
    public override bool supportsDifficulty(float difficulty) => difficulty < row.tooDifficult;

    public override LocalMission createMission(float difficulty, long validUntil) =>
        createSingleMission(SepticaModelConfig.TYPE, SepticaStatus.SEATS, difficulty, validUntil);

    public override MissionObjective createObjective(float difficulty) =>
        new() { objectiveType = row.type, targetPoints = generateRandomNumber(difficulty, row.least, row.most) };
}
