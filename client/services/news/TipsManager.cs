using engine;

namespace client;

/// <summary>Short hints for somebody who has just sat down.</summary>
public class TipsManager(InQueue inQueue, CoreSettingsStorage coreSettingsStorage, IEnumerable<GameTipsManager> gameTipsManagers)
{
    private const float DELAY_SECONDS = 2;

    /// <summary>Called when the player has taken his own seat.</summary>
    public void processOnSeat(ClientModel clientModel)
    {
        if (clientModel.purpose == Purpose.MULTIPLAYER && !coreSettingsStorage.animalsEnabled)
        {
            display(Loc.t("settings.animals_tip"));
        }
        foreach (string tip in gameTipsManagers.Select(game => game.tip(clientModel)).OfType<string>())
        {
            display(tip);
        }
    }

    private void display(string tip) => Tweens.delayedCall(DELAY_SECONDS, () => inQueue.post(new UiMessage(tip)));
}

/// <summary>What one game has to say.</summary>
public interface GameTipsManager
{
    /// <summary>Null when there is nothing to say about this table.</summary>
    string? tip(ClientModel table);
}
