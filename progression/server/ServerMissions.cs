/*
 * Takes each mission message from a player, looks up the mission it names and changes or reports
 * its state. Messages that touch tables or replace the daily set go to the helper without
 * LocalMission.LOCKER held, because the helper takes its own locks; the others run in
 * processWithoutTables under that lock. Rewards, treasures and completion times are saved at once.
 * An exception on the way becomes an error answer with the uuid of the request.
 */
namespace core;

/// <summary>Answers what a player asks and tells about missions. What concerns a mission that is gone is ignored.</summary>
public class ServerMissions(
    MessageSender sender, MissionPool missionPool, MissionProcessorHelper helper, QuestManager questManager,
    MissionPersistence missionPersistence, Timer timer)
{
    private static readonly Logger logger = new("ServerMissions");

    public void processMessage(MissionMsg msg, int commId)
    {
        try
        {
            process(msg, missionPool.mission(msg.missionId), commId);
        }
        catch (Exception exception)
        {
            // without an answer the client would wait for ever
            logger.e(exception);
            sender.sendMessage(new ResultMessage(ResultCode.ERROR, msg.uuid), commId);
        }
    }

    private void process(MissionMsg msg, LocalMission? mission, int senderId)
    {
        switch (msg)
        {
            // If the mission is gone, the guard fails and the message ends in
            // processWithoutTables, which ignores it.
            case JoinGameForMissionMsg or RestartMissionMsg when mission != null:
                helper.joinGameForMission(mission, senderId, secondTry: msg is RestartMissionMsg);
                // the new try has begun: what the last one reached is no longer shown
                lock (LocalMission.LOCKER)
                {
                    sender.sendMessage(new LocalMissionUpdateMsg(mission, msg is RestartMissionMsg), senderId);
                }
                break;
            case AcceptSecondTryMissionsMsg when mission != null:
                helper.acceptSecondTryProgressForUser(mission);
                break;
            case RequestNewDailyMissionsMsg { gameTypes: var gameTypes }:
                List<LocalMission> missions = helper.replaceDailyMissions(gameTypes);
                // Saved before the answer is sent, so if saving throws, the player gets the error
                // and not the new missions.
                save();
                lock (LocalMission.LOCKER)
                {
                    sender.sendMessage(new FindLocalMissionsMsg
                    {
                        questPrefix = LocalMission.DAILY_PREFIX, gameTypes = gameTypes, missions = missions,
                    }, senderId);
                }
                break;
            default:
                if (msg is FindLocalMissionsMsg { questPrefix: LocalMission.DAILY_PREFIX, gameTypes: var wanted })
                {
                    // nobody gets yesterday's in the first moment of a day
                    helper.renewDailyMissions(wanted, timer.localMills());
                }
                lock (LocalMission.LOCKER)
                {
                    // Marked before the message is worked on, so that a save() inside already
                    // finds the mission changed.
                    mission?.isSaved = false;
                    processWithoutTables(msg, mission, senderId);
                }
                break;
        }
    }

    private void processWithoutTables(MissionMsg msg, LocalMission? mission, int senderId)
    {
        switch (msg)
        {
            case FindLocalMissionsMsg request:
                // The request itself goes back as the answer, with its missions filled in.
                request.missions = missionPool.allMissions().FindAll(found => isWanted(found, request));
                sender.sendMessage(request, senderId);
                break;
            case RequestMissionResultsMsg request:
                // An empty list asks for all missions that still owe something. Ids that are
                // unknown give null and drop out in OfType.
                IEnumerable<LocalMission?> wanted = request.missions.Count > 0
                    ? request.missions.Select(missionPool.mission)
                    : missionPool.allMissions().Where(found => found.isOwed());
                foreach (LocalMission found in wanted.OfType<LocalMission>())
                {
                    sender.sendMessage(new LocalMissionUpdateMsg(found, isSecondTry: false), senderId);
                }
                break;
            case QuestsSummaryMsg request:
                request.summary = summaries();
                sender.sendMessage(request, senderId);
                break;
            case MergeMissionScoreMsg request:
                merge(request.missionScore);
                break;
            // Divides the switch: the cases above work without a mission, those below rely on it
            // not being null. A new case that needs the mission belongs below.
            case MissionMsg when mission == null:
                break;
            case ClaimRewardMissionMsg:
                mission.generalInfo.rewardGiven = true;
                save();
                break;
            case ClaimTreasureMissionMsg:
                if (mission.generalInfo.treasure is { } treasure)
                {
                    treasure.claimed = true;
                    save();
                    sender.sendMessage(new LocalMissionUpdateMsg(mission, isSecondTry: false), senderId);
                }
                break;
            case ExtendMissionMsg request:
                // Extensions add up: 5 and then 10 make 15.
                mission.missionConstraints.extension += request.extension;
                request.mission = mission;
                sender.sendMessage(request, senderId);
                break;
            case TimeCompletedMissionMsg request:
                mission.missionConstraints.completedIn(request.timeCompleted, request.secondTry);
                save();
                break;
            default:
                logger.e($"un-processable mission message '{msg.type}'");
                break;
        }
    }

    /// <summary>At once, with the coins that the player gets for it: a crash must not give or take any.</summary>
    private void save() => missionPersistence.persist(flushImmediately: true);

    /// <summary>
    /// A sync asks for completed quest levels and ignores prefix and games. Otherwise the prefix
    /// decides, and a daily mission must also be of a wanted game and either still last or be owed;
    /// one that ran out yesterday with its reward open is therefore still listed.
    /// </summary>
    private bool isWanted(LocalMission mission, FindLocalMissionsMsg request) => request.requestMissionsForSync
        ? mission.isQuest() && mission.completed(isSecondTry: false)
        : mission.generalInfo.questId.StartsWith(request.questPrefix, StringComparison.Ordinal)
            && (mission.isQuest()
                || (request.gameTypes.Contains(mission.gameInfo.gameType)
                    && (mission.generalInfo.lasts(timer.localMills()) || mission.isOwed())));

    private List<QuestSummary> summaries()
    {
        List<QuestSummary> all = [.. missionPool.allMissions().Where(mission => mission.isQuest())
            .GroupBy(level => level.generalInfo.questPrefix)
            .Select(levels => new QuestSummary
            {
                questName = levels.Key, totalLevels = levels.Count(),
                passedLevels = levels.Count(level => level.completed(isSecondTry: false)),
            })];
        // A second pass, because the quest that another depends on may stand later in the list.
        foreach (QuestSummary summary in all)
        {
            string? first = questManager.questConfig?.findQuestByName(summary.questName)?.dependsOn;
            // Without a configuration, a dependency or levels of that quest in the pool, Find
            // gives null and the quest counts as open.
            summary.isDependencyPassed = all.Find(other => other.questName == first)?.isPassed() ?? true;
        }
        return all;
    }

    /// <summary>Takes over what the player reached in a quest elsewhere; a level newly passed has given its treasure there.</summary>
    private void merge(MissionScoreMsg score)
    {
        // The score names the level by its quest id, not by the number that processMessage looks
        // up; that is why the level is marked as unsaved here as well.
        if (missionPool.missionByQuestId(score.missionId) is not { } level)
        {
            return;
        }
        // Read before the points are overwritten, as the last step needs to know whether the level
        // was passed by this merge.
        bool wasCompleted = level.completed(isSecondTry: false);
        level.isSaved = false;
        (level.missionConstraints.matchAttempts, level.missionConstraints.moveAttempts) = (score.matchAttempts, score.moveAttempts);
        foreach (MissionObjective objective in level.objectives)
        {
            // The other score replaces the local one even if it is lower: 7 points here and 3
            // there give 3, and an objective missing there gives 0.
            objective.points = score.objectives.Find(entry => entry.objectiveType == objective.objectiveType)?.points ?? 0;
        }
        // A level that was already passed here keeps its treasure as it is, claimed or not.
        if (!wasCompleted && level.completed(isSecondTry: false))
        {
            level.generalInfo.treasure?.claimed = true;
        }
    }
}
