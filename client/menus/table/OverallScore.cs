/*
 * Turns the result of a match into pillars and lets whoever decides on games change the goal.
 * initialize must come first, since everything else is looked up below the panel it stores. show
 * sizes the pillars, hands each to showTeam for members, frame and height, and ends with
 * fillStage, which scales the list to its stage. edit swaps the goal label for an input, and save
 * turns what was typed into a ModifyGameMove for the server.
 */
using System.Globalization;
using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>
/// The standings of a match in the score menu: a pillar for each player or team, which grows towards the points that win.
/// Who runs the table may change these.
/// </summary>
public class OverallScore(ClientSender clientSender, ActiveGame activeGame, UserInfoService userInfoService, InQueue inQueue)
{
    private const int TEAMS = 2;

    // canvas units
    private const int MIN_HEIGHT = 75;
    private const int MAX_HEIGHT = 150;
    private const float WIDTH = 60;
    private const float NARROWEST = 44;
    private const float GAP = 4;
    private const float FACE = 60;
    private const float LIGHT = 12;
    private const float FLOOR = 30;

    /// <summary>There stands the flag that marks the goal.</summary>
    private const float SIDE = 72;

    private const float GROW_AFTER_SECONDS = 0.4f;
    private const float GROW_SECONDS = 0.9f;

    private SceneObject panel = null!;

    /// <summary>For games whose next tables begin with the points chosen last.</summary>
    public Action<int>? pointsSaved { get; init; }

    public void initialize(SceneObject overall)
    {
        panel = overall;
        EngineUtil.findObject(panel, "button_change").onClick(() => edit(true));
        EngineUtil.findObject(panel, "button_save").onClick(save);
        input.accepts = char.IsAsciiDigit;
        input.submitted.add(_ => save());
    }

    private TextInput input => EngineUtil.findObject(panel, "input").get<TextInput>()!;

    private SceneObject pointsToWin => EngineUtil.findObject(EngineUtil.findObject(panel, "points_to_win"), "points");

    public void localize()
    {
        panel.setText("title", Loc.t("score.overall_score"));
        panel.setText("button_change", Loc.t("common.change"));
        panel.setText("button_save", Loc.t("common.save"));
        input.placeholder = Loc.t("common.points");
    }

    /// <param name="grows">The points of the last game are added before the player's eyes.</param>
    public void show(ClientModel table, bool grows)
    {
        CardModelResult result = table.status!.result;
        bool isTeam = result.teamSize() > 1;
        SceneObject list = EngineUtil.findObject(panel, isTeam ? "list_team" : "list_single");
        EngineUtil.findObject(panel, "list_single").setActive(!isTeam);
        EngineUtil.findObject(panel, "list_team").setActive(isTeam);
        // Stays -1 for an onlooker, which matches no pillar, so fillStage gets null and hides the
        // light.
        int ownTeam = table.ownSeatOnPlace() is var seat and >= 0 ? result.findTeam(seat) : -1;
        SceneObject? ownPillar = null;
        // The first term is the width that fits when the height fills the stage. With room of 600
        // by 420 that is 600 / 420 * 210 = 300 units: 6 players get 300 / 6 - 4 = 46 each, while 4
        // would get 71 and are held at 60.
        float width = isTeam ? WIDTH : Math.Clamp(stageRoom.X / stageRoom.Y * (MAX_HEIGHT + FACE) / result.numPlayers - GAP, NARROWEST, WIDTH);
        // Runs over the pillars not in use as well, so that those left from a larger table are
        // hidden.
        for (int i = 0; i < (isTeam ? TEAMS : GuiModel.SEATS); i++)
        {
            SceneObject pillar = EngineUtil.findObject(list, (isTeam ? "team_score_" : "player_score_") + i);
            pillar.setActive(i < result.numTeams());
            if (pillar.activeSelf)
            {
                pillar.area!.width = result.teamSize() * width;
                foreach (SceneObject child in pillar.children.Where(_ => !isTeam))
                {
                    child.localScale = new Vector3(width / WIDTH, width / WIDTH, 1);
                }
                // Ends at the first number that is missing, so the shafts must be numbered from 0
                // without a gap.
                for (int member = 0; pillar.find("shaft_" + member) is { } shaft; member++)
                {
                    shaft.setActive(member < result.teamSize());
                }
                showTeam(pillar, i, result, table, grows);
                ownPillar = i == ownTeam ? pillar : ownPillar;
            }
        }
        fillStage(list, ownPillar);
        // a duel between teams also ends for who falls as far below 0
        pointsToWin.get<Label>()!.text = Loc.t("score.points_to_win",
            table.isDuel && isTeam ? $"-{result.pointsToWin},{goalOf(result)}" : goalOf(result));
        EngineUtil.findObject(panel, "edit").setActive(activeGame.decidesOnGames);
    }

    private CardModelResult? result => activeGame.clientModel?.status?.result;

    /// <summary>Where two are level although they have enough, the match goes on until one has more.</summary>
    private static int goalOf(CardModelResult result)
    {
        // With 10 winning points and two teams level at 12, the goal becomes 13. Max throws on an
        // empty range, so there must be at least one team.
        int most = Enumerable.Range(0, result.numTeams()).Max(result.teamTotalPoints);
        return most >= result.winningPoints && !result.hasTotalWinner() ? most + 1 : result.winningPoints;
    }

    /// <summary>
    /// A stage of 744 by 450 leaves 600 by 420, after a margin on both sides and the floor.
    /// </summary>
    private Vector2 stageRoom => EngineUtil.findObject(panel, "stage").area!.size - new Vector2(2 * SIDE, FLOOR);

    /// <summary>The list is as large as its stage allows, with faces above the highest pillar.</summary>
    private void fillStage(SceneObject list, SceneObject? ownPillar)
    {
        float scale = Math.Min(stageRoom.X / list.area!.width, stageRoom.Y / (MAX_HEIGHT + FACE));
        list.localScale = new Vector3(scale, scale, 1);
        list.area.anchoredPosition = new Vector2(0, FLOOR);
        // Placed outside the list's own scaling, so the scale is multiplied in: at 2 the goal
        // stands at 30 + 150 * 2 = 330.
        EngineUtil.findObject(panel, "goal").area!.anchoredPosition = new Vector2(0, FLOOR + MAX_HEIGHT * scale);
        SceneObject light = EngineUtil.findObject(panel, "own");
        light.setActive(ownPillar != null);
        if (ownPillar?.area is { } own)
        {
            light.area!.size = new Vector2((own.width + LIGHT) * scale, stageRoom.Y + LIGHT);
            // Screen coordinates carry the middle of the pillar from the scaled list over to the
            // light. The next line keeps only X from this and so must follow it.
            light.area.screenPosition = own.toScreen(new Vector2(own.width / 2, 0));
            light.area.anchoredPosition = light.area.anchoredPosition with { Y = FLOOR - LIGHT };
        }
    }

    public void edit(bool editing)
    {
        EngineUtil.findObject(panel, "button_change").setActive(!editing);
        pointsToWin.setActive(!editing);
        EngineUtil.findObject(panel, "input").setActive(editing);
        EngineUtil.findObject(panel, "button_save").setActive(editing);
        if (editing)
        {
            input.text = (result?.winningPoints ?? 0).ToString(CultureInfo.InvariantCulture);
            input.focus();
        }
    }

    /// <param name="result">The same for all teams, while the table may get another one.</param>
    private void showTeam(SceneObject pillar, int team, CardModelResult result, ClientModel table, bool grows)
    {
        int[] members = [.. Enumerable.Range(0, result.numPlayers).Where(seat => result.findTeam(seat) == team)];
        userInfoService.showMembers(pillar, [.. members.Select(table.playerInfo)]);
        // A team leads only when strictly ahead of all others, so with a tie at the top every
        // pillar gets the loser frame.
        bool leads = Enumerable.Range(0, result.numTeams()).All(other => other == team || result.teamTotalPoints(other) < result.teamTotalPoints(team));
        pillar.get<Image>()!.frame = leads ? "pillar_leader" : "pillar_loser";
        // Growth from an earlier show would go on overwriting the values set below. A refresh
        // during the growth therefore jumps to the final state.
        Tweens.cancel(pillar);
        int points = result.teamTotalPoints(team);
        // A loss isn't played back: 20 points after winning 5 start at 15, after losing 5 at 20,
        // where nothing moves. With a goal of 50 the first grows from 75 + 75 * 15 / 50 = 97, in
        // whole numbers, to 105.
        int before = grows ? points - Math.Max(0, result.teamLastGamePoints(team)) : points;
        (int low, int high) = (height(before, goalOf(result)), height(points, goalOf(result)));
        grow(pillar, before, low);
        if (before != points)
        {
            Tweens.sequence(pillar).wait(GROW_AFTER_SECONDS).then(() => Tweens.value(0, 1, GROW_SECONDS,
                share => grow(pillar, before + (points - before) * share, low + (high - low) * share), pillar).ease(Ease.inOutSine));
        }
    }

    /// <summary>There is room for the number, however many points are missing.</summary>
    private static int height(int points, int goal) => points <= 0 || goal <= 0
        ? MIN_HEIGHT
        : Math.Min(MIN_HEIGHT + (MAX_HEIGHT - MIN_HEIGHT) * points / goal, MAX_HEIGHT);

    private static void grow(SceneObject pillar, float points, float height)
    {
        pillar.setText("points", MathF.Round(points).ToString(CultureInfo.InvariantCulture));
        pillar.area!.height = height;
    }

    /// <summary>What is no number of points stays open to be mended.</summary>
    private void save()
    {
        // An entry that is empty, too large for an int or leaves nothing above 0 is ignored, and
        // the input stays open. With winningPoints 60 and pointsToWin 50 the difference of 10 is
        // taken off, so 90 is sent as 80.
        if (int.TryParse(input.text, NumberStyles.None, CultureInfo.InvariantCulture, out int wanted) && result is { } now
            && wanted - (now.winningPoints - now.pointsToWin) is > 0 and var points)
        {
            // Nothing is sent in this case: the player is told the points of the team in first
            // position, and the input stays open for another number.
            if (now.isEndedBy(points))
            {
                inQueue.post(new UiMessage(Loc.t("message.points_to_win_reached", now.teamTotalPoints(now.teamOnPosition(0)))));
                return;
            }
            pointsSaved?.Invoke(points);
            clientSender.sendMessage(new ModifyGameMove(points) { gameId = activeGame.gameId }, activeGame.serverId);
            // Closes without waiting for the server; the goal label gets its new text from a later
            // show.
            edit(false);
        }
    }
}
