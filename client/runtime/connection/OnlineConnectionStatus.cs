namespace client;

/// <summary>How the client stands with the remote server.</summary>
public enum OnlineConnectionStatus
{
    DISCONNECTED,
    CONNECTING,
    CONNECTED,
}
