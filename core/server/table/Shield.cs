namespace core;

/// <summary>What protects a seat from forced draws and from spies, as long as units are left.</summary>
public class Shield : Serializable
{
    public const int TYPE = 45;

    public Shield() => type = TYPE;

    public int count { get; set; }

    /// <summary>Against the draws that a super wild draw two forces on all opponents.</summary>
    public bool shieldFromSuperWild { get; set; }

    /// <summary>Against the draws of draw two and wild draw four.</summary>
    public bool shieldFromNormalWild { get; set; }

    public bool shieldFromSpy { get; set; }

    public void reset() => import(new Shield());

    public void import(Shield shield) => (count, shieldFromSuperWild, shieldFromNormalWild, shieldFromSpy) =
        (shield.count, shield.shieldFromSuperWild, shield.shieldFromNormalWild, shield.shieldFromSpy);
}

public class ShieldSerializer(SerializersPool pool) : RecordSerializer<Shield>(Shield.TYPE, pool, new Fields<Shield>()
    .number(s => s.count, (s, v) => s.count = v)
    .flag(s => s.shieldFromNormalWild, (s, v) => s.shieldFromNormalWild = v)
    .flag(s => s.shieldFromSuperWild, (s, v) => s.shieldFromSuperWild = v)
    .flag(s => s.shieldFromSpy, (s, v) => s.shieldFromSpy = v));
