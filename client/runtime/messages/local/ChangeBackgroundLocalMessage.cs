/*
 * Says which background was chosen; it stays null until the sender sets it.
 */
namespace client;

/// <summary>Another room was chosen.</summary>
public class ChangeBackgroundLocalMessage : LocalMessage
{
    public const int TYPE = 2003;

    public ChangeBackgroundLocalMessage() => type = TYPE;

    public string? background { get; set; }

    public override bool isImmediate() => true;
}
