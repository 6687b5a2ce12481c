using core;

namespace client;

public interface ClientMessageProcessor
{
    /// <summary>True when the message was one of its own.</summary>
    bool process(Message message, int commId);
}
