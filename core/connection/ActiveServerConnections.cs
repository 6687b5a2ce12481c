namespace core;

/// <summary>The client's connections to servers, those among them that are being taken up again included.</summary>
public class ActiveServerConnections
{
    private readonly HashSet<int> connections = [];

    public void connectionEstablished(int commId)
    {
        lock (connections)
        {
            connections.Add(commId);
        }
    }

    public void connectionLost(int commId)
    {
        lock (connections)
        {
            connections.Remove(commId);
        }
    }

    public List<int> activeConnections()
    {
        lock (connections)
        {
            return [.. connections];
        }
    }
}
