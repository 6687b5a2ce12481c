/*
 * Brings one ad provider from the question of consent to a running state. initialize starts it at
 * once if consent allows, or else loads a form; each later checkAndDisplayConsent goes one step
 * further by loading a form, showing it or starting the provider. Answers that change the state
 * here are handed to the main thread through the executor.
 */
using engine;

namespace client;

/// <summary>One source of advertisements. It starts when the player has agreed, or need not.</summary>
public class AdNetwork(string name, AdProvider provider, MainThreadExecutor mainThreadExecutor)
{
    private const float START_SECONDS = 1;

    private ConsentForm? form;
    private Action? started;
    /// <summary>
    /// Set when a start is scheduled and never cleared, so later consent checks return at once and
    /// don't start the provider again.
    /// </summary>
    private bool isStarting;

    /// <summary>The one by which the configuration calls it.</summary>
    public string name { get; } = name;

    public bool hasVideos => provider.hasVideos;
    public bool initialized { get; private set; }
    public AdSlot interstitials { get; } = new(provider, AdKind.INTERSTITIAL, mainThreadExecutor);
    public AdSlot rewards { get; } = new(provider, AdKind.REWARD, mainThreadExecutor);

    private bool canShowAds => provider.consentStatus is ConsentStatus.OBTAINED or ConsentStatus.NOT_REQUIRED;

    public void initialize(Action whenStarted)
    {
        started = whenStarted;
        if (canShowAds)
        {
            initializeNetwork();
        }
        else
        {
            loadForm();
        }
    }

    /// <summary>At moments when a question doesn't disturb. The answer counts from the next such moment on.</summary>
    public void checkAndDisplayConsent()
    {
        if (isStarting)
        {
            return;
        }
        if (canShowAds)
        {
            initializeNetwork();
        }
        else if (form is { } ready)
        {
            // Cleared first, so that a form is shown only once. If the player leaves it without
            // agreeing, the next check loads a new one.
            form = null;
            ready.show(warn);
        }
        else
        {
            loadForm();
        }
    }

    private void initializeNetwork()
    {
        isStarting = true;
        // The provider may answer on any thread, hence the executor. The flag is set before the
        // callback, because AdManager preloads only from initialized networks.
        Tweens.delayedCall(START_SECONDS, () => provider.start(() => mainThreadExecutor.executeUpdate(() =>
        {
            initialized = true;
            started?.Invoke();
        })));
    }

    private void loadForm() => provider.updateConsent(problem =>
    {
        if (problem != null)
        {
            // No form is loaded then; the next consent check asks again.
            warn(problem);
            return;
        }
        provider.loadConsentForm((loaded, formProblem) => mainThreadExecutor.executeUpdate(() =>
        {
            // Null after a failure, which makes the next check try again. The problem text counts
            // only in that case.
            form = loaded;
            warn(loaded == null ? formProblem : null);
        }));
    });

    private void warn(string? problem)
    {
        if (problem != null)
        {
            Log.warning($"advertisements of '{name}' wait for the player's consent: {problem}");
        }
    }
}
