/*
 * Checks over real loopback sockets that a NetworkCommChannel notices a reset that follows
 * directly on received data. Each round connects a fresh pair, passes one byte, resets the
 * connection and waits until reading reports the break.
 */
using System.Net;
using System.Net.Sockets;
using core;
using Xunit;

namespace tests;

public class NetworkCommChannelTests
{
    /// <summary>Enough to meet every order of the threads.</summary>
    private const int TIMES = 200;

    [Fact]
    public void aResetIsNoticedEvenWhenItComesRightBehindALastText()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        for (int i = 0; i < TIMES; i++)
        {
            var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
            socket.Connect(listener.LocalEndpoint);
            using Socket peer = listener.AcceptSocket();
            var channel = new NetworkCommChannel(socket);
            var next = new byte[1];
            channel.readBytes(next);
            peer.Send([1]);
            Wait.until(() => channel.readBytes(next) == 1);
            // With a linger time of zero, Close resets the connection instead of ending it in
            // order.
            peer.LingerState = new LingerOption(true, 0);
            peer.Close();
            Wait.until(() => isBroken(channel, next));
            channel.disconnect();
        }
    }

    private static bool isBroken(NetworkCommChannel channel, byte[] next)
    {
        try
        {
            // Zero only means that nothing is there yet; a negative count and an exception both
            // count as a break.
            return channel.readBytes(next) < 0;
        }
        catch (NotConnectedException)
        {
            return true;
        }
    }
}
