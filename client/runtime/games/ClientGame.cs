using core;
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>A game with an edition of its own. Only the main game's parts are added to the client.</summary>
public abstract class ClientGame(GameRules rules, GameConfig edition) : KnownGame(rules)
{
    public GameConfig edition { get; } = edition;
}

/// <summary>One game as the client knows it; each game's folder has one. Without an edition its parts are in all the others.</summary>
public abstract class KnownGame(GameRules rules)
{
    public GameRules rules { get; } = rules;

    /// <summary>What can be played against the computer, in the order of the menus.</summary>
    public abstract QuickGame[] quickGames { get; }

    /// <summary>False for a game that everybody plays at a table of his own.</summary>
    public bool hasOpponents => rules.gameTypes.Any(type => type.maxNumPlayers() > 1);

    public abstract void addTo(IServiceCollection services);

    /// <summary>For people who draw tables.</summary>
    /// <param name="game">One of <see cref="quickGames"/>, with one of its numbers of seats.</param>
    /// <param name="ownCards">In the own hand, as far as there are so many.</param>
    public abstract SampleTable sampleTable(QuickGame game, int seats, int ownCards);

    /// <summary>What the game's own panel tells of a duel, for the same people; null when it has none.</summary>
    public virtual DuelMsg? sampleDuel(int duelId) => null;
}

public static class ClientGameParts
{
    /// <summary>How tables of these types are shown, and what keeps the client's cards in step.</summary>
    public static IServiceCollection addTables<V, P>(this IServiceCollection services, params string[] gameTypes)
        where V : GuiProcessor where P : ClientGameMoveProcessor => services.addTables<ClientModel, V, P>(gameTypes);

    /// <summary>The same for a game that remembers more of a table than its cards.</summary>
    public static IServiceCollection addTables<M, V, P>(this IServiceCollection services, params string[] gameTypes)
        where M : ClientModel where V : GuiProcessor where P : ClientGameMoveProcessor
    {
        foreach (string type in gameTypes)
        {
            services.AddSingleton<GameControllerCreator>(client => new TableCreator<M, V, P>(type, client));
        }
        return services;
    }

    /// <summary>The types of its tournaments, each with the picture of what it counts.</summary>
    public static IServiceCollection addTournaments(
        this IServiceCollection services, TournamentTable table, params (int type, string icon)[] tournaments)
    {
        foreach ((int type, string icon) in tournaments)
        {
            services.AddSingleton(new TournamentCalculator(type, icon, table));
        }
        return services;
    }
}
