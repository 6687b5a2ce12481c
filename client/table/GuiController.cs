using core;

namespace client;

/// <summary>
/// Shows the messages of one table on the main thread, one a frame. The worker asks <see cref="processing"/> before it
/// lets the next one through.
/// </summary>
public class GuiController(AnimationScheduler scheduler) : UpdateListener
{
    private readonly Queue<(Message message, float lag)> buffer = [];
    private readonly Dictionary<int, Action<Message, float>> processors = [];

    /// <summary>Null until the player has joined.</summary>
    public GuiModel? guiModel { get; set; }

    /// <summary>The first processor of a type wins: a game adds its own before the general ones. It gets the backlog in seconds.</summary>
    public void addProcessor<M>(int type, Action<M, float> processor) where M : Message =>
        processors.TryAdd(type, (message, lag) => processor((M)message, lag));

    public void process(Message msg, float lag)
    {
        lock (buffer)
        {
            buffer.Enqueue((msg, lag));
        }
    }

    /// <summary>See <see cref="AnimationScheduler.isHurrying"/>. Any thread.</summary>
    public bool isHurrying { set => scheduler.isHurrying = value; }

    public bool processing()
    {
        lock (buffer)
        {
            return buffer.Count > 0 || scheduler.hasScheduledActions();
        }
    }

    public void update()
    {
        guiModel?.update();
        lock (buffer)
        {
            // it counts as waiting until it was shown
            if (buffer.TryPeek(out (Message message, float lag) next))
            {
                try
                {
                    processorOf(next.message)?.Invoke(next.message, next.lag / 1000);
                }
                finally
                {
                    buffer.Dequeue();
                }
            }
        }
    }

    /// <summary>Each game has its own kind of refusal; all are shown alike.</summary>
    private Action<Message, float>? processorOf(Message message) => processors.GetValueOrDefault(message.type)
        ?? (message is ResultMessage ? processors.GetValueOrDefault(ResultMessage.RESULT_MESSAGE_TYPE) : null);
}
