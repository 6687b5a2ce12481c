namespace core;

/// <summary>Makes the tables of one game type.</summary>
public interface ServerGameCreator
{
    CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers);
}
