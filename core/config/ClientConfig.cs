namespace core;

/// <summary>What the client is configured to do. A downloaded one is merged into the built-in one.</summary>
public class ClientConfig
{
    public List<ServerConnectionConfig> serversConfig { get; set; } = [];
    public int inQueueMaxMessages { get; set; }
    public AdConfig? adConfig { get; set; }
    public bool requestReviewEnabled { get; set; }
    public bool notificationsEnabled { get; set; }
    public bool facebookEnabled { get; set; } = true;
    public FreeCoinsConfig? freeCoinsConfig { get; set; }
    public EnergyStrategy? energyStrategy { get; set; }
    public IntroConfig? introConfig { get; set; }
    public ConnectivityConfig? connectivityConfig { get; set; }

    /// <summary>Takes over what is set. Both switches always follow the downloaded file, so leaving one out turns it off.</summary>
    public void update(ClientConfig clientConfig)
    {
        // the second entry is the remote server; a list without it is of no use
        if (clientConfig.serversConfig is { Count: >= 2 } servers && servers != serversConfig)
        {
            serversConfig = [.. servers];
        }
        if (clientConfig.adConfig != null)
        {
            (adConfig ??= new AdConfig()).update(clientConfig.adConfig);
        }
        if (clientConfig.freeCoinsConfig != null)
        {
            (freeCoinsConfig ??= new FreeCoinsConfig()).update(clientConfig.freeCoinsConfig);
        }
        if (clientConfig.energyStrategy != null)
        {
            (energyStrategy ??= new EnergyStrategy()).update(clientConfig.energyStrategy);
        }
        if (clientConfig.connectivityConfig != null)
        {
            (connectivityConfig ??= new ConnectivityConfig()).update(clientConfig.connectivityConfig);
        }
        if (clientConfig.introConfig != null)
        {
            (introConfig ??= new IntroConfig()).update(clientConfig.introConfig);
        }
        requestReviewEnabled = clientConfig.requestReviewEnabled;
        notificationsEnabled = clientConfig.notificationsEnabled;
    }
}
