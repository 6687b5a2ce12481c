/*
 * Brings a table its sequence of grids; the client sends it itself when it sits down to an offline
 * mission.
 */
using core;

namespace zorvane;

/// <summary>Tells a table which grids to play.</summary>
public class ZorvaneSetPlaySequenceMove : ZorvaneMove
{
    public const int TYPE = 1409;

    public ZorvaneSetPlaySequenceMove() => type = TYPE;

    /// <summary>
    /// Null if the message came without one, which the serializer allows.
    /// </summary>
    public ZorvanePlaySequence? playSequence { get; set; }
}

public class ZorvaneSetPlaySequenceMoveSerializer(SerializersPool pool) : RecordSerializer<ZorvaneSetPlaySequenceMove>(
    ZorvaneSetPlaySequenceMove.TYPE, pool, new Fields<ZorvaneSetPlaySequenceMove>()
        .wrapped(ZorvaneMove.ZORVANE_MOVE_TYPE)
        .record(m => m.playSequence, (m, v) => m.playSequence = v, mayBeMissing: true));
