/*
 * Splits milliseconds into the two or three largest units and lets a localized text arrange them.
 */
namespace client;

/// <summary>How long something still lasts, in the player's words.</summary>
public static class RemainingTime
{
    private static readonly long LONGEST_MS = (long)TimeSpan.MaxValue.TotalMilliseconds;

    public static string text(long millis)
    {
        // Negative time counts as 0; 90,061,000 ms gives 1 day, "01" hours and "01" minutes.
        TimeSpan left = TimeSpan.FromMilliseconds(Math.Clamp(millis, 0, LONGEST_MS));
        return left.Days > 0 ? Loc.t("time.days", left.Days, $"{left.Hours:D2}", $"{left.Minutes:D2}")
            : left.Hours > 0 ? Loc.t("time.hours", left.Hours, $"{left.Minutes:D2}")
            : Loc.t("time.minutes", left.Minutes, $"{left.Seconds:D2}");
    }
}
