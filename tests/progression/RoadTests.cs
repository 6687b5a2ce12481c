/*
 * Plays the roads of daily missions and quests in a running program, through its menus, mouse
 * input and messages. The constructor stores a quest whose first levels are won and starts the
 * program on that store; each test then opens a road and acts on it. Server and client answer
 * later, so nearly every step ends in waitFor, and where a value must change and come back, both
 * states are awaited in turn. The helpers at the end open roads, start levels and find the spot on
 * the screen where a thing can be touched.
 */
using System.Numerics;
using app;
using client;
using core;
using engine;
using Xunit;

namespace tests;

/// <summary>Roads in the whole program, with the server that plays their levels.</summary>
[Collection("scene")]
public sealed class RoadTests : IDisposable
{
    /// <summary>Of the first quest; the last of them has a chest.</summary>
    private const int WON = 5;

    private readonly RunningApp app;
    private readonly Quest begun;

    public RoadTests()
    {
        var types = new SerializersPool();
        MessageTypesInitializer.registerMessages(types);
        var serializer = new Serializer(types);
        begun = serializer.decode<QuestConfig>(new ResourceTexts().load("configs/crazy_eights-quests")!)!.quests[0];
        // The range copies the list but not the levels, so the points set here also show in begun.
        List<LocalMission> won = begun.missions[..WON];
        won.ForEach(level => level.objectives.ForEach(objective => objective.points = objective.targetPoints));
        var store = new MemoryStore();
        // One encoded mission to a line, and written before the program starts, since it reads its
        // missions from the store.
        store.setString(MissionPersistence.STORAGE_KEY, string.Concat(won.Select(level => serializer.encode(level) + "\n")));
        app = new RunningApp(store);
        app.waitFor(() => app.isOpen);
    }

    public void Dispose() => app.Dispose();

    private int coins => app.get<CoinManager>()!.numCoins();
    private ClientLocalMissionPool pool => app.get<ClientLocalMissionPool>()!;

    [Fact]
    public void aMissionOfTheDayIsFreeOnceAndThenCostsItsFeeOnceHoweverOftenPlayIsPressed()
    {
        int before = coins;
        openDay();
        LocalMission first = todays()[0];

        // Both amounts are counted from the same start: after the first round nothing is gone,
        // after the second 10 in all.
        foreach (int paid in new[] { 0, 10 })
        {
            startLevel(first.generalInfo.missionId);
            // startLevel has pressed the button already; this second press must neither cost again
            // nor disturb the start.
            OfflinePlayer.press("quest_road_menu", "button_play");
            app.waitFor(() => app.get<ActiveGame>()!.clientModel is { isMission: true } table && table.ownSeatOnPlace() >= 0);
            Assert.Equal(before - paid, coins);

            app.get<InQueue>()!.post(GameMovesProcedureMessage.exitGame());
            // The next round may begin only when the pool knows that the mission was started once,
            // for the fee depends on it.
            app.waitFor(() => isOpen("quest_road_menu") && pool.findMission(first.generalInfo.missionId)!.generalInfo.isStartedOnce);
        }
    }

    /// <summary>Midnight passes while the player reads what the mission asks for.</summary>
    [Fact]
    public void aMissionThatHasEndedTakesNoCoins()
    {
        openDay();
        int before = coins;
        LocalMission first = todays()[0];
        (first.generalInfo.isStartedOnce, first.generalInfo.validUntil) = (true, 1);

        // The mission was started before, so it would cost its fee, but its end lies far in the
        // past.
        startLevel(first.generalInfo.missionId);

        Assert.Equal(before, coins);
        Assert.False(app.get<QuestRoadMenu>()!.isMenuBlockingDragProcedure());
    }

    /// <summary>Somebody sets the clock while the road is open.</summary>
    [Theory]
    [InlineData(-7)]
    [InlineData(2)]
    public void missionsOfAnotherDayMakeRoomForThoseOfToday(int days)
    {
        openDay();
        var road = app.get<QuestController>()!;
        long today = road.validUntil;
        List<LocalMission> missions = todays();
        // Moves the end of the missions by whole days: a week back, or two days ahead.
        missions.ForEach(mission => mission.generalInfo.validUntil += days * core.Timer.DAY_MS);

        app.get<ClientLocalMissions>()!.process(new FindLocalMissionsMsg { missions = missions }, 0);

        // The change has to be seen first. Waiting for today's value alone would succeed at once,
        // because the road still has it from the opening.
        app.waitFor(() => road.validUntil != today);
        app.waitFor(() => road.validUntil == today);
    }

    /// <summary>A late one, or none at all: the next opening asks again.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void theAnswerForAnotherRoadLeavesNoDeadRoad(bool isEmpty)
    {
        openDay();
        var road = app.get<QuestController>()!;

        // Hands the road the levels of a quest, or an empty list, in place of the missions of the
        // day.
        road.loadMissions(isEmpty ? [] : begun.missions);
        open(GameMovesProcedureMessage.openMenu("quest_road"));

        // The road must first be seen without a day; otherwise the end of the day left from the
        // first opening could satisfy the second wait.
        app.waitFor(() => road.validUntil == 0);
        app.waitFor(() => road.validUntil > 0);
    }

    /// <summary>
    /// Two presses with no wait between them must cost 50 once, not 100.
    /// </summary>
    [Fact]
    public void otherMissionsArePaidForOnce()
    {
        openDay();
        int before = coins;
        int old = todays()[0].generalInfo.missionId;

        OfflinePlayer.press("quest_road_menu", "request_missions_button");
        OfflinePlayer.press("quest_road_menu", "request_missions_button");

        // Any of three signs ends the wait: the old mission has left the pool, another one is
        // first in the list, or the coins have changed.
        app.waitFor(() => pool.findMission(old) == null || todays()[0].generalInfo.missionId != old || coins != before);
        Assert.Equal(before - 50, coins);
    }

    [Fact]
    public void aLockedQuestIsPaidForOnceAndThenWalked()
    {
        app.get<CoinManager>()!.grant(1000);
        open(GameMovesProcedureMessage.openMenu("quest_list"));
        // A quest that depends on another is the one that shows an unlock button.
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

    /// <summary>With the mouse: whoever drags walks, whoever taps an open level reads what it asks for; locked ones stay shut.</summary>
    [Fact]
    public void draggingWalksTheRoadAndATapOpensALevel()
    {
        openDay();
        var menu = app.get<QuestRoadMenu>()!;
        var camera = app.get<QuestCameraController>()!;
        Vector2 middle = new(Screen.width / 2f, Screen.height / 2f);

        // The drag begins on the card of an open level, yet it must only walk and not open that
        // level.
        play(() => Input.drag(placeOf(0), placeOf(0) - new Vector2(0, 100)));
        Assert.Equal(15, camera.currentDistance, 0.01);
        Assert.False(menu.isMenuBlockingDragProcedure());
        // At the rate of the first drag, where 100 pixels gave 15, this would be 45 back; the
        // camera stops at the start of the road.
        play(() => Input.drag(middle, middle + new Vector2(0, 300)));
        Assert.Equal(0, camera.currentDistance);

        // Level 1 is still locked, as nothing has been won on the road of the day.
        play(() => Input.tap(placeOf(1)));
        Assert.False(menu.isMenuBlockingDragProcedure());
        play(() => Input.tap(placeOf(0)));
        Assert.True(menu.isMenuBlockingDragProcedure());
    }

    [Fact]
    public void aChestIsEmptiedOnceAndThePlayerStaysBesideIt()
    {
        app.get<ActiveGame>()!.activeQuest = true;
        open(GameMovesProcedureMessage.openMenu("quest_road", begun.name));
        // Waits for the status of the last level too, so that the whole quest is known before the
        // next message names one of its levels.
        app.waitFor(() => pool.findAllQuestMissions(begun.name) is { Count: > 0 } levels && pool.findMissionStatus(levels[^1].generalInfo.missionId) != null);
        // as after winning the level with the chest
        app.get<InQueue>()!.post(GameMovesProcedureMessage.openMenu("quest_road", intParam1: pool.findAllQuestMissions(begun.name)[WON].generalInfo.missionId));
        int before = coins;
        // Numbers start at 0: five levels are won, so the chest belongs to number 4, and the level
        // opened above is number 5.
        SceneObject chest = Scene.findRoot(begun.prefab)!.find("chest" + (WON - 1))!;
        Vector2 front = placeOf(chest.find("base")!, new Vector3(0, 1, -1.4f));
        // In the first round the menu is closed without claiming and the coins stay in the chest;
        // in the second they are claimed and disappear.
        foreach (bool isClaimed in new[] { false, true })
        {
            play(() => Input.tap(front));
            app.waitFor(() => isOpen("coins_reward_menu"));
            OfflinePlayer.press("coins_reward_menu", isClaimed ? "claim_button" : "button_close");
            OfflinePlayer.press("coins_reward_menu", "button_close");
            app.waitFor(() => isOpen("quest_road_menu") && chest.find("coins")!.activeSelf != isClaimed);
            // placeOf waits until the camera rests, so an equal spot means that it has come back
            // to the chest.
            Assert.Equal(front, placeOf(chest.find("base")!, new Vector3(0, 1, -1.4f)));
        }
        app.waitFor(() => coins != before);
        // A tap on the emptied chest must open no menu and pay nothing more.
        play(() => Input.tap(front));
        Assert.Equal(before + begun.missions[WON - 1].generalInfo.treasure!.coins, coins);
        Assert.False(isOpen("coins_reward_menu"));
    }

    private void play(Action input)
    {
        input();
        app.waitFor(() => !Input.isPlaying);
    }

    /// <summary>
    /// The scene of a day is named after the last character of the id of its quest, so this works
    /// only on roads of the day.
    /// </summary>
    private Vector2 placeOf(int level) =>
        placeOf(Scene.findRoot("day_" + app.get<QuestController>()!.activeQuest!.id[^1])!.find("point" + level)!.find("card")!, Vector3.Zero);

    /// <summary>Where a point of the thing is seen, once the camera rests and it can be touched there.</summary>
    private Vector2 placeOf(SceneObject thing, Vector3 point)
    {
        // Each poll compares with the spot of the poll before; two equal ones in a row mean that
        // the camera rests. Clamp leaves a spot unchanged only inside the picture, and the pick
        // must hit the thing itself, with nothing in front of it.
        Vector2 place = default;
        app.waitFor(() =>
        {
            Vector2 before = place;
            Vector3 seen = Camera.main!.worldToScreen(thing.toWorld(point));
            place = new Vector2(seen.X, seen.Y);
            bool isInPicture = place == Vector2.Clamp(place, Vector2.Zero, new Vector2(Screen.width, Screen.height));
            return place == before && isInPicture && Picking.pick(Camera.main!, place) == thing;
        });
        return place;
    }

    /// <summary>
    /// The flag is set before the message, which names no quest. The road counts as ready when all
    /// eight missions are there and the last has its status, because startLevel needs a status too.
    /// </summary>
    private void openDay()
    {
        app.get<ActiveGame>()!.activeDailyMissions = true;
        open(GameMovesProcedureMessage.openMenu("quest_road"));
        app.waitFor(() => todays() is { Count: 8 } missions && pool.findMissionStatus(missions[7].generalInfo.missionId) != null);
    }

    private List<LocalMission> todays() => pool.findAllDailyMissions(app.get<GameConfigs>()!.gameTypes("crazy_eights"));

    private void startLevel(int missionId)
    {
        app.get<QuestRoadMenu>()!.activateStartMissionMenu(pool.findMission(missionId)!, pool.findMissionStatus(missionId)!);
        OfflinePlayer.press("quest_road_menu", "button_play");
    }

    /// <summary>
    /// A message for "quest_road" is finished when "quest_road_menu" is active; the other menus
    /// follow the same naming.
    /// </summary>
    private void open(GameMovesProcedureMessage menu)
    {
        app.get<InQueue>()!.post(menu);
        app.waitFor(() => isOpen(menu.menu + "_menu"));
    }

    private static bool isOpen(string menu) => OfflinePlayer.menu(menu).activeSelf;
}
