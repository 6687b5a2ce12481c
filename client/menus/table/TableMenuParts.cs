/*
 * Registers the menus of a table; SpyButton is transient, so each request gets its own handler and
 * remaining seconds.
 */
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>What lies over a running table.</summary>
public static class TableMenuParts
{
    public static void addTo(IServiceCollection services) => services
        .AddTransient<SpyButton>()
        .part<GameOverHandler>()
        .part<PictureSharing>()
        .part<InGameMenu>()
        .part<ScoreMenu>()
        .part<GameMenu>();
}
