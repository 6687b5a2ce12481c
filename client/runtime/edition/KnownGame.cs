using core;
using Microsoft.Extensions.DependencyInjection;

namespace client;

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
