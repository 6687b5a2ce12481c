using core;

namespace tests;

/// <summary>One end of a transport whose bytes take their time, and which can break at any byte; on a model clock.</summary>
public class DelayedChannel(ManualTime time, int latency) : CommChannel
{
    private readonly Queue<(long due, byte value)> incoming = [];
    private DelayedChannel? other;
    private long brokenAt = long.MaxValue;
    private long noticedAt = long.MaxValue;

    public Action? readable
    {
        set { }
    }

    /// <summary>How many bytes were written to this end.</summary>
    public long written { get; private set; }

    public static (DelayedChannel, DelayedChannel) pair(ManualTime time, int latency)
    {
        (DelayedChannel one, DelayedChannel two) = (new DelayedChannel(time, latency), new DelayedChannel(time, latency));
        (one.other, two.other) = (two, one);
        return (one, two);
    }

    /// <summary>A part of what is on its way arrives, the rest is lost, and this end learns of the break later.</summary>
    public void breakNow(Random random, int noticedAfter)
    {
        brokenAt = time.now;
        noticedAt = time.now + noticedAfter;
        var kept = incoming.Take(random.Next(incoming.Count + 1)).ToList();
        incoming.Clear();
        kept.ForEach(incoming.Enqueue);
    }

    public void writeBytes(byte[] bytes)
    {
        checkIfConnected();
        written += bytes.Length;
        if (time.now < brokenAt && time.now < other!.brokenAt)
        {
            Array.ForEach(bytes, value => other.incoming.Enqueue((time.now + latency, value)));
        }
    }

    public int readBytes(byte[] bytes)
    {
        checkIfConnected();
        int read = 0;
        while (read < bytes.Length && incoming.TryPeek(out (long due, byte value) first) && first.due <= time.now)
        {
            bytes[read++] = incoming.Dequeue().value;
        }
        return read;
    }

    public void checkIfConnected()
    {
        if (time.now >= noticedAt)
        {
            throw new NotConnectedException("Broken");
        }
    }

    /// <summary>The other end learns of it when everything sent before has arrived.</summary>
    public void disconnect()
    {
        noticedAt = Math.Min(noticedAt, time.now);
        other!.noticedAt = Math.Min(other.noticedAt, time.now + latency + 1);
    }
}
