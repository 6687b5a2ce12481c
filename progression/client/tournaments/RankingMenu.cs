/*
 * Shows up to ten entries of a tournament's ranking in rows that are made once and reused. On
 * opening, the menu takes the tournament from the request or else from the active game, remembers
 * its id, empties the rows and asks the server; the answer fills them if it still fits that id.
 */
using core;
using engine;

namespace client;

/// <summary>The places of a tournament around the player's own.</summary>
public class RankingMenu(
    InQueue inQueue, ClientSender clientSender, UserInfoStorage userInfoStorage, UserInfoService userInfoService, ActiveGame activeGame)
    : Menu("ranking_menu", "ranking_menu")
{
    private const int NUM_ITEMS = 10;
    private const string OTHER = "row";

    private static readonly string[] MEDALS = ["slot_gold", "slot_silver", "slot_bronze"];

    private readonly List<SceneObject> items = [];
    /// <summary>
    /// The tournament asked for last, against which answers are checked.
    /// </summary>
    private int missionId;

    public override void initialize()
    {
        base.initialize();
        onClick("button_home", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        for (int i = 0; i < NUM_ITEMS; i++)
        {
            items.Add(Resources.blueprint("menu/missions/ranking_item"));
            items[i].setParent(find("ranking_list"), keepWorldPose: false);
        }
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        // a table asks for its own tournament
        (int id, int serverId) = request.serverId > 0 ? (request.gameId, request.serverId) : (activeGame.missionId, activeGame.serverId);
        requestRankings(id, serverId);
    }

    public override void localize()
    {
        setText("title", Loc.t("tournaments.rankings"));
        setText("no_rankings", Loc.t("tournaments.no_rankings"));
    }

    public void loadItems(TournamentRankingMsg message)
    {
        // the answer for another tournament may come late
        if (message.missionId == missionId)
        {
            loadItems(message.ranking);
        }
    }

    private void requestRankings(int missionId, int serverId)
    {
        // Set before the request goes out, since the answer is compared with it.
        this.missionId = missionId;
        // Clears the rows of the former tournament while the answer is on its way; without a
        // server to ask, the list stays empty.
        loadItems([]);
        if (serverId > 0)
        {
            clientSender.sendMessage(
                new TournamentRankingMsg { missionId = missionId, requestedUserUUID = userInfoStorage.uuid, count = NUM_ITEMS }, serverId);
        }
    }

    private void loadItems(List<TournamentUserStatus> ranking)
    {
        int count = Math.Min(ranking.Count, NUM_ITEMS);
        find("no_rankings").setActive(count == 0);
        for (int i = 0; i < NUM_ITEMS; i++)
        {
            items[i].setActive(i < count);
            if (i < count)
            {
                show(items[i], ranking[i]);
            }
        }
        // FindIndex gives -1 without an own entry, which becomes 0, the first row.
        int own = Math.Max(0, ranking.FindIndex(isOwn));
        // For the fourth of ten, own is 3 and the position 0.7; the first gives 1. With no
        // entries, own < count fails and nothing is divided by 0.
        root.getBelow<ScrollView>()!.verticalPosition = own < count ? 1 - (float)own / count : 1;
    }

    private bool isOwn(TournamentUserStatus entry) => entry.user.uuid == userInfoStorage.uuid;

    private void show(SceneObject row, TournamentUserStatus entry)
    {
        int place = entry.missionPosition.position;
        string frame = isOwn(entry) ? "row_honey" : OTHER;
        row.get<Image>()!.frame = frame;
        // Places 1 to 3 take a medal; for others ElementAtOrDefault gives null and the slot gets
        // the frame of the row.
        EngineUtil.findObject(row, "place").get<Image>()!.frame = MEDALS.ElementAtOrDefault(place - 1) ?? frame;
        userInfoService.adjustProfileImage(EngineUtil.findObject(row, "profile_image"), entry.user.imageId, entry.user.frame);
        row.setText("name", entry.user.shortName());
        row.setText("points", entry.missionPosition.totalPoints.ToString());
        row.setText("rank", place.ToString());
    }
}
