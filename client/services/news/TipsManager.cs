using engine;

namespace client;

/// <summary>Short hints for somebody who has just sat down.</summary>
public class TipsManager(InQueue inQueue, CoreSettingsStorage coreSettingsStorage)
{
    private const float DELAY_SECONDS = 2;

    /// <summary>Called when the player has taken his own seat.</summary>
    public void processOnSeat(ClientModel clientModel)
    {
        if (Analytics.kind(clientModel) == Analytics.MULTIPLAYER && !coreSettingsStorage.animalsEnabled)
        {
            string tip = Loc.t("settings.animals_tip");
            Tweens.delayedCall(DELAY_SECONDS, () => inQueue.post(new UiMessage(tip)));
        }
    }
}
