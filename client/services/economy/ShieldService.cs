using core;

namespace client;

/// <summary>The player's shield: what it stops, whether it is on, and what the table knows of it.</summary>
public class ShieldService
{
    private const string KEY = "shield";

    private readonly Lazy<Shield> stored;
    private readonly KeyValueStore store;
    private readonly CachedStorageItem<bool> isActive;
    private readonly TimedItem shieldItem;
    private readonly ClientSender clientSender;
    private readonly ActiveGame activeGame;
    private readonly Serializer serializer;

    public ShieldService(
        KeyValueStore store, Serializer serializer, ClientSender clientSender, ActiveGame activeGame, TimedItems timedItems)
    {
        (this.store, this.serializer, this.clientSender, this.activeGame) = (store, serializer, clientSender, activeGame);
        // records can be read only after the start has registered them
        stored = new(load);
        shieldItem = timedItems.shield();
        isActive = new(store, "shield_active", false);
    }

    /// <summary>What it stops while it is on.</summary>
    public Shield activatedShield => stored.Value;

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
    public void use(int count)
    {
        for (int i = 0; i < count; i++)
        {
            shieldItem.use();
        }
        activatedShield.count = shieldItem.available();
    }

    /// <summary>Units that grew back or were bought during a game reach the table.</summary>
    public void check()
    {
        if (activatedShield.count != shieldItem.available())
        {
            activatedShield.count = shieldItem.available();
            tellTable();
        }
    }

    public void activateSpyShield(bool on) => change(shield => shield.shieldFromSpy = on);
    public void activateWildCardShield(bool on) => change(shield => shield.shieldFromNormalWild = on);
    public void activateSuperWildCardShield(bool on) => change(shield => shield.shieldFromSuperWild = on);

    private void change(Action<Shield> set)
    {
        set(activatedShield);
        store.setString(KEY, serializer.encode(activatedShield));
        store.flush();
        tellTable();
    }

    private Shield load()
    {
        Shield shield = store.read(KEY, serializer.decode<Shield>)
            ?? new Shield { shieldFromSpy = true, shieldFromNormalWild = true, shieldFromSuperWild = true };
        shield.count = shieldItem.available();
        return shield;
    }

    private void tellTable()
    {
        if (isActive.value && activeGame.seatOnPlace >= 0)
        {
            sendShieldToServer();
        }
    }

    private void sendShieldToServer() =>
        clientSender.sendMessage(new ShieldMove { gameId = activeGame.gameId, shield = shield }, activeGame.serverId);
}
