using System.Net.Sockets;

namespace core;

/// <summary>A connected TCP socket as a channel.</summary>
public class NetworkCommChannel : CommChannel
{
    private const int BUFFER_BYTES = 4096;
    private const int SEND_TIMEOUT_MS = 500;
    private const int READ_WAIT_US = 10000;

    private readonly Socket socket;

    public NetworkCommChannel(Socket socket)
    {
        this.socket = socket;
        (socket.SendBufferSize, socket.ReceiveBufferSize) = (BUFFER_BYTES, BUFFER_BYTES);
        (socket.SendTimeout, socket.NoDelay) = (SEND_TIMEOUT_MS, true);
    }

    public Action? readable
    {
        set { } // readers ask the socket in every pass
    }

    public void writeBytes(byte[] bytes)
    {
        checkIfConnected();
        for (int sent = 0; sent < bytes.Length;)
        {
            sent += socket.Send(bytes, sent, bytes.Length - sent, SocketFlags.None);
        }
    }

    public int readBytes(byte[] bytes)
    {
        checkIfConnected();
        try
        {
            // asked first: a receive that timed out would leave the socket unreliable
            return socket.Poll(READ_WAIT_US, SelectMode.SelectRead) && socket.Available > 0 ? socket.Receive(bytes) : 0;
        }
        catch (SocketException)
        {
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
}
