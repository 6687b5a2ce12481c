namespace core;

/// <summary>The client's connections to servers: true while connected, false while one is being taken up again.</summary>
public class ActiveServerConnections
{
    private readonly Dictionary<int, bool> connections = [];

    /// <summary>One that is marked lost stays so.</summary>
    public void connectionEstablished(int commId)
    {
        lock (connections)
        {
            connections.TryAdd(commId, true);
        }
    }

    public void connectionLost(int commId)
    {
        lock (connections)
        {
            connections.Remove(commId);
        }
    }

    public void connectionTemporaryLost(int commId) => mark(commId, false);
    public void connectionReconnected(int commId) => mark(commId, true);

    public List<int> activeConnections()
    {
        lock (connections)
        {
            return [.. connections.Keys];
        }
    }

    private void mark(int commId, bool connected)
    {
        lock (connections)
        {
            if (connections.ContainsKey(commId))
            {
                connections[commId] = connected;
            }
        }
    }
}
