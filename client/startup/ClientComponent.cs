using core;
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>The client with the server inside the program; everything in it exists once and is made when it is first needed.</summary>
public static class ClientComponent
{
    /// <summary>
    /// Whoever hears of the same things (messages, tables, missions, frames) hears of them in this order, and within a feature in
    /// the order of its parts. It matters where it says so.
    /// </summary>
    private static readonly Action<IServiceCollection>[] FEATURES =
    [
        ServiceParts.addTo,
        TableParts.addTo,
        ControlParts.addTo,
        StartParts.addTo,
        AboutParts.addTo,
        SettingsParts.addTo,
        PickerParts.addTo,
        MissionParts.addTo,
        EconomyParts.addTo,
        TableMenuParts.addTo,
        RoadParts.addTo,
        TournamentParts.addTo,
        CompanyParts.addTo,
        RaceParts.addTo,
        HintParts.addTo,
        // after all that read the pointer: a press counts for the menu that the player saw, not for one that opens in this frame
        RuntimeParts.addTo,
        StartupParts.addTo,
    ];

    /// <param name="timer">The client's.</param>
    /// <param name="replace">Registers services of other makers in the place of the program's own.</param>
    /// <param name="serverTimer">That of the server; each of them has the real one unless another is given.</param>
    public static ServiceProvider build(
        GameConfigs games, KeyValueStore store, TextResources texts, Timer? timer = null, Action<IServiceCollection>? replace = null,
        Timer? serverTimer = null)
    {
        var server = new ServerComponent(ConfigReader.load(texts, "configs/local_server"), store, games.rules, serverTimer, texts: texts);
        var services = new ServiceCollection();
        services.AddSingleton(ConfigReader.load(texts, "configs/client")).AddSingleton(store).AddSingleton(texts).AddSingleton(timer ?? new Timer());
        services.AddSingleton(server).AddSingleton(server.connectionListener());
        Array.ForEach(FEATURES, addTo => addTo(services));
        services.AddSingleton(games).AddSingleton(games.main).AddSingleton(games.mainGameConfig);
        games.main.addTo(services);
        foreach (KnownGame game in games.withoutEdition)
        {
            game.addTo(services);
        }
        replace?.Invoke(services);
        return services.BuildServiceProvider(new ServiceProviderOptions { ValidateOnBuild = true });
    }
}
