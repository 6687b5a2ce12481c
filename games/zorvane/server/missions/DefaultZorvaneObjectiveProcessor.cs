/*
 * Gives one point to the player on place 0 when a FinishGameMove comes by. Other moves change
 * nothing, and the result is a new, empty one in both cases.
 */
using core;

namespace zorvane;

/// <summary>One point for each grid that the player has solved.</summary>
public class DefaultZorvaneObjectiveProcessor : MissionObjectiveProcessor
{
    public const int DEFAULT_ZORVANE_OBJECTIVE_TYPE = 901;

    public override int type() => DEFAULT_ZORVANE_OBJECTIVE_TYPE;

    public override MissionProcessingResult process(MissionObjective objective, CardServerGameModel serverGameModel, Move move)
    {
        if (move is FinishGameMove)
        {
            notifyPointsToUserOnPlace(objective, serverGameModel, 0, 1);
        }
        return new MissionProcessingResult();
    }
}
