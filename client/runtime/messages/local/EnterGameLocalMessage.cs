/*
 * Names the table being entered by server and game id, both 0 unless set.
 */
namespace client;

/// <summary>The player comes to a table.</summary>
public class EnterGameLocalMessage : LocalMessage
{
    public const int TYPE = 2001;

    public EnterGameLocalMessage() => type = TYPE;

    public int serverId { get; set; }
    public int gameId { get; set; }

    public override bool isImmediate() => true;
}
