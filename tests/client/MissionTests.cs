using client;
using core;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>The player's way through a level: to its table, to its coins, and back to the road.</summary>
[Collection("client")]
public class MissionTests
{
    private const string GAME = CrazyEightsModelConfig.TYPE;
    private const int REWARD = 20;

    /// <summary>So long may a table wait that nobody looks at.</summary>
    private const int FORGOTTEN_MS = 10000;

    /// <summary>Two cards of any colour changes the colour often enough; 20 coins.</summary>
    private const string LEVEL = "819[815[-1:sea0:0:0.1:0::0:20:0]:816[crazy_eights:2::0.6:]:818[0:0:0:0:0:0:0:0:0:0]:817[102:0:0:2]:::]";

    private readonly MemoryStore store = new();

    public MissionTests() => store.setString(MissionPersistence.STORAGE_KEY, LEVEL + '\n');

    /// <summary>Whatever lies over the table, the level counts; it pays once, however often it is won.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData("settings")]
    public void aWonLevelPaysOnce(string? menuOverTheTable)
    {
        using var player = new OfflinePlayer(GAME, 2, store);
        int coins = player.get<CoinManager>().numCoins();
        player.post(GameMovesProcedureMessage.exitGame());
        player.waitFor(() => player.table == null);
        for (int times = 0; times < 2; times++)
        {
            LocalMission level = start(player);
            Assert.DoesNotContain(player.get<ActiveGame>().guiModel!.playerInfos, plate => EngineUtil.findObject(plate.root, "points").activeInHierarchy);
            if (menuOverTheTable != null)
            {
                // the start of the game brings its own menu
                player.waitForPlayable();
                player.open(menuOverTheTable);
            }
            player.waitFor(() => player.get<MenuManager>().activeMenu == "quest_finished_menu" || (player.play() && false));
            player.post(GameMovesProcedureMessage.exitGame());
            // the road of a quest that no file names leads on to the list
            player.waitFor(() => player.get<MenuManager>().activeMenu == "quest_list"
                && player.get<ClientLocalMissionPool>().findMissionStatus(level.generalInfo.missionId) is { secondTry: false, completed: true });
            Assert.Equal(coins + REWARD, player.get<CoinManager>().numCoins());
        }
    }

    /// <summary>How far the player was before is asked for when he leaves the old table, and must not stand at the new one.</summary>
    [Fact]
    public void aLevelThatIsPlayedAgainBeginsAtNothing()
    {
        store.setString(MissionPersistence.STORAGE_KEY, LEVEL.Replace("102:0:0:2", "102:2:0:2") + '\n');
        using var player = new OfflinePlayer(GAME, 2, store);
        player.goHome();
        player.get<ActiveGame>().activeDailyMissions = true;
        int level = start(player).generalInfo.missionId;
        player.waitFor(() => shown() is { secondTry: true, completed: false });
        int first = player.table!.gameId;
        player.get<MissionTable>().restart(level);
        player.waitFor(() =>
        {
            Assert.False(shown()!.completed);
            return player.table is { isQuest: true } table && table.gameId != first && table.status!.isGameActiveAndPlaying();
        });

        LocalMissionStatus? shown() => player.get<ClientLocalMissionPool>().findMissionStatus(level);
    }

    /// <summary>The server tells twice that a level is won before it hears that the player has had his coins; then the program is killed.</summary>
    [Fact]
    public void coinsOnTheirWaySurviveTheProgramAndComeOnce()
    {
        int coins;
        using (var player = new OfflinePlayer(GAME, 2, store))
        {
            coins = player.get<CoinManager>().numCoins();
            LocalMission[] news = [.. Enumerable.Range(0, 2).Select(_ => new LocalMission
            {
                generalInfo = new() { missionId = 10, questId = "sky0", isStartedOnce = true }, gameInfo = new() { gameType = GAME, numPlayers = 2 },
                missionConstraints = new(), objectives = [new() { objectiveType = 102, points = 1, targetPoints = 1 }],
            })];
            Assert.Equal([REWARD, 0], news.Select(won =>
            {
                player.get<LocalMissionRewards>().remember(won);
                player.get<ClientLocalMissionPool>().addMission(won);
                return player.get<LocalMissionRewards>().claim(won);
            }));
            Assert.Equal(coins, player.get<CoinManager>().numCoins());
        }
        Assert.Equal(coins + REWARD, new CoinManager(store).numCoins());
        Assert.Equal(coins + REWARD, new CoinManager(store).numCoins());
    }

    /// <summary>How many levels are won, and then which can be played and which are seen at all.</summary>
    [Fact]
    public void aLevelOpensWhenTheOneBeforeIsWon()
    {
        using var player = new OfflinePlayer(GAME, 2, store);
        foreach ((int won, string expected) in new[]
        {
            (0, "open seen hidden hidden hidden"), (1, "open open seen hidden hidden"), (3, "open open open open seen"),
        })
        {
            List<LocalMission> road = [.. Enumerable.Range(0, 5).Select(i => new LocalMission
            {
                generalInfo = new() { missionId = i + 10, questId = "sky" + i }, gameInfo = new() { gameType = GAME, numPlayers = 2 },
                missionConstraints = new(), objectives = [new() { objectiveType = 102, points = i < won ? 1 : 0, targetPoints = 1 }],
            })];
            player.get<LocalMissionUpdateProcessor>().processFindMissions(new FindLocalMissionsMsg { missions = road });
            Assert.Equal(expected, string.Join(' ', road.Select(level => player.get<ClientLocalMissionPool>()
                .findMissionStatus(level.generalInfo.missionId)! switch
                {
                    { isLocked: false } => "open",
                    { isHidden: false } => "seen",
                    _ => "hidden",
                })));
        }
    }

    [Fact]
    public void aSecondPressLeavesTheTableOfTheFirst()
    {
        var time = new SlowTime();
        using var player = new OfflinePlayer(GAME, 2, store, timer: time);
        player.goHome();
        LocalMission level = start(player);
        player.get<ClientSender>().sendMessage(new RestartMissionMsg { missionId = level.generalInfo.missionId }, 0);
        player.waitFor(() => challenges() == 2);
        long begin = time.now;
        player.waitFor(() => challenges() == 1);
        Assert.True(time.now < begin + FORGOTTEN_MS);
        player.waitForPlayable();

        int challenges() => player.get<ClientGames>().allGameKeys().Count(id => player.get<ClientGames>().clientModelById(id)?.isChallenge == true);
    }

    /// <summary>Otherwise the menu of a table would lie over the road, and nothing could be played.</summary>
    [Fact]
    public void whoseTableEndsBeforeHeSeesItIsBackOnTheRoad()
    {
        using var player = new OfflinePlayer(GAME, 2, store);
        var table = new ClientModel(0, 77, GAME) { purpose = Purpose.QUEST };
        player.get<MissionTables>().joinedGame(table);
        Assert.Equal("in_game", player.get<MenuManager>().activeMenu);
        player.get<MissionTables>().leftGame(table);
        Assert.Equal("quest_road", player.get<MenuManager>().activeMenu);
    }

    /// <summary>From the road to a seat at the table.</summary>
    private static LocalMission start(OfflinePlayer player)
    {
        player.get<ClientSender>().sendMessage(new FindLocalMissionsMsg { questPrefix = "sea" }, 0);
        ClientLocalMissionPool missions = player.get<ClientLocalMissionPool>();
        player.waitFor(() => missions.findAllQuestMissions("sea").Count == 1);
        LocalMission level = missions.findAllQuestMissions("sea")[0];
        player.get<MenuManager>().activate("in_game");
        player.get<ClientSender>().sendMessage(new RestartMissionMsg { missionId = level.generalInfo.missionId }, 0);
        player.waitFor(() => player.table is { isQuest: true, missionType: 102 } && player.table.ownSeatOnPlace() >= 0);
        return level;
    }
}
