/*
 * Adds a type number of its own to the base result but no data, so its serializer just wraps the
 * record of the base.
 */
using core;

namespace zorvane;

/// <summary>The puzzle has no points.</summary>
public class ZorvaneModelResult : CardModelResult
{
    public const int ZORVANE_RESULT_TYPE = 1406;

    public ZorvaneModelResult() => type = ZORVANE_RESULT_TYPE;
}

public class ZorvaneModelResultSerializer(SerializersPool pool) : RecordSerializer<ZorvaneModelResult>(ZorvaneModelResult.ZORVANE_RESULT_TYPE, pool,
    new Fields<ZorvaneModelResult>().wrapped(CardModelResult.CARD_RESULT_TYPE));
