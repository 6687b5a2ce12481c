/*
 * Registers the menus about the game and its sister games as services.
 */
using Microsoft.Extensions.DependencyInjection;

namespace client;

public static class AboutParts
{
    public static void addTo(IServiceCollection services) => services
        .part<MoreGamesMenu>()
        .part<CreditsInfoMenu>();
}
