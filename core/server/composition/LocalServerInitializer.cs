using crazyeights;

namespace core;

/// <summary>Teaches a server the records and missions of everything it offers; every game adds its own here.</summary>
public static class LocalServerInitializer
{
    public static void initialize(SerializersPool serializersPool, MissionsFactory missionsFactory)
    {
        var objectiveProcessors = new MissionObjectiveProcessorPool();
        MessageTypesInitializer.registerMessages(serializersPool, objectiveProcessors);
        CrazyEightsInitializer.registerMessages(serializersPool);
        CrazyEightsInitializer.registerMissions(objectiveProcessors, missionsFactory);
    }
}
