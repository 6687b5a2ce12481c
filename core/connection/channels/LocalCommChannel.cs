namespace core;

/// <summary>One end of the pipe between the client and the server in the same process.</summary>
public class LocalCommChannel(LocalByteChannel inChannel, LocalByteChannel outChannel) : CommChannel
{
    public Action? readable
    {
        set => inChannel.readable = value;
    }

    /// <summary>The two ends of a new pipe.</summary>
    public static (LocalCommChannel, LocalCommChannel) pair()
    {
        (LocalByteChannel there, LocalByteChannel back) = (new LocalByteChannel(), new LocalByteChannel());
        return (new LocalCommChannel(there, back), new LocalCommChannel(back, there));
    }

    public void writeBytes(byte[] bytes)
    {
        checkIfConnected();
        outChannel.writeBytes(bytes);
    }

    public int readBytes(byte[] bytes)
    {
        checkIfConnected();
        return inChannel.readBytes(bytes);
    }

    public void checkIfConnected()
    {
        if (!inChannel.isConnected() || !outChannel.isConnected())
        {
            throw new NotConnectedException("Disconnected");
        }
    }

    /// <summary>Cuts both ends.</summary>
    public void disconnect()
    {
        inChannel.disconnect();
        outChannel.disconnect();
    }
}
