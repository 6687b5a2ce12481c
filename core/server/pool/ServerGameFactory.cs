namespace core;

/// <summary>The games that can be played here, by their type.</summary>
public class ServerGameFactory
{
    private static readonly Logger logger = new("ServerGameFactory");

    private readonly Dictionary<string, ServerGameCreator> creators = [];

    /// <summary>A later creator of the same type takes the place of the earlier one.</summary>
    public void addCreator(string type, ServerGameCreator creator) => creators[type] = creator;

    /// <summary>Null when nobody can make such a table.</summary>
    public CardServerGame? createServerGame(
        string type, ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo)
    {
        if (creators.TryGetValue(type, out ServerGameCreator? creator))
        {
            return creator.createServerGame(lifecycleParams, numPlayers, additionalInfo);
        }
        logger.e($"Cannot find server game creator with type '{type}'");
        return null;
    }
}
