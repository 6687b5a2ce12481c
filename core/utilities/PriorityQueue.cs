namespace core;

/// <summary>Sorted ascending; equal elements keep their order of arrival.</summary>
public class PriorityQueue<T> where T : IComparable<T>
{
    private readonly LinkedList<T> list = [];

    public void offer(T val)
    {
        lock (list)
        {
            // most elements belong at or near the end
            LinkedListNode<T>? before = list.Last;
            while (before != null && before.Value.CompareTo(val) > 0)
            {
                before = before.Previous;
            }
            if (before == null)
            {
                list.AddFirst(val);
            }
            else
            {
                list.AddAfter(before, val);
            }
        }
    }

    /// <summary>Takes the first element, or gives the type's default when there is none.</summary>
    public T? poll()
    {
        lock (list)
        {
            if (list.First is not { } first)
            {
                return default;
            }
            list.RemoveFirst();
            return first.Value;
        }
    }

    /// <summary>Looks at the first element and leaves it.</summary>
    public T? peek()
    {
        lock (list)
        {
            return list.First is { } first ? first.Value : default;
        }
    }

    public int size()
    {
        lock (list)
        {
            return list.Count;
        }
    }
}
