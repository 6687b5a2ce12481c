namespace core;

/// <summary>Counts for one type of objective. Only what people do counts, in the try that the table plays.</summary>
public abstract class MissionObjectiveProcessor
{
    public abstract int type();

    public abstract MissionProcessingResult process(MissionObjective objective, CardServerGameModel serverGameModel, Move move);

    /// <summary>Lets an objective insist on the rules that it needs.</summary>
    public virtual void filterSettings(CardSettings settings) { }

    protected static void notifyPointsToUserOnPlace(
        MissionObjective objective, CardServerGameModel model, int playerPlace, int newPoints)
    {
        if (!hasUser(model, playerPlace))
        {
            return;
        }
        if (model.missionSecondTry)
        {
            objective.secondTryPoints += newPoints;
        }
        else
        {
            objective.points += newPoints;
        }
    }

    /// <summary>Once for every person in the team of this seat.</summary>
    protected static void notifyPointsForAllTeam(
        MissionObjective objective, CardServerGameModel model, int playerPlace, int newPoints)
    {
        CardModelResult result = model.status().result;
        for (int place = 0; place < result.numPlayers; place++)
        {
            if (result.findTeam(place) == result.findTeam(playerPlace))
            {
                notifyPointsToUserOnPlace(objective, model, place, newPoints);
            }
        }
    }

    protected static void setMatchPointsToUserOnPlace(
        MissionMatchPointsObjective objective, CardServerGameModel model, int playerPlace, int newPoints)
    {
        if (hasUser(model, playerPlace))
        {
            objective.matchPoints = newPoints;
        }
    }

    private static bool hasUser(CardServerGameModel model, int place) => model.users.findUserBySeatingPlace(place) != null;
}
