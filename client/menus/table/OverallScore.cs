using System.Globalization;
using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>
/// The standings of a match in the score menu: a pillar for each player or team, which grows towards the points that win.
/// Who runs the table may change these.
/// </summary>
public class OverallScore(ClientSender clientSender, ActiveGame activeGame, UserInfoService userInfoService)
{
    private const int TEAMS = 2;

    // canvas units
    private const float MIN_HEIGHT = 75;
    private const float MAX_HEIGHT = 150;
    private const float MEMBER_WIDTH = 66;

    private const float GROW_AFTER_SECONDS = 0.4f;
    private const float GROW_SECONDS = 0.9f;

    private SceneObject panel = null!;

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
        EngineUtil.findObject(panel, "list_single").setActive(!isTeam);
        EngineUtil.findObject(panel, "list_team").setActive(isTeam);
        for (int i = 0; i < (isTeam ? TEAMS : GuiModel.SEATS); i++)
        {
            SceneObject item = EngineUtil.findObject(panel, (isTeam ? "team_score_" : "player_score_") + i);
            item.setActive(i < result.numTeams());
            if (item.activeSelf)
            {
                showTeam(item, i, result, table, grows);
            }
        }
        pointsToWin.get<Label>()!.text = Loc.t("score.points_to_win", result.pointsToWin);
        EngineUtil.findObject(panel, "edit").setActive(activeGame is { isOperator: true, isMission: false });
    }

    public void edit(bool editing)
    {
        EngineUtil.findObject(panel, "button_change").setActive(!editing);
        pointsToWin.setActive(!editing);
        EngineUtil.findObject(panel, "input").setActive(editing);
        EngineUtil.findObject(panel, "button_save").setActive(editing);
        if (editing)
        {
            input.text = (activeGame.clientModel?.status?.result.pointsToWin ?? 0).ToString(CultureInfo.InvariantCulture);
            input.focus();
        }
    }

    /// <param name="result">The same for all teams, while the table may get another one.</param>
    private void showTeam(SceneObject item, int team, CardModelResult result, ClientModel table, bool grows)
    {
        int[] members = [.. Enumerable.Range(0, result.numPlayers).Where(seat => result.findTeam(seat) == team)];
        item.get<Image>()!.frame = members.Contains(table.ownSeatOnPlace()) ? "row_sand" : "row";
        userInfoService.showMembers(item, [.. members.Select(table.playerInfo)]);
        SceneObject pillar = EngineUtil.findObject(item, "pillar");
        bool leads = Enumerable.Range(0, result.numTeams()).All(other => other == team || result.teamTotalPoints(other) < result.teamTotalPoints(team));
        pillar.get<Image>()!.frame = leads ? "slot_gold" : "slot_lip";
        pillar.area!.width = members.Length * MEMBER_WIDTH;
        Tweens.cancel(pillar);
        int points = result.teamTotalPoints(team);
        int before = grows ? points - Math.Max(0, result.teamLastGamePoints(team)) : points;
        grow(pillar, before, result.pointsToWin);
        if (before != points)
        {
            Tweens.sequence(pillar).wait(GROW_AFTER_SECONDS).then(() => Tweens.value(
                before, points, GROW_SECONDS, value => grow(pillar, (int)MathF.Round(value), result.pointsToWin), pillar).ease(Ease.inOutSine));
        }
    }

    private static void grow(SceneObject pillar, int points, int pointsToWin)
    {
        pillar.getBelow<Label>()!.text = points.ToString(CultureInfo.InvariantCulture);
        float share = pointsToWin > 0 ? Math.Clamp((float)points / pointsToWin, 0, 1) : 0;
        pillar.area!.height = MIN_HEIGHT + (MAX_HEIGHT - MIN_HEIGHT) * share;
    }

    /// <summary>What is no number of points stays open to be mended.</summary>
    private void save()
    {
        if (int.TryParse(input.text, NumberStyles.None, CultureInfo.InvariantCulture, out int points) && points > 0)
        {
            clientSender.sendMessage(new ModifyGameMove(points) { gameId = activeGame.gameId }, activeGame.serverId);
            edit(false);
        }
    }
}
