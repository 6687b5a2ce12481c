using core;

namespace client;

/// <summary>Takes the duel messages that only one game has. Main thread only.</summary>
public interface DuelWatcher
{
    void process(DuelMsg message);
}
