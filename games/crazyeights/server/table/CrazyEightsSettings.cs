/*
 * Holds the rules chosen for a Crazy Eights table and describes how they are written to a record.
 * The settings and their serializer share one type number, which ties a record to this class.
 */
using core;

namespace crazyeights;

/// <summary>The rules that players may choose.</summary>
public class CrazyEightsSettings : CardSettings
{
    public const int CRAZY_EIGHTS_SETTINGS_TYPE = 111;

    public CrazyEightsSettings() => type = CRAZY_EIGHTS_SETTINGS_TYPE;

    /// <summary>A draw card may be answered with another one; the sum grows.</summary>
    public bool stackCards { get; set; }

    public bool drawCardsUntilAvailable { get; set; }

    /// <summary>Super cards and shields work.</summary>
    public bool boostersEnabled { get; set; } = true;

    public override void import(CardSettings settings)
    {
        base.import(settings);
        // Settings of another type bring only what the base class copies; the three rules here
        // then keep their present values.
        if (settings is CrazyEightsSettings other)
        {
            (stackCards, drawCardsUntilAvailable, boostersEnabled) =
                (other.stackCards, other.drawCardsUntilAvailable, other.boostersEnabled);
        }
    }
}

/// <summary>
/// The shared settings are wrapped as a record of their own, ahead of the flags. The two optional
/// flags may be absent from a record, stackCards may not.
/// </summary>
public class CrazyEightsSettingsSerializer(SerializersPool pool)
    : RecordSerializer<CrazyEightsSettings>(CrazyEightsSettings.CRAZY_EIGHTS_SETTINGS_TYPE, pool,
        new Fields<CrazyEightsSettings>()
            .wrapped(CardSettings.CARD_SETTINGS_TYPE)
            .flag(s => s.stackCards, (s, v) => s.stackCards = v)
            .flag(s => s.drawCardsUntilAvailable, (s, v) => s.drawCardsUntilAvailable = v, optional: true)
            .flag(s => s.boostersEnabled, (s, v) => s.boostersEnabled = v, optional: true));
