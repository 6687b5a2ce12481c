namespace core;

/// <summary>Makes the tables of one game type.</summary>
public interface ServerGameCreator
{
    /// <param name="additionalInfo">The variant to play, such as "solo", in games that have some.</param>
    CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo);
}
