/*
 * Shows the result of a duel on one panel, either as single columns or as two teams, with the
 * player's reward below it. load fills in faces, names and places and collects the pillars with
 * their base heights; layOut then sizes them, and can be called again alone when the window turns.
 * The faces come from activeDuel.users by seat, the places from the winners by index. initialize
 * must have run before load, and activeDuel.club must be set.
 */
using core;
using engine;

namespace client;

/// <summary>Who has won a duel: a pillar for everybody, or for each of two teams, and the own reward.</summary>
public class DuelWinnerUsersSubMenu(UserInfoService userInfoService, ActiveDuel activeDuel)
{
    private const int MOST_USERS = 4;
    private const int TEAMS = 2;

    /// <summary>There is more room above them in an upright window.</summary>
    private const float UPRIGHT = 2.15f;

    /// <summary>Heights of the pillars of the first, second, third and last place.</summary>
    private static readonly (int height, string color)[] PLACES = [(310, "gold"), (260, "silver"), (210, "bronze"), (170, "lip")];

    /// <summary>
    /// Filled anew by each load. The heights are the unscaled ones from PLACES, so turning the
    /// window repeatedly doesn't multiply them: a first place goes between 310 and 310 * 2.15 =
    /// 666.5.
    /// </summary>
    private readonly List<(SceneObject stone, int height)> pillars = [];
    private SceneObject panel = null!;

    public void initialize(SceneObject winnersPanel) => panel = winnersPanel;

    public void load(List<DuelWinner> winners, int reward, bool hasTeams)
    {
        EngineUtil.findObject(panel, "singles").setActive(!hasTeams);
        EngineUtil.findObject(panel, "teams").setActive(hasTeams);
        for (int i = 0; i < MOST_USERS; i++)
        {
            // partners sit opposite each other
            SceneObject member = EngineUtil.findObject(panel, hasTeams ? $"member_{i % TEAMS}_{i / TEAMS}" : $"user_{i}");
            // In a team game, users 0 and 2 land in member_0_0 and member_0_1, users 1 and 3 in
            // member_1_0 and member_1_1. A missing user gets the default face and an empty name.
            ClientUser? user = activeDuel.users.ElementAtOrDefault(i);
            userInfoService.adjustProfileImage(EngineUtil.findObject(member, "profile_image"), user?.imageId ?? "default", user?.frame ?? "1");
            member.setText("name", user?.shortName() ?? "");
        }
        pillars.Clear();
        for (int i = 0; i < (hasTeams ? TEAMS : MOST_USERS); i++)
        {
            // Partners share the remainder of their index, so the first winner with index 0 or 2
            // stands for team 0. Where no winner is found, the column is hidden.
            showPlace(EngineUtil.findObject(panel, (hasTeams ? "team_score_" : "user_") + i),
                winners.Find(winner => (hasTeams ? winner.index % TEAMS : winner.index) == i));
        }
        layOut();
        EngineUtil.findObject(panel, "won_image").setActive(reward > 0);
        EngineUtil.findObject(panel, "coins").setActive(reward > 0);
        panel.setText("coins_text", reward.ToString());
        panel.setText("won_text", Loc.t(reward > 0 ? "common.you_won" : "common.you_lost"));
        panel.setText("num_coins", activeDuel.club!.entryFee.ToString());
    }

    /// <summary>Again when the window has been turned.</summary>
    public void layOut() => pillars.ForEach(pillar => pillar.stone.area!.height = pillar.height * (Canvas.isPortrait ? UPRIGHT : 1));

    private void showPlace(SceneObject column, DuelWinner? winner)
    {
        column.setActive(winner != null);
        if (winner != null)
        {
            (int height, string color) = PLACES[Math.Clamp(winner.position, 0, PLACES.Length - 1)];
            // Positions count from 0 and are shown from 1. Only the pillar is clamped: position 5
            // gets the last height and colour but still reads 6.
            column.setText("place", (winner.position + 1).ToString());
            column.setText("points", winner.points.ToString());
            SceneObject stone = EngineUtil.findObject(column, "pillar");
            stone.get<Image>()!.frame = "slot_" + color;
            pillars.Add((stone, height));
        }
    }
}
