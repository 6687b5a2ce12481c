using client;
using core;
using crazyeights;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>What a player can press when a mission is over.</summary>
[Collection("scene")]
public class MissionResultsTests
{
    private const string GAME = CrazyEightsModelConfig.TYPE;
    private const int EXTENSION_COINS = 25;

    /// <summary>One move never brings 900 points.</summary>
    private const string TOO_HARD = "819[815[-1:sea0:0:0.1:0::0:20:0]:816[crazy_eights:2::0.6:]:818[1:0:0:0:0:0:0:0:0:0]:817[105:0:0:900]:::]";

    private readonly MemoryStore store = new();

    [Fact]
    public void moreMovesForALostLevelAreBoughtOnceAndTheGameGoesOn()
    {
        store.setString(MissionPersistence.STORAGE_KEY, TOO_HARD + '\n');
        using var player = new OfflinePlayer(GAME, 2, store);
        int coins = player.get<CoinManager>().numCoins();
        start(player, "sea");
        player.waitFor(() => menu("quest_finished_menu").activeSelf || (player.play() && false));

        press("quest_finished_menu", "button_attempts");
        press("quest_finished_menu", "button_attempts");

        player.waitFor(() => player.get<InGameMenu>().isOpen);
        Assert.Equal(coins - EXTENSION_COINS, player.get<CoinManager>().numCoins());
        Assert.Equal(11, player.get<ClientLocalMissionPool>().findMissionStatus(player.table!.missionId)!.maxAttempts);
        // ten more moves, then the offer comes again
        player.waitFor(() => menu("quest_finished_menu").activeSelf || (player.play() && false));
        Assert.True(menu("quest_finished_menu").find("extra_attempts")!.activeSelf);
        press("quest_finished_menu", "retry_button");
        player.waitFor(() => player.get<QuestRoadMenu>().isOpen);
    }

    private static void start(OfflinePlayer player, string questPrefix)
    {
        player.post(GameMovesProcedureMessage.exitGame());
        player.get<ClientSender>().sendMessage(new FindLocalMissionsMsg { questPrefix = questPrefix }, 0);
        ClientLocalMissionPool missions = player.get<ClientLocalMissionPool>();
        player.waitFor(() => missions.findAllQuestMissions(questPrefix).Count > 0);
        player.get<MenuManager>().activate("in_game");
        player.get<ClientSender>().sendMessage(
            new RestartMissionMsg { missionId = missions.findAllQuestMissions(questPrefix)[0].generalInfo.missionId }, 0);
        player.waitFor(() => player.table is { isMission: true } && player.table.ownSeatOnPlace() >= 0);
    }
}
