using core;

namespace zorvane;

/// <summary>Missions of one day, as a server would send them.</summary>
public class ZorvaneDailyMissions : ResultMessage
{
    public const int TYPE = 835;

    public ZorvaneDailyMissions() => type = TYPE;

    public List<LocalMission> missions { get; } = [];
}

public class ZorvaneDailyMissionsSerializer(SerializersPool pool) : RecordSerializer<ZorvaneDailyMissions>(ZorvaneDailyMissions.TYPE, pool,
    new Fields<ZorvaneDailyMissions>().records(m => m.missions, ';'));
