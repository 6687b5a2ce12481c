/*
 * Sends one HEAD request and compares the status code, blocking its caller meanwhile;
 * OnlineConnectionManager asks from its connection thread.
 */
using core;

namespace client;

/// <summary>Finds out whether the network is there, before a server is blamed. Waits for the answer.</summary>
public class InternetConnectionCheck(Config config)
{
    private static readonly Logger logger = new("InternetConnectionCheck");

    public TimeSpan longestWait { get; init; } = TimeSpan.FromSeconds(3);

    public bool isConnectionAvailable()
    {
        // Without an enabled check the network counts as present, and the server itself is tried.
        if (config.clientConfig.connectivityConfig is not { enabled: true } check)
        {
            return true;
        }
        try
        {
            using var http = new HttpClient { Timeout = longestWait };
            using HttpResponseMessage answer = http.Send(new HttpRequestMessage(HttpMethod.Head, check.url));
            // An answer with another status counts as no network too, though nothing is logged
            // then.
            return (int)answer.StatusCode == check.statusCode;
        }
        catch (Exception exception) when (exception is HttpRequestException or OperationCanceledException
            or InvalidOperationException or UriFormatException)
        {
            logger.i($"No network: {exception.Message}");
            return false;
        }
    }
}
