using core;

namespace client;

/// <summary>The games of the program and the one that this run is about: its edition.</summary>
public class GameConfigs(IReadOnlyList<PlayableGame> games, string mainGame, params IReadOnlyList<KnownGame> withoutEdition)
{
    public string mainGame { get; } = mainGame;

    /// <summary>In the order in which menus list them.</summary>
    public OrderedDictionary<string, GameConfig> all { get; } = new(games.Select(game => KeyValuePair.Create(game.edition.mainGame, game.edition)));

    /// <summary>What players of this edition are offered besides.</summary>
    public IEnumerable<KeyValuePair<string, GameConfig>> others => all.Where(game => game.Key != mainGame && game.Value.availableForDownload);

    public GameConfig mainGameConfig => main.edition;
    public PlayableGame main { get; } = games.First(game => game.edition.mainGame == mainGame);

    /// <summary>Their tables can be shown, whatever is played here.</summary>
    public IReadOnlyList<KnownGame> withoutEdition { get; } = withoutEdition;

    /// <summary>All that share their daily missions with this one.</summary>
    public List<string> gameTypes(string gameType) => rules
        .Select(game => game.gameTypes.Select(type => type.gameType()).ToList())
        .FirstOrDefault(types => types.Contains(gameType)) ?? [gameType];

    /// <summary>Servers know all games.</summary>
    public IReadOnlyList<GameRules> rules { get; } = [.. games.Concat(withoutEdition).Select(game => game.rules)];
}
