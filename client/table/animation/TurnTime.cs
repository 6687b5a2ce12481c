using engine;

namespace client;

/// <summary>How urgent a turn is, in thirds of its time.</summary>
public static class TurnTime
{
    /// <summary>Of what is left, on the ring round a seat.</summary>
    public static readonly Color[] COLORS = [Color.parse("#6BE05A"), Color.parse("#FFD23C"), Color.parse("#FF5A4A")];

    /// <summary>0 to 2.</summary>
    public static int urgency(int secondsUsed, int timeout) => 2 * timeout / 3 < secondsUsed ? 2 : timeout / 3 < secondsUsed ? 1 : 0;
}
