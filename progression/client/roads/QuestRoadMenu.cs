using core;
using engine;

namespace client;

/// <summary>
/// Over the road of a day's missions or of a quest: starts levels, opens chests, and gives a present to whoever has spent all
/// his coins here.
/// </summary>
public class QuestRoadMenu(
    InQueue inQueue, MissionTable missionTable, CoinPayment coinPayment, CoinStatus coinStatus, ExtraPresentBox presentBox,
    CoinsRewardMenu coinsRewardMenu, ClientLocalMissionPool localMissionPool, LocalMissionRewards missionRewards, QuestController questController,
    RoadMenuHandler roadMenuHandler, MissionEntry missionEntry, ActiveGame activeGame, SpinnerManager spinnerManager, Timer timer)
    : Menu("quest_road", "quest_road_menu"), FixedTickListener
{
    private const int NONE = -1;

    /// <summary>Instead of the level that is offered: the road is still as it was.</summary>
    private const int STAY = -2;

    /// <summary>In an upright window a chest is only seen from a little farther back.</summary>
    private const float CHEST_STEPS = 200;

    /// <summary>The spinner of no message.</summary>
    private const int SPINNER = -1;
    private const int SPINNER_SECONDS = 5;

    /// <summary>The spinner shall be seen before the road is built.</summary>
    private const float OPENING_SECONDS = 0.1f;

    private StartMissionPanel startMissionMenu = null!;
    private string? lastOpenedQuest;
    private int offeredMission = NONE;
    private bool isLoaded;

    /// <summary>A level begins, and the road lies there until its table comes: what is touched now would call the player back.</summary>
    private bool isLeaving;

    public override bool isPrimary => true;
    public override bool? menuMusic => true;

    /// <summary>Today's road is the one that is opened most.</summary>
    public override IEnumerable<string> slowPictures =>
        new[] { "land", "shade" }.Select(part => $"quest/pictures/mission_day_{(int)today}/{part}");

    private DayOfWeek today => DateTimeOffset.FromUnixTimeMilliseconds(timer.localMills()).DayOfWeek;

    public override void initialize()
    {
        base.initialize();
        startMissionMenu = new StartMissionPanel(root, closeStartMenu);
        presentBox.initialize(root, "quest", () => questController.coinsRequiredForLastLevel);
        onClick("back_button", back);
        coinStatus.initialize(root);
        roadMenuHandler.initialize(root);
    }

    public override void localize()
    {
        startMissionMenu.localize();
        roadMenuHandler.localize();
    }

    public override void update()
    {
        roadMenuHandler.refreshPricing();
        presentBox.update();
    }

    /// <summary>The road of today, the quest that is named, or the road of last time; then the level that is offered next.</summary>
    protected override void opened(GameMovesProcedureMessage request)
    {
        isLeaving = false;
        if (request.intParam1 == STAY)
        {
            update();
            questController.setActive(true);
            return;
        }
        offeredMission = request.intParam1;
        lastOpenedQuest = request.item ?? (activeGame.activeDailyMissions ? QuestController.dailyRoad(today) : lastOpenedQuest);
        if (lastOpenedQuest == null || !questController.isThere(lastOpenedQuest))
        {
            inQueue.post(GameMovesProcedureMessage.openMenu("quest_list"));
            return;
        }
        update();
        activateQuestRoadMenu(lastOpenedQuest);
    }

    protected override void closed()
    {
        questController.setActive(false);
        spinnerManager.stop(SPINNER);
    }

    public bool isMenuBlockingDragProcedure() => startMissionMenu.isOpen || isLeaving;

    /// <summary>For a level that the player has tapped.</summary>
    public void activateStartMissionMenu(LocalMission mission, LocalMissionStatus status)
    {
        int entryFee = missionEntry.coinsFor(mission);
        if (!status.supportsStartMissionMenu)
        {
            start(status);
            return;
        }
        questController.canMove = false;
        roadMenuHandler.setActive(false);
        startMissionMenu.open(status, entryFee, () => chargeAndStartMission(status, entryFee));
        // it is something to read while the road is being made
        spinnerManager.stop(SPINNER);
    }

    /// <summary>Its coins are handed out over the road, to which the player returns as he left it.</summary>
    public void openChest(LocalMissionStatus status)
    {
        coinsRewardMenu.setCoins("road_treasure", status.treasureCoins, () => missionRewards.claimTreasure(status.mission),
            () => inQueue.post(GameMovesProcedureMessage.openMenu(name, questController.activeQuest!.id, STAY)));
        inQueue.post(GameMovesProcedureMessage.openMenu(coinsRewardMenu.name));
    }

    public void fixedTick()
    {
        if (!isOpen)
        {
            return;
        }
        roadMenuHandler.fixedTick();
        if (isLoaded && questController.isShown)
        {
            spinnerManager.stop(SPINNER);
        }
    }

    private void activateQuestRoadMenu(string questName)
    {
        closeStartMenu();
        roadMenuHandler.setTimer(0);
        isLoaded = false;
        bool isBuilt = questController.activeQuest?.id == questName;
        if (!isBuilt || !questController.isShown)
        {
            spinnerManager.startWhile(SPINNER, Loc.t("spinner.loading_quest"), SPINNER_SECONDS,
                () => isOpen && !startMissionMenu.isOpen && Workshop.isBusy && !questController.isShown);
        }
        if (isBuilt)
        {
            // the table from which the player comes is gone already
            activateQuestRoad(questName);
            return;
        }
        Tweens.delayedCall(OPENING_SECONDS, () =>
        {
            // the player may have gone on meanwhile
            if (isOpen && questName == lastOpenedQuest)
            {
                activateQuestRoad(questName);
            }
        });
    }

    private void activateQuestRoad(string questName)
    {
        questController.openQuest(questName, presentBox.update, loadFinished);
        roadMenuHandler.setTimer(questController.validUntil);
        questController.setActive(true);
    }

    /// <summary>The levels have come, or others have taken their place.</summary>
    private void loadFinished()
    {
        isLoaded = true;
        roadMenuHandler.setTimer(questController.validUntil);
        presentBox.update();
        (int mission, offeredMission) = (offeredMission, NONE);
        activateStartMissionMenuAfterMissionPassed(mission);
    }

    /// <summary>The level after the one that was won; first the player should see and take the chest beside that one.</summary>
    private void activateStartMissionMenuAfterMissionPassed(int missionId)
    {
        if (localMissionPool.findMissionStatus(missionId) is not { isLocked: false } status)
        {
            return;
        }
        if (localMissionPool.findPrevMissionStatus(missionId, []) is { treasureTaken: false, treasureCoins: > 0 } won)
        {
            questController.lookAtLevel(won.mission.generalInfo.questOrderNumber);
            questController.addCameraDistance(isPortrait ? -CHEST_STEPS : 0);
            return;
        }
        questController.positionToLevel(status.mission.generalInfo.questOrderNumber);
        if (status.supportsStartMissionMenu)
        {
            activateStartMissionMenu(status.mission, status);
        }
    }

    private void closeStartMenu()
    {
        startMissionMenu.close();
        questController.canMove = true;
        roadMenuHandler.setActive(true);
    }

    private void back()
    {
        inQueue.post(GameMovesProcedureMessage.openMenu(activeGame.activeDailyMissions ? "intro" : "quest_list"));
    }

    private void chargeAndStartMission(LocalMissionStatus status, int entryFee)
    {
        bool isQuest = status.mission.isQuest();
        if (!isQuest && !status.mission.generalInfo.lasts(timer.localMills()))
        {
            // the day changed while the player read; the countdown, seen again, brings the new ones
            closeStartMenu();
            return;
        }
        if (entryFee > 0)
        {
            if (!coinPayment.pay(isQuest ? "start_quest_level" : "start_daily_mission", entryFee))
            {
                return;
            }
            presentBox.coinsSpent(entryFee);
        }
        start(status);
    }

    private void start(LocalMissionStatus status)
    {
        // a second press must not start a second table
        isLeaving = true;
        startMissionMenu.close();
        questController.canMove = true;
        missionTable.open(status.missionId);
    }
}
