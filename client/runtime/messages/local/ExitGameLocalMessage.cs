namespace client;

/// <summary>The player turns away from a table.</summary>
public class ExitGameLocalMessage : LocalMessage
{
    public const int TYPE = 2002;

    public ExitGameLocalMessage() => type = TYPE;

    public int serverId { get; set; }
    public int gameId { get; set; }

    public override bool isImmediate() => true;
}
