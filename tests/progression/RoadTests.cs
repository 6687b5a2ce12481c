using client;
using core;
using engine;
using Xunit;

namespace tests;

/// <summary>Roads in the whole program, with the server that plays their levels.</summary>
[Collection("scene")]
public sealed class RoadTests : IDisposable
{
    private const int TREASURE = 40;

    private readonly RunningApp app = new(new MemoryStore());

    public RoadTests() => app.waitFor(() => app.isOpen);

    public void Dispose() => app.Dispose();

    private int coins => app.get<CoinManager>()!.numCoins();
    private ClientLocalMissionPool pool => app.get<ClientLocalMissionPool>()!;

    [Fact]
    public void aMissionOfTheDayIsFreeOnceAndThenCostsItsFeeOnceHoweverOftenPlayIsPressed()
    {
        int before = coins;
        openDay();
        LocalMission first = todays()[0];

        foreach (int paid in new[] { 0, 10 })
        {
            startLevel(first.generalInfo.missionId);
            OfflinePlayer.press("quest_road_menu", "button_play");
            app.waitFor(() => app.get<ActiveGame>()!.clientModel is { isMission: true } table && table.ownSeatOnPlace() >= 0);
            Assert.Equal(before - paid, coins);

            app.get<InQueue>()!.post(GameMovesProcedureMessage.exitGame());
            app.waitFor(() => isOpen("quest_road_menu") && pool.findMission(first.generalInfo.missionId)!.generalInfo.isStartedOnce);
        }
    }

    [Fact]
    public void otherMissionsArePaidForOnce()
    {
        openDay();
        int before = coins;
        int old = todays()[0].generalInfo.missionId;

        OfflinePlayer.press("quest_road_menu", "request_missions_button");
        OfflinePlayer.press("quest_road_menu", "request_missions_button");

        app.waitFor(() => pool.findMission(old) == null || todays()[0].generalInfo.missionId != old || coins != before);
        Assert.Equal(before - 50, coins);
    }

    [Fact]
    public void aLockedQuestIsPaidForOnceAndThenWalked()
    {
        app.get<CoinManager>()!.grant(1000);
        open(GameMovesProcedureMessage.openMenu("quest_list"));
        Quest locked = app.get<ServerComponent>()!.questManager().questConfig!.quests.First(quest => quest.dependsOn.Length > 0);
        SceneObject item = EngineUtil.findObject(OfflinePlayer.menu("quest_list_menu"), locked.name);
        app.waitFor(() => item.find("unlock_raw")!.activeSelf);
        int before = coins;

        OfflinePlayer.press(item, "button_unlock");
        OfflinePlayer.press(item, "button_unlock");
        app.waitFor(() => item.find("play_raw")!.activeSelf);
        Assert.Equal(before - locked.coinsToUnlock, coins);

        OfflinePlayer.press(item, "button_play");
        app.waitFor(() => pool.findAllQuestMissions(locked.name).Count == locked.missions.Count && isOpen("quest_road_menu"));
        Assert.Equal(locked.name, app.get<QuestController>()!.activeQuest!.id);
    }

    private void openDay()
    {
        app.get<ActiveGame>()!.activeDailyMissions = true;
        open(GameMovesProcedureMessage.openMenu("quest_road"));
        app.waitFor(() => todays() is { Count: 8 } missions && pool.findMissionStatus(missions[7].generalInfo.missionId) != null);
    }

    private List<LocalMission> todays() => pool.findAllDailyMissions(app.get<GameConfigs>()!.typesWith("crazy_eights"));

    private void startLevel(int missionId)
    {
        app.get<QuestRoadMenu>()!.activateStartMissionMenu(pool.findMission(missionId)!, pool.findMissionStatus(missionId)!);
        OfflinePlayer.press("quest_road_menu", "button_play");
    }

    private void open(GameMovesProcedureMessage menu)
    {
        app.get<InQueue>()!.post(menu);
        app.waitFor(() => isOpen(menu.menu + "_menu"));
    }

    private static bool isOpen(string menu) => OfflinePlayer.menu(menu).activeSelf;
}
