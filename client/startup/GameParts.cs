using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>What a game adds to the client.</summary>
public static class GameParts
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
