namespace core;

/// <summary>What a game type is; one instance per type.</summary>
public abstract class CardModelConfig(int minSeats, int maxSeats, int cardsPerSeat)
{
    public int minNumPlayers() => minSeats;
    public int maxNumPlayers() => maxSeats;
    public int dealCardsPerUser() => cardsPerSeat;

    public virtual bool isNumberOfPlayersValid(int numPlayers) => numPlayers >= minSeats && numPlayers <= maxSeats;

    /// <summary>The numbers of seats that can be chosen.</summary>
    public int[] seatChoices() => [.. Enumerable.Range(minSeats, maxSeats - minSeats + 1).Where(isNumberOfPlayersValid)];

    /// <summary>Every table of this type is played in teams.</summary>
    public virtual bool isForTeams() => false;

    /// <summary>The same for one variant, in games that have some.</summary>
    public virtual bool isForTeams(string additionalInfo) => isForTeams();

    /// <summary>A level of a road begins without telling first what it asks for.</summary>
    public virtual bool startsAtOnce() => false;

    /// <summary>As it stands in the names of tables.</summary>
    public abstract string gameName();

    /// <summary>The key by which everything else names the game.</summary>
    public abstract string gameType();
}
