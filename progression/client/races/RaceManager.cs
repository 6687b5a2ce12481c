using core;
using engine;

namespace client;

/// <summary>
/// The race that the remote server holds, with the player's best score in each level, the ranking and the rewards. All of it is
/// stored; the server is asked at the start and then from time to time. Main thread only.
/// </summary>
public class RaceManager(
    RaceStorage storage, OnlineConnectionManager onlineConnectionManager, ClientSender sender, UserInfoStorage userInfoStorage, GameConfig edition,
    CoinManager coinManager, InQueue inQueue, Timer timer) : FixedTickListener
{
    private const int CHECK_INTERVAL_MS = 1200000;
    private const int KEEP_CONNECTION_SECONDS = 10;
    private const int MOST_CLAIMED = 20;
    private const string SCENERY = "racing_city";

    private long? lastSync;

    /// <summary>False while the last exchange with the server has failed: what is shown may be old.</summary>
    public bool isInSync { get; private set; } = true;

    /// <summary>An answer with the race may still come.</summary>
    public bool isAsking { get; private set; }

    public RaceConfiguration? findRace() => storage.race;
    public RaceLocalScores raceScores() => storage.raceScores ?? new RaceLocalScores();
    public RaceScoresInfo raceRankings() => storage.raceRankings ?? new RaceScoresInfo();
    public RaceCurrentRewards raceRewards() => storage.raceRewards ?? new RaceCurrentRewards();

    /// <summary>What the player has won and not yet taken, once for each race.</summary>
    public List<RaceUserReward> unclaimedRewards()
    {
        string[] claimed = storage.claimedRewards;
        return [.. raceRewards().myRewards
            .Where(reward => reward.coins > 0 && RaceStorage.canRemember(reward.raceId) && !claimed.Contains(reward.raceId)).DistinctBy(reward => reward.raceId)];
    }

    public void fixedTick() => checkForSync();

    /// <param name="silent">Otherwise the player sees that the program connects.</param>
    public void sendSync(bool silent)
    {
        RaceSyncMsg question = new() { clientId = userInfoStorage.uuid, version = edition.version() };
        if (findRace() is { } race)
        {
            (question.currentRaceId, question.currentRaceLevelsVersion, question.currentScores) = (race.id, race.levelsVersion, raceScores().scorePoints());
        }
        isAsking = true;
        sendRaceMsg(question, silent);
    }

    /// <summary>There is no server, or it is silent.</summary>
    public void unanswered()
    {
        isInSync = isAsking = false;
        inQueue.post(GameMovesProcedureMessage.updateMenus());
    }

    public void processSync(RaceSyncMsg answer)
    {
        isAsking = false;
        if (answer.raceConfiguration is { id.Length: > 0, levels.Count: > 0 } race)
        {
            long now = timer.millis();
            (race.startsAt, race.endsAt) = (now + race.startsIn, now + race.endsIn);
            saveRace(race, answer.currentScores);
        }
        processRankings(answer.raceScoresInfo, answer.raceRewards);
    }

    public void processRankings(RaceScoresInfo rankings, RaceCurrentRewards rewards)
    {
        (storage.raceRankings, storage.raceRewards) = (rankings, rewards);
        isInSync = true;
        inQueue.post(GameMovesProcedureMessage.updateMenus());
    }

    /// <summary>Records a try. False when the level belongs to a race that is over.</summary>
    public bool processLevelScore(string raceId, int level, int score)
    {
        RaceLocalScores scores = raceScores();
        if (scores.raceId != raceId || level < 0 || level >= scores.scores.Count)
        {
            Log.warning("race score missmatch");
            return false;
        }
        RaceLevelLocalScore best = scores.scores[level];
        // whoever loses at his first try begins again for nothing
        best.attempts += score > 0 || best.score > 0 ? 1 : 0;
        if (best.score < score)
        {
            best.score = score;
            sendRaceMsg(new RacePostScoreMsg
            {
                clientId = userInfoStorage.uuid, version = edition.version(), raceId = raceId, level = level, score = score,
            }, silent: true);
        }
        storage.raceScores = scores;
        return true;
    }

    /// <summary>The coins are the player's from now on, and owed until they have flown to him. 0 when he has had them before.</summary>
    public int claimReward(string raceId)
    {
        if (unclaimedRewards().Find(reward => reward.raceId == raceId) is not { } reward)
        {
            return 0;
        }
        List<string> claimed = [.. storage.claimedRewards, raceId];
        string[] offered = [.. raceRewards().myRewards.Select(each => each.raceId)];
        // the oldest are forgotten, but never one that the server still offers
        while (claimed.Count > MOST_CLAIMED && claimed.Find(id => !offered.Contains(id)) is { } old)
        {
            claimed.Remove(old);
        }
        coinManager.owe(reward.coins);
        storage.claimedRewards = [.. claimed];
        sendRaceMsg(new RaceClaimRewardMsg { clientId = userInfoStorage.uuid, version = edition.version(), raceId = raceId }, silent: true);
        return reward.coins;
    }

    private void checkForSync()
    {
        long now = timer.steadyMillis();
        if (lastSync != null && lastSync + CHECK_INTERVAL_MS >= now)
        {
            return;
        }
        lastSync = now;
        if (onlineConnectionManager.isConfigured)
        {
            sendSync(silent: true);
        }
    }

    private void sendRaceMsg(RaceMsg message, bool silent) => onlineConnectionManager.connect(silent, KEEP_CONNECTION_SECONDS,
        () => sender.sendMessage(message, onlineConnectionManager.currentConnectedServerId), unanswered);

    /// <summary>The player keeps his scores in a race that he knows; the server may know better ones.</summary>
    private void saveRace(RaceConfiguration race, List<int> serverScores)
    {
        // a newer server may have roads that this program lacks
        race.environment = Resources.hasTexture("menu/quest/" + race.environment) ? race.environment : SCENERY;
        RaceLocalScores scores = raceScores();
        scores = scores.raceId == race.id ? scores : new RaceLocalScores { raceId = race.id };
        for (int level = 0; level < race.levels.Count; level++)
        {
            race.levels[level].orderNum = level;
            if (level == scores.scores.Count)
            {
                scores.scores.Add(new RaceLevelLocalScore { levelOrderNum = level });
            }
            RaceLevelLocalScore own = scores.scores[level];
            if (serverScores.ElementAtOrDefault(level) is var known && known > own.score)
            {
                (own.score, own.attempts) = (known, Math.Max(1, own.attempts));
            }
        }
        (storage.race, storage.raceScores) = (race, scores);
    }
}
