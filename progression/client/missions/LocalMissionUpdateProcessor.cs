using core;

namespace client;

/// <summary>
/// Keeps the client's missions as the local server tells them, opens the levels of a road one after the other, and ends a
/// mission that is won. Main thread only.
/// </summary>
public class LocalMissionUpdateProcessor(
    ClientLocalMissionPool localMissionPool, LocalMissionCalculators calculators, LocalMissionRewards missionRewards, GameConfigs games,
    ActiveGame activeGame, MenuManager menuManager, CoinManager coinManager, ClientSender sender, SyncMsgProcessor accountSync,
    GameNotifications gameNotifications, UiMessages uiMessages, IEnumerable<MissionWatcher> watchers)
{
    private const int NONE = -1;
    private const long SECOND_MS = 1000;

    /// <summary>Who has come so far is glad of a reminder.</summary>
    private const int FIRST_TO_REMIND_OF = 6;

    private const string QUEST_RESULT = "quest_finished_menu";
    private const string DAILY_RESULT = "daily_mission_completed_menu";

    public void processFindMissions(FindLocalMissionsMsg found)
    {
        if (found.requestMissionsForSync)
        {
            accountSync.missionsFound(found.missions);
            return;
        }
        found.missions.ForEach(missionRewards.fillTreasure);
        found.missions.ForEach(missionRewards.remember);
        localMissionPool.addMissions(found.missions);
        // another day's road is gone, but it may still owe the player something
        List<LocalMission> shown = found.missions.FindAll(mission => !(missionRewards.isOver(mission) && mission.isOwed()));
        credit(found.missions.Except(shown).Sum(missionRewards.claim));
        forWatchers(watcher => watcher.loadMissions(shown));
        shown.ForEach(mission => processUpdateResult(mission, isSecondTry: false));
    }

    /// <summary>The player has bought more attempts and plays on.</summary>
    public void processExtension(LocalMission mission, bool isSecondTry)
    {
        menuManager.activate("in_game");
        if (mission.missionConstraints.hasTimeLimit())
        {
            activeGame.guiModel?.timer.start();
        }
        processUpdateResult(mission, isSecondTry);
    }

    public void processUpdateResult(LocalMission mission, bool isSecondTry)
    {
        int id = mission.generalInfo.missionId;
        missionRewards.fillTreasure(mission);
        missionRewards.remember(mission);
        localMissionPool.addMission(mission);
        if (!isSecondTry && isPlayed(id) && localMissionPool.findMissionStatus(id)?.secondTry == true)
        {
            // how the try before has ended, told at the table of the next one; the road asks for it again
            return;
        }
        // nobody may have listened when the table told of a better try
        isSecondTry |= !isPlayed(id) && mission.completed(isSecondTry: true) && isSecondTryBetter(mission);
        LocalMissionStatus? old = localMissionPool.findMissionStatus(id);
        LocalMissionStatus status = calculators.processResult(mission, isSecondTry);
        int next = openRoad(status);
        localMissionPool.addMissionStatus(status);
        forWatchers(watcher => watcher.processMissionData(status));

        // also when nobody looks: the player may have left, or the program ended, between the last card and the result
        bool counts = !isSecondTry || (status.completed && isSecondTryBetter(mission));
        if (isSecondTry && counts)
        {
            sender.sendMessage(new AcceptSecondTryMissionsMsg { missionId = id }, ClientSender.LOCAL_SERVER);
        }
        int coins = status.completed && mission.generalInfo.isStartedOnce ? missionRewards.claim(mission) : 0;
        if (!isPlayed(id))
        {
            credit(coins);
            if (isSecondTry && status.completed)
            {
                // the road shows what counts
                sender.sendMessage(new RequestMissionResultsMsg { missions = [id] }, ClientSender.LOCAL_SERVER);
            }
            return;
        }
        bool isSameTry = old?.secondTry == isSecondTry;
        if (status.completed && isSameTry && !old!.completed)
        {
            won(new FinishedMission(status, isWon: true, next, coins), counts);
        }
        else if (status.failed && mission.isQuest() && !(isSameTry && old!.failed))
        {
            finished(new FinishedMission(status, isWon: false, next, coins: 0));
        }
    }

    /// <summary>Coins that no result shows.</summary>
    private void credit(int coins)
    {
        coinManager.settle();
        if (coins > 0)
        {
            uiMessages.show(Loc.t("message.coins_granted", coins));
        }
    }

    /// <summary>A level can be played when the one before is won, and is seen when that one can be played. Gives the next level.</summary>
    private int openRoad(LocalMissionStatus status)
    {
        List<string> gameTypes = games.gameTypes(status.mission.gameInfo.gameType);
        if (status.completed || localMissionPool.isFirstMission(status.missionId))
        {
            status.isLocked = status.isHidden = false;
        }
        if (localMissionPool.findPrevMissionStatus(status.missionId, gameTypes) is { } previous)
        {
            reveal(previous, status);
            bool isNear = localMissionPool.findPrevMissionStatus(previous.missionId, gameTypes) is { } beforePrevious
                && (beforePrevious.completed || !previous.isLocked);
            status.isHidden &= !isNear;
        }
        if (localMissionPool.findNextMissionStatus(status.missionId, gameTypes) is not { } next)
        {
            return NONE;
        }
        reveal(status, next);
        forWatchers(watcher => watcher.processMissionData(next));
        if (status.completed && localMissionPool.findNextMissionStatus(next.missionId, gameTypes) is { } afterNext)
        {
            afterNext.isHidden = false;
            forWatchers(watcher => watcher.processMissionData(afterNext));
        }
        return next.missionId;
    }

    private static void reveal(LocalMissionStatus level, LocalMissionStatus next)
    {
        next.isLocked &= !level.completed;
        next.isHidden &= !level.completed && level.isLocked;
    }

    /// <summary>Its table is in focus, whatever lies over it.</summary>
    private bool isPlayed(int missionId) =>
        activeGame.missionId == missionId && menuManager.primaryMenu is "in_game" or QUEST_RESULT or DAILY_RESULT;

    private bool isSecondTryBetter(LocalMission mission) =>
        calculators.processResult(mission, secondTry: false).stars < calculators.processResult(mission, secondTry: true).stars;

    /// <param name="counts">It is the mission's result now, so its time is, too.</param>
    private void won(FinishedMission result, bool counts)
    {
        finished(result);
        LocalMission mission = result.status.mission;
        bool secondTry = result.status.secondTry;
        sender.sendMessage(new StopGameMove { gameId = activeGame.gameId }, ClientSender.LOCAL_SERVER);
        sender.sendMessage(new TimeCompletedMissionMsg
        {
            missionId = result.status.missionId, secondTry = !counts,
            timeCompleted = activeGame.guiModel?.timer.elapsedSeconds ?? 0,
        }, ClientSender.LOCAL_SERVER);
        if (mission.isQuest())
        {
            accountSync.missionPassed(mission, secondTry);
            if (mission.generalInfo.questOrderNumber >= FIRST_TO_REMIND_OF)
            {
                gameNotifications.passedQuestLevel(mission.generalInfo.questPrefab, mission.generalInfo.questOrderNumber + 1);
            }
        }
    }

    private void finished(FinishedMission result)
    {
        // it ran on below whatever lay over the table; who buys more time gets all of it
        MissionConstraints limits = result.status.mission.missionConstraints;
        activeGame.guiModel?.timer.stop(limits.hasTimeLimit() ? limits.timeLimitWithExtension() * SECOND_MS + 1 : long.MaxValue);
        menuManager.activate(result.status.mission.isQuest() ? QUEST_RESULT : DAILY_RESULT);
        forWatchers(watcher => watcher.missionFinished(result));
    }

    private void forWatchers(Action<MissionWatcher> tell)
    {
        foreach (MissionWatcher watcher in watchers)
        {
            tell(watcher);
        }
    }
}
