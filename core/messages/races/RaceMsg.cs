/*
 * Race messages share this layer, whose serializer adds no fields beyond Message's own, nested as
 * "0[...]".
 */
namespace core;

/// <summary>Base of what concerns a race.</summary>
public class RaceMsg : Message
{
    public const int RACE_TYPE = 1500;

    public RaceMsg() => type = RACE_TYPE;
}

public class RaceMsgSerializer(SerializersPool pool) : RecordSerializer<RaceMsg>(RaceMsg.RACE_TYPE, pool,
    new Fields<RaceMsg>().wrapped(Message.MESSAGE_TYPE));
