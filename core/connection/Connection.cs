namespace core;

/// <summary>One transport: a channel with its handshake, whole texts in both directions, and signs of life.</summary>
public class Connection
{
    private const int LOCK_WAIT_MS = 20;
    private const int HANDSHAKE_LIMIT_MS = 10000;

    private static long made;

    private readonly object readLock = new();
    private readonly object writeLock = new();
    private readonly CommChannel commChannel;
    private readonly Timer timer;
    private readonly bool isServer;
    private readonly byte protocolVersion;
    private readonly long createdAt;
    private readonly byte[] codes = new byte[EncoderConfig.HANDSHAKE_BYTES];
    private int codesRead;
    private volatile ConnectionEncoderDecoder? coder;
    private ConnectionRead? frames;
    private long lastActivityAt;
    private long lastHeardAt;
    private int pingsToAnswer;
    private int pingsUnanswered;

    public Connection(CommChannel commChannel, bool isServer, byte protocolVersion, Timer timer)
    {
        (this.commChannel, this.isServer, this.protocolVersion, this.timer) = (commChannel, isServer, protocolVersion, timer);
        createdAt = lastActivityAt = lastHeardAt = timer.steadyMillis();
    }

    /// <summary>Transports are numbered in the order in which they were made.</summary>
    public long number { get; } = Interlocked.Increment(ref made);

    /// <summary>Not announced to the side that reads it yet.</summary>
    public bool isNew { get; private set; } = true;

    /// <summary>When the last text was read or written.</summary>
    public long lastActivity => Volatile.Read(ref lastActivityAt);

    /// <summary>When the last text was read.</summary>
    public long lastHeard => Volatile.Read(ref lastHeardAt);

    public bool isClosed
    {
        get
        {
            try
            {
                commChannel.checkIfConnected();
                return false;
            }
            catch (NotConnectedException)
            {
                return true;
            }
        }
    }

    /// <summary>The other end is in the same process, which may be busy starting.</summary>
    public bool awaitsHandshake { get; init; }

    public int receivedPings => Volatile.Read(ref pingsToAnswer);
    public int sentPings => Volatile.Read(ref pingsUnanswered);

    public void markNotNew() => isNew = false;
    public void pingSent() => Interlocked.Increment(ref pingsUnanswered);
    public void pingReceived() => Interlocked.Increment(ref pingsToAnswer);
    public void pongSent() => decrease(ref pingsToAnswer);
    public void pongReceived() => decrease(ref pingsUnanswered);

    /// <summary>The next text, or null when there is none or another thread is reading.</summary>
    public string? read()
    {
        commChannel.checkIfConnected();
        string? text = whileLocked(readLock, () => checkHandshake() ? frames!.read() : null);
        if (text != null)
        {
            long now = timer.steadyMillis();
            Volatile.Write(ref lastActivityAt, now);
            Volatile.Write(ref lastHeardAt, now);
        }
        return text;
    }

    /// <summary>False when the text could not be written now and should be tried again.</summary>
    public bool sendMessage(string msg)
    {
        if (coder == null && !whileLocked(readLock, checkHandshake))
        {
            return false;
        }
        bool sent = whileLocked(writeLock, () =>
        {
            commChannel.writeBytes(coder!.encodeString(msg));
            return true;
        });
        if (sent)
        {
            Volatile.Write(ref lastActivityAt, timer.steadyMillis());
        }
        return sent;
    }

    public void disconnect() => commChannel.disconnect();

    /// <summary>The server end speaks first: six bytes that tell how all others are coded.</summary>
    private bool checkHandshake()
    {
        if (coder != null)
        {
            return true;
        }
        if (isServer)
        {
            var config = new EncoderConfig(protocolVersion);
            commChannel.writeBytes(config.handshake());
            established(config);
            return true;
        }
        var next = new byte[1];
        while (codesRead < codes.Length && commChannel.readBytes(next) == 1)
        {
            if (next[0] <= EncoderConfig.LARGEST_CODE)
            {
                codes[codesRead++] = next[0];
            }
        }
        if (codesRead == codes.Length)
        {
            established(new EncoderConfig(codes));
            return true;
        }
        if (!awaitsHandshake && timer.steadyMillis() - createdAt > HANDSHAKE_LIMIT_MS)
        {
            commChannel.disconnect();
            throw new CommunicationException("No handshake");
        }
        return false;
    }

    private void established(EncoderConfig config)
    {
        var newCoder = new ConnectionEncoderDecoder(config);
        frames = new ConnectionRead(commChannel, config, newCoder);
        coder = newCoder;
    }

    private static T? whileLocked<T>(object gate, Func<T> action)
    {
        if (!Monitor.TryEnter(gate, LOCK_WAIT_MS))
        {
            return default;
        }
        try
        {
            return action();
        }
        catch (Exception exception)
        {
            throw new CommunicationException("Problem with communication", exception);
        }
        finally
        {
            Monitor.Exit(gate);
        }
    }

    private static void decrease(ref int counter)
    {
        if (Interlocked.Decrement(ref counter) < 0)
        {
            Interlocked.Increment(ref counter);
        }
    }
}
