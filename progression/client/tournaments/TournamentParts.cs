/*
 * Registers the tournament classes one after another in the service collection, so that the
 * container can build them with their dependencies.
 */
using Microsoft.Extensions.DependencyInjection;

namespace client;

public static class TournamentParts
{
    public static void addTo(IServiceCollection services) => services
        .part<TournamentCalculators>()
        .part<ClientTournamentPool>()
        .part<TournamentRewards>()
        .part<ClientTournaments>()
        .part<TournamentStatusInGameMenu>()
        .part<TournamentsMenu>()
        .part<RankingMenu>();
}
