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
    AdManager adManager, MainCamera mainCamera, MultiplayerUtil multiplayerUtil, OnlineConnectionManager onlineConnectionManager,
    ActiveGame activeGame, ActiveDuel activeDuel, DuelWinnerUsersSubMenu resultPanel, GameConfigs games, KeyValueStore store, Timer timer)
    : Menu("duel", "duel_menu"), TableWatcher
{
    private const string RESULT = "winners";
    private const int LOADING_SECONDS = 3;
    private const float SCROLL_SECONDS = 0.5f;
    private const float REWARD_SECONDS = 1;
    private const float AD_SECONDS = 1;
    private const int CLUBS_IN_LINE = 2;
    private const int MOST_CLUBS = 50;
    private const int MOST_USERS = 4;

    /// <summary>Of a face that stands for somebody who isn't found yet.</summary>
    private static readonly Color UNKNOWN = Color.WHITE with { a = 0.3f };

    /// <summary>The rating from which each section begins, and its colour.</summary>
    private static readonly (int ratingFrom, string color)[] SECTIONS = [(0, "teal"), (700, "green"), (1100, "gold"), (1500, "red"), (1900, "blue")];

    private readonly List<(DuelClub club, SceneObject row)> items = [];
    private readonly ExtraPresentStats extraPresentStats = new("duel", store, coinManager, timer);
    private SceneObject presentBox = null!;

    /// <summary>By this connection.</summary>
    private bool clubsLoaded;

    private bool isPaid;
    private int finishedDuel = -1;
    private int request = -1;
    private int joinRequest = -1;

    public override bool isPrimary => true;
    public override bool? menuMusic => true;

    public override void initialize()
    {
        base.initialize();
        coinStatus.initialize(root);
        resultPanel.initialize(find(RESULT));
        presentBox = find("present_box");
        presentBox.onClick(takePresent);
        onClick("button_home", disconnect);
        onClick("back_button", activateClubsList);
        onClick("next_button", activateClubsList);
        onClick("play_again_button", () => joinClub(activeDuel.club!));
        show("duel_list");
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        mainCamera.setForMenu();
        if (onlineConnectionManager.status != OnlineConnectionStatus.CONNECTED)
        {
            clearItems();
        }
        if (request.item != RESULT)
        {
            activateClubsList();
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
        setText("next_button", Loc.t("common.next"));
        setText("play_again_button", Loc.t("common.play_again"));
        items.ForEach(item => localize(item.row, item.club));
    }

    public override void orientationChange(Orientation orientation)
    {
        base.orientationChange(orientation);
        resultPanel.layOut();
    }

    public override void update()
    {
        setText("rating_text", $"{Loc.t("common.rating")}: {ratingStorage.onlineRating}");
        foreach ((DuelClub club, SceneObject row) in items)
        {
            EngineUtil.findObject(row, "button_play").setActive(isAvailable(club));
            EngineUtil.findObject(row, "mask").setActive(!isAvailable(club));
        }
        int present = presentCoins();
        presentBox.setActive(present > 0);
        presentBox.setText("num_coins", $"{present}");
    }

    public void loadItems(List<DuelClub> clubs)
    {
        spinnerManager.stop(request);
        clearItems();
        clubsLoaded = true;
        items.AddRange(clubs.Where(club => club.entryFee >= 0).Take(MOST_CLUBS).Select(club => (club, createRow(club))));
        update();
        scrollToBestClub();
    }

    /// <summary>The server doesn't let him into the club: he may choose another one.</summary>
    public void refused(int refusedRequest)
    {
        if (refusedRequest == joinRequest && find("matching").activeSelf)
        {
            activateClubsList();
        }
    }

    public void matchedUsers(List<ClientUser> matched)
    {
        activeDuel.users = matched;
        for (int i = 0; i < MOST_USERS; i++)
        {
            SceneObject place = find("user" + i);
            place.setActive(i < activeDuel.club?.numUsers);
            ClientUser? user = matched.ElementAtOrDefault(i);
            userInfoService.adjustProfileImage(EngineUtil.findObject(place, "profile_image"), user?.imageId ?? "default", user?.frame ?? "1");
            EngineUtil.findObject(place, "avatar").get<Image>()!.color = user == null ? UNKNOWN : Color.WHITE;
            place.setText("name", user?.shortName() ?? "...");
            place.setText("rating", user?.rating.ToString() ?? "");
        }
        setText("waiting_status_text", Loc.t(matched.Count == activeDuel.club?.numUsers ? "duel.starting_game" : "duel.waiting_opponenets"));
    }

    public void displayWinners(DuelWinnerMsg result)
    {
        // each duel pays once, and only the one that is played
        if (activeDuel.club is not { } club || result.duelId == finishedDuel
            || activeGame.clientModel is not { isDuel: true } table || result.duelId != table.duelId)
        {
            return;
        }
        finishedDuel = result.duelId;
        DuelWinner? own = result.winners.Find(winner => winner.userUUID == userInfoStorage.uuid);
        ratingStorage.onlineRating = own?.newRating ?? ratingStorage.onlineRating;
        int reward = Math.Max(0, own?.reward ?? 0);
        table.userHasLeft = true;
        sender.sendMessage(new LeaveMove(table.gameId), table.serverId);
        resultPanel.load(result.winners, reward, hasTeams: table.status?.result.teamSize() > 1);
        // whoever has outgrown the club goes on to the next one
        bool isOutgrown = own?.newRating >= club.ratingTo;
        find("back_button").setActive(!isOutgrown);
        find("next_button").setActive(isOutgrown);
        show(RESULT);
        inQueue.post(GameMovesProcedureMessage.openMenu(name, item: RESULT));
        if (reward > 0)
        {
            coinsAnimation.scheduleAnimation(find("won_image"), reward, REWARD_SECONDS);
            analytics.logCoinsEarned("duel_win", reward, table);
            analytics.logDuelWin($"duel_{club.id}", reward, table);
        }
    }

    public void joinedGame(ClientModel table)
    {
        if (table.isDuel && activeDuel.club is { } club && !isPaid)
        {
            isPaid = true;
            coinManager.use(club.entryFee);
            extraPresentStats.coinsSpent(club.entryFee);
            analytics.logCoinsSpent("enter_duel", club.entryFee, null);
            analytics.logDuelStart($"duel_{club.id}", club.entryFee, table);
        }
    }

    public void leftGame(ClientModel table)
    {
        if (table.isDuel)
        {
            Tweens.delayedCall(AD_SECONDS, () =>
            {
                if (isOpen)
                {
                    adManager.showInterstitial();
                }
            });
        }
    }

    private void askForClubs()
    {
        if (clubsLoaded)
        {
            return;
        }
        var question = new FindDuelClubsMsg { version = games.mainGameConfig.version(), gameTypes = games.gameTypes(activeGame.activeGameType) };
        request = question.uuid;
        sender.sendMessage(question, activeGame.activeServerId);
        spinnerManager.start(request, Loc.t("spinner.loading_clubs"), LOADING_SECONDS);
    }

    private void joinClub(DuelClub wanted)
    {
        if (coinManager.numCoins() < wanted.entryFee)
        {
            inQueue.post(new UiMessage(Loc.t("reward_menu.not_enough_coins")));
            return;
        }
        (activeDuel.club, isPaid, finishedDuel) = (wanted, false, -1);
        var question = new JoinClubDuelMsg { clubId = wanted.id };
        joinRequest = question.uuid;
        sender.sendMessage(question, activeGame.activeServerId);
        matchedUsers([]);
        show("matching");
    }

    private void activateClubsList()
    {
        show("duel_list");
        scrollToBestClub();
    }

    /// <summary>To the highest one that the player may enter.</summary>
    private void scrollToBestClub() => Tweens.delayedCall(SCROLL_SECONDS, () =>
    {
        int lines = items.Count / CLUBS_IN_LINE - 1;
        int line = (items.Count(item => isAvailable(item.club)) - 1) / CLUBS_IN_LINE;
        if (lines > 0)
        {
            find("clubs_scroll").get<ScrollView>()!.verticalPosition = 1 - (float)line / lines;
        }
    });

    private void clearItems()
    {
        clubsLoaded = false;
        items.ForEach(item => item.row.destroy());
        items.Clear();
        for (int i = 0; i < SECTIONS.Length; i++)
        {
            find("duel_section_" + i).setActive(false);
        }
    }

    private void disconnect()
    {
        clubsLoaded = false;
        multiplayerUtil.disconnect();
    }

    private bool isAvailable(DuelClub club) => ratingStorage.onlineRating >= club.ratingFrom;

    private void show(string panel)
    {
        foreach (string each in new[] { "duel_list", "matching", RESULT })
        {
            find(each).setActive(each == panel);
        }
    }

    /// <summary>For the dearest club that the player may enter.</summary>
    private int presentCoins() => extraPresentStats.presentCoins(
        items.Where(item => isAvailable(item.club)).Select(item => item.club.entryFee).DefaultIfEmpty().Max());

    private void takePresent()
    {
        if (presentCoins() is > 0 and var coins)
        {
            extraPresentStats.presentClaimed();
            coinsAnimation.scheduleAnimation(presentBox, coins);
            analytics.logCoinsEarned("duel_present_box", coins, activeGame.clientModel);
            presentBox.setActive(false);
        }
    }

    private SceneObject createRow(DuelClub club)
    {
        SceneObject row = Resources.blueprint("menu/duel/duel_item");
        int section = sectionOf(club);
        SceneObject holder = find("duel_section_" + section);
        holder.setActive(true);
        row.setParent(EngineUtil.findObject(holder, "list"), keepWorldPose: false);
        EngineUtil.findObject(row, "holder").get<Image>()!.frame = "slot_" + SECTIONS[section].color;
        EngineUtil.findObject(row, "button_play").onClick(() => joinClub(club));
        localize(row, club);
        return row;
    }

    private static void localize(SceneObject row, DuelClub club)
    {
        row.setText("name", Loc.t(club.ratingFrom == 0 ? "duel.name.0" : "duel.name.club", club.ratingFrom));
        row.setText("mode", Loc.t(club.isForTeams() ? "common.team" : "common.solo"));
        row.setText("rating", club.ratingFrom.ToString());
        row.setText("button_play", club.entryFee.ToString());
        row.showPrizes(club);
    }

    private static int sectionOf(DuelClub club) => Math.Max(0, Array.FindLastIndex(SECTIONS, section => club.ratingFrom >= section.ratingFrom));
}
