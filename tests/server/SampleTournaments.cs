/*
 * Answers the tournament requests of one sample server from a fixed list, with the points kept in
 * memory. addTo registers the handlers; join opens a table and starts a background thread in hold,
 * which watches that table, adds up the points of each finished game and starts the next. ranking
 * mixes those points with invented scores of sample people, and tellResult sends the outcome. The
 * request handlers and the hold threads share points and tables, which is why both are concurrent
 * dictionaries. All end times count from the moment this object was created.
 */
using System.Collections.Concurrent;
using core;

namespace tests;

/// <summary>Tournaments against the computer. What the player wins at their tables counts there, and one that is over has a prize for him.</summary>
public class SampleTournaments(SamplePeer peer)
{
    public const int FINISHED = 4;
    public const int PRIZE = 40;

    private const int MINUTE_MS = 60000;
    private const int LOOKING_MS = 200;
    private const int LEADERS = 3;

    /// <summary>After a game, as long as somebody looks at its end.</summary>
    private const int PAUSES = 6;

    private static readonly (int id, int duration, int type, string gameType, int players, int endsIn)[] TOURNAMENTS =
    [
        (1, 1, 300, "crazy_eights", 4, 60 * MINUTE_MS), (2, 1, 401, "crazy_2vs2", 4, 120 * MINUTE_MS), (3, 1, 302, "crazy_eights", 3, 5 * MINUTE_MS),
        (FINISHED, 1, 301, "crazy_eights", 4, -60 * MINUTE_MS), (5, 0, 301, "crazy_eights", 2, 3000 * MINUTE_MS),
        (6, 1, 601, "spades", 4, 60 * MINUTE_MS), (7, 1, 700, "septica", 2, 60 * MINUTE_MS),
    ];

    private readonly long startedAt = Environment.TickCount64;
    /// <summary>
    /// The key holds the player's uuid and not his connection number, so his points stay with him
    /// when he connects anew.
    /// </summary>
    private readonly ConcurrentDictionary<(int tournament, string player), int> points = [];

    /// <summary>By their ids, with their tournaments.</summary>
    private readonly ConcurrentDictionary<int, (CardServerGame table, int tournament)> tables = [];

    public void addTo(Dictionary<int, Action<Message, int>> requests)
    {
        requests[FindTournamentsMsg.TYPE] = list;
        requests[JoinGameForMissionMsg.TYPE] = join;
        requests[RequestMissionResultsMsg.TYPE] = (request, user) => ((RequestMissionResultsMsg)request).missions.ForEach(id => tellResult(id, user));
        requests[TournamentRankingMsg.TYPE] = (request, user) =>
        {
            var question = (TournamentRankingMsg)request;
            question.ranking = [.. ranking(question.missionId, user).Take(question.count)];
            peer.send(question, user);
        };
    }

    /// <summary>
    /// The request object itself is filled and sent back as the answer. Only tournaments with the
    /// wanted duration whose game type is in the question are listed, expired ones included, with a
    /// negative expiresIn.
    /// </summary>
    private void list(Message request, int commId)
    {
        var question = (FindTournamentsMsg)request;
        question.tournaments =
        [
            .. TOURNAMENTS.Where(tournament => tournament.duration == question.durationType && question.gameTypes.Contains(tournament.gameType))
                .Select(tournament => new TournamentState
                {
                    tournamentId = tournament.id, tournamentType = tournament.type, gameType = tournament.gameType,
                    numPlayers = tournament.players, expiresIn = millisLeft(tournament.id), parameters = ["3"],
                }),
        ];
        peer.send(question, commId);
    }

    /// <summary>
    /// Tournament 3 lasts 300000 ms, so four minutes after the start 300000 - 240000 = 60000 are
    /// left. The result turns negative once the end has passed, and FINISHED is negative from the
    /// beginning. For an unknown id Array.Find gives a default tuple with endsIn 0, so it counts as
    /// over.
    /// </summary>
    private int millisLeft(int id) => Array.Find(TOURNAMENTS, tournament => tournament.id == id).endsIn - (int)(Environment.TickCount64 - startedAt);

    private void join(Message request, int commId)
    {
        var wish = (JoinGameForMissionMsg)request;
        int id = wish.missionId;
        // The preferred table is used again only if it belongs to this tournament, is still the
        // one the server knows under that id, and nobody is at it. Otherwise a new table is made.
        if (tables.TryGetValue(wish.preferredGameId, out (CardServerGame table, int tournament) last) && last.tournament == id
            && peer.games.findGame(wish.preferredGameId) == last.table && last.table.model.users.size() == 0)
        {
            seat(last.table, commId);
            return;
        }
        // An unknown or expired tournament gives a default tuple whose gameType is null, so the
        // pattern fails. A null from createFixedGame leads to the same error answer, which carries
        // the uuid of the request.
        if (Array.Find(TOURNAMENTS, tournament => tournament.id == id && millisLeft(id) > 0) is not { gameType: { } gameType } tournament
            || peer.games.createFixedGame(gameType, TableNames.MISSION, tournament.players, ServerGameLifecycleParams.ON_REQUEST) is not { } table)
        {
            peer.send(new ResultMessage(ResultCode.ERROR, request.uuid), commId);
            return;
        }
        // This has to come before seat, whose JoinMove should already meet the processor that
        // knows the tournament's id.
        table.replaceProcessor(JoinMove.TYPE, new TournamentJoin(table, id));
        tables[table.model.id] = (table, id);
        seat(table, commId);
        peer.play(new StartGameMove(table.model.id), commId);
        ClientUser player = peer.user(commId);
        new Thread(() => hold(table, id, player)) { IsBackground = true }.Start();
    }

    private void seat(CardServerGame table, int commId)
    {
        peer.play(new JoinMove { gameId = table.model.id }, commId);
        peer.play(new SeatOnPlaceMove { gameId = table.model.id }, commId);
    }

    /// <summary>One game after the other, until the player leaves; each counts.</summary>
    private void hold(CardServerGame table, int id, ClientUser player)
    {
        int room = table.model.id;
        // Comparing with the table itself, and not just with null, also ends the loop if another
        // table has taken over the id.
        while (peer.games.findGame(room) == table)
        {
            if (table.model.status().gameStatus == CardStatus.FINISHED)
            {
                // Checked before anything is counted: a game that ends after the tournament's
                // time, or with nobody left at the table, brings no points and ends the thread.
                if (table.model.users.size() == 0 || millisLeft(id) <= 0)
                {
                    return;
                }
                int won = table.model.status().result.lastGamePoints[0];
                points.AddOrUpdate((id, player.uuid), won, (_, before) => before + won);
                tellResult(id, peer.connectionOf(player));
                Thread.Sleep(PAUSES * peer.matchingMillis);
                // The connection is looked up again after the pause. The start must take the table
                // out of FINISHED, as the next look would otherwise count the same game once more.
                peer.play(new StartGameMove(room), peer.connectionOf(player));
            }
            Thread.Sleep(LOOKING_MS);
        }
    }

    private void tellResult(int id, int commId)
    {
        List<TournamentUserStatus> ranking = [.. this.ranking(id, commId)];
        // Stays null for a player who is not in the ranking. He then gets an empty position and no
        // coins, even when the time is up; a ranked player gets PRIZE from the moment millisLeft
        // reaches 0.
        TournamentPosition? own = ranking.Find(entry => entry.userUUID == peer.user(commId).uuid)?.missionPosition;
        peer.send(new TournamentResultUpdateMsg
        {
            missionId = id, rewardCoins = own != null && millisLeft(id) <= 0 ? PRIZE : 0, tournamentPosition = own ?? new(),
        }, commId);
        peer.send(new TournamentLeadersMsg { missionId = id, leaders = ranking[..Math.Min(LEADERS, ranking.Count)] }, commId);
    }

    /// <summary>
    /// The sample people have 900, 770, 640 and so on. The player joins them once he has points, or
    /// at once in FINISHED, where join lets nobody play and he therefore has the default 800,
    /// behind 900 and before 770. The sort is stable and he is appended last, so with equal points
    /// he comes after the sample person.
    /// </summary>
    private IEnumerable<TournamentUserStatus> ranking(int id, int commId)
    {
        ClientUser own = peer.user(commId);
        IEnumerable<(ClientUser user, int points)> players = SamplePeople.ALL.Select((user, place) => (user, 900 - 130 * place));
        if (id == FINISHED || points.ContainsKey((id, own.uuid)))
        {
            players = players.Append((own, points.GetValueOrDefault((id, own.uuid), 800)));
        }
        return players.OrderByDescending(player => player.points).Select((player, place) => new TournamentUserStatus
        {
            userUUID = player.user.uuid, user = player.user, missionPosition = new() { totalPoints = player.points, position = place + 1 },
        });
    }

    private class TournamentJoin(CardServerGame table, int tournament) : JoinMoveProcessor(table)
    {
        protected override int missionId => tournament;
    }
}
