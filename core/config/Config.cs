namespace core;

/// <summary>What one side of the program is configured to do; read from JSON by field name.</summary>
public class Config
{
    public bool isServer { get; set; }
    public bool isLocal { get; set; }
    public byte protocolVersion { get; set; }
    public string? questVersion { get; set; }
    public string? pricingVersion { get; set; }
    public string? notificationsVersion { get; set; }
    public GeneralConfig generalConfig { get; set; } = new();
    public ClientConfig clientConfig { get; set; } = new();
    public ServerGameConfig serverGameConfig { get; set; } = new();
}
