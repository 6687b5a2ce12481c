using core;

namespace client;

/// <summary>The player's shield: what it stops, whether it is on, and what the table knows of it.</summary>
public class ShieldService
{
    private readonly Shield activatedShield = new() { shieldFromSpy = true, shieldFromNormalWild = true, shieldFromSuperWild = true };
    private readonly CachedStorageItem<bool> isActive;
    private readonly TimedItem shieldItem;
    private readonly ClientSender clientSender;
    private readonly ActiveGame activeGame;

    public ShieldService(KeyValueStore store, ClientSender clientSender, ActiveGame activeGame, TimedItems timedItems)
    {
        (this.clientSender, this.activeGame) = (clientSender, activeGame);
        shieldItem = timedItems.shield();
        isActive = new(store, "shield_active", false);
        activatedShield.count = shieldItem.available();
    }

    public bool isShieldActive() => isActive.value;

    /// <summary>What tables are told: nothing while it is switched off.</summary>
    public Shield shield
    {
        get
        {
            var told = new Shield();
            if (isActive.value)
            {
                told.import(activatedShield);
            }
            return told;
        }
    }

    public void switchActive()
    {
        isActive.value = !isActive.value;
        sendShieldToServer();
    }

    /// <summary>The server told that the shield stopped something.</summary>
    public void used(int count)
    {
        for (int i = 0; i < count; i++)
        {
            shieldItem.use();
        }
        activatedShield.count = shieldItem.available();
    }

    /// <summary>Units that grew back during a game reach the table.</summary>
    public void refresh()
    {
        if (activatedShield.count != shieldItem.available())
        {
            activatedShield.count = shieldItem.available();
            sendShieldToServer();
        }
    }

    private void sendShieldToServer() =>
        clientSender.sendMessage(new ShieldMove { gameId = activeGame.gameId, shield = shield }, activeGame.serverId);
}
