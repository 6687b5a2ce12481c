/*
 * Fills a score sheet that has one layout for teams and one for single players, with a row per
 * kind of score and a column per side. initialize builds the rows of both layouts from one table,
 * show takes over the current model and picks the deal, and refresh writes the values of that
 * deal. The arrow buttons go through turnTo, which changes only the deal number and refreshes
 * again. Deals are counted from 1, while the list of rounds starts at 0.
 */
using System.Globalization;
using engine;
using spades;

namespace client;

/// <summary>The score sheet of one deal: what every side bid, took and got for it. The player can leaf through all deals.</summary>
public class SpadesLastGameScoreHandler(UserInfoService userInfoService)
{
    private const string ROW = "menu/score/spades_row_";
    private const string BIDS_WINS = "bids_wins";

    /// <summary>The lines below tricks and bids. What is counted by seat is added up for a team.</summary>
    private static readonly (string name, string text, Func<SpadesRoundResult, int[]> values, bool isBySeat, bool isForBags)[] ROWS =
    [
        ("round_bags", "score.spades.round_bags", round => round.bags, false, false),
        ("bonus", "score.spades.bonus", round => round.bonus, true, false),
        ("round_points", "score.spades.round_points", round => round.roundPoints, false, false),
        ("total_bags", "score.spades.total_bags", round => round.totalBags, false, true),
        ("bags_penalty", "score.spades.bags_penalty", round => round.bagsPenalty, false, true),
        ("total_points", "score.spades.total_points", round => round.totalPoints, false, false),
    ];

    private SceneObject panel = null!;
    private SpadesClientModel? table;

    /// <summary>The number of deals to leaf through when the sheet last showed the newest.</summary>
    private int totalRounds;

    /// <summary>The deal on show, from 1 on.</summary>
    private int currentRound;

    public void initialize(SceneObject lastGame)
    {
        panel = lastGame;
        foreach (string style in new[] { "team", "solo" })
        {
            SceneObject rows = EngineUtil.findObject(find("points_section"), style);
            // The rows are loaded in this order with the bids first, so total_points comes last;
            // the style change below relies on finding it as the last child.
            foreach (string name in ROWS.Select(row => row.name).Prepend(BIDS_WINS))
            {
                MenuMarkup.load(ROW + style, rows).name = name;
            }
            // four large ones would touch each other
            foreach (SceneObject total in rows.children[^1].children.Where(cell => style == "team" && cell.name != "title"))
            {
                total.get<Label>()!.style = "large_number";
            }
        }
        find("prev_button").onClick(() => turnTo(currentRound - 1));
        find("next_button").onClick(() => turnTo(currentRound + 1));
    }

    public void localize()
    {
        // Both layouts get their titles, since refresh switches between them without setting
        // titles again.
        foreach (SceneObject rows in find("points_section").children)
        {
            EngineUtil.findObject(rows, BIDS_WINS).setText("title", Loc.t("score.spades.bids_wins"));
            foreach ((string name, string text, _, _, _) in ROWS)
            {
                EngineUtil.findObject(rows, name).setText("title", Loc.t(text));
            }
        }
        // The label contains a translated word, so it has to be rebuilt too.
        showRoundNumber();
    }

    /// <summary>Follows the newest deal, unless the player is looking at an older one.</summary>
    public void show(SpadesClientModel shown, bool hasOpened)
    {
        table = shown;
        // With 4 rounds of which the last still lacks a bid, this gives 3; a lone first round
        // counts even before the bids are in.
        int rounds = numRounds(shown);
        // When the count goes from 3 to 4, the sheet jumps to deal 4 even if deal 2 was open; with
        // the count unchanged, deal 2 stays.
        if (hasOpened || rounds != totalRounds)
        {
            (totalRounds, currentRound) = (rounds, rounds);
        }
        refresh();
    }

    /// <summary>A deal counts as soon as everybody has bid.</summary>
    private static int numRounds(SpadesClientModel table) =>
        table.rounds.Count > 1 && table.lastRound.bids.Contains(SpadesModel.NOT_BIDDED) ? table.rounds.Count - 1 : table.rounds.Count;

    private void turnTo(int round)
    {
        // The inner Max matters when there are no deals: Math.Clamp throws if its upper bound,
        // then 0, is below the lower bound 1.
        currentRound = Math.Clamp(round, 1, Math.Max(1, totalRounds));
        refresh();
    }

    private void refresh()
    {
        if (table?.status?.result is not SpadesModelResult result)
        {
            return;
        }
        // Deal 1 is at index 0. An index outside the list, such as -1 for deal 0, gives null and
        // falls back to the last round.
        SpadesRoundResult round = table.rounds.ElementAtOrDefault(currentRound - 1) ?? table.lastRound;
        string style = result.teamSize() > 1 ? "team" : "solo";
        foreach (SceneObject part in find("header").children.Concat(find("points_section").children))
        {
            part.setActive(part.name == style);
        }
        SceneObject header = EngineUtil.findObject(find("header"), style);
        for (int seat = 0; seat < result.numPlayers; seat++)
        {
            SceneObject player = EngineUtil.findObject(header, "player_" + seat);
            userInfoService.showMembers(player, table.playerInfo(seat));
            // who plays alone has them in the first row
            player.setText("points", style == "team" ? round.takesAndBid(seat) : "");
        }
        SceneObject rows = EngineUtil.findObject(find("points_section"), style);
        for (int team = 0; team < result.numTeams(); team++)
        {
            int[] seats = [.. Enumerable.Range(0, result.numPlayers).Where(seat => result.findTeam(seat) == team)];
            EngineUtil.findObject(rows, BIDS_WINS).setText("team_" + team, seats is [var alone] ? round.takesAndBid(alone) : round.takesAndBid(seats));
            foreach ((string name, _, Func<SpadesRoundResult, int[]> values, bool isBySeat, bool isForBags) in ROWS)
            {
                SceneObject row = EngineUtil.findObject(rows, name);
                row.setActive(result.penalizeBags || !isForBags);
                // Arrays by seat need the sum over the members: seats 0 and 2 with a bonus of 50
                // and -50 show 0. The other arrays already hold one value per team.
                int value = isBySeat ? seats.Sum(seat => values(round)[seat]) : values(round)[team];
                row.setText("team_" + team, value.ToString(CultureInfo.InvariantCulture));
            }
        }
        find("bags_info").setActive(result.penalizeBags);
        find("bags_info").setText("num_bags_text", result.numBagsForPenalty.ToString(CultureInfo.InvariantCulture));
        find("bags_info").setText("bags_penalty_text", FormattableString.Invariant($"= -{result.bagsPenaltyPoints}"));
        find("prev_button").get<Button>()!.interactable = currentRound > 1;
        find("next_button").get<Button>()!.interactable = currentRound < totalRounds;
        showRoundNumber();
    }

    /// <summary>
    /// Before the first show the deal number is 0, but localize may already come here, so at least
    /// 1 is printed.
    /// </summary>
    private void showRoundNumber() =>
        find("rounds").setText("text", FormattableString.Invariant($"{Loc.t("score.spades.round")} {Math.Max(1, currentRound)}"));

    private SceneObject find(string name) => EngineUtil.findObject(panel, name);
}
