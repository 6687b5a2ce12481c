/*
 * Joins a ServerEnd and a ClientEnd, each with its own threads and timer, through a loopback
 * listener and closes the socket again and again while both sides send. The listener must be
 * started before newTransport is called, which puts one end into the server's pool and returns the
 * other for the client to connect or reconnect with.
 */
using System.Net;
using System.Net.Sockets;
using core;
using Xunit;

namespace tests;

/// <summary>Both of our ends with their threads, over sockets that break at any moment.</summary>
public sealed class ThreadedReconnectTests : IDisposable
{
    private const int BREAKS = 10;
    private const int MESSAGES = 30;

    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly ServerEnd server = new(new core.Timer());
    private readonly ClientEnd client = new(new core.Timer());
    private Socket socket = null!;
    private int connection;

    public void Dispose()
    {
        client.Dispose();
        server.Dispose();
        listener.Stop();
    }

    [Fact]
    public void nothingIsLostRepeatedOrReordered()
    {
        listener.Start();
        server.start();
        client.start();
        connection = client.connect(newTransport());
        Wait.until(() => client.opened.Contains(connection));
        for (int i = 0; i < BREAKS * MESSAGES; i++)
        {
            client.send(i, connection);
            server.send(i, 0);
            // True for 0, 30, 60 and so on up to 270, which makes ten breaks, the first right
            // after the first message.
            if (i % MESSAGES == 0)
            {
                socket.Close(0);
                Wait.until(reconnected);
            }
        }
        var all = Enumerable.Range(0, BREAKS * MESSAGES).ToList();
        // A break may be noticed late, so each look also takes up a waiting one; "|| true" keeps
        // its result out of the condition.
        Wait.until(() => (reconnected() || true) && server.received.Count >= all.Count && client.received.Count >= all.Count);
        Assert.Equal(all, server.received.Select(entry => entry.number));
        Assert.Equal(all, client.received.Select(entry => entry.number));
    }

    private bool reconnected()
    {
        if (!client.broken.TryDequeue(out _))
        {
            return false;
        }
        client.reconnect(connection, newTransport());
        return true;
    }

    private NetworkCommChannel newTransport()
    {
        socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        socket.Connect(listener.LocalEndpoint);
        // Accepting comes after connecting on the same thread: the listener's backlog completes
        // the connect, whereas accepting first would block for good.
        server.pool.newConnection(new NetworkCommChannel(listener.AcceptSocket()));
        return new NetworkCommChannel(socket);
    }
}
