using core;

namespace client;

/// <summary>Tells the player when nothing can be saved: with a full disk, or a folder that can't be written to.</summary>
public class SavingNotice(KeyValueStore store, UiMessages uiMessages) : FixedTickListener
{
    private const int SHOWN_MS = 15000;

    private bool wasSaving = true;

    public void fixedTick()
    {
        bool isSaving = store.isSaving;
        if (wasSaving && !isSaving)
        {
            uiMessages.show(Loc.t("message.nothing_saved"), SHOWN_MS);
        }
        wasSaving = isSaving;
    }
}
