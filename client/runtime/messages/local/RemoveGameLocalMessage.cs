/*
 * Names the table to forget; unlike entering or leaving, it doesn't override isImmediate.
 */
namespace client;

/// <summary>The client forgets a table.</summary>
public class RemoveGameLocalMessage : LocalMessage
{
    public const int TYPE = 2007;

    public RemoveGameLocalMessage() => type = TYPE;

    public int serverId { get; set; }
    public int gameId { get; set; }
}
