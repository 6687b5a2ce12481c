using core;

namespace client;

/// <summary>What a game counts in one type of tournament, and how its tables are named.</summary>
public record TournamentCalculator(int type, string icon, TournamentTable table)
{
    private const int FEWEST_IN_TEAMS = 4;
    private const int MOST_IN_TEAMS = 8;

    public string iconResource => "menu/missions/icons/" + icon;

    public string tournamentName(TournamentState tournament) => Loc.t($"tournaments.name.{type}", [.. tournament.parameters]);

    /// <summary>Empty when all tables of the game are alike.</summary>
    public string players(int numPlayers) => table switch
    {
        TournamentTable.TEAMS when numPlayers is >= FEWEST_IN_TEAMS and <= MOST_IN_TEAMS => Loc.t($"game_menu.{numPlayers / 2}vs{numPlayers / 2}"),
        TournamentTable.ALWAYS_THE_SAME => "",
        _ => Loc.t("common.players", numPlayers),
    };
}

public enum TournamentTable { PLAYERS, TEAMS, ALWAYS_THE_SAME }
