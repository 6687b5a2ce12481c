using System.Globalization;
using core;
using engine;

namespace client;

/// <summary>Who won the last game in the score menu, and what the others still held.</summary>
public class LastGameScore(UserInfoService userInfoService)
{
    private const float LOSERS_WIDTH = 357;

    /// <summary>Keeps the points of two losers apart.</summary>
    private const float WIDEST_LOSER = 66;

    private SceneObject panel = null!;

    public void initialize(SceneObject lastGame) => panel = lastGame;

    public void localize() => panel.setText("title", Loc.t("score.last_game_score"));

    /// <summary>False when nobody has won points yet.</summary>
    public bool show(ClientModel table)
    {
        CardModelResult result = table.status!.result;
        int winner = result.findLastGameTeamWinner();
        bool isShown = winner >= 0 && result.teamLastGamePoints(winner) > 0;
        panel.setActive(isShown);
        if (!isShown)
        {
            return false;
        }
        SceneObject winners = EngineUtil.findObject(panel, "winners");
        int[] won = [.. Enumerable.Range(0, result.numPlayers).Where(seat => result.findTeam(seat) == winner)];
        int[] lost = [.. Enumerable.Range(0, result.numPlayers).Except(won)];
        winners.setText("title", Loc.t(won.Length == 1 ? "score.winner" : "score.winners"));
        winners.setText("points", $"+{result.teamLastGamePoints(winner)}");
        userInfoService.showMembers(winners, [.. won.Select(table.playerInfo)]);
        SceneObject losers = EngineUtil.findObject(panel, "losers");
        losers.setText("title", Loc.t(lost.Length == 1 ? "score.loser" : "score.losers"));
        for (int i = 0; i < GuiModel.SEATS - 1; i++)
        {
            SceneObject slot = EngineUtil.findObject(losers, "loser_" + i);
            slot.setActive(i < lost.Length);
            if (slot.activeSelf)
            {
                slot.area!.width = Math.Min(WIDEST_LOSER, LOSERS_WIDTH / lost.Length - 3);
                userInfoService.showMembers(slot, [table.playerInfo(lost[i])]);
                slot.setText("points", result.lastGamePoints[lost[i]].ToString(CultureInfo.InvariantCulture));
            }
        }
        return true;
    }
}
