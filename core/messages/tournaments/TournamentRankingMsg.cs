namespace core;

/// <summary>Asks for the ranking around a user; the answer is the same message with it.</summary>
public class TournamentRankingMsg : MissionMsg
{
    public const int TYPE = 814;

    public TournamentRankingMsg() => type = TYPE;

    public string requestedUserUUID { get; set; } = "";
    public List<TournamentUserStatus> ranking { get; set; } = [];

    /// <summary>Rows wanted.</summary>
    public int count { get; set; } = 15;
}

public class TournamentRankingMsgSerializer(SerializersPool pool)
    : RecordSerializer<TournamentRankingMsg>(TournamentRankingMsg.TYPE, pool, new Fields<TournamentRankingMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .text(m => m.requestedUserUUID, (m, v) => m.requestedUserUUID = v)
        .records(m => m.ranking, ';')
        .number(m => m.count, (m, v) => m.count = v, optional: true));
