namespace client;

/// <summary>How the player stands in a tournament.</summary>
/// <param name="rank">0 before he has played.</param>
public record TournamentStatus(int tournamentId, int points = 0, int rank = 0)
{
    public string pointsText => Loc.t("tournaments.points", points);
    public string rankText => rank > 0 ? Loc.t("tournaments.rank", rank) : "–";
}
