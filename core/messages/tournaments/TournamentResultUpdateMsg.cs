/*
 * Carries one TournamentPosition as a nested record, followed by the coins won, which are
 * optional.
 */
namespace core;

/// <summary>The player's standing in a tournament and what he won.</summary>
public class TournamentResultUpdateMsg : MissionMsg
{
    public const int TYPE = 803;

    public TournamentResultUpdateMsg() => type = TYPE;

    /// <summary>
    /// Starts as an empty position, so a new message has a record to write; the serializer's setter
    /// puts another object here instead of filling this one.
    /// </summary>
    public TournamentPosition tournamentPosition { get; set; } = new();
    public int rewardCoins { get; set; }
}

public class TournamentResultUpdateMsgSerializer(SerializersPool pool)
    : RecordSerializer<TournamentResultUpdateMsg>(TournamentResultUpdateMsg.TYPE, pool, new Fields<TournamentResultUpdateMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .record(m => m.tournamentPosition, (m, v) => m.tournamentPosition = v)
        .number(m => m.rewardCoins, (m, v) => m.rewardCoins = v, optional: true));
