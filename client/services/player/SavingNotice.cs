using core;

namespace client;

/// <summary>
/// Tells the player what became of his saved game: that it was damaged and what is left of it, or that nothing can be saved now,
/// and why.
/// </summary>
public class SavingNotice(KeyValueStore store, UiMessages uiMessages, CoinManager coinManager) : FixedTickListener, TableWatcher
{
    private const int SHOWN_MS = 15_000;

    /// <summary>The program's title hides the first seconds of it.</summary>
    private const int DAMAGE_SHOWN_MS = 30_000;

    private bool isDamageTold;
    private bool wasSaving = true;

    public void fixedTick()
    {
        if (!isDamageTold && store.numRescued is { } values)
        {
            uiMessages.show(values == 0 ? Loc.t("message.game_lost") : Loc.t("message.game_rescued", values, coinManager.numCoins()), DAMAGE_SHOWN_MS);
        }
        isDamageTold = true;
        if (wasSaving && !store.isSaving)
        {
            tellWhyNothingIsSaved();
        }
        wasSaving = store.isSaving;
    }

    /// <summary>So nobody plays for hours and has forgotten it.</summary>
    public void started(ClientModel table)
    {
        if (!store.isSaving)
        {
            tellWhyNothingIsSaved();
        }
    }

    private void tellWhyNothingIsSaved()
    {
        string reason = store.savingProblem is { Length: > 0 } problem ? " " + Loc.t($"message.not_saved.{problem}", store.place) : "";
        uiMessages.show(Loc.t("message.nothing_saved") + reason, SHOWN_MS);
    }
}
