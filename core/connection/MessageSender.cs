namespace core;

/// <summary>Sends to connections by their ids; a message becomes text before the call returns.</summary>
public interface MessageSender
{
    void sendMessage(Message message, int commId);
    void sendMessage(Message message, List<int> commIds);
}
