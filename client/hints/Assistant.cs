using engine;

namespace client;

/// <summary>What every hint asks before it shows itself.</summary>
public record AssistantServices(AssistantUsage usage, UserActions userActions, UserJourney userJourney, ActiveGame activeGame, Timer timer);

/// <summary>
/// One hint. It shows itself when it has been useful for a while without a break, and hides as soon as it no longer is.
/// Main thread only.
/// </summary>
public abstract class Assistant(string name, AssistantServices services)
{
    private const long NOT_WAITING = -1;

    private long availableSince = NOT_WAITING;
    private long startTime;
    private long duration;
    private bool isShown;

    /// <summary>On the clock that only goes forward.</summary>
    private long now => services.timer.steadyMillis();

    /// <summary>Its showings are stored under it; for most hints it is also the action that makes them superfluous.</summary>
    public string name { get; } = name;

    protected AssistantServices services { get; } = services;

    /// <summary>The player has seen it to its end.</summary>
    protected bool used { get; private set; } = services.usage.isAssistantUsed(name);

    protected ActiveGame activeGame => services.activeGame;

    /// <summary>
    /// A hint that was cancelled counts until its time is over: the next one doesn't follow at its heels. One that moves slowly,
    /// because the machine is busy, counts until its end.
    /// </summary>
    public bool isRunning() => isShown || now < startTime + duration;

    /// <summary>Shows the hint and tells for how many milliseconds; 0 when there is nothing to point at.</summary>
    protected abstract long display();

    protected abstract bool available();

    /// <summary>Milliseconds.</summary>
    protected abstract long waitBeforeDisplay();

    /// <summary>Shows or hides what the hint consists of.</summary>
    protected abstract void setActive(bool active);

    /// <summary>It was shown so recently that it would only annoy.</summary>
    protected bool isShownWithin(long milliseconds) => services.usage.isUsedWithin(name, milliseconds);

    /// <summary>Called with every tick.</summary>
    public void process(bool hasRunningAssistant)
    {
        bool ok = available();
        if (!ok && isShown)
        {
            hide();
        }
        if (!ok || hasRunningAssistant)
        {
            availableSince = NOT_WAITING;
        }
        else if (availableSince == NOT_WAITING)
        {
            availableSince = now;
        }
        else if (availableSince + waitBeforeDisplay() < now)
        {
            start();
        }
    }

    /// <summary>Takes it away without counting it as seen. It must be useful for a while again before it returns.</summary>
    private void hide()
    {
        (isShown, availableSince) = (false, NOT_WAITING);
        setActive(false);
    }

    /// <summary>Shows it, whether it is useful or not.</summary>
    public void start()
    {
        (isShown, duration) = (true, 0);
        try
        {
            setActive(true);
            (duration, startTime) = (display(), now);
        }
        finally
        {
            // nothing to point at, or it failed half way
            if (duration <= 0)
            {
                hide();
            }
        }
        long started = startTime;
        Tweens.delayedCall(duration / 1000f, () =>
        {
            if (isShown && startTime == started)
            {
                finish();
            }
        });
    }

    private void finish()
    {
        hide();
        services.usage.assistantUsed(name);
        used = true;
    }
}
