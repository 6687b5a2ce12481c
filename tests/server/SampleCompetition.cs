/*
 * Answers the race requests of a SamplePeer, which passes them on through the handlers that addTo
 * puts into its table. The scores are kept in memory, one array for everybody connected, and both
 * sync and post build their answer from it by filling in the request and sending it back.
 */
using core;
using crazyeights;

namespace tests;

/// <summary>A race, with the places of people who don't exist.</summary>
public class SampleCompetition(SamplePeer peer)
{
    private const int HOUR_MS = 3600000;
    private const string RACE = "sample race";

    /// <summary>
    /// Its length is also the number of levels. 0 means not yet played: sync lists the scores only
    /// up to the first 0, so 50, 0, 30 is told as 50 alone.
    /// </summary>
    private readonly int[] scores = new int[8];

    public void addTo(Dictionary<int, Action<Message, int>> requests)
    {
        requests[RaceSyncMsg.TYPE] = sync;
        requests[RacePostScoreMsg.TYPE] = post;
        // Taken without an answer; listed here so that the peer doesn't hand it on to the server's
        // own processing.
        requests[RaceClaimRewardMsg.TYPE] = (_, _) => { };
    }

    private void sync(Message request, int commId)
    {
        var news = (RaceSyncMsg)request;
        // Others get their request back as it came, without a race.
        if (!news.version.StartsWith("ce_"))
        {
            // the levels are all of Crazy Eights, which the other programs can't show
            peer.send(news, commId);
            return;
        }
        // The times are the same in every answer, so the race never comes nearer to its end. The
        // seats of the levels go 2, 3, 4 and round again.
        news.raceConfiguration = new RaceConfiguration
        {
            id = RACE, startsIn = -HOUR_MS, endsIn = 3 * HOUR_MS, rewardsAvailable = true, levelsVersion = 1, environment = "racing_city",
            levels = [.. scores.Select((_, level) => new RaceLevelInitialState
            {
                orderNum = level, gameType = "crazy_eights", numPlayers = 2 + level % 3, opponents = ["", "avatar_2", "avatar_5", "avatar_9"],
                settings = new CrazyEightsSettings(),
            })],
        };
        (news.raceScoresInfo, news.raceRewards, news.currentScores) = (places(commId), rewards(commId), [.. scores.TakeWhile(score => score > 0)]);
        peer.send(news, commId);
    }

    private void post(Message request, int commId)
    {
        var better = (RacePostScoreMsg)request;
        // A level outside the array changes no score, but is answered all the same.
        if (better.level >= 0 && better.level < scores.Length)
        {
            // Only a better score counts: 40 after 60 leaves 60.
            scores[better.level] = Math.Max(scores[better.level], better.score);
        }
        (better.raceScoresInfo, better.raceRewards) = (places(commId), rewards(commId));
        peer.send(better, commId);
    }

    private RaceScoresInfo places(int commId) => new()
    {
        myScore = own(commId), leaders = leaders(), myRankings = [.. leaders(), own(commId)],
    };

    private RaceCurrentRewards rewards(int commId) => new()
    {
        leaders = leaders(), rewards = [1500, 1000, 700, 500, 400, 300, 250, 200, 150, 120, 100, 80, 70, 50],
        myRewards = [new RaceUserReward { raceId = "last week", coins = 70, user = own(commId) }],
    };

    /// <summary>
    /// Fourth behind the three leaders, whatever the points are.
    /// </summary>
    private RaceUserRanking own(int commId) => new() { user = peer.user(commId), position = 4, points = scores.Sum() };

    /// <summary>
    /// Places 1 to 3 with 900, 800 and 700 points.
    /// </summary>
    private static List<RaceUserRanking> leaders() =>
        [.. SamplePeople.ALL[..3].Select((user, place) => new RaceUserRanking { user = user, position = place + 1, points = 900 - 100 * place })];
}
