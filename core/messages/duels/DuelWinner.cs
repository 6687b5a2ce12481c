/*
 * Holds one user's place, rating, points and coins after a duel, as an entry in the list of
 * DuelWinnerMsg.
 */
namespace core;

/// <summary>One row of a duel's result. What it inherits is not sent.</summary>
public class DuelWinner : DuelMsg
{
    public const int TYPE = 606;

    public DuelWinner() => type = TYPE;

    public string userUUID { get; set; } = "";
    public int index { get; set; }
    public int position { get; set; }
    public int newRating { get; set; }
    public int points { get; set; }

    /// <summary>Coins.</summary>
    public int reward { get; set; }
}

/// <summary>
/// No call brings in the DuelMsg part here, so duelId is left out and stays -1 in a row that was
/// read. The surrounding DuelWinnerMsg has the id.
/// </summary>
public class DuelWinnerSerializer(SerializersPool pool)
    : RecordSerializer<DuelWinner>(DuelWinner.TYPE, pool, new Fields<DuelWinner>()
        .text(m => m.userUUID, (m, v) => m.userUUID = v)
        .number(m => m.index, (m, v) => m.index = v)
        .number(m => m.position, (m, v) => m.position = v)
        .number(m => m.newRating, (m, v) => m.newRating = v)
        .number(m => m.points, (m, v) => m.points = v)
        .number(m => m.reward, (m, v) => m.reward = v));
