namespace engine;

/// <summary>
/// Everything below its object is seen at once, as soon as the last part of it is made. When no camera has looked there for a
/// while, its shapes and pictures go, and come again in the same way.
/// </summary>
public sealed class Together : Component
{
    private const double KEPT_SECONDS = 8;

    private static readonly List<Together> ALL = [];

    private static double placeNeededAt;

    private bool wasReady;
    private double seenAt;

    /// <summary>
    /// Such as a road: to make it again takes seconds, and more memory than it has. So it stays for the player's return, until
    /// another one or a new room needs its place: <see cref="Resources.makePlace"/>.
    /// </summary>
    public bool isLarge { get; init; }

    /// <summary>Asked for whenever a camera looks there.</summary>
    internal bool isReady
    {
        get
        {
            seenAt = Application.seconds;
            return wasReady = wasReady || SceneView.prepare(owner);
        }
    }

    internal bool isLeft =>
        (seenAt < Application.seconds - KEPT_SECONDS && (!isLarge || seenAt < placeNeededAt))
        || (isLarge && ALL.Exists(other => other.isLarge && other.seenAt > seenAt));

    internal static void makePlace() => placeNeededAt = Application.seconds;

    /// <summary>True once for each that the player has left.</summary>
    internal static bool leaveOld()
    {
        bool isAnyLeft = false;
        foreach (Together one in ALL)
        {
            isAnyLeft |= one.wasReady && one.isLeft;
            one.wasReady &= !one.isLeft;
        }
        return isAnyLeft;
    }

    protected override void attached()
    {
        seenAt = Application.seconds;
        ALL.Add(this);
    }

    protected internal override void destroyed() => ALL.Remove(this);
}
