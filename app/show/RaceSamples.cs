/*
 * Feeds the client an invented race by handing a RaceSyncMsg to RaceController, just as if it had
 * arrived from a server. Every path goes through tell, which makes up the leaders, levels, scores
 * and rewards and then lets the frames run. Afterwards play and finish tie the focused table to
 * that race, so they need a table that has been entered, and they read the race's id only once
 * tell has run.
 */
using client;
using core;

namespace app;

/// <summary>What a remote server would have told of its race.</summary>
public static class RaceSamples
{
    private const int SERVER = 1;
    /// <summary>
    /// The race began an hour ago, and by default ends in 10,799,000 ms, one second short of three
    /// hours.
    /// </summary>
    private const int HOUR_MS = 3600000;
    private const int LEVELS = 12;
    /// <summary>
    /// Counted from 0, so it is the sixth level; the others ask for 2, 3, 4 and 5 players in turn.
    /// </summary>
    private const int TEAM_LEVEL = 5;

    private static readonly (string name, string picture)[] PEOPLE =
        [("Amara", "avatar_5"), ("Wolfgang Amadeus von und zu Hohenstein", "character_3"), ("مريم", "avatar_9"), ("Theo", "avatar_2"), ("Mei", "avatar_7")];

    /// <param name="won">So many levels.</param>
    public static void tell(int won, string environment = "racing_city", bool hasRewards = true, int endsIn = 3 * HOUR_MS - 1000)
    {
        // Here place counts from 0 and rank gets it plus one: the first has 1400 points, the fifth
        // 880.
        List<RaceUserRanking> leaders = [.. PEOPLE.Select((person, place) => rank(place + 1, 1400 - 130 * place, person.name, person.picture))];
        QuickGame[] played = ShownTable.gamesOf(ShownClient.get<PlayableGame>());
        QuickGame ordinary = played[0];
        // Without a team game the ordinary one fills that level too.
        QuickGame unusual = played.FirstOrDefault(game => game.isForTeams) ?? ordinary;
        // Agrees with currentScores below: four levels won are four scores of 40, together 160.
        RaceUserRanking own = rank(17, won * 40, "", "avatar_1");
        ShownClient.get<RaceController>().process(new RaceSyncMsg
        {
            raceConfiguration =
            {
                id = $"race {environment} {won}", startsIn = -HOUR_MS, endsIn = endsIn, environment = environment,
                levels = [.. Enumerable.Range(0, LEVELS).Select(level => new RaceLevelInitialState
                {
                    gameType = (level == TEAM_LEVEL ? unusual : ordinary).gameType,
                    numPlayers = level == TEAM_LEVEL ? unusual.numPlayersFor(4) : ordinary.numPlayersFor(2 + level % 4),
                    opponents = ["", "character_2", "avatar_5", "avatar_9", "character_7"],
                })],
            },
            currentScores = [.. Enumerable.Repeat(40, won)],
            raceScoresInfo = { leaders = leaders, myScore = own },
            raceRewards =
            {
                leaders = leaders, rewards = [1500, 1000, 700, 500, 300, 200, 100, 50],
                myRewards = hasRewards ? [reward("spring", 500, 4, own), reward("summer", 70, 11, own)] : [],
            },
        }, SERVER);
        // This limit is shorter than the stillness settle waits for, so one shown second passes
        // whether or not anything moves.
        ShownClient.settle(longest: 1);
    }

    /// <summary>The start screen has no card for it.</summary>
    public static void tellInList()
    {
        CompanySamples.connect();
        tell(won: 4);
        ShownClient.get<IntroCardsConfig>().updateConfig(new ClientConfig
        {
            introConfig = new() { landscape = "quest,daily", portraitOffline = "quest,daily", portraitOnline = "friend" },
        });
    }

    /// <summary>The table in focus plays a level of a race that ends soon.</summary>
    public static void play()
    {
        tell(won: 4, endsIn: 599000);
        ClientModel table = ShownClient.get<ActiveGame>().clientModel!;
        (table.purpose, table.raceId, table.raceLevelNum) = (Purpose.RACE, ShownClient.get<RaceManager>().findRace()!.id, 4);
    }

    /// <summary>The table in focus has played a level.</summary>
    public static void finish(int points)
    {
        // Five scores are told. Counted from 0, level 4 is the last one won and level 5 the first
        // without a score, so zero points or fewer end on the latter.
        tell(won: 5);
        ClientModel table = ShownClient.get<ActiveGame>().clientModel!;
        RaceLocalScores scores = ShownClient.get<RaceManager>().raceScores();
        (table.purpose, table.raceId, table.raceLevelNum) = (Purpose.RACE, scores.raceId, points > 0 ? 4 : 5);
        Array.Fill(table.status!.result.totalPoints, points);
        ShownClient.get<RaceFinishedMenu>().finished(new FinishedGame(table, isWatched: true, isWon: points > 0, place: 0));
    }

    private static RaceUserReward reward(string raceId, int coins, int place, RaceUserRanking own) =>
        new() { raceId = raceId, coins = coins, user = new() { user = own.user, position = place, points = 300 } };

    /// <summary>
    /// Frames run from 1 to 20: place 17 gets 18, place 20 gets 1.
    /// </summary>
    private static RaceUserRanking rank(int place, int points, string name, string picture) =>
        new() { position = place, points = points, user = new ClientUser { name = name, imageId = picture, frame = $"{place % 20 + 1}" } };
}
