/*
 * Checks that InternetConnectionCheck reports a network only when the configured address answers
 * with the expected status, or when the check is disabled. A small server on a thread of its own
 * takes one connection and answers 204.
 */
using System.Net;
using System.Net.Sockets;
using client;
using core;
using Xunit;

namespace tests;

// alone, since the check gives up after three seconds
[Collection("online")]
public sealed class InternetConnectionCheckTests : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one, which the test then puts into the address.
    /// </summary>
    private readonly TcpListener server = new(IPAddress.Loopback, 0);

    public InternetConnectionCheckTests()
    {
        server.Start();
        // the other tests may keep all shared threads busy for longer than the check waits
        new Thread(answer) { IsBackground = true }.Start();
    }

    public void Dispose() => server.Dispose();

    /// <summary>
    /// In order: the right status, 204 where 200 is expected, a port where no answer is expected,
    /// no address at all, and a disabled check that doesn't mind the address.
    /// </summary>
    [Theory]
    [InlineData(true, "http://127.0.0.1:{0}/", 204, true)]
    [InlineData(true, "http://127.0.0.1:{0}/", 200, false)]
    [InlineData(true, "http://127.0.0.1:1/", 204, false)]
    [InlineData(true, "nonsense", 204, false)]
    [InlineData(false, "nonsense", 204, true)]
    public void onlyTheExpectedAnswerShowsThatTheNetworkIsThere(bool enabled, string url, int statusCode, bool isThere)
    {
        // Addresses without a placeholder stay as they are.
        url = string.Format(url, ((IPEndPoint)server.LocalEndpoint).Port);
        var config = new Config { clientConfig = { connectivityConfig = new() { enabled = enabled, url = url, statusCode = statusCode } } };
        Assert.Equal(isThere, new InternetConnectionCheck(config) { longestWait = Wait.LONGEST }.isConnectionAvailable());
    }

    /// <summary>
    /// Where nobody connects, Dispose() ends the waiting with an exception.
    /// </summary>
    private void answer()
    {
        try
        {
            using Socket client = server.AcceptSocket();
            client.Receive(new byte[1000]);
            client.Send("HTTP/1.1 204 No Content\r\nConnection: close\r\n\r\n"u8);
        }
        catch (Exception gone) when (gone is SocketException or InvalidOperationException)
        {
            // nobody asked
        }
    }
}
