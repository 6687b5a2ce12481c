using core;

namespace client;

/// <summary>The tournaments as the remote server listed them last, and how the player stands in each. Main thread only, but for the tournaments.</summary>
public class ClientTournamentPool(Timer timer)
{
    /// <summary>More than anybody can look through; a server may send any number.</summary>
    private const int MOST_TOURNAMENTS = 50;
    private const long LONGEST_MS = 365 * Timer.DAY_MS;

    /// <summary>Replaced and never changed: the client worker reads them too.</summary>
    private volatile Dictionary<int, TournamentState> tournaments = [];
    private readonly Dictionary<int, TournamentStatus> tournamentStatuses = [];
    private long listedAt;

    /// <summary>They replace all that were known.</summary>
    public void addMissions(IEnumerable<TournamentState> listed)
    {
        tournamentStatuses.Clear();
        listedAt = timer.steadyMillis();
        Dictionary<int, TournamentState> news = [];
        foreach (TournamentState tournament in listed.Take(MOST_TOURNAMENTS))
        {
            news[tournament.tournamentId] = tournament;
        }
        tournaments = news;
    }

    public void addTournamentStatus(TournamentStatus status) => tournamentStatuses[status.tournamentId] = status;

    public TournamentState? findTournament(int tournamentId) => tournaments.GetValueOrDefault(tournamentId);
    public TournamentStatus? findTournamentStatus(int tournamentId) => tournamentStatuses.GetValueOrDefault(tournamentId);

    /// <summary>On the steady clock.</summary>
    public long expiresAt(TournamentState tournament) => listedAt + Math.Clamp(tournament.expiresIn, -LONGEST_MS, LONGEST_MS);

    /// <summary>First the running ones, the next to end before the others; then the finished ones, the last to end first.</summary>
    public List<TournamentState> findAllTournament() =>
        [.. tournaments.Values.OrderBy(tournament => tournament.expiresIn < 0).ThenBy(tournament => Math.Abs((decimal)tournament.expiresIn))];
}
