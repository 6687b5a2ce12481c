using core;

namespace spades;

/// <summary>The rules that players may choose.</summary>
public class SpadesSettings : CardSettings
{
    public const int SPADES_SETTINGS_TYPE = 307;

    public SpadesSettings() => type = SPADES_SETTINGS_TYPE;

    /// <summary>A bid of no trick may be made before the cards are seen.</summary>
    public bool blindNilEnabled { get; set; } = true;

    /// <summary>Without it the first card follows the deal.</summary>
    public bool bidEnabled { get; set; } = true;

    /// <summary>0 leaves the table's own number.</summary>
    public int pointsToWin { get; set; }

    /// <summary>Tricks over the bid are collected and cost points.</summary>
    public bool penalizeBags { get; set; } = true;

    /// <summary>Super cards work.</summary>
    public bool boostersEnabled { get; set; } = true;

    public bool zeroBidEnabled { get; set; } = true;

    /// <summary>A mission insists on bids. Known to its own table only.</summary>
    public bool bidRequired { get; set; }

    public override void import(CardSettings settings)
    {
        base.import(settings);
        if (settings is SpadesSettings other)
        {
            (blindNilEnabled, bidEnabled, pointsToWin) = (other.blindNilEnabled, other.bidEnabled, other.pointsToWin);
            (penalizeBags, boostersEnabled, zeroBidEnabled) = (other.penalizeBags, other.boostersEnabled, other.zeroBidEnabled);
        }
    }
}

public class SpadesSettingsSerializer(SerializersPool pool) : RecordSerializer<SpadesSettings>(
    SpadesSettings.SPADES_SETTINGS_TYPE, pool, new Fields<SpadesSettings>()
        .wrapped(CardSettings.CARD_SETTINGS_TYPE)
        .flag(s => s.blindNilEnabled, (s, v) => s.blindNilEnabled = v)
        .flag(s => s.bidEnabled, (s, v) => s.bidEnabled = v)
        .number(s => s.pointsToWin, (s, v) => s.pointsToWin = v)
        .flag(s => s.penalizeBags, (s, v) => s.penalizeBags = v, optional: true)
        .flag(s => s.boostersEnabled, (s, v) => s.boostersEnabled = v, optional: true)
        .flag(s => s.zeroBidEnabled, (s, v) => s.zeroBidEnabled = v, optional: true));
