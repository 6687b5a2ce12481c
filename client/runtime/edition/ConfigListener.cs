using core;

namespace client;

/// <summary>Keeps a copy of something that is configured, and hears of every new configuration. Main thread only.</summary>
public interface ConfigListener
{
    void configChanged(ClientConfig config);
}
