using core;
using engine;

namespace client;

/// <summary>
/// Clubs in which a few people play one game for coins: the list, the wait for opponents and the result. The entry is paid
/// when the duel begins, so whoever finds no opponents keeps his coins.
/// </summary>
public class DuelMenu(
    InQueue inQueue, ClientSender sender, RatingStorage ratingStorage, UserInfoStorage userInfoStorage, UserInfoService userInfoService,
    CoinManager coinManager, CoinsAnimation coinsAnimation, CoinStatus coinStatus, SpinnerManager spinnerManager, Analytics analytics,
    MainCamera mainCamera, MultiplayerUtil multiplayerUtil, ActiveGame activeGame, GameConfigs games) : Menu("duel", "duel_menu"), TableWatcher
{
    private const string RESULT = "winners";
    private const int LOADING_SECONDS = 3;
    private const float REWARD_SECONDS = 1;
    private const int MOST_CLUBS = 50;
    private const int MOST_USERS = 4;

    /// <summary>The rating from which each section begins, and its colour.</summary>
    private static readonly (int ratingFrom, string color)[] SECTIONS = [(0, "teal"), (700, "green"), (1100, "gold"), (1500, "red"), (1900, "blue")];

    /// <summary>Heights of the pillars of the first, second, third and last place.</summary>
    private static readonly (int height, string color)[] PLACES = [(360, "gold"), (280, "silver"), (220, "bronze"), (170, "lip")];

    private readonly List<(DuelClub club, SceneObject row)> items = [];
    private List<ClientUser> users = [];
    private DuelClub? club;
    private bool isPaid;
    private int finishedDuel = -1;
    private int request = -1;

    public override bool isPrimary => true;
    public override bool? menuMusic => true;

    public override void initialize()
    {
        base.initialize();
        coinStatus.initialize(root);
        onClick("button_home", multiplayerUtil.disconnect);
        onClick("back_button", showClubs);
        onClick("play_again_button", () => join(club!));
        show("duel_list");
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        mainCamera.setForMenu();
        if (request.item != RESULT)
        {
            showClubs();
        }
        update();
        multiplayerUtil.connect(this, askForClubs);
    }

    public override void localize()
    {
        setText("title", Loc.t("duel.title"));
        for (int i = 0; i < SECTIONS.Length; i++)
        {
            find("duel_section_" + i).setText("section_title", Loc.t($"duel.section.{i}"));
        }
        setText("back_button", Loc.t("common.back"));
        setText("play_again_button", Loc.t("duel.play_again"));
        items.ForEach(item => localize(item.row, item.club));
    }

    public override void update()
    {
        setText("rating_text", $"{Loc.t("duel.your_rating")}: {ratingStorage.onlineRating}");
        foreach ((DuelClub club, SceneObject row) in items)
        {
            bool isAvailable = ratingStorage.onlineRating >= club.ratingFrom;
            EngineUtil.findObject(row, "button_play").setActive(isAvailable);
            EngineUtil.findObject(row, "mask").setActive(!isAvailable);
        }
    }

    public void loadItems(List<DuelClub> clubs)
    {
        spinnerManager.stop(request);
        items.ForEach(item => item.row.destroy());
        items.Clear();
        items.AddRange(clubs.Where(club => club.entryFee >= 0).Take(MOST_CLUBS).Select(club => (club, createRow(club))));
        for (int i = 0; i < SECTIONS.Length; i++)
        {
            find("duel_section_" + i).setActive(items.Exists(item => sectionOf(item.club) == i));
        }
        update();
    }

    public void matchedUsers(List<ClientUser> matched)
    {
        users = matched;
        for (int i = 0; i < MOST_USERS; i++)
        {
            SceneObject place = find("user" + i);
            place.setActive(i < club?.numUsers);
            ClientUser? user = matched.ElementAtOrDefault(i);
            userInfoService.adjustProfileImage(EngineUtil.findObject(place, "profile_image"), user?.imageId ?? "default", user?.frame ?? "1");
            place.setText("name", user?.name ?? "...");
            place.setText("rating", user?.rating.ToString() ?? "");
        }
        setText("waiting_status_text", Loc.t(matched.Count == club?.numUsers ? "duel.starting_game" : "duel.waiting_opponenets"));
    }

    public void displayWinners(DuelWinnerMsg result)
    {
        // each duel pays once, and only the one that is played
        if (club == null || result.duelId != activeGame.duelId || result.duelId == finishedDuel || activeGame.clientModel is not { } table)
        {
            return;
        }
        finishedDuel = result.duelId;
        DuelWinner? own = result.winners.Find(winner => winner.userUUID == userInfoStorage.uuid);
        ratingStorage.onlineRating = own?.newRating ?? ratingStorage.onlineRating;
        int reward = Math.Max(0, own?.reward ?? 0);
        table.userHasLeft = true;
        sender.sendMessage(new LeaveMove(table.gameId), table.serverId);
        showResult(result.winners, reward);
        inQueue.post(GameMovesProcedureMessage.openMenu(name, item: RESULT));
        if (reward > 0)
        {
            coinsAnimation.scheduleAnimation(find("won_image"), reward, REWARD_SECONDS);
            analytics.logCoinsEarned("duel_win", reward, table);
            analytics.logDuelWin($"duel_{club.id}", reward, table);
        }
    }

    public void joined(ClientModel table)
    {
        if (table is { isOffline: false, duelId: >= 0 } && club != null && !isPaid)
        {
            isPaid = true;
            coinManager.use(club.entryFee);
            analytics.logCoinsSpent("enter_duel", club.entryFee, table);
            analytics.logDuelStart($"duel_{club.id}", club.entryFee, table);
        }
    }

    private void askForClubs()
    {
        var question = new FindDuelClubsMsg { version = games.mainGameConfig.version(), gameTypes = games.typesWith(activeGame.activeGameType) };
        request = question.uuid;
        sender.sendMessage(question, activeGame.activeServerId);
        spinnerManager.start(request, Loc.t("spinner.loading_clubs"), LOADING_SECONDS);
    }

    private void join(DuelClub wanted)
    {
        if (coinManager.numCoins() < wanted.entryFee)
        {
            inQueue.post(new UiMessage(Loc.t("reward_menu.not_enough_coins")));
            return;
        }
        (club, isPaid, finishedDuel) = (wanted, false, -1);
        sender.sendMessage(new JoinClubDuelMsg { clubId = wanted.id }, activeGame.activeServerId);
        matchedUsers([]);
        show("matching");
    }

    private void showClubs() => show("duel_list");

    private void show(string panel)
    {
        foreach (string each in new[] { "duel_list", "matching", "winners" })
        {
            find(each).setActive(each == panel);
        }
    }

    private void showResult(List<DuelWinner> winners, int reward)
    {
        for (int i = 0; i < MOST_USERS; i++)
        {
            SceneObject pillar = find("user_" + i);
            DuelWinner? winner = winners.Find(winner => winner.index == i);
            pillar.setActive(winner != null);
            if (winner != null)
            {
                ClientUser? user = users.ElementAtOrDefault(i);
                (int height, string color) = PLACES[Math.Clamp(winner.position, 0, PLACES.Length - 1)];
                userInfoService.adjustProfileImage(EngineUtil.findObject(pillar, "profile_image"), user?.imageId ?? "default", user?.frame ?? "1");
                pillar.setText("name", user?.name ?? "");
                pillar.setText("place", (winner.position + 1).ToString());
                pillar.setText("points", winner.points.ToString());
                SceneObject stone = EngineUtil.findObject(pillar, "pillar");
                stone.get<Image>()!.frame = "slot_" + color;
                stone.area!.height = height;
            }
        }
        find("won_image").setActive(reward > 0);
        find("coins").setActive(reward > 0);
        setText("coins_text", reward.ToString());
        setText("won_text", Loc.t(reward > 0 ? "duel.you_won" : "duel.you_lost"));
        setText("num_coins", club!.entryFee.ToString());
        show("winners");
    }

    private SceneObject createRow(DuelClub club)
    {
        SceneObject row = Resources.blueprint("menu/duel/duel_item");
        int section = sectionOf(club);
        row.setParent(EngineUtil.findObject(find("duel_section_" + section), "list"), keepWorldPose: false);
        EngineUtil.findObject(row, "holder").get<Image>()!.frame = "slot_" + SECTIONS[section].color;
        EngineUtil.findObject(row, "button_play").onClick(() => join(club));
        localize(row, club);
        return row;
    }

    private static void localize(SceneObject row, DuelClub club)
    {
        row.setText("name", Loc.t(club.teamMode == "solo" ? "common.solo" : "common.team"));
        row.setText("rating", club.ratingFrom.ToString());
        row.setText("button_play", club.entryFee.ToString());
        for (int place = 0; place < 2; place++)
        {
            SceneObject prize = EngineUtil.findObject(row, "holder_" + (place + 1));
            prize.setActive(place < club.rewards.Count);
            prize.setText("prize", club.rewards.ElementAtOrDefault(place).ToString());
        }
    }

    private static int sectionOf(DuelClub club) => Math.Max(0, Array.FindLastIndex(SECTIONS, section => club.ratingFrom >= section.ratingFrom));
}
