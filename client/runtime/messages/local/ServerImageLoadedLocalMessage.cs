namespace client;

/// <summary>The picture of a player has arrived.</summary>
public class ServerImageLoadedLocalMessage : LocalMessage
{
    public const int TYPE = 2006;

    public ServerImageLoadedLocalMessage() => type = TYPE;

    public override bool isImmediate() => true;
}
