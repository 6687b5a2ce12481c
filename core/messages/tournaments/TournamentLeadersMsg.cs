/*
 * Carries the leaders of a tournament as a list of TournamentUserStatus rows, separated by ";",
 * each with a position and a user of its own.
 */
namespace core;

/// <summary>Who leads a tournament.</summary>
public class TournamentLeadersMsg : MissionMsg
{
    public const int TYPE = 810;

    public TournamentLeadersMsg() => type = TYPE;

    public List<TournamentUserStatus> leaders { get; set; } = [];
}

public class TournamentLeadersMsgSerializer(SerializersPool pool)
    : RecordSerializer<TournamentLeadersMsg>(TournamentLeadersMsg.TYPE, pool, new Fields<TournamentLeadersMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .records(m => m.leaders, ';'));
