namespace core;

/// <summary>The options of one table; games add their own.</summary>
public class CardSettings : Serializable
{
    public const int CARD_SETTINGS_TYPE = 44;

    public CardSettings() => type = CARD_SETTINGS_TYPE;

    /// <summary>Seconds a seat has for its move.</summary>
    public int moveTimeout { get; set; } = 10;

    public bool spyingEnabled { get; set; } = true;

    public virtual void import(CardSettings settings) =>
        (moveTimeout, spyingEnabled) = (settings.moveTimeout, settings.spyingEnabled);
}

public class CardSettingsSerializer(SerializersPool pool) : RecordSerializer<CardSettings>(CardSettings.CARD_SETTINGS_TYPE, pool,
    new Fields<CardSettings>()
        .number(s => s.moveTimeout, (s, v) => s.moveTimeout = v)
        .flag(s => s.spyingEnabled, (s, v) => s.spyingEnabled = v, optional: true));
