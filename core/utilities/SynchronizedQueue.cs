namespace core;

/// <summary>A bounded sorted queue between threads; <see cref="take"/> never waits.</summary>
public class SynchronizedQueue<T>(int capacity) where T : class, IComparable<T>
{
    private readonly PriorityQueue<T> q = new();

    public virtual T? take()
    {
        if (!Monitor.TryEnter(q))
        {
            return null;
        }
        try
        {
            return q.poll();
        }
        finally
        {
            Monitor.Exit(q);
        }
    }

    /// <summary>False when the queue is full: the element was refused.</summary>
    public virtual bool offer(T elem)
    {
        lock (q)
        {
            if (q.size() >= capacity)
            {
                return false;
            }
            q.offer(elem);
            return true;
        }
    }

    public virtual int size()
    {
        lock (q)
        {
            return q.size();
        }
    }
}
