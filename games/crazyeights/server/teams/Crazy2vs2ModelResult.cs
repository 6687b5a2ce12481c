/*
 * Adds a team view to the Crazy Eights result without storing anything more: team points are
 * summed from the seats on request, and the record holds just the inherited fields.
 */
using core;
using crazyeights;

namespace crazy2vs2;

/// <summary>Points are kept by seat; a team has the sum of its seats.</summary>
public class Crazy2vs2ModelResult : CrazyEightsModelResult
{
    public const int CRAZY_2VS2_RESULT_TYPE = 109;
    private const int TEAMS = 2;

    public Crazy2vs2ModelResult() => type = CRAZY_2VS2_RESULT_TYPE;

    public override int findTeam(int player) => player % TEAMS;
    /// <summary>
    /// The division is exact only for an even number of players, which Crazy2vs2ModelConfig
    /// demands.
    /// </summary>
    public override int teamSize() => numPlayers / TEAMS;
    public override int numTeams() => TEAMS;
    public override int teamTotalPoints(int team) => sum(totalPoints, team);
    public override int teamLastGamePoints(int team) => sum(lastGamePoints, team);

    /// <summary>
    /// Seat points of 10, 20, 30 and 40 give 40 for team 0 and 60 for team 1.
    /// </summary>
    private int sum(int[] points, int team) => points.Where((_, seat) => findTeam(seat) == team).Sum();
}

public class Crazy2vs2ModelResultSerializer(SerializersPool pool) : RecordSerializer<Crazy2vs2ModelResult>(
    Crazy2vs2ModelResult.CRAZY_2VS2_RESULT_TYPE, pool,
    new Fields<Crazy2vs2ModelResult>().inline(CrazyEightsModelResult.CRAZY_EIGHTS_RESULT_TYPE));
