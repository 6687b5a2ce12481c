/*
 * Holds the limits of a mission and two sets of counters, one for each try; the flag for the
 * second try picks the set. LocalMission.processMove raises the counters, clearPoints empties one
 * set when a try begins anew, and acceptSecondTry moves the attempts of the second try over those
 * of the first. Limits are only stored and reported here: no counter stops at its maximum.
 */
namespace core;

/// <summary>How many moves, matches and seconds a mission allows and has taken.</summary>
public class MissionConstraints : Serializable
{
    public const int TYPE = 818;

    public MissionConstraints() => type = TYPE;

    public int maxMoveAttempts { get; set; }
    public int maxMatchAttempts { get; set; }
    public int moveAttempts { get; set; }
    public int matchAttempts { get; set; }
    public int secondTryMoveAttempts { get; set; }
    public int secondTryMatchAttempts { get; set; }

    /// <summary>Added to what is allowed.</summary>
    public int extension { get; set; }

    /// <summary>Seconds; 0 for none.</summary>
    public int timeLimit { get; set; }

    public int timeCompleted { get; set; }
    public int secondTryTimeCompleted { get; set; }

    /// <summary>Whether matches are counted, not moves.</summary>
    public bool isMatchAttempts() => maxMatchAttempts > 0;

    /// <summary>
    /// Ask this before timeLimitWithExtension, which returns the bare extension when timeLimit is
    /// 0.
    /// </summary>
    public bool hasTimeLimit() => timeLimit > 0;

    public bool hasMaxAttempts() => maxMatchAttempts > 0 || maxMoveAttempts > 0;

    /// <summary>What is bought counts for moves, matches and seconds alike.</summary>
    public int timeLimitWithExtension() => timeLimit + extension;

    /// <summary>
    /// Moves and matches are both counted whichever limit applies; this picks the counter that
    /// belongs beside maxAttempts.
    /// </summary>
    public int attempts(bool isSecondTry) => isMatchAttempts()
        ? isSecondTry ? secondTryMatchAttempts : matchAttempts
        : isSecondTry ? secondTryMoveAttempts : moveAttempts;

    /// <summary>
    /// A match limit goes before a move limit: with 3 matches, 10 moves and an extension of 2 the
    /// result is 5. With neither limit only the extension is left, so ask hasMaxAttempts first.
    /// </summary>
    public int maxAttempts() => extension + (isMatchAttempts() ? maxMatchAttempts : maxMoveAttempts);

    public void increaseMoveAttempts(bool secondTry)
    {
        if (secondTry)
        {
            secondTryMoveAttempts++;
        }
        else
        {
            moveAttempts++;
        }
    }

    public void increaseMatchAttempts(bool secondTry)
    {
        if (secondTry)
        {
            secondTryMatchAttempts++;
        }
        else
        {
            matchAttempts++;
        }
    }

    /// <summary>Also takes back what was allowed on top.</summary>
    public void clearPoints(bool isSecondTry)
    {
        // Both tries share one extension, so clearing either of them drops it.
        extension = 0;
        if (isSecondTry)
        {
            secondTryMoveAttempts = secondTryMatchAttempts = secondTryTimeCompleted = 0;
        }
        else
        {
            moveAttempts = matchAttempts = timeCompleted = 0;
        }
    }

    public void acceptSecondTry()
    {
        (moveAttempts, matchAttempts) = (secondTryMoveAttempts, secondTryMatchAttempts);
        // Must follow the copy above, or the first try would receive zeros.
        secondTryMoveAttempts = secondTryMatchAttempts = 0;
    }

    /// <summary>Keeps the shortest time; 0 means that there was none yet.</summary>
    public void completedIn(int seconds, bool isSecondTry)
    {
        if (isSecondTry)
        {
            secondTryTimeCompleted = shorter(secondTryTimeCompleted);
        }
        else
        {
            timeCompleted = shorter(timeCompleted);
        }

        // With 40 stored, 55 leaves 40 and 32 replaces it. Without the test for 0, the minimum
        // would stay 0 and no time would ever be kept.
        int shorter(int before) => before == 0 ? seconds : Math.Min(before, seconds);
    }
}

/// <summary>
/// A new counter needs an entry here as well, or its value is lost when a mission is written and
/// read back.
/// </summary>
public class MissionConstraintsSerializer(SerializersPool pool)
    : RecordSerializer<MissionConstraints>(MissionConstraints.TYPE, pool, new Fields<MissionConstraints>()
        .number(m => m.maxMoveAttempts, (m, v) => m.maxMoveAttempts = v)
        .number(m => m.maxMatchAttempts, (m, v) => m.maxMatchAttempts = v)
        .number(m => m.moveAttempts, (m, v) => m.moveAttempts = v)
        .number(m => m.matchAttempts, (m, v) => m.matchAttempts = v)
        .number(m => m.secondTryMoveAttempts, (m, v) => m.secondTryMoveAttempts = v)
        .number(m => m.secondTryMatchAttempts, (m, v) => m.secondTryMatchAttempts = v)
        .number(m => m.extension, (m, v) => m.extension = v, optional: true)
        .number(m => m.timeLimit, (m, v) => m.timeLimit = v, optional: true)
        .number(m => m.timeCompleted, (m, v) => m.timeCompleted = v, optional: true)
        .number(m => m.secondTryTimeCompleted, (m, v) => m.secondTryTimeCompleted = v, optional: true));
