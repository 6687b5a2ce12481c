using engine;

namespace client;

/// <summary>Gives every hint its turn, and lets at most one show at a time. The earlier ones come first.</summary>
public class AssistantRepo(IEnumerable<Assistant> assistants) : FixedTickListener
{
    private const int TICKS_BETWEEN = 10;

    private readonly Assistant[] assistants = [.. assistants];
    private readonly HashSet<Assistant> failing = [];
    private bool hasRunningAssistant;
    private int ticks;

    public IReadOnlyList<Assistant> all => assistants;

    public void fixedTick()
    {
        // hints come after seconds; to ask for each of them 50 times a second what could be played costs more than the game
        if (++ticks % TICKS_BETWEEN != 0)
        {
            return;
        }
        bool isOneRunning = false;
        foreach (Assistant assistant in assistants)
        {
            try
            {
                assistant.process(hasRunningAssistant);
                failing.Remove(assistant);
            }
            catch (Exception exception)
            {
                // it is tried again with its next turn; one that goes on failing is told of once
                if (failing.Add(assistant))
                {
                    Log.warning($"the hint '{assistant.name}' failed: {exception}");
                }
            }
            isOneRunning |= assistant.isRunning();
            hasRunningAssistant |= isOneRunning;
        }
        hasRunningAssistant = isOneRunning;
    }
}
