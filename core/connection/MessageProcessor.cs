namespace core;

/// <summary>What the connection readers hand their messages and news to.</summary>
public interface MessageProcessor
{
    void processMessage(Message? msg, int commId);
    void commConnected(int commId);

    /// <summary>The connection is gone for good.</summary>
    void commDisconnected(int commId);
}
