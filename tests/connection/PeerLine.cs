using System.Net.Sockets;

namespace tests;

/// <summary>One accepted connection of a <see cref="ScriptedPeer"/>.</summary>
public class PeerLine(Socket socket, Func<int> latencyMs)
{
    private Task sending = Task.CompletedTask;

    public PeerFrames frames { get; } = new();
    public PeerTalk? talk { get; set; }

    /// <summary>What the client wrote last is lost.</summary>
    public bool isReset { get; private set; }

    public void write(string text) => send(PeerFrames.frame(text));

    /// <summary>Sends in order, each piece when its travel is over.</summary>
    public void send(byte[] bytes)
    {
        lock (frames)
        {
            sending = sendAfter(sending, Task.Delay(latencyMs()), bytes);
        }
    }

    public void sendAndReset(byte[] bytes)
    {
        socket.LingerState = new LingerOption(true, 0);
        socket.Send(bytes);
        socket.Close();
        isReset = true;
    }

    /// <summary>0 when the connection has ended, in whatever way.</summary>
    public async Task<int> read(byte[] buffer)
    {
        try
        {
            return await socket.ReceiveAsync(buffer);
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            return 0;
        }
    }

    public void close() => socket.Dispose();

    private async Task sendAfter(Task earlier, Task travel, byte[] bytes)
    {
        await earlier;
        await travel;
        try
        {
            await socket.SendAsync(bytes);
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            // the client asks for it when it comes back
        }
    }
}
