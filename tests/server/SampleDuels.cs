using core;

namespace tests;

/// <summary>Duels against the computer: a game at a table of its own, and its prize.</summary>
public class SampleDuels(SamplePeer peer)
{
    private const int LOOKING_MS = 200;

    private static readonly DuelClub[] CLUBS =
    [
        club(1, 0, "crazy_eights", 10, [30, 10]), club(2, 0, "crazy_2vs2", 10, [20]),
        club(3, 900, "crazy_eights", 20, [60, 20]), club(4, 1100, "crazy_2vs2", 30, [60]),
        club(5, 1300, "crazy_eights", 50, [150, 50]), club(6, 1500, "crazy_eights", 100, [300, 100]),
        club(7, 1900, "crazy_eights", 200, [600, 200]),
    ];

    private int lastDuel;

    public void addTo(Dictionary<int, Action<Message, int>> requests)
    {
        requests[FindDuelClubsMsg.TYPE] = (request, user) =>
        {
            ((FindDuelClubsMsg)request).clubs = [.. CLUBS];
            peer.send(request, user);
        };
        requests[JoinClubDuelMsg.TYPE] = (request, user) =>
        {
            if (Array.Find(CLUBS, club => club.id == ((JoinClubDuelMsg)request).clubId) is { } club)
            {
                new Thread(() => hold(club, user)) { IsBackground = true }.Start();
            }
        };
        requests[ExitDuelMsg.TYPE] = (_, _) => { };
    }

    private static DuelClub club(int id, int rating, string gameType, int fee, List<int> rewards) => new()
    {
        id = id, ratingFrom = rating, ratingTo = rating + 400, gameType = gameType, numPlayers = 4, numUsers = 4, entryFee = fee, rewards = rewards,
        teamMode = gameType == "crazy_2vs2" ? "2vs2" : "solo",
    };

    private void hold(DuelClub club, int commId)
    {
        int duel = Interlocked.Increment(ref lastDuel);
        List<ClientUser> users = [peer.user(commId), .. SamplePeople.ALL[1..club.numUsers]];
        for (int found = 1; found <= club.numUsers; found++)
        {
            peer.send(new MatchedUsersDuelMsg { duelId = duel, users = users[..found] }, commId);
            Thread.Sleep(peer.matchingMillis);
        }
        CardServerGame table = peer.games.createFixedGame(club.gameType, "", club.numPlayers, ServerGameLifecycleParams.ON_REQUEST)!;
        int room = table.model.id;
        peer.play(new JoinMove { gameId = room, duelId = duel }, commId);
        peer.play(new SeatOnPlaceMove { gameId = room }, commId);
        peer.play(new StartGameMove(room), commId);
        while (table.model.status().gameStatus != CardStatus.FINISHED)
        {
            if (peer.games.findGame(room) == null)
            {
                return;
            }
            Thread.Sleep(LOOKING_MS);
        }
        peer.send(new DuelWinnerMsg { duelId = duel, winners = rank(club, users, table.model.status().result.lastGamePoints) }, commId);
    }

    private static List<DuelWinner> rank(DuelClub club, List<ClientUser> users, int[] points)
    {
        bool hasTeams = club.teamMode != "solo";
        return [.. users.Select((user, seat) =>
        {
            int own = points[hasTeams ? seat % 2 : seat];
            int position = points.Take(hasTeams ? 2 : users.Count).Count(other => other > own);
            return new DuelWinner
            {
                userUUID = user.uuid, index = seat, position = position, points = own, reward = club.rewards.ElementAtOrDefault(position),
                newRating = user.rating + (position == 0 ? 15 : -5),
            };
        })];
    }
}
