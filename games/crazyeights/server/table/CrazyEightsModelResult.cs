/*
 * Gives the score its record type, which the constructor and the serializer must share, and its
 * default target.
 */
using core;

namespace crazyeights;

/// <summary>The score; a match is longer the more seats play.</summary>
public class CrazyEightsModelResult : CardModelResult
{
    public const int CRAZY_EIGHTS_RESULT_TYPE = 107;

    public CrazyEightsModelResult() => type = CRAZY_EIGHTS_RESULT_TYPE;

    /// <summary>
    /// Two seats play to 300 points, eight to 900.
    /// </summary>
    public override int defaultPointsToWin() => 100 * numPlayers + 100;
}

public class CrazyEightsModelResultSerializer(SerializersPool pool)
    : RecordSerializer<CrazyEightsModelResult>(CrazyEightsModelResult.CRAZY_EIGHTS_RESULT_TYPE, pool,
        new Fields<CrazyEightsModelResult>().inline(CardModelResult.CARD_RESULT_TYPE));
