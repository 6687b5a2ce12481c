/*
 * Queues written arrays under a lock and lets reads run across their borders, so the reader sees
 * one stream of bytes.
 */
namespace core;

/// <summary>One direction of a pipe inside the process.</summary>
public class LocalByteChannel
{
    private readonly Queue<byte[]> queue = [];
    private volatile bool connected = true;
    private int readOfFirst;

    internal Action? readable { get; set; }

    public bool isConnected() => connected;
    public void disconnect() => connected = false;

    public void writeBytes(byte[] bytes)
    {
        if (bytes.Length == 0)
        {
            return;
        }
        lock (queue)
        {
            // Copied, so the writer may reuse its array at once.
            queue.Enqueue([.. bytes]);
        }
        // Runs on the writer's thread, after the lock is released.
        readable?.Invoke();
    }

    public int readBytes(byte[] bytes)
    {
        int read = 0;
        lock (queue)
        {
            while (read < bytes.Length && queue.TryPeek(out byte[]? first))
            {
                // With chunks of 3 and 5 bytes, a read of 4 takes 3 and 1, and readOfFirst stays
                // at 1.
                int part = Math.Min(bytes.Length - read, first.Length - readOfFirst);
                Array.Copy(first, readOfFirst, bytes, read, part);
                (read, readOfFirst) = (read + part, readOfFirst + part);
                if (readOfFirst == first.Length)
                {
                    queue.Dequeue();
                    readOfFirst = 0;
                }
            }
        }
        return read;
    }
}
