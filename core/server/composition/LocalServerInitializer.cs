using crazyeights;

namespace core;

/// <summary>Teaches a server the records of everything it offers; every game adds its own here.</summary>
public class LocalServerInitializer(SerializersPool serializersPool)
{
    public void init()
    {
        MessageTypesInitializer.registerMessages(serializersPool);
        CrazyEightsInitializer.registerMessages(serializersPool);
    }
}
