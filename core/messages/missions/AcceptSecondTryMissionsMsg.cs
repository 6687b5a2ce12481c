namespace core;

/// <summary>The second try went better and counts from now on.</summary>
public class AcceptSecondTryMissionsMsg : MissionMsg
{
    public const int TYPE = 812;

    public AcceptSecondTryMissionsMsg() => type = TYPE;
}

public class AcceptSecondTryMissionsMsgSerializer(SerializersPool pool)
    : RecordSerializer<AcceptSecondTryMissionsMsg>(AcceptSecondTryMissionsMsg.TYPE, pool,
        new Fields<AcceptSecondTryMissionsMsg>().wrapped(MissionMsg.MISSION_TYPE));
