using spades;

namespace client;

/// <summary>The tournaments of the game. Each asks for the same as an objective of missions.</summary>
public static class SpadesTournaments
{
    public static readonly (int type, int objective, string icon)[] ALL =
    [
        (600, SpadesObjectives.BREAK_THE_SPADES, "spades_break_spades"),
        (601, SpadesObjectives.WIN_HANDS, "spades_win_hands"),
        (602, SpadesObjectives.AVOID_WINNING_HANDS, "spades_avoid_winning_hands"),
        (603, SpadesObjectives.TEAM_WIN_HANDS, "spades_team_win_hands"),
        (604, SpadesObjectives.TEAM_COLLECT_POINTS, "collect_points"),
    ];

    /// <param name="missionType">Of a mission or of a tournament.</param>
    public static int objectiveOf(int missionType) =>
        Array.Find(ALL, tournament => tournament.type == missionType) is { type: > 0, objective: var objective } ? objective : missionType;
}
