namespace art;

/// <summary>
/// What several makers need at about the same time, such as a scenery for its shape and for its shadows: made once, waited for
/// without holding up a worker, and forgotten as soon as none of them holds it any more. Any thread.
/// </summary>
internal sealed class SharedWork<TKey, T>(Func<TKey, Task<T>> make) where TKey : notnull
{
    private readonly Dictionary<TKey, WeakReference<Task<T>>> made = [];

    public Task<T> get(TKey key)
    {
        lock (made)
        {
            if (!made.TryGetValue(key, out WeakReference<Task<T>>? kept) || !kept.TryGetTarget(out Task<T>? work))
            {
                work = begin(key);
                made[key] = new WeakReference<Task<T>>(work);
            }
            return work;
        }
    }

    private Task<T> begin(TKey key)
    {
        // all that wait go on side by side
        var promise = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Task.Run(async () =>
        {
            try
            {
                promise.SetResult(await make(key));
            }
            catch (Exception exception)
            {
                promise.SetException(exception);
            }
        });
        return promise.Task;
    }
}
