namespace core;

/// <summary>Teaches a server the records and missions of everything it offers; every game adds its own here.</summary>
public static class LocalServerInitializer
{
    public static void initialize(IEnumerable<GameRules> games, SerializersPool serializersPool, MissionsFactory missionsFactory)
    {
        var objectiveProcessors = new MissionObjectiveProcessorPool();
        MessageTypesInitializer.registerMessages(serializersPool, objectiveProcessors);
        foreach (GameRules game in games)
        {
            game.registerMessages(serializersPool);
            game.registerMissions(objectiveProcessors, missionsFactory);
        }
    }
}
