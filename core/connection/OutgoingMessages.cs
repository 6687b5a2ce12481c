namespace core;

/// <summary>The numbered texts of one direction, kept until the peer has them.</summary>
public class OutgoingMessages
{
    private readonly object locker = new();
    private readonly Dictionary<int, string> messages = [];
    private int topIndex;
    private int bottomIndex;
    private int sentIndex;

    public void add(string message)
    {
        lock (locker)
        {
            messages[topIndex] = FormattableString.Invariant($"|{topIndex}|{message}");
            topIndex++;
        }
    }

    /// <summary>The next text to write with its number, or null.</summary>
    public (int number, string text)? next()
    {
        lock (locker)
        {
            return sentIndex < topIndex ? (sentIndex, messages[sentIndex]) : null;
        }
    }

    /// <summary>Not when the peer asked for older texts while this one was written.</summary>
    public void markSent(int number)
    {
        lock (locker)
        {
            if (sentIndex == number)
            {
                sentIndex++;
            }
        }
    }

    /// <summary>The peer has everything up to this number.</summary>
    public void receivedTo(int lastReceived)
    {
        lock (locker)
        {
            int end = Math.Min(lastReceived, topIndex - 1);
            while (bottomIndex <= end)
            {
                messages.Remove(bottomIndex++);
            }
            sentIndex = Math.Max(sentIndex, bottomIndex);
        }
    }

    /// <summary>The peer wants everything after this number again.</summary>
    public void gapFrom(int lastReceived)
    {
        lock (locker)
        {
            sentIndex = lastReceived < topIndex ? Math.Max(bottomIndex, lastReceived + 1) : topIndex;
        }
    }

    /// <summary>After a change of transport: one text too many makes the peer say from where it needs them.</summary>
    public void repeatLast()
    {
        lock (locker)
        {
            if (sentIndex == topIndex && bottomIndex < topIndex)
            {
                sentIndex--;
            }
        }
    }

    public int countTotal()
    {
        lock (locker)
        {
            return messages.Count;
        }
    }
}
