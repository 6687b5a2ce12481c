namespace engine;

/// <summary>An ordered list of listeners. One that throws is logged; those behind it are still called.</summary>
public sealed class Signal
{
    private readonly Signal<bool> inner = new();

    public void add(Action listener) => inner.add(listener, _ => listener());
    public void remove(Action listener) => inner.remove(listener);
    public void removeAll() => inner.removeAll();
    public void invoke() => inner.invoke(true);
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T>
{
    private (object key, Action<T> call)[] listeners = [];

    public void add(Action<T> listener) => add(listener, listener);
    public void removeAll() => listeners = [];

    public void invoke(T value)
    {
        // the array is replaced, never changed, so listeners may come and go during a call
        foreach ((_, Action<T> call) in listeners)
        {
            try
            {
                call(value);
            }
            catch (Exception exception)
            {
                Log.exception(exception);
            }
        }
    }

    internal void add(object key, Action<T> call) => listeners = [.. listeners, (key, call)];

    internal void remove(object key)
    {
        int index = Array.FindIndex(listeners, listener => listener.key.Equals(key));
        if (index >= 0)
        {
            listeners = [.. listeners[..index], .. listeners[(index + 1)..]];
        }
    }
}
