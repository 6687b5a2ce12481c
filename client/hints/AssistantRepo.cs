using engine;

namespace client;

/// <summary>Gives every hint its turn, and lets at most one show at a time. The earlier ones come first.</summary>
public class AssistantRepo(IEnumerable<Assistant> assistants) : FixedTickListener
{
    private readonly List<Assistant> assistants = [.. assistants];
    private bool hasRunningAssistant;

    public void fixedTick()
    {
        bool isOneRunning = false;
        foreach (Assistant assistant in assistants.ToArray())
        {
            try
            {
                assistant.process(hasRunningAssistant);
            }
            catch (Exception exception)
            {
                // it would fail again with every tick
                Log.warning($"the hint '{assistant.name}' failed and is not shown any more: {exception}");
                assistants.Remove(assistant);
                assistant.hide();
            }
            isOneRunning |= assistant.isRunning();
            hasRunningAssistant |= isOneRunning;
        }
        hasRunningAssistant = isOneRunning;
    }
}
