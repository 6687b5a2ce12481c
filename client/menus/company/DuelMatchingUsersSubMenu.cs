/*
 * Fills the waiting panel of a duel with up to four places, as many as the club's game needs, and
 * puts a faded default face where nobody has been found yet. The panel has to be handed over by
 * initialize before matchedUsers runs. The list given there also becomes activeDuel.users, from
 * which the result panel later takes its names and faces.
 */
using core;
using engine;

namespace client;

/// <summary>Who has been found for a duel so far.</summary>
public class DuelMatchingUsersSubMenu(UserInfoService userInfoService, ActiveDuel activeDuel)
{
    private const int MOST_USERS = 4;

    /// <summary>Of a face that stands for somebody who isn't found yet.</summary>
    private static readonly Color UNKNOWN = Color.WHITE with { a = 0.3f };

    private SceneObject panel = null!;

    public void initialize(SceneObject matchingPanel) => panel = matchingPanel;

    public void matchedUsers(List<ClientUser> matched)
    {
        activeDuel.users = matched;
        for (int i = 0; i < MOST_USERS; i++)
        {
            SceneObject place = EngineUtil.findObject(panel, "user" + i);
            // Without a club the comparison with null is false and no place is shown; with
            // numUsers 2, user0 and user1 are.
            place.setActive(i < activeDuel.club?.numUsers);
            ClientUser? user = matched.ElementAtOrDefault(i);
            userInfoService.adjustProfileImage(EngineUtil.findObject(place, "profile_image"), user?.imageId ?? "default", user?.frame ?? "1");
            EngineUtil.findObject(place, "avatar").get<Image>()!.color = user == null ? UNKNOWN : Color.WHITE;
            place.setText("name", user?.shortName() ?? "...");
            place.setText("rating", user?.rating.ToString() ?? "");
        }
        panel.setText("waiting_status_text", Loc.t(matched.Count == activeDuel.club?.numUsers ? "duel.starting_game" : "duel.waiting_opponenets"));
    }
}
