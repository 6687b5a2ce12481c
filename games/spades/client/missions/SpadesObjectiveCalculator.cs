/*
 * Works out the display of a mission objective from a table of objective types. Each calculator
 * holds one row, whose thresholds go into the stars, whose icon gives the picture and whose pace
 * decides how many points the remaining attempts can still bring. isFailed checks the remaining
 * attempts against the points still missing. Rows with pace ANY leave that check to the base
 * class.
 */
using core;
using spades;

namespace client;

/// <summary>Shows one type of objective: its picture, its stars, and when it can't be reached any more.</summary>
public class SpadesObjectiveCalculator(SpadesObjectiveCalculator.Row row) : LocalObjectiveCalculator(row.type)
{
    private const string ICONS = "menu/missions/icons/";
    /// <summary>
    /// Also the number of tricks in a deal, since a seat plays one card to each trick.
    /// </summary>
    private const int CARDS_PER_SEAT = SpadesModelConfig.CARDS_PER_SEAT;
    private const int CARDS_IN_TRICK = SpadesModelConfig.SEATS;

    /// <summary>How many points can still come.</summary>
    public enum Pace { ANY, TRICK, CARD, ONCE_A_DEAL, DEAL }

    /// <param name="two">Points an attempt from which on there are two stars; then three.</param>
    /// <param name="isByGame">An attempt is a game, else a trick.</param>
    public record Row(int type, float two, float three, bool isByGame, string icon, Pace pace);

    /// <summary>
    /// Thresholds are points per attempt, so 0.6 with isByGame false means six points in ten
    /// tricks. For winning a round they start from an even share: with four seats 0.25 + 0.1 = 0.35
    /// and 0.25 + 0.3 = 0.55.
    /// </summary>
    public static readonly Row[] ALL =
    [
        new(SpadesObjectives.AVOID_WINNING_HANDS, 0.6f, 0.8f, false, "spades_avoid_winning_hands", Pace.TRICK),
        new(SpadesObjectives.BREAK_THE_SPADES, 0.4f, 0.8f, true, "spades_break_spades", Pace.ONCE_A_DEAL),
        new(SpadesObjectives.TEAM_WIN_HANDS, 0.45f, 0.65f, false, "spades_team_win_hands", Pace.TRICK),
        new(SpadesObjectives.TEAM_COLLECT_POINTS, 66, 75, true, "team_collect_points", Pace.ANY),
        new(SpadesObjectives.WIN_HANDS, 0.25f, 0.45f, false, "spades_win_hands", Pace.TRICK),
        new(SpadesObjectives.WIN_EXACT_HANDS, 0.3f, 0.55f, true, "spades_win_hands", Pace.ONCE_A_DEAL),
        new(SpadesObjectives.TEAM_WIN_EXACT_HANDS, 0.3f, 0.5f, true, "spades_team_win_hands", Pace.ONCE_A_DEAL),
        new(SpadesObjectives.TAKE_SUIT, 0.3f, 0.5f, false, "take_suit_", Pace.CARD),
        new(SpadesObjectives.TEAM_TAKE_SUIT, 0.4f, 0.65f, false, "team_suit_", Pace.CARD),
        new(SpadesObjectives.TEAM_BREAK_THE_SPADES, 0.45f, 0.7f, true, "team_broken_spade", Pace.ONCE_A_DEAL),
        new(SpadesObjectives.TEAM_AVOID_WIN_HANDS, 0.4f, 0.7f, false, "spades_team_avoid_win_hands", Pace.TRICK),
        new(SpadesObjectives.COLLECT_POINTS, 33, 37.5f, true, "collect_points", Pace.ANY),
        new(SpadesObjectives.WIN_ROUND, 1f / SpadesModelConfig.SEATS + 0.1f, 1f / SpadesModelConfig.SEATS + 0.3f, true, "win_single_match", Pace.DEAL),
        new(SpadesObjectives.TEAM_WIN_ROUND, 0.6f, 0.8f, true, "win_2vs2_match", Pace.DEAL),
    ];

    public override LocalObjectiveStatus processObjective(LocalMissionStatus mission, MissionObjective objective, bool secondTry)
    {
        LocalObjectiveStatus status = defaultObjectiveStatus(mission, objective, secondTry);
        status.stars = stars(status, mission, row.two, row.three, row.isByGame);
        // Icon names that end in an underscore are completed by the colour; for other objectives
        // the cast gives null, which adds nothing.
        status.iconResource = ICONS + row.icon + (objective as MissionColorObjective)?.color;
        return status;
    }

    public override string objectiveName(LocalMission mission, MissionObjective objective)
    {
        string key = $"mission.name.{objectiveType}";
        int target = objective.targetPoints;
        // The class of the objective is tested before the pace, so one with a match points target
        // gets the text that names it. A target below 2 picks the key ending in .s, a higher one
        // .p.
        return objective switch
        {
            MissionColorObjective suit => Loc.t($"{key}.{suit.color}", target),
            MissionMatchPointsObjective exact => target < 2
                ? Loc.t(key + ".s", exact.targetMatchPoints)
                : Loc.t(key + ".p", exact.targetMatchPoints, target),
            _ when row.pace is Pace.ONCE_A_DEAL or Pace.DEAL => target < 2 ? Loc.t(key + ".s") : Loc.t(key + ".p", target),
            _ => base.objectiveName(mission, objective),
        };
    }

    public override bool isFailed(LocalMissionStatus missionStatus, LocalObjectiveStatus objectiveStatus)
    {
        if (row.pace == Pace.ANY)
        {
            return base.isFailed(missionStatus, objectiveStatus);
        }
        if (missionStatus.completed || missionStatus.maxAttempts == 0)
        {
            return false;
        }
        int left = missionStatus.maxAttempts - missionStatus.attempts;
        int missing = objectiveStatus.targetPoints - objectiveStatus.points;
        // For tricks and cards this fails once the most that can still come is below what is
        // missing. Counting matches with 13 cards a seat, one match left allows 13 points, so 14
        // missing fail. Counting tricks, each allows one point, or one per seat where cards are
        // collected. For once a deal, 12 tricks left give (12 + 13) / 13 = 1, while 13 give 2.
        return (row.pace, missionStatus.isMatchAttempts) switch
        {
            (Pace.TRICK, _) => left * (missionStatus.isMatchAttempts ? CARDS_PER_SEAT : 1) < missing,
            (Pace.CARD, _) => left * (missionStatus.isMatchAttempts ? CARDS_PER_SEAT : CARDS_IN_TRICK) < missing,
            (_, true) => left < missing,
            (Pace.DEAL, false) => left < 1,
            // the running deal may still bring one
            _ => left <= 0 || (left + CARDS_PER_SEAT) / CARDS_PER_SEAT < missing,
        };
    }
}
