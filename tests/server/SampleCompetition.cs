using core;
using crazyeights;

namespace tests;

/// <summary>Tournaments and a race, with the places of people who don't exist.</summary>
public class SampleCompetition(SamplePeer peer)
{
    private const int HOUR_MS = 3600000;
    private const string RACE = "sample race";

    private static readonly (int id, int type, string gameType, int endsIn)[] TOURNAMENTS =
        [(1, 300, "crazy_eights", HOUR_MS), (2, 401, "crazy_2vs2", 2 * HOUR_MS), (3, 302, "crazy_eights", HOUR_MS / 12), (4, 301, "crazy_eights", -HOUR_MS)];

    private readonly int[] scores = new int[8];

    public void addTo(Dictionary<int, Action<Message, int>> requests)
    {
        requests[FindTournamentsMsg.TYPE] = listTournaments;
        requests[RequestMissionResultsMsg.TYPE] = tellResults;
        requests[TournamentRankingMsg.TYPE] = tellRanking;
        requests[RaceSyncMsg.TYPE] = sync;
        requests[RacePostScoreMsg.TYPE] = post;
        requests[RaceClaimRewardMsg.TYPE] = (_, _) => { };
    }

    private void listTournaments(Message request, int commId)
    {
        ((FindTournamentsMsg)request).tournaments = [.. TOURNAMENTS.Select(tournament => new TournamentState
        {
            tournamentId = tournament.id, tournamentType = tournament.type, gameType = tournament.gameType, numPlayers = 4,
            expiresIn = tournament.endsIn, parameters = ["3"],
        })];
        peer.send(request, commId);
    }

    private void tellResults(Message request, int commId)
    {
        foreach (int id in ((RequestMissionResultsMsg)request).missions)
        {
            peer.send(new TournamentResultUpdateMsg
            {
                missionId = id, tournamentPosition = new() { totalPoints = 340, position = 12 }, rewardCoins = id == 4 ? 40 : 0,
            }, commId);
            peer.send(new TournamentLeadersMsg { missionId = id, leaders = [.. SamplePeople.ALL[..3].Select(rank)] }, commId);
        }
    }

    private void tellRanking(Message request, int commId)
    {
        ((TournamentRankingMsg)request).ranking = [.. SamplePeople.ALL[..^1].Append(peer.user(commId)).Select(rank)];
        peer.send(request, commId);
    }

    private static TournamentUserStatus rank(ClientUser user, int place) =>
        new() { userUUID = user.uuid, user = user, missionPosition = new() { totalPoints = 900 - 70 * place, position = place + 1 } };

    private void sync(Message request, int commId)
    {
        var news = (RaceSyncMsg)request;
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
        if (better.level >= 0 && better.level < scores.Length)
        {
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
        leaders = leaders(), rewards = [500, 200, 70], myRewards = [new RaceUserReward { raceId = "last week", coins = 70, user = own(commId) }],
    };

    private RaceUserRanking own(int commId) => new() { user = peer.user(commId), position = 4, points = scores.Sum() };

    private static List<RaceUserRanking> leaders() =>
        [.. SamplePeople.ALL[..3].Select((user, place) => new RaceUserRanking { user = user, position = place + 1, points = 900 - 100 * place })];
}
