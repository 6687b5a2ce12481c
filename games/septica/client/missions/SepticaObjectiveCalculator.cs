using core;

namespace client;

/// <summary>Shows one type of objective: its picture and its stars.</summary>
public class SepticaObjectiveCalculator(SepticaObjectiveCalculator.Row row) : LocalObjectiveCalculator(row.type)
{
    private const string ICONS = "menu/missions/icons/";

    /// <param name="rule">What helps most to reach it.</param>
    /// <param name="two">Points an attempt from which on there are two stars; then three.</param>
    /// <param name="isByGame">An attempt is a game, else a move.</param>
    public record Row(int type, string icon, string rule, float two, float three, bool isByGame = true);

    public static readonly Row[] ALL =
    [
        new(750, "collect_points", "rules.points", 4.4f, 5),
        new(751, "win_single_match", "rules.win", 0.5f, 0.8f),
        new(752, "septica_draw", "rules.win", 0.3f, 0.5f),
        new(753, "avoid_points", "rules.stay", 4.4f, 5),
        new(754, "septica_win_hands", "rules.cut", 0.4f, 0.6f, isByGame: false),
        new(755, "septica_exact_score", "rules.points", 0.2f, 0.4f),
    ];

    public override LocalObjectiveStatus processObjective(LocalMissionStatus mission, MissionObjective objective, bool secondTry)
    {
        LocalObjectiveStatus status = defaultObjectiveStatus(mission, objective, secondTry);
        status.stars = stars(status, mission, row.two, row.three, row.isByGame);
        status.advice = Loc.t(row.rule);
        status.iconResource = ICONS + row.icon;
        return status;
    }
}
