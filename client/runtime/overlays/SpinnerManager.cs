using core;
using engine;

namespace client;

/// <summary>The one busy sign: it shows the text of the newest request that is still waiting. Any thread may start and stop.</summary>
public class SpinnerManager(Timer timer) : FixedTickListener
{
    private readonly List<Waiting> tasks = [];
    private SceneObject holder = null!;
    private Label text = null!;

    private record Waiting(int id, string text, long until);

    public void initialize()
    {
        holder = EngineUtil.findInMenu("global_spinner");
        text = EngineUtil.findObject(holder, "text").get<Label>()!;
        holder.setActive(false);
    }

    /// <summary>The id is the uuid of the request whose answer will end the waiting.</summary>
    public void start(int id, string newText, int timeoutInSeconds)
    {
        lock (tasks)
        {
            tasks.Add(new Waiting(id, newText, timer.steadyMillis() + timeoutInSeconds * 1000L));
        }
    }

    public void stop(int id)
    {
        lock (tasks)
        {
            tasks.RemoveAll(task => task.id == id);
        }
    }

    public void fixedTick()
    {
        Waiting? newest;
        lock (tasks)
        {
            long now = timer.steadyMillis();
            tasks.RemoveAll(task => task.until < now);
            newest = tasks.LastOrDefault();
        }
        holder.setActive(newest != null);
        text.text = newest?.text ?? text.text;
    }
}
