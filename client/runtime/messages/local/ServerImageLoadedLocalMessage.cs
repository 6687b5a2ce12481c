using core;

namespace client;

/// <summary>A profile picture arrived.</summary>
public class ServerImageLoadedLocalMessage : LocalMessage
{
    public const int TYPE = 2006;

    public ServerImageLoadedLocalMessage() => type = TYPE;

    public string? imageId { get; set; }

    public override bool isImmediate() => true;
}
