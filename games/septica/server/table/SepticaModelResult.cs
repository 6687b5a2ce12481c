/*
 * Adds the running points of both seats to the shared result, which keeps the totals over several
 * games.
 */
using core;

namespace septica;

public class SepticaModelResult : CardModelResult
{
    public const int SEPTICA_RESULT_TYPE = 405;

    public SepticaModelResult() => type = SEPTICA_RESULT_TYPE;

    /// <summary>What each seat has taken in the running game.</summary>
    public int[] currentPoints { get; } = new int[SepticaStatus.SEATS];

    /// <summary>
    /// One more than pointsToWin: with 20 there, 21 is needed. At 21 to 21 hasTotalWinner stays
    /// false, and play goes on until the totals differ.
    /// </summary>
    public override int winningPoints => pointsToWin + 1;

    /// <summary>Enough points, and more than the other.</summary>
    public override bool hasTotalWinner() => totalPoints.Max() >= winningPoints && totalPoints[0] != totalPoints[1];
}

/// <summary>
/// Writes one number per seat after the base fields and reads them back into the existing array.
/// </summary>
public class SepticaModelResultSerializer(SerializersPool pool) : RecordSerializer<SepticaModelResult>(SepticaModelResult.SEPTICA_RESULT_TYPE, pool,
    new Fields<SepticaModelResult>()
        .wrapped(CardModelResult.CARD_RESULT_TYPE)
        .number(r => r.currentPoints[0], (r, v) => r.currentPoints[0] = v)
        .number(r => r.currentPoints[1], (r, v) => r.currentPoints[1] = v));
