using engine;

namespace client;

/// <summary>Shows how long something still lasts. Whoever owns it asks it again and again, as often as he likes.</summary>
public class CountdownMenuItem(Timer timer, Label textItem, string prefix)
{
    private const int CHECK_MS = 100;
    private const int EXPIRED_CHECK_MS = 5000;

    private long lastCheck;
    private long expiredCheck;

    /// <summary>0 while it isn't set.</summary>
    public long endOfTime { get; set; }

    public void setUp(long expiresIn) => endOfTime = timer.steadyMillis() + expiresIn;

    public void check()
    {
        long now = timer.steadyMillis();
        if (endOfTime <= 0 || now <= lastCheck + CHECK_MS)
        {
            return;
        }
        lastCheck = now;
        long remaining = endOfTime - now;
        textItem.text = remaining <= 0 ? Loc.t("tournaments.finished") : prefix + RemainingTime.text(remaining);
    }

    /// <summary>True at most once in a while after the end, so the owner may look something up each time.</summary>
    public bool isExpired()
    {
        long now = timer.steadyMillis();
        if (endOfTime <= 0 || now <= expiredCheck + EXPIRED_CHECK_MS)
        {
            return false;
        }
        expiredCheck = now;
        return endOfTime < now;
    }
}
