using System.Net.Sockets;

namespace core;

/// <summary>A connected TCP socket as a channel.</summary>
public class NetworkCommChannel : CommChannel
{
    private const int BUFFER_BYTES = 4096;
    private const int SEND_WAIT_MS = 100;

    private readonly Socket socket;
    private readonly byte[] nextByte = new byte[1];
    private Task sending = Task.CompletedTask;
    private int watching;

    public NetworkCommChannel(Socket socket)
    {
        this.socket = socket;
        (socket.SendBufferSize, socket.ReceiveBufferSize, socket.NoDelay) = (BUFFER_BYTES, BUFFER_BYTES, true);
    }

    public Action? readable { private get; set; }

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
            if (socket.Available > 0)
            {
                return socket.Receive(bytes);
            }
        }
        catch (SocketException)
        {
            // the socket knows now that it is not connected any more
        }
        if (Interlocked.Exchange(ref watching, 1) == 0)
        {
            _ = watch();
        }
        return 0;
    }

    public void checkIfConnected()
    {
        if (!socket.Connected)
        {
            throw new NotConnectedException("Not connected");
        }
    }

    public void disconnect() => socket.Dispose();

    /// <summary>Tells once that there is something to read, or that the connection broke.</summary>
    private async Task watch()
    {
        try
        {
            // one look: another question could be answered after somebody has read, and take a broken connection for an ended one
            if (await socket.ReceiveAsync(nextByte, SocketFlags.Peek).ConfigureAwait(false) == 0)
            {
                // the peer has said its last word; only writing tells whether it still listens
                return;
            }
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            // whoever reads next learns of it
        }
        Volatile.Write(ref watching, 0);
        readable?.Invoke();
    }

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
