using core;

namespace client;

/// <summary>The player's shield: what it stops, whether it is on, and what the table knows of it.</summary>
public class ShieldService
{
    private const string STORAGE_KEY = "shield";

    private static readonly Logger logger = new("ShieldService");

    private readonly Shield activatedShield = new() { shieldFromSpy = true, shieldFromNormalWild = true, shieldFromSuperWild = true };
    private readonly CachedStorageItem<string> stored;
    private readonly CachedStorageItem<bool> isActive;
    private readonly TimedItem shieldItem;
    private readonly ClientSender clientSender;
    private readonly ActiveGame activeGame;
    private readonly Serializer serializer;

    public ShieldService(KeyValueStore store, ClientSender clientSender, ActiveGame activeGame, Serializer serializer, TimedItems timedItems)
    {
        (this.clientSender, this.activeGame, this.serializer) = (clientSender, activeGame, serializer);
        shieldItem = timedItems.shield();
        stored = new(store, STORAGE_KEY, "");
        isActive = new(store, "shield_active", false);
        load();
        activatedShield.count = shieldItem.available();
    }

    public bool isShieldActive() => isActive.value;
    public Shield getActivatedShield() => activatedShield;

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

    /// <summary>Changes what the shield stops.</summary>
    public void protect(Action<Shield> change)
    {
        change(activatedShield);
        stored.value = serializer.encode(activatedShield);
        if (isActive.value && activeGame.seatOnPlace >= 0)
        {
            sendShieldToServer();
        }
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

    private void load()
    {
        try
        {
            if (serializer.decode<Shield>(stored.value) is { } last)
            {
                activatedShield.import(last);
            }
        }
        catch (FormatException exception)
        {
            logger.w($"the stored shield can't be read and starts anew: {exception.Message}");
        }
    }
}
