using engine;

namespace client;

/// <summary>Holds one advertisement ready and gets the next one when it was shown.</summary>
public class AdSlot(AdProvider provider, AdKind kind, MainThreadExecutor mainThreadExecutor)
{
    private Ad? ad;
    private bool isLoading;

    public bool isAdLoaded => ad != null;

    public void preload()
    {
        if (ad == null && !isLoading)
        {
            isLoading = true;
            provider.load(kind, (loaded, problem) => mainThreadExecutor.executeUpdate(() => take(loaded, problem)));
        }
    }

    /// <summary>False when there is none to show.</summary>
    /// <param name="earned">Runs on the main thread, at most once.</param>
    public bool show(Action? earned = null)
    {
        Ad? shown = ad;
        ad = null;
        if (shown is not { canShow: true })
        {
            preload();
            return false;
        }
        shown.show(() => mainThreadExecutor.executeFixedTick(() => Interlocked.Exchange(ref earned, null)?.Invoke()),
            () => mainThreadExecutor.executeUpdate(preload));
        return true;
    }

    private void take(Ad? loaded, string problem)
    {
        isLoading = false;
        ad = loaded;
        if (loaded == null)
        {
            Log.warning($"no advertisement ({kind}): {problem}");
        }
    }
}
