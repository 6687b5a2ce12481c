/*
 * Names the table to look at by server and game id.
 */
namespace client;

/// <summary>The camera goes to a table.</summary>
public class FocusGameLocalMessage : LocalMessage
{
    public const int TYPE = 2004;

    public FocusGameLocalMessage() => type = TYPE;

    /// <summary>
    /// 0 is the server inside the program, so -1 marks unset.
    /// </summary>
    public int serverId { get; set; } = -1;
    public int gameId { get; set; } = -1;

    public override bool isImmediate() => true;
}
