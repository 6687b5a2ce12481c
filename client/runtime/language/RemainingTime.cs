namespace client;

/// <summary>How long something still lasts, in the player's words.</summary>
public static class RemainingTime
{
    public static string text(long millis)
    {
        TimeSpan left = TimeSpan.FromMilliseconds(Math.Max(0, millis));
        return left.Days > 0 ? Loc.t("time.days", left.Days, $"{left.Hours:D2}", $"{left.Minutes:D2}")
            : left.Hours > 0 ? Loc.t("time.hours", left.Hours, $"{left.Minutes:D2}")
            : Loc.t("time.minutes", left.Minutes, $"{left.Seconds:D2}");
    }
}
