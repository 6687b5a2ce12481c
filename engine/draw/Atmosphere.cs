using System.Numerics;

namespace engine;

/// <summary>
/// The colours of a room's light and air, on the room's topmost object. Where several tables have a room each, only the one
/// nearest to the camera is drawn.
/// </summary>
public sealed class Atmosphere : Component
{
    internal static readonly Atmosphere USUAL = new();
    private static readonly List<Atmosphere> ALL = [];

    public Color sun { get; set; } = Color.parse("#9E8761");

    /// <summary>What reaches surfaces that face the sky, and those that face the floor.</summary>
    public Color fromAbove { get; set; } = Color.parse("#99ADCC");
    public Color fromBelow { get; set; } = Color.parse("#997870");

    /// <summary>What far things fade into, and the sky; null for the camera's own colour.</summary>
    public Color? haze { get; set; }

    /// <summary>Its light stays as it is, however strong the sun is elsewhere.</summary>
    public bool hasOwnLight { get; set; }

    /// <summary>
    /// How far the edges of what stands still are smeared, as a share of the picture's height; for a view that stays behind
    /// menus. It costs nothing while the camera rests.
    /// </summary>
    public float blur { get; set; }

    /// <summary>Whoever is farther away stands elsewhere, such as where a table was until now.</summary>
    public float reach { get; set; } = 600;

    internal static Atmosphere? nearestTo(Vector3 eye) =>
        ALL.Where(one => one.isActive && Vector3.Distance(one.owner.position, eye) < one.reach)
            .MinBy(one => Vector3.Distance(one.owner.position, eye));

    protected override void attached() => ALL.Add(this);

    protected internal override void destroyed() => ALL.Remove(this);
}
