/*
 * Runs duels for a SamplePeer, from the list of clubs to the prizes. The first to enter a club
 * opens a waiting list and a thread of its own, hold, and those who come in time are added to the
 * same list. hold announces the opponents one by one, closes the list, makes a table, seats the
 * players and waits for the end of the game before it sends everybody his result. The lists are
 * shared between the threads of requests and of duels, and are changed only under the lock on
 * waiting.
 */
using core;
using zorvane;

namespace tests;

/// <summary>
/// Duels: a game at a table of its own, and its prize. Whoever enters the same club while others are being looked for plays
/// against them, the rest is the computer's.
/// </summary>
public class SampleDuels(SamplePeer peer)
{
    private const int LOOKING_MS = 200;

    private static readonly DuelClub[] CLUBS =
    [
        club(1, 0, "crazy_eights", 10, [30, 10]), club(2, 0, "crazy_2vs2", 10, [20]),
        club(3, 900, "crazy_eights", 20, [60, 20]), club(4, 1100, "crazy_2vs2", 30, [60]),
        club(5, 1300, "crazy_eights", 50, [150, 50]), club(6, 1500, "crazy_eights", 100, [300, 100]),
        club(7, 1900, "crazy_eights", 200, [600, 200]), club(8, 0, "spades", 10, [30, 10]),
        club(11, 0, "spades", 10, [20], teamMode: "2vs2"), club(12, 0, "septica", 10, [20], users: 2, seats: 2),
        club(9, 0, ZorvaneModelConfig.TYPE, 10, [20], users: 2, seats: 1), club(10, 1100, ZorvaneModelConfig.TYPE, 50, [100], users: 2, seats: 1),
    ];

    /// <summary>Who has entered, by the club, until the game begins. Guards itself.</summary>
    private readonly Dictionary<int, List<int>> waiting = [];

    /// <summary>
    /// Counted with Interlocked, since the threads of several clubs may begin a duel at once; the
    /// first is 1.
    /// </summary>
    private int lastDuel;

    public void addTo(Dictionary<int, Action<Message, int>> requests)
    {
        requests[FindDuelClubsMsg.TYPE] = (request, user) =>
        {
            var question = (FindDuelClubsMsg)request;
            question.clubs = [.. CLUBS.Where(club => question.gameTypes.Contains(club.gameType))];
            peer.send(question, user);
        };
        requests[JoinClubDuelMsg.TYPE] = (request, user) =>
        {
            // An unknown club gets no answer.
            if (Array.Find(CLUBS, club => club.id == ((JoinClubDuelMsg)request).clubId) is { } club)
            {
                enter(club, user);
            }
        };
        // Taken without an answer; whoever has entered stays on the list.
        requests[ExitDuelMsg.TYPE] = (_, _) => { };
    }

    /// <summary>
    /// The rating spans 400 points, so 900 gives 900 to 1300. Without a teamMode only crazy_2vs2 is
    /// played in teams, which is why the spades club for pairs has to name it.
    /// </summary>
    private static DuelClub club(int id, int rating, string gameType, int fee, List<int> rewards, int users = 4, int seats = 4, string? teamMode = null) => new()
    {
        id = id, ratingFrom = rating, ratingTo = rating + 400, gameType = gameType, numPlayers = seats, numUsers = users, entryFee = fee, rewards = rewards,
        teamMode = teamMode ?? (gameType == "crazy_2vs2" ? "2vs2" : "solo"),
    };

    private void enter(DuelClub club, int commId)
    {
        lock (waiting)
        {
            // Seats are the limit, not users: a club with one seat and two users never puts a
            // second person into the same duel, but gives him a new one.
            if (waiting.TryGetValue(club.id, out List<int>? players) && players.Count < club.numPlayers)
            {
                players.Add(commId);
                return;
            }
            // Takes the place of a full list, which its own thread still holds and plays to the
            // end.
            waiting[club.id] = players = [commId];
            // hold sleeps and waits for a whole game, which must not stop the thread that reads
            // the requests.
            new Thread(() => hold(club, players)) { IsBackground = true }.Start();
        }
    }

    private void hold(DuelClub club, List<int> players)
    {
        int duel = Interlocked.Increment(ref lastDuel);
        // One more opponent with each round; a club of four users is open for four pauses.
        for (int found = 1; found <= club.numUsers; found++)
        {
            match(found);
            Thread.Sleep(peer.matchingMillis);
        }
        lock (waiting)
        {
            // others may already wait for the next one
            if (waiting.GetValueOrDefault(club.id) == players)
            {
                // Once the list is out of the dictionary, enter can't add to it, so the seats
                // below are given out without the lock.
                waiting.Remove(club.id);
            }
        }
        // Asked once more, since somebody may have entered during the last pause.
        List<ClientUser> users = match(club.numUsers);
        CardServerGame table = peer.games.createFixedGame(club.gameType, "", club.numPlayers, ServerGameLifecycleParams.ON_REQUEST, club.teamMode)!;
        int room = table.model.id;
        for (int seat = 0; seat < players.Count; seat++)
        {
            // Joining comes before sitting down. play goes straight to the server's processing,
            // past the peer's own handler for JoinMove.
            peer.play(new JoinMove { gameId = room, duelId = duel }, players[seat]);
            peer.play(new SeatOnPlaceMove { gameId = room, place = seat }, players[seat]);
        }
        if ((table is ZorvaneServerGame puzzle ? new SamplePuzzleDuel(peer, puzzle, duel, players[0]).play() : play(table, players[0])) is { } points)
        {
            // People stand before the made-up opponents in users, so the first players.Count are
            // those to tell. Their connections are looked up anew, as they may have changed during
            // the game.
            users[..players.Count].ForEach(user => peer.send(new DuelWinnerMsg { duelId = duel, winners = rank(club, users, points) }, peer.connectionOf(user)));
        }

        List<ClientUser> match(int found)
        {
            lock (waiting)
            {
                // Real players first, then made-up ones to fill up: one player and found = 3 gives
                // him and two others. Players who have already entered are all shown, even if
                // found is smaller.
                List<ClientUser> matched = [.. players.Select(peer.user).Concat(SamplePeople.ALL[1..]).Take(Math.Max(found, players.Count))];
                players.ForEach(player => peer.send(new MatchedUsersDuelMsg { duelId = duel, users = matched }, player));
                return matched;
            }
        }
    }

    /// <summary>The points of everybody; null when the player has left.</summary>
    private int[]? play(CardServerGame table, int commId)
    {
        peer.play(new StartGameMove(table.model.id), commId);
        while (table.model.status().gameStatus != CardStatus.FINISHED)
        {
            // The game can't finish once its table has been removed, so this check ends the wait.
            if (peer.games.findGame(table.model.id) == null)
            {
                return null;
            }
            Thread.Sleep(LOOKING_MS);
        }
        return table.model.status().result.lastGamePoints;
    }

    private static List<DuelWinner> rank(DuelClub club, List<ClientUser> users, int[] points)
    {
        bool hasTeams = club.teamMode != "solo";
        return [.. users.Select((user, seat) =>
        {
            // In teams, seats 0 and 2 share the points at 0, seats 1 and 3 those at 1.
            int own = points[hasTeams ? seat % 2 : seat];
            // Counts those with more points, so equals share a place: 40, 70, 40, 10 gives 1, 0,
            // 1, 3. Places beyond the list of rewards get 0.
            int position = points.Take(hasTeams ? 2 : users.Count).Count(other => other > own);
            return new DuelWinner
            {
                userUUID = user.uuid, index = seat, position = position, points = own, reward = club.rewards.ElementAtOrDefault(position),
                newRating = user.rating + (position == 0 ? 15 : -5),
            };
        })];
    }
}
