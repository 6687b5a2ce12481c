/*
 * Carries the format that OrientationManager posts when it differs from the last announced one.
 */
namespace client;

/// <summary>The window has another format.</summary>
public class OrientationChangeMessage : LocalMessage
{
    public const int TYPE = 2005;

    public OrientationChangeMessage() => type = TYPE;

    public bool isPortrait { get; set; }
    /// <summary>
    /// Width by height: 1920 by 1080 gives about 1.78.
    /// </summary>
    public float ratio { get; set; }

    public override bool isImmediate() => true;
}
