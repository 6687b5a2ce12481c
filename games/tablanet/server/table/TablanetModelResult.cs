using core;

namespace tablanet;

/// <summary>Points by team. With two seats each is a team, with four seats 0 and 1 play against 2 and 3.</summary>
public class TablanetModelResult : CardModelResult
{
    public const int TABLANET_RESULT_TYPE = 204;
    public const int TEAMS = 2;
    private const int MATCH_POINTS = 101;

    public TablanetModelResult() => type = TABLANET_RESULT_TYPE;

    /// <summary>What the cards taken in the running game count.</summary>
    public int[] currentPoints { get; set; } = new int[TEAMS];

    /// <summary>How often a team has emptied the table in the running game.</summary>
    public int[] currentLetters { get; set; } = new int[TEAMS];

    public int[] lastGameLetters { get; set; } = new int[TEAMS];

    /// <summary>Always the same.</summary>
    public override int winningPoints => MATCH_POINTS;

    public override bool hasTotalWinner() => totalPoints[..TEAMS].Max() >= winningPoints && totalPoints[0] != totalPoints[1];

    public override int findTeam(int player) => player / teamSize();
    public override int teamSize() => numPlayers == 4 ? 2 : 1;
    public override int numTeams() => TEAMS;
}

public class TablanetModelResultSerializer(SerializersPool pool) : RecordSerializer<TablanetModelResult>(TablanetModelResult.TABLANET_RESULT_TYPE, pool,
    new Fields<TablanetModelResult>()
        .wrapped(CardModelResult.CARD_RESULT_TYPE)
        .numberArray(r => r.currentPoints, (r, v) => r.currentPoints = forBothTeams(v))
        .numberArray(r => r.currentLetters, (r, v) => r.currentLetters = forBothTeams(v))
        .numberArray(r => r.lastGameLetters, (r, v) => r.lastGameLetters = forBothTeams(v)))
{
    private static int[] forBothTeams(int[] points) => points.Length == TablanetModelResult.TEAMS
        ? points
        : throw new FormatException($"points of {points.Length} teams");
}
