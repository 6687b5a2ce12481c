using core;

namespace client;

/// <summary>The games of the program and the one that this run is about: its edition.</summary>
public class GameConfigs(IReadOnlyList<PlayableGame> games, string mainGame, params IReadOnlyList<KnownGame> withoutEdition)
{
    private readonly Dictionary<string, CardModelConfig> types = typesOf(games.Concat(withoutEdition));

    public string mainGame { get; } = mainGame;

    /// <summary>In the order in which menus list them.</summary>
    public OrderedDictionary<string, GameConfig> all { get; } = editionsOf(games);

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

    /// <summary>Null for one that only a server knows.</summary>
    public CardModelConfig? typeOf(string gameType) => types.GetValueOrDefault(gameType);

    /// <summary>Servers know all games.</summary>
    public IReadOnlyList<GameRules> rules { get; } = [.. games.Concat(withoutEdition).Select(game => game.rules)];

    private static OrderedDictionary<string, GameConfig> editionsOf(IReadOnlyList<PlayableGame> games)
    {
        // servers tell editions apart by it
        if (games.GroupBy(game => game.edition.gameVersionName).FirstOrDefault(same => same.Count() > 1) is { } same)
        {
            throw new InvalidOperationException($"Duplicate gameVersionName: {same.Key}, used by {string.Join(" and ", same)}");
        }
        return new(games.Select(game => KeyValuePair.Create(game.edition.mainGame, game.edition)));
    }

    private static Dictionary<string, CardModelConfig> typesOf(IEnumerable<KnownGame> games)
    {
        Dictionary<string, CardModelConfig> types = [];
        foreach (CardModelConfig type in games.SelectMany(game => game.rules.gameTypes))
        {
            if (!types.TryAdd(type.gameType(), type))
            {
                throw new InvalidOperationException($"Duplicate game type: {type.gameType()}, used by {types[type.gameType()]} and {type}");
            }
        }
        return types;
    }
}
