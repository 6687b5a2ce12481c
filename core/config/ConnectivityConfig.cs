namespace core;

/// <summary>How to find out whether the network is there.</summary>
public class ConnectivityConfig
{
    public bool enabled { get; set; }
    public string url { get; set; } = "";
    public int statusCode { get; set; }

    public void update(ConnectivityConfig connectivityConfig) =>
        (enabled, url, statusCode) = (connectivityConfig.enabled, connectivityConfig.url, connectivityConfig.statusCode);
}
