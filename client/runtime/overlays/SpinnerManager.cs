using engine;

namespace client;

/// <summary>The one busy sign: it shows the text of the newest request that is still waiting. Any thread may start and stop.</summary>
public class SpinnerManager(Timer timer) : FixedTickListener
{
    private readonly List<SpinningAsyncTask> tasks = [];
    private readonly List<Action> endings = [];
    private SceneObject holder = null!;
    private Label text = null!;

    private record SpinningAsyncTask(int id, string text, long until, Action? ended);

    public void initialize()
    {
        holder = EngineUtil.findInMenu("global_spinner");
        text = EngineUtil.findObject(holder, "text").get<Label>()!;
        holder.setActive(false);
    }

    /// <summary>The id is the uuid of the request whose answer will end the waiting.</summary>
    /// <param name="ended">Called on the main thread, whether the answer came or the time is over.</param>
    public void start(int id, string newText, int timeoutInSeconds, Action? ended = null)
    {
        lock (tasks)
        {
            tasks.Add(new SpinningAsyncTask(id, newText, timer.steadyMillis() + timeoutInSeconds * 1000L, ended));
        }
    }

    /// <summary>For what a busy machine may take any time to make: begins anew as long as it is still waited for.</summary>
    public void startWhile(int id, string newText, int timeoutInSeconds, Func<bool> isWaiting) => start(id, newText, timeoutInSeconds, () =>
    {
        if (isWaiting())
        {
            startWhile(id, newText, timeoutInSeconds, isWaiting);
        }
    });

    public void stop(int id)
    {
        lock (tasks)
        {
            end(task => task.id == id);
        }
    }

    public void fixedTick()
    {
        Action[] ended;
        lock (tasks)
        {
            long now = timer.steadyMillis();
            end(task => task.until < now);
            ended = [.. endings];
            endings.Clear();
        }
        foreach (Action call in ended)
        {
            try
            {
                call();
            }
            catch (Exception exception)
            {
                Log.exception(exception);
            }
        }
        // what waits on doesn't blink
        SpinningAsyncTask? newest;
        lock (tasks)
        {
            newest = tasks.LastOrDefault();
        }
        holder.setActive(newest != null);
        text.text = newest?.text ?? text.text;
    }

    private void end(Predicate<SpinningAsyncTask> isOver)
    {
        endings.AddRange(tasks.FindAll(isOver).Select(task => task.ended).OfType<Action>());
        tasks.RemoveAll(isOver);
    }
}
