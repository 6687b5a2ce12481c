using System.Net.Sockets;

namespace core;

/// <summary>A connected TCP socket as a channel.</summary>
public class NetworkCommChannel : CommChannel
{
    private const int BUFFER_BYTES = 4096;
    private const int SEND_WAIT_MS = 100;
    private const int READ_WAIT_US = 10000;

    private readonly Socket socket;
    private Task sending = Task.CompletedTask;

    public NetworkCommChannel(Socket socket)
    {
        this.socket = socket;
        (socket.SendBufferSize, socket.ReceiveBufferSize, socket.NoDelay) = (BUFFER_BYTES, BUFFER_BYTES, true);
    }

    public Action? readable
    {
        set { } // readers ask the socket in every pass
    }

    /// <summary>What the peer does not take at once goes on in the background, and later texts wait for it.</summary>
    public void writeBytes(byte[] bytes)
    {
        checkIfConnected();
        if (!sending.Wait(SEND_WAIT_MS))
        {
            throw new CommunicationException("The peer reads too slowly");
        }
        sending = send(bytes);
        // tells a failure that is known already
        sending.Wait(0);
    }

    public int readBytes(byte[] bytes)
    {
        checkIfConnected();
        try
        {
            return socket.Poll(READ_WAIT_US, SelectMode.SelectRead) ? socket.Receive(bytes) : 0;
        }
        catch (SocketException)
        {
            // the socket knows now that it is not connected any more
            return 0;
        }
    }

    public void checkIfConnected()
    {
        if (!socket.Connected)
        {
            throw new NotConnectedException("Not connected");
        }
    }

    public void disconnect() => socket.Dispose();

    private async Task send(byte[] bytes)
    {
        try
        {
            for (int sent = 0; sent < bytes.Length;)
            {
                sent += await socket.SendAsync(bytes.AsMemory(sent)).ConfigureAwait(false);
            }
        }
        catch (Exception)
        {
            // a part may have gone out, and nothing may be joined to it
            disconnect();
            throw;
        }
    }
}
