/*
 * Carries the target, the leader and the progress of a duel's members to the clients.
 */
using core;

namespace zorvane;

/// <summary>How far the members of a duel are, in the duel's order.</summary>
public class ZorvaneDuelUpdateMsg : DuelMsg
{
    public const int TYPE = 610;

    public ZorvaneDuelUpdateMsg() => type = TYPE;

    public int targetPoints { get; set; }
    public int leader { get; set; }
    /// <summary>
    /// Runs parallel to numCardsOnTable: the same index means the same member in both, so the two
    /// lists must be filled together and in the same order.
    /// </summary>
    public List<int> completed { get; } = [];
    public List<int> numCardsOnTable { get; } = [];
}

public class ZorvaneDuelUpdateMsgSerializer(SerializersPool pool) : RecordSerializer<ZorvaneDuelUpdateMsg>(ZorvaneDuelUpdateMsg.TYPE, pool,
    new Fields<ZorvaneDuelUpdateMsg>()
        .wrapped(DuelMsg.DUEL_TYPE)
        .number(m => m.targetPoints, (m, v) => m.targetPoints = v)
        .number(m => m.leader, (m, v) => m.leader = v)
        .numbers(m => m.completed)
        .numbers(m => m.numCardsOnTable));
