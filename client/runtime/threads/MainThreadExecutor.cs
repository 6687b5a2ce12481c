using System.Collections.Concurrent;
using engine;

namespace client;

/// <summary>The way back to the main thread for all others: work for the next frame or the next fixed tick.</summary>
public class MainThreadExecutor : UpdateListener, FixedTickListener
{
    private readonly ConcurrentQueue<Action> updateQueue = new();
    private readonly ConcurrentQueue<Action> fixedTickQueue = new();

    public void executeUpdate(Action action) => updateQueue.Enqueue(action);
    public void executeFixedTick(Action action) => fixedTickQueue.Enqueue(action);
    public void update() => drain(updateQueue);
    public void fixedTick() => drain(fixedTickQueue);

    private static void drain(ConcurrentQueue<Action> queue)
    {
        while (queue.TryDequeue(out Action? action))
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                Log.exception(exception);
            }
        }
    }
}
