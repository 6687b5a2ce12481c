/*
 * Lays out the result of the last game as a group of winners and a group of losers, each with a
 * title, pictures and points. show first hides the panel if nobody has won points, then fills both
 * groups, gives each its section of the panel and finally scales the pictures into it. That order
 * matters, because the scale is computed from the size of the section. The groups stand side by
 * side, one above the other, or the winners alone if nobody lost.
 */
using System.Globalization;
using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>Who won the last game in the score menu, and what the others still held.</summary>
public class LastGameScore(UserInfoService userInfoService)
{
    private const int LARGEST_TEAM = 4;

    /// <summary>
    /// Upper limit for the scale of the winners' pictures; losers are never enlarged beyond 1.
    /// </summary>
    private const float LARGEST_WINNER = 1.7f;
    /// <summary>
    /// When stacked, the winners take the upper 58 percent and the losers the remaining 42.
    /// </summary>
    private const float WINNERS_SHARE = 0.58f;

    /// <summary>More stand in two rows.</summary>
    private const int LONGEST_ROW = 4;
    /// <summary>
    /// Side by side, each group has only half the width, so it breaks into two rows sooner.
    /// </summary>
    private const int LONGEST_IN_HALF = 3;

    /// <summary>The share of its section that a group may take.</summary>
    private const float USED = 0.95f;

    /// <summary>How far the points reach out below the winners' pictures, in canvas units.</summary>
    private const float POINTS = 18;

    private static readonly Vector2 CENTER = new(0.5f);

    private SceneObject panel = null!;

    public void initialize(SceneObject lastGame) => panel = lastGame;

    public void localize() => panel.setText("title", Loc.t("score.last_game_score"));

    /// <summary>False when nobody has won points yet.</summary>
    public static bool hasWinner(CardModelResult result) => result.findLastGameTeamWinner() is var winner and >= 0 && result.teamLastGamePoints(winner) > 0;

    /// <param name="isWide">Winners and losers stand beside each other.</param>
    public void show(ClientModel table, bool isWide)
    {
        // The table must have a status already; hasWinner copes with a result without a winner,
        // but not with a missing one.
        CardModelResult result = table.status!.result;
        panel.setActive(hasWinner(result));
        if (!panel.activeSelf)
        {
            return;
        }
        // a draw has as many winners as share the points, and nobody else
        bool isDrawn = result.isLastGameDrawn();
        int most = result.teamLastGamePoints(result.findLastGameTeamWinner());
        // Seats are compared by the points of their team, so partners win together, and in a draw
        // the seats of each team with the top points are included.
        int[] seats = [.. Enumerable.Range(0, result.numPlayers).Where(seat => result.teamLastGamePoints(result.findTeam(seat)) == most)];
        SceneObject winners = EngineUtil.findObject(panel, "winners");
        SceneObject losers = EngineUtil.findObject(panel, "losers");
        // Only the pictures are capped at the places the scene has; lost is counted from the full
        // number of winning seats.
        int won = Math.Min(seats.Length, LARGEST_TEAM);
        int lost = result.numPlayers - seats.Length;
        winners.setText("title", Loc.t(isDrawn ? "score.draw" : won == 1 ? "score.winner" : "score.winners"));
        // With 20 points a draw reads "20 : 20" and a victory "+20".
        winners.setText("points", isDrawn ? $"{most} : {most}" : $"+{most}");
        losers.setActive(lost > 0);
        losers.setText("title", Loc.t(lost == 1 ? "score.loser" : "score.losers"));
        // Runs over all seats the scene has, so that losers of an earlier, larger table are hidden
        // again.
        for (int i = 0; i < GuiModel.SEATS; i++)
        {
            SceneObject loser = EngineUtil.findObject(losers, "loser_" + i);
            loser.setActive(i < result.numPlayers && !seats.Contains(i));
            if (loser.activeSelf)
            {
                userInfoService.showMembers(loser, table.playerInfo(i));
                loser.setText("points", result.lastGamePoints[i].ToString(CultureInfo.InvariantCulture));
            }
        }
        for (int i = 0; i < LARGEST_TEAM; i++)
        {
            SceneObject picture = EngineUtil.findObject(winners, "winner_" + i);
            picture.setActive(i < won);
            // Without player info the picture stays visible and keeps the image it had.
            if (i < won && table.playerInfo(seats[i]) is { } player)
            {
                userInfoService.adjustProfileImage(picture, player.imageId, player.frame);
            }
        }
        EngineUtil.findObject(winners, "laurel").setActive(won == 1);

        if (lost == 0)
        {
            winners.area!.anchor(Vector2.Zero, Vector2.One, CENTER);
        }
        else if (isWide)
        {
            (SceneObject first, SceneObject second) = TextDirection.isRightToLeft ? (losers, winners) : (winners, losers);
            // The first group takes the left half; in right-to-left languages that is the losers,
            // so the winners are still read first.
            first.area!.anchor(Vector2.Zero, new Vector2(0.5f, 1), CENTER);
            second.area!.anchor(new Vector2(0.5f, 0), Vector2.One, CENTER);
        }
        else
        {
            winners.area!.anchor(new Vector2(0, 1 - WINNERS_SHARE), Vector2.One, CENTER);
            losers.area!.anchor(Vector2.Zero, new Vector2(1, 1 - WINNERS_SHARE), CENTER);
        }
        (winners.area!.extraSize, losers.area!.extraSize) = (Vector2.Zero, Vector2.Zero);
        SceneObject pictures = EngineUtil.findObject(winners, "pictures");
        SceneObject faces = arrange(winners, won, isWide);
        // The added height keeps the points below the faces inside the area that is scaled.
        pictures.area!.size = new Vector2(faces.area!.width, faces.area.height + POINTS);
        // A single winner is measured by the laurel around him instead of by his picture.
        fit(winners, pictures, won == 1 ? EngineUtil.findObject(winners, "laurel").area!.size : pictures.area.size, LARGEST_WINNER);
        if (lost > 0)
        {
            faces = arrange(losers, lost, isWide);
            fit(losers, faces, faces.area!.size, 1);
        }
    }

    private static SceneObject arrange(SceneObject section, int count, bool isWide)
    {
        SceneObject faces = EngineUtil.findObject(section, "faces");
        // Two rows round the columns up: 5 faces in a stacked layout get 3 columns, and 4 faces
        // side by side get 2.
        faces.get<Layout>()!.columns = count > (isWide ? LONGEST_IN_HALF : LONGEST_ROW) ? (count + 1) / 2 : count;
        return faces;
    }

    /// <summary>Makes pictures as large as their section allows below its title.</summary>
    private static void fit(SceneObject section, SceneObject pictures, Vector2 size, float largest)
    {
        Vector2 room = section.area!.size * USED - new Vector2(0, EngineUtil.findObject(section, "title").area!.height);
        // The tighter direction decides: a room of 400 by 300 for pictures of 500 by 200 gives 0.8
        // from the width, although the height would allow 1.5.
        float scale = Math.Min(largest, Math.Min(room.X / size.X, room.Y / size.Y));
        pictures.localScale = new Vector3(scale, scale, 1);
    }
}
