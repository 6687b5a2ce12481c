using crazyeights;

namespace core;

/// <summary>Teaches a server the records and missions of everything it offers; every game adds its own here.</summary>
public class LocalServerInitializer(SerializersPool serializersPool, MissionsFactory missionsFactory)
{
    public void init()
    {
        var objectiveProcessors = new MissionObjectiveProcessorPool();
        MessageTypesInitializer.registerMessages(serializersPool, objectiveProcessors);
        CrazyEightsInitializer.registerMessages(serializersPool);
        CrazyEightsInitializer.registerMissions(objectiveProcessors, missionsFactory);
    }
}
