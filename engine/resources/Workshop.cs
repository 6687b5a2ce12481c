namespace engine;

/// <summary>Makes slow things on worker threads: pictures, shapes, sounds.</summary>
public static class Workshop
{
    private static int unfinished;

    /// <summary>Something that was asked for isn't ready yet.</summary>
    public static bool isBusy => Volatile.Read(ref unfinished) > 0;

    /// <summary>What can't be made is logged by its name and stays null.</summary>
    public static Task<T?> make<T>(string name, Func<T> work) where T : class
    {
        Interlocked.Increment(ref unfinished);
        return Task.Run(() =>
        {
            try
            {
                return work();
            }
            catch (Exception exception)
            {
                Log.error($"'{name}' can't be made: {exception}");
                return null;
            }
            finally
            {
                Interlocked.Decrement(ref unfinished);
            }
        });
    }
}
