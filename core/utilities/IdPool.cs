namespace core;

/// <summary>Hands out the ids 0 to max - 1 in rotation, so that a returned id rests before it is used again.</summary>
public class IdPool(int max)
{
    private readonly HashSet<int> used = [];
    private int pos = -1;

    /// <summary>Returns <c>max</c> itself when every id is in use.</summary>
    public int newId()
    {
        lock (used)
        {
            if (used.Count >= max)
            {
                return max;
            }
            do
            {
                pos = (pos + 1) % max;
            }
            while (!used.Add(pos));
            return pos;
        }
    }

    public void removeId(int id)
    {
        lock (used)
        {
            used.Remove(id);
        }
    }

    /// <summary>For a stored thing that brings its old id back.</summary>
    public void reserveId(int id)
    {
        lock (used)
        {
            used.Add(id);
        }
    }
}
