using System.Collections.Concurrent;
using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace tests;

/// <summary>
/// A remote server on a port of this machine, with wire rules of its own. It opens a conversation as servers do, answers
/// messages from <see cref="answers"/>, and misbehaves when told to.
/// </summary>
public sealed class ScriptedPeer : IDisposable
{
    private const int BUFFER_BYTES = 4096;
    private const int READING_CHECK_MS = 5;

    private readonly List<PeerLine> lines = [];
    private readonly List<PeerTalk> talks = [];
    private TcpListener listener = null!;

    public ScriptedPeer() => listen(0);

    public int port { get; private set; }

    /// <summary>What goes back for a message, by the type id of the message.</summary>
    public ConcurrentDictionary<int, Func<string, string>> answers { get; } = new()
    {
        [21] = message => $"2[7:213:{uuid(message)}:0]",
        [19] = message => $"19[{uuid(message)}:0:crazy_eights,crazy_2vs2:31[5:crazy_eights:Room:1:4:0]]",
    };

    /// <summary>The messages of all conversations in the order in which they came.</summary>
    public ConcurrentQueue<string> received { get; } = new();

    /// <summary>False: accepts connections and never says a word.</summary>
    public bool speaks { get; set; } = true;

    /// <summary>False: refuses to go on with a broken conversation.</summary>
    public bool knowsTokens { get; set; } = true;

    /// <summary>The first that a client hears when it comes back is the answer to its last question from before the break.</summary>
    public bool answersLate { get; set; }

    /// <summary>How often a client has asked whether it is there.</summary>
    public int questions { get; private set; }

    /// <summary>False: lets what the client writes pile up.</summary>
    public bool reads { get; set; } = true;

    /// <summary>How often a client has said goodbye.</summary>
    public int goodbyes { get; private set; }

    /// <summary>How long what it says travels.</summary>
    public int latencyMs { get; set; }

    /// <summary>Connections accepted so far.</summary>
    public int connections { get; private set; }

    /// <summary>Connections that neither side has ended.</summary>
    public int openConnections => whileLocked(() => lines.Count);

    private PeerLine current => whileLocked(() => lines[^1]);

    /// <summary>Says something unasked in the newest conversation.</summary>
    public void send(string message) => whileLocked(() => talks[^1].say(message));

    /// <summary>Sends a text that has no number.</summary>
    public void sendUnnumbered(string text) => current.write(text);

    /// <summary>Sends half of a message and resets the connection.</summary>
    public void breakWithin(string message)
    {
        byte[] frame = PeerFrames.frame(message);
        current.sendAndReset(frame[..(frame.Length / 2)]);
    }

    /// <summary>Refuses connections until <see cref="comeBack"/>.</summary>
    public void goAway() => listener.Stop();

    public void comeBack() => listen(port);

    public void Dispose()
    {
        listener.Stop();
        whileLocked(() => lines.ForEach(line => line.close()));
    }

    private static string uuid(string message) => message.Split('[', ':')[1];

    private void listen(int at)
    {
        listener = new TcpListener(IPAddress.Loopback, at);
        listener.Server.ReceiveBufferSize = BUFFER_BYTES;
        listener.Start();
        port = ((IPEndPoint)listener.LocalEndpoint).Port;
        _ = accept(listener);
    }

    private async Task accept(TcpListener own)
    {
        try
        {
            while (true)
            {
                var line = new PeerLine(await own.AcceptSocketAsync(), () => latencyMs);
                whileLocked(() =>
                {
                    connections++;
                    lines.Add(line);
                });
                _ = serve(line);
            }
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            // it went away
        }
    }

    private async Task serve(PeerLine line)
    {
        if (speaks)
        {
            line.send(PeerFrames.HANDSHAKE);
        }
        var buffer = new byte[BUFFER_BYTES];
        while (await line.read(buffer) is > 0 and var length)
        {
            while (!reads && !line.isReset)
            {
                await Task.Delay(READING_CHECK_MS);
            }
            if (line.isReset)
            {
                break;
            }
            foreach (string text in line.frames.texts(buffer.AsSpan(0, length)))
            {
                whileLocked(() => take(text, line));
            }
        }
        line.close();
        whileLocked(() => lines.Remove(line));
    }

    private void take(string text, PeerLine line)
    {
        if (text == "ping")
        {
            line.write("pong");
        }
        else if (text == "disconnect")
        {
            goodbyes++;
            line.close();
        }
        else if (text.StartsWith("34[", StringComparison.Ordinal))
        {
            string[] parts = text.TrimEnd(']').Split(':');
            string token = parts[1];
            if (token.Length == 0 && line.talk != null)
            {
                questions++;
                line.talk.lastAnswer = $"34[{uuid(text)}:{line.talk.token}:{parts[2]}]";
                line.write(line.talk.lastAnswer);
                return;
            }
            PeerTalk? old = knowsTokens ? talks.Find(talk => talk.token == token) : null;
            line.talk = old ?? new PeerTalk();
            line.talk.write = line.write;
            talks.Remove(line.talk);
            talks.Add(line.talk);
            line.write(old != null && answersLate
                ? old.lastAnswer
                : $"34[{uuid(text)}:{(token.Length == 0 ? line.talk.token : token)}:{(old == null ? 0 : 1)}]");
        }
        else if (line.talk?.take(text) is { } message)
        {
            received.Enqueue(message);
            if (answers.TryGetValue(int.Parse(message.Split('[')[0], CultureInfo.InvariantCulture), out Func<string, string>? answer))
            {
                line.talk.say(answer(message));
            }
        }
        else
        {
            line.talk?.flush();
        }
    }

    private void whileLocked(Action action)
    {
        lock (lines)
        {
            action();
        }
    }

    private T whileLocked<T>(Func<T> question)
    {
        lock (lines)
        {
            return question();
        }
    }
}
