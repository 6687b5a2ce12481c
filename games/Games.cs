using art;
using client;

namespace app;

/// <summary>One game with all its halves.</summary>
public record Game(PlayableGame client, GameArt art);

/// <summary>Every game of the program; the first is played unless the run names another.</summary>
public static class Games
{
    public static readonly Game[] ALL =
    [
        new(new CrazyEights(), new CrazyEightsArt()),
        new(new Spades(), new SpadesArt()),
        new(new Septica(), new SepticaArt()),
        new(new Zorvane(), new ZorvaneArt()),
    ];

    /// <summary>Nobody can start these: their tables can only be shown.</summary>
    public static readonly (KnownGame client, GameArt art)[] WITHOUT_EDITION = [(new Tablanet(), new TablanetArt())];

    public static IEnumerable<string> names => ALL.Select(game => game.client.edition.mainGame);

    /// <param name="mainGame">One of <see cref="names"/>.</param>
    public static GameConfigs configs(string mainGame) =>
        new([.. ALL.Select(game => game.client)], mainGame, [.. WITHOUT_EDITION.Select(game => game.client)]);

    public static Art artOf(string mainGame) =>
        new(ALL.First(game => game.client.edition.mainGame == mainGame).art, [.. ALL.Select(game => game.art), .. WITHOUT_EDITION.Select(game => game.art)]);
}
