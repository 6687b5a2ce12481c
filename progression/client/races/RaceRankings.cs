/*
 * Writes one player's ranking into a row and keeps a list supplied with rows. The two work
 * together in menus that pass fill a callback, which calls show for each entry. Rows are reused,
 * so a callback has to overwrite whatever an earlier entry left behind.
 */
using core;
using engine;

namespace client;

/// <summary>Shows somebody's place in a race, in a row of any menu.</summary>
public class RaceRankings(UserInfoService userInfoService, RaceManager raceManager)
{
    private const float OLD_OPACITY = 0.5f;

    private static readonly Color INK = Color.parse("#3A2348");

    public void show(SceneObject row, RaceUserRanking ranking)
    {
        userInfoService.adjustProfileImage(EngineUtil.findObject(row, "profile_image"), ranking.user.imageId ?? "", ranking.user.frame ?? "");
        // A position of 0 or less means no place, and the label is hidden.
        EngineUtil.findObject(row, "rank").setActive(ranking.position > 0);
        row.setText("rank", $"#{ranking.position}");
        row.setText("points", ranking.points > 0 ? $"{ranking.points}" : "–");
        row.setText("user", ranking.user.shortName());
        foreach (string text in new[] { "rank", "points" })
        {
            // Pale figures tell that the last exchange with the server failed and they may be old.
            EngineUtil.findObject(row, text).get<Label>()!.color = raceManager.isInSync ? INK : INK with { a = OLD_OPACITY };
        }
    }

    /// <summary>As many rows as there are entries; the others wait for the next time.</summary>
    public static void fill<T>(SceneObject list, string template, IReadOnlyList<T> entries, Action<SceneObject, T, int> show)
    {
        // Only missing rows are created: with 3 rows and 5 entries two are added, with 5 rows and
        // 3 entries none.
        for (int i = list.children.Count; i < entries.Count; i++)
        {
            Resources.blueprint(template).setParent(list, keepWorldPose: false);
        }
        for (int i = 0; i < list.children.Count; i++)
        {
            // Surplus rows are hidden, not removed, and their old content stays in them.
            list.children[i].setActive(i < entries.Count);
            if (i < entries.Count)
            {
                show(list.children[i], entries[i], i);
            }
        }
    }
}
