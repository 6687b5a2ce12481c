/*
 * Feeds made-up tournament messages to the running client, so its tournament views fill without a
 * server. The messages go straight to ClientTournaments under server number 1, with contents from
 * a fixed table and simple formulas. Playing also swaps the active game's table for a tournament
 * one, while a static field holds the player's own table until it is put back. So a swap has to
 * come before leave, and leave before the next swap.
 */
using client;
using core;

namespace app;

/// <summary>What a remote server would have told of tournaments.</summary>
public static class TournamentSamples
{
    private const int SERVER = 1;
    private const int MINUTE_MS = 60000;
    private const int PRIZE = 40;

    /// <summary>
    /// The type is an index into types(), so the edition needs at least five calculators. A
    /// negative endsIn means already over: the fourth ended a minute ago.
    /// </summary>
    private static readonly (int type, int players, int endsIn)[] TOURNAMENTS =
        [(0, 4, 42 * MINUTE_MS), (1, 3, 84 * MINUTE_MS), (4, 4, 1500 * MINUTE_MS), (2, 4, -MINUTE_MS), (3, 2, -90 * MINUTE_MS)];

    private static ClientModel ownTable = null!;

    public static void list()
    {
        tell(new FindTournamentsMsg
        {
            tournaments = [.. TOURNAMENTS.Select((tournament, id) => new TournamentState
            {
                tournamentId = id, tournamentType = types()[tournament.type], numPlayers = tournament.players, expiresIn = tournament.endsIn,
            })],
        });
        // The last tournament gets neither result nor leaders. The others grow with their id:
        // number 2 has 680 points, position 24 and three leaders. Only number 3, already over,
        // brings coins.
        for (int id = 0; id < TOURNAMENTS.Length - 1; id++)
        {
            tell(new TournamentResultUpdateMsg
            {
                missionId = id, tournamentPosition = new() { totalPoints = 340 * id, position = 12 * id }, rewardCoins = id == 3 ? PRIZE : 0,
            });
            tell(new TournamentLeadersMsg { missionId = id, leaders = ranking()[..Math.Min(3, id + 1)] });
        }
    }

    public static void listNone() => tell(new FindTournamentsMsg());

    public static void rank()
    {
        list();
        tell(new TournamentRankingMsg { missionId = 0, ranking = ranking() });
    }

    /// <summary>The table becomes one of a tournament that ends soon.</summary>
    public static void play()
    {
        // Mission 1 ties the steps together: the new table carries it, and both messages speak of
        // it.
        replaceTable();
        tell(new FindTournamentsMsg { tournaments = [new TournamentState { tournamentId = 1, tournamentType = types()[0], expiresIn = 4 * MINUTE_MS }] });
        tell(new TournamentResultUpdateMsg { missionId = 1, tournamentPosition = new() { totalPoints = 340, position = 12 } });
    }

    /// <summary>Until <see cref="leave"/> the player sits at one of a remote server with the same cards.</summary>
    public static void replaceTable()
    {
        var activeGame = ShownClient.get<ActiveGame>();
        ownTable = activeGame.clientModel!;
        // some games remember more of their tables
        var table = (ClientModel)Activator.CreateInstance(ownTable.GetType(), SERVER, ownTable.gameId, ownTable.gameType)!;
        (table.purpose, table.missionId, table.status, table.computerPlayers) = (Purpose.TOURNAMENT, 1, ownTable.status, ownTable.computerPlayers);
        // The boxes go over before the table becomes the active one, so the game meets it with its
        // cards.
        ownTable.allBoxes().ForEach(table.addCardBox);
        activeGame.clientModel = table;
    }

    public static void leave() => ShownClient.get<ActiveGame>().clientModel = ownTable;

    /// <summary>What the game of this edition counts.</summary>
    private static int[] types() => [.. ShownClient.get<IEnumerable<TournamentCalculator>>().Select(calculator => calculator.type)];

    private static void tell(MissionMsg message) => ShownClient.get<ClientTournaments>().process(message, SERVER);

    /// <summary>
    /// Ten places, 190 points apart, from 2150 down to 440. The player is at index 5, hence
    /// position 6 with 1200 points.
    /// </summary>
    private static List<TournamentUserStatus> ranking() => [.. Enumerable.Range(0, 10).Select(place => new TournamentUserStatus
    {
        user = place == 5 ? ShownClient.get<PlayerProfile>().createClientUser(online: true) : CompanySamples.PEOPLE[place % CompanySamples.PEOPLE.Length],
        missionPosition = new() { totalPoints = 2150 - 190 * place, position = place + 1 },
    })];
}
