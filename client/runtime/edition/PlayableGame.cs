using core;

namespace client;

/// <summary>A game with an edition of its own. Only the main game's parts are added to the client.</summary>
public abstract class PlayableGame(GameRules rules, GameConfig edition) : KnownGame(rules)
{
    public GameConfig edition { get; } = edition;
}
