namespace core;

/// <summary>Makes the tables of one game type.</summary>
public interface ServerGameCreator
{
    /// <summary>The additional info names a variant of the game; most games have none.</summary>
    CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo);
}
