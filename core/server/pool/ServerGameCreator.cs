namespace core;

/// <summary>Makes the tables of one game type.</summary>
public interface ServerGameCreator
{
    string gameType { get; }

    bool isNumberOfPlayersValid(int numPlayers);

    CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers);
}
