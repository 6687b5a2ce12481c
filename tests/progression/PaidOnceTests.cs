using client;
using core;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>What the player has won before the program was killed is his at the next start, and at the one after that not once more.</summary>
[Collection("client")]
public class PaidOnceTests
{
    private const int FIRST_COINS = 250;

    /// <summary>The place of the numbers stands for its name and the end of its day, what was given, and the points of both tries.</summary>
    private const string MISSION = "819[815[-1:{0}:0.1:{1}:1]:816[crazy_eights:2::0.6:]:818[0:0:0:0:0:0:0:0:0:0]:817[102:{2}:2]:::]\n";

    [Fact]
    public void missionsAndChests()
    {
        var store = new MemoryStore();
        store.setString(MissionPersistence.STORAGE_KEY, string.Concat(
            // nobody has heard yet that the last try was won
            string.Format(MISSION, "sea0:0", "0::0:1", "0:2"),
            string.Format(MISSION, "sea1:0", "0::0:2", "2:0"),
            string.Format(MISSION, "sea2:0", "1::0:4", "2:0"),
            string.Format(MISSION, "sea3:0", "0::0:8", "1:1"),
            // won on a day that is over, with its chest still closed
            string.Format(MISSION, "daily_mission_7:1", "1:823[0:50]:0:0", "2:0")));
        for (int starts = 0; starts < 2; starts++)
        {
            using var app = new RunningApp(store);
            app.waitFor(() => app.isOpen);
            app.waitFor(() => app.get<CoinManager>()!.numCoins() == FIRST_COINS + 1 + 2 + 50);
            // the server has answered everything that was asked before
            app.get<ClientSender>()!.sendMessage(new FindLocalMissionsMsg { questPrefix = "sea" }, ClientSender.LOCAL_SERVER);
            app.waitFor(() => app.get<ClientLocalMissionPool>()!.findAllQuestMissions("sea").Count == 4);
        }
        Assert.Equal(FIRST_COINS + 1 + 2 + 50, new CoinManager(store).numCoins());
    }

    [Fact]
    public void matches()
    {
        var store = new MemoryStore();
        ClientModel table = wonTable();
        for (int starts = 0; starts < 2; starts++)
        {
            using var player = new ClientServices(store);
            player.get<MatchReward>().joinedGame(table);
            Assert.Equal(FIRST_COINS + reward(player), player.get<CoinManager>().numCoins());
        }
        using (var player = new ClientServices(store))
        {
            // the next match ends with the same points, when the player has just gone home
            player.get<MatchReward>().started(table);
            player.get<MatchReward>().finished(new FinishedGame(table, isWatched: false, isWon: true, place: 0));
            // a race has its own prize
            player.get<MatchReward>().finished(new FinishedGame(
                new ClientModel(0, 2, CrazyEightsModelConfig.TYPE) { purpose = Purpose.RACE }, isWatched: true, isWon: true, place: 1));
            Assert.Equal(FIRST_COINS + 2 * reward(player), player.get<CoinManager>().numCoins());
        }

        int reward(ClientServices player) => player.get<MatchReward>().coins(table);
    }

    private static ClientModel wonTable()
    {
        var result = new CardModelResult();
        result.initialize(2);
        (result.totalPoints, result.lastGamePoints) = ([120, 30], [40, 0]);
        return new ClientModel(0, 1, CrazyEightsModelConfig.TYPE)
        {
            name = "CRAZY_EIGHTS", status = new CrazyEightsStatus { result = result, gameStatus = CardStatus.FINISHED },
        };
    }
}
