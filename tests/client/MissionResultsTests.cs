/*
 * Plays missions to their end on an in-process client and server, then presses the buttons of the
 * menu that appears. Every test writes its mission text under the storage key first and only then
 * builds the player on that store, so the mission is there when the client loads. The shared start
 * method then swaps the player's first table for the mission's table. From there the tests wait on
 * conditions, since messages and menus take effect only while frames run, and they compare coin
 * totals from before and after.
 */
using client;
using core;
using crazyeights;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>What a player can press when a mission is over.</summary>
[Collection("client")]
public class MissionResultsTests
{
    private const string GAME = CrazyEightsModelConfig.TYPE;
    private const int EXTENSION_COINS = 25;

    /// <summary>One move never brings 900 points.</summary>
    private const string TOO_HARD = "819[815[-1:sea0:0:0.1:0::0:20:0]:816[crazy_eights:2::0.6:]:818[1:0:0:0:0:0:0:0:0:0]:817[105:0:0:900]:::]";

    /// <summary>20 seconds for 900 points.</summary>
    private const string TIMED = "819[815[-1:sea0:0:0.1:0::0:20:0]:816[crazy_eights:2::0.6:]:818[0:0:0:0:0:0:0:20:0:0]:817[105:0:0:900]:::]";

    /// <summary>
    /// Three times the 20 seconds that the timed level grants, measured on the table's own timer.
    /// </summary>
    private const int TOO_LATE_MS = 60000;

    /// <summary>To change the colour twice; the place of its number stands for the end of the day.</summary>
    private const string DAILY = "819[815[-1:daily_mission_0:{0}:0.1:0::0:20:0]:816[crazy_eights:2::0.6:]:818[0:0:0:0:0:0:0:0:0:0]:817[102:0:0:2]:::]";

    /// <summary>
    /// xUnit builds a new instance of the class for each test, so no coins or missions carry over
    /// from one test to the next.
    /// </summary>
    private readonly MemoryStore store = new();

    [Fact]
    public void moreMovesForALostLevelAreBoughtOnceAndTheGameGoesOn()
    {
        store.setString(MissionPersistence.STORAGE_KEY, TOO_HARD + '\n');
        using var player = new OfflinePlayer(GAME, 2, store);
        int coins = player.get<CoinManager>().numCoins();
        start(player, new() { questPrefix = "sea" });
        // The condition also does the playing: play() makes a move when one is due, and "&& false"
        // drops its result so that only the menu can end the wait. Once the menu is active, the
        // short circuit stops further moves.
        player.waitFor(() => menu("quest_finished_menu").activeSelf || (player.play() && false));

        press("quest_finished_menu", "button_attempts");
        // Pressed again with no frame in between, as by a double click; the coins checked below
        // may fall by 25, not by 50.
        press("quest_finished_menu", "button_attempts");

        player.waitFor(() => player.get<InGameMenu>().isOpen);
        Assert.Equal(coins - EXTENSION_COINS, player.get<CoinManager>().numCoins());
        // The level allows one move and the purchase adds ten, so 11 is expected; 21 would mean
        // that both presses had counted.
        Assert.Equal(11, player.get<ClientLocalMissionPool>().findMissionStatus(player.table!.missionId)!.maxAttempts);
        // ten more moves, then the offer comes again
        player.waitFor(() => menu("quest_finished_menu").activeSelf || (player.play() && false));
        Assert.True(menu("quest_finished_menu").find("extra_attempts")!.activeSelf);
        press("quest_finished_menu", "retry_button");
        // the road of a quest that no file names leads on to the list
        player.waitFor(() => player.get<MenuManager>().activeMenu == "quest_list");
    }

    /// <summary>
    /// Nobody moves, and the time is over long before the player looks up from his settings; bought seconds are no limit
    /// of moves, and the next try has all of its time.
    /// </summary>
    [Fact]
    public void aLevelIsLostWhenItsTimeIsOverAndMoreIsBought()
    {
        store.setString(MissionPersistence.STORAGE_KEY, TIMED + '\n');
        using var player = new OfflinePlayer(GAME, 2, store);
        start(player, new() { questPrefix = "sea" });
        // Nothing in this condition plays a card, so only time can lose the level. Settings are
        // opened again whenever the table's menu comes to the front, which keeps them on top until
        // the time is far over or the finished menu shows anyway.
        player.waitFor(() =>
        {
            // the start of the game brings its own menu
            if (player.get<MenuManager>().activeMenu == "in_game")
            {
                player.get<MenuManager>().activate("settings");
            }
            return player.get<ActiveGame>().guiModel!.timer.totalElapsed() > TOO_LATE_MS || menu("quest_finished_menu").activeSelf;
        });
        // Leaves the settings, after which the finished menu has to appear even though the time
        // ran out underneath.
        player.post(GameMovesProcedureMessage.backToPrimaryMenu());
        player.waitFor(() => menu("quest_finished_menu").activeSelf);

        press("quest_finished_menu", "button_attempts");

        player.waitFor(() => player.get<InGameMenu>().isOpen);
        LocalMissionStatus bought = player.get<ClientLocalMissionPool>().findMissionStatus(player.table!.missionId)!;
        // A maxAttempts of 0 stands for no limit of moves, so buying seconds must leave it at 0
        // while it clears the failure.
        Assert.Equal((false, 0), (bought.failed, bought.maxAttempts));
        // Still nobody plays, so the bought seconds run out as well and the menu returns.
        player.waitFor(() => menu("quest_finished_menu").activeSelf);

        press("quest_finished_menu", "retry_button");
        // Waits until the player has left the old table, because the check that follows concerns
        // the moment between two tables: a second try must not inherit the failure of the time
        // already used up.
        player.waitFor(() => player.table!.userHasLeft);
        // as it is told before the new table is there
        Assert.False(player.get<LocalMissionCalculators>().processResult(bought.mission, secondTry: true).failed);
    }

    [Fact]
    public void aMissionOfTheDayPaysOnceAndIsPlayedAgain()
    {
        var time = new FrameTime();
        // The start of the next day on this clock: if today() is 3, the mission ends at 4 *
        // DAY_MS. The player gets the same clock below, so both agree on which day it is.
        long tonight = (time.today() + 1) * core.Timer.DAY_MS;
        store.setString(MissionPersistence.STORAGE_KEY, string.Format(DAILY, tonight) + '\n');
        using var player = new OfflinePlayer(GAME, 2, store, timer: time);
        int coins = player.get<CoinManager>().numCoins();
        start(player, new() { questPrefix = LocalMission.DAILY_PREFIX, gameTypes = [GAME] });
        player.get<ActiveGame>().activeDailyMissions = true;
        // Kept so that the replayed mission can be told from this one, since both tables are
        // missions.
        int table = player.table!.gameId;
        player.waitFor(() => menu("daily_mission_completed_menu").activeSelf || (player.play() && false));

        press("daily_mission_completed_menu", "claim_button");
        // The second claim comes before any frame has run and must not pay again.
        press("daily_mission_completed_menu", "claim_button");
        player.waitFor(() => player.get<CoinManager>().numCoins() > coins);
        int paid = player.get<LocalMissionRewards>().dailyMissionRewardCoins(LocalMission.DAILY_PREFIX + 0);
        press("daily_mission_completed_menu", "replay_button");

        // Both tables satisfy isMission, so the id must differ from the first one, and the in-game
        // menu must be open before play goes on.
        player.waitFor(() => player.table is { isMission: true, gameId: var next } && next != table && player.get<InGameMenu>().isOpen);
        player.waitFor(() => menu("daily_mission_completed_menu").activeSelf || (player.play() && false));
        // Two claims and two wins still add a single reward, and after the second win the menu
        // hides its rewards.
        Assert.Equal(coins + paid, player.get<CoinManager>().numCoins());
        Assert.False(menu("daily_mission_completed_menu").find("rewards")!.activeSelf);
    }

    /// <summary>
    /// Leaves the table that the player's constructor opened, asks for the missions of the given
    /// road and starts the first one found. It returns once the player has a seat at a mission
    /// table, so callers may use player.table at once.
    /// </summary>
    private static void start(OfflinePlayer player, FindLocalMissionsMsg road)
    {
        player.post(GameMovesProcedureMessage.exitGame());
        player.waitFor(() => player.table == null);
        player.get<ClientSender>().sendMessage(road, 0);
        ClientLocalMissionPool missions = player.get<ClientLocalMissionPool>();
        // The answer arrives later; indexing the list with [0] before that would throw.
        player.waitFor(() => missions.findAllQuestMissions(road.questPrefix).Count > 0);
        player.get<MenuManager>().activate("in_game");
        player.get<ClientSender>().sendMessage(
            new RestartMissionMsg { missionId = missions.findAllQuestMissions(road.questPrefix)[0].generalInfo.missionId }, 0);
        player.waitFor(() => player.table is { isMission: true } && player.table.ownSeatOnPlace() >= 0);
    }
}
