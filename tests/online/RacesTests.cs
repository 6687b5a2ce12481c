/*
 * Follows a race through its road, levels, scores and prizes, as the player's program keeps them.
 * Some tests let a peer answer the sync request; others hand a made-up message straight to the
 * race controller through tell. Levels are then started from the road's menu like a player would,
 * and the outcome is read from the race manager, the coins and the menus. The store and the clock
 * belong to the test, so a second reader can look at what was saved and time can be moved past the
 * end of a race.
 */
using client;
using core;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

[Collection("online")]
public sealed class RacesTests : IDisposable
{
    /// <summary>
    /// The server id under which tell passes its messages on, with no connection behind it.
    /// </summary>
    private const int SERVER = 1;
    private const int HOUR_MS = 3600000;

    /// <summary>
    /// Shared with the player, so a test can build a second CoinManager or RaceStorage on it and
    /// see only what was really written.
    /// </summary>
    private readonly MemoryStore store = new();
    private readonly SlowTime time = new();
    private readonly OfflinePlayer player;

    public RacesTests()
    {
        player = new(CrazyEightsModelConfig.TYPE, 2, store, timer: time);
    }

    public void Dispose() => player.Dispose();

    private RaceManager races => player.get<RaceManager>();
    private int coins => player.get<CoinManager>().numCoins();

    /// <summary>
    /// Walks the whole way: sync, road, level, finished menu, back to the road, and the prize of 70
    /// coins.
    /// </summary>
    [Fact]
    public void fromTheStartScreenThroughALevelToThePrizeWhichComesOnce()
    {
        using var peer = new SamplePeer(hasGuests: false, clock: time);
        player.useServer(peer.port);
        races.sendSync(silent: true);
        player.waitFor(() => races.findRace() != null);
        player.goHome();

        press(menu("intro").find("landscape")!, "race");
        player.waitFor(() => menu("race_road_menu").activeSelf && player.get<RaceRoadController>().isShown);
        startLevel(0);
        time.isPlaying = true;
        // The second half makes a move on each check and yields false whatever play returns, so
        // only the finished menu ends the wait.
        player.waitFor(() => player.get<MenuManager>().activeMenu == "race_finished_menu" || (player.play() && false));
        time.isPlaying = false;
        player.waitFor(() => menu("race_finished_menu").activeSelf);
        int points = player.table!.status!.result.teamTotalPoints(0);
        // The points of the table's result must be those recorded for level 0, or the road would
        // show another score than the game.
        Assert.Equal(points, races.raceScores().levelPoints(0));

        press("race_finished_menu", "back_button");
        player.waitFor(() => menu("race_road_menu").activeSelf && menu("start_level").activeSelf);
        press("race_road_menu", "button_cancel");
        press("race_road_menu", "rewards_button");
        int before = coins;
        SceneObject button = EngineUtil.findObject(menu("my_rewards_list"), "button_claim");
        button.get<Button>()!.clicked.invoke();
        // The second click comes before any frame has passed, when the button may still be there;
        // the prize must be paid once all the same.
        button.get<Button>()!.clicked.invoke();
        player.waitFor(() => coins == before + 70);
        // the server still offers it
        races.sendSync(silent: true);
        // The answer has to be in before the list is checked, otherwise an empty list would prove
        // nothing about the repeated offer.
        player.waitFor(() => !races.isAsking);
        Assert.Empty(races.unclaimedRewards());
        player.get<CoinManager>().settle();
        Assert.Equal(before + 70, coins);
    }

    /// <summary>The program is killed while the coins fly.</summary>
    [Fact]
    public void aPrizeSurvivesTheProgramAndComesOnce()
    {
        tell(race());
        int before = coins;
        Assert.Equal(70, races.claimReward("spring"));
        // The first claim returns the 70 coins of the prize, the second 0 because "spring" is
        // already noted as claimed.
        Assert.Equal(0, races.claimReward("spring"));

        // Fresh objects on the same store stand for the next start of the program: the coins and
        // the claimed id must both be there without the first manager being settled.
        Assert.Equal(before + 70, new CoinManager(store).numCoins());
        Assert.Equal(["spring"], new RaceStorage(store, player.get<Serializer>()).claimedRewards);
    }

    /// <summary>The server may tell of them in another order while the player looks.</summary>
    [Fact]
    public void onePressTakesOnlyThePrizeThatItShows()
    {
        RaceSyncMsg news = race();
        // Spring with 70 coins comes from race(), autumn with 50 is added behind it; the reversed
        // message then puts autumn first.
        news.raceRewards.myRewards.Add(new() { raceId = "autumn", coins = 50 });
        tell(news);
        player.get<RaceRewardsSubMenu>().update();
        news.raceRewards.myRewards.Reverse();
        tell(news);
        // Both messages have three levels, so the wait in tell can pass before the second is taken
        // in; the new order is the sign that it was.
        player.waitFor(() => races.unclaimedRewards()[0].raceId == "autumn");
        player.get<RaceRewardsSubMenu>().update();

        // The button found now belongs to autumn. If the press also claimed what the row showed
        // before, spring would be missing from the list as well.
        EngineUtil.findObject(menu("my_rewards_list"), "button_claim").get<Button>()!.clicked.invoke();
        Assert.Equal(["spring"], races.unclaimedRewards().Select(reward => reward.raceId));
    }

    /// <summary>Nobody answers, or there is no server at all.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void withoutARaceThePlayerIsLedBackAndALateAnswerDisturbsNothing(bool hasServer)
    {
        // The peer is made in both cases, but the player is pointed to it only if hasServer; the
        // null answer then leaves his request open.
        using var peer = new FullPeer(time) { answers = { [RaceSyncMsg.TYPE] = _ => null } };
        if (hasServer)
        {
            player.useServer(peer.port);
        }
        openRoad();
        player.waitFor(() => menu("intro").activeSelf && !menu("global_spinner").activeSelf);

        player.post(new SinglePlayerConnectProcedureMessage(CrazyEightsModelConfig.TYPE, CrazyEightsModelConfig.TYPE));
        player.waitFor(() => menu("in_game_menu").activeSelf);
        // The late answer arrives in the middle of an offline game. It may be stored, but must not
        // open the road over the table.
        tell(race());
        player.waitFor(() => races.findRace() != null);
        // Gives the program time to do harm: the menus are checked only when the movements are
        // over or a card can be played.
        player.waitFor(() => Tweens.count == 0 || player.playable.Count > 0);
        Assert.True(menu("in_game_menu").activeSelf && !menu("race_road_menu").activeSelf);
    }

    [Fact]
    public void theAnswerOpensTheRoad()
    {
        // Here the peer answers the request that opening the road sends, so nothing is told by
        // hand.
        using var peer = new FullPeer(time) { answers = { [RaceSyncMsg.TYPE] = _ => race() } };
        player.useServer(peer.port);
        openRoad();
        player.waitFor(() => player.get<RaceRoadController>().isShown && !menu("global_spinner").activeSelf);
        Assert.True(menu("race_road_menu").activeSelf);
    }

    /// <summary>However long a busy machine takes for the road.</summary>
    [Fact]
    public void theSpinnerStaysAsLongAsSomethingIsWaitedFor()
    {
        player.goHome();
        player.waitFor(() => !menu("global_spinner").activeSelf);
        var spinner = player.get<SpinnerManager>();
        int turns = 0;
        // The condition holds for its first two calls and fails from the third on, as turns goes
        // 1, 2, 3.
        spinner.startWhile(-1, "", 5, () => ++turns < 3);
        for (int turn = 0; turn < 3; turn++)
        {
            // Ticks come at 0, 6 and 12 s and must each leave the spinner on; the one after the
            // loop, at 18 s, must take it away.
            spinner.fixedTick();
            Assert.True(menu("global_spinner").activeSelf);
            time.now += 6000;
        }
        spinner.fixedTick();
        Assert.False(menu("global_spinner").activeSelf);
    }

    /// <summary>The first try is free, and so are those after a lost first one; later ones cost their price once.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(30, 5)]
    public void aTryIsPaidForOnce(int lastScore, int price)
    {
        tell(race());
        // A last score of 0 leaves the next try free, while 30 makes it cost 5 coins.
        races.processLevelScore("summer", 0, lastScore);
        int before = coins;
        openRoad();
        player.waitFor(() => player.get<RaceRoadController>().isShown);
        startLevel(0);
        // startLevel has already pressed this button. The second press must not take the price
        // again: with 30 the coins fall by 5, not by 10.
        press("race_road_menu", "retry_button");
        player.waitFor(() => player.table is { isRace: true } table && table.ownSeatOnPlace() == 0);
        Assert.Equal(before - price, coins);
    }

    /// <summary>The server has closed it, or begun another one.</summary>
    [Fact]
    public void theEndOfTheRaceEndsItsLevel()
    {
        tell(race());
        openRoad();
        player.waitFor(() => player.get<RaceRoadController>().isShown);
        startLevel(0);
        player.waitFor(() => menu("in_game_menu").activeSelf && player.table!.ownSeatOnPlace() == 0);
        // The race made by race() ends one hour after it is told, so this jump reaches its end
        // while the level is being played.
        time.now += HOUR_MS;
        // The pattern also accepts a table that is null, so it doesn't matter whether the game was
        // put away or merely left or stopped.
        player.waitFor(() => menu("race_road_menu").activeSelf && player.table is not { active: true, userHasLeft: false });
        player.waitFor(() => menu("start_level").activeSelf);
        Assert.False(menu("race_road_menu").find("retry_button")!.activeSelf);
    }

    [Fact]
    public void scoresOnlyRiseAndBelongToTheirRace()
    {
        tell(race());
        (int score, int attempts, int best, int tries)[] steps = [(0, 0, 0, 0), (50, 0, 50, 1), (40, 0, 50, 2)];
        foreach ((int score, _, int best, int tries) in steps)
        {
            // A score of 0 is accepted but counts as no try. Then 50 gives best 50 after one try,
            // and 40 keeps best 50 while the tries rise to 2.
            Assert.True(races.processLevelScore("summer", 0, score));
            Assert.Equal((best, tries), (races.raceScores().scores[0].score, races.raceScores().scores[0].attempts));
        }
        // Refused are a score for a race other than the current one, and one for level 99 of a
        // race with three levels.
        Assert.False(races.processLevelScore("winter", 0, 90));
        Assert.False(races.processLevelScore("summer", 99, 90));

        // more levels than before, and better scores from another machine
        RaceSyncMsg news = race(levels: 5);
        // Level by level the higher score stays: 50 against 45 keeps 50 and its two tries, 80
        // against nothing becomes 80 with one try, and the three levels without a score start at
        // 0.
        news.currentScores = [45, 80];
        tell(news);
        Assert.Equal([50, 80, 0, 0, 0], races.raceScores().scores.Select(level => level.score));
        Assert.Equal([2, 1, 0, 0, 0], races.raceScores().scores.Select(level => level.attempts));
    }

    [Fact]
    public void damagedRecordsCountAsNone()
    {
        // The message types are registered first, so the serializer knows the classes and it is
        // the stored text that fails to load.
        var types = new SerializersPool();
        MessageTypesInitializer.registerMessages(types);
        foreach (string key in new[] { "race_config", "race_scores", "race_rankings", "race_rewards" })
        {
            store.setString(key, "1502[1:");
        }
        // Each unreadable record must come back as null instead of an exception, since the storage
        // is read when the program starts anew.
        var stored = new RaceStorage(store, new Serializer(types));
        Assert.Null(stored.race);
        Assert.Null(stored.raceScores);
        Assert.Null(stored.raceRankings);
        Assert.Null(stored.raceRewards);
    }

    /// <summary>A road that the program lacks, more levels than it has stands, rewards that nobody could remember.</summary>
    [Fact]
    public void aStrangeRaceCanBeWalkedAllTheSame()
    {
        RaceSyncMsg strange = race(levels: 60);
        (strange.raceConfiguration.environment, strange.raceConfiguration.startingPoint) = ("moon", 7);
        // Of the four rewards only spring is offered in the end; an id with a comma, an empty id
        // and a negative sum are passed over.
        strange.raceRewards.myRewards.AddRange([new() { raceId = "a,b", coins = 5 }, new() { raceId = "", coins = 5 }, new() { raceId = "debt", coins = -5 }]);
        tell(strange);
        openRoad();
        player.waitFor(() => player.get<RaceRoadController>().isShown && !menu("global_spinner").activeSelf);
        Assert.Equal(["spring"], races.unclaimedRewards().Select(reward => reward.raceId));
    }

    /// <summary>A game that begins at the player's table would open it again.</summary>
    private void openRoad()
    {
        player.goHome();
        player.open("race_road");
    }

    /// <summary>
    /// Presses the start button for a level and waits for a race table. The player may not have his
    /// seat yet, so a test that needs it waits for that itself.
    /// </summary>
    private void startLevel(int level)
    {
        player.get<RaceRoadMenu>().activateStartLevelMenu(level);
        press("race_road_menu", "retry_button");
        player.waitFor(() => player.table is { isRace: true });
    }

    /// <summary>
    /// Hands the message to the controller as if the server had sent it, then waits until the race
    /// has its number of levels. A message that leaves this number as it was may pass at once, and
    /// needs another sign to wait for.
    /// </summary>
    private void tell(RaceSyncMsg news)
    {
        player.get<RaceController>().process(news, SERVER);
        player.waitFor(() => races.findRace()?.levels.Count == news.raceConfiguration.levels.Count);
    }

    /// <summary>
    /// Makes a new message on each call, so a test may change it freely: a race begun an hour ago
    /// and ending in an hour, and one prize of 70 coins from an earlier race.
    /// </summary>
    private static RaceSyncMsg race(int levels = 3) => new()
    {
        raceConfiguration =
        {
            id = "summer", startsIn = -HOUR_MS, endsIn = HOUR_MS, environment = "racing_desert",
            levels = [.. Enumerable.Range(0, levels).Select(_ => new RaceLevelInitialState
            {
                gameType = CrazyEightsModelConfig.TYPE, numPlayers = 2, settings = new CrazyEightsSettings(),
            })],
        },
        raceRewards = { myRewards = [new() { raceId = "spring", coins = 70 }] },
    };
}
