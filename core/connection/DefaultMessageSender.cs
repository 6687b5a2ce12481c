/*
 * Encodes a message once and hands the same text to the writers for each receiver; negative ids
 * are skipped, so [3, -1] writes only to 3.
 */
namespace core;

/// <summary>Sends over the connections of one side.</summary>
public class DefaultMessageSender(ConnectionWriters connectionWriters, Serializer serializer) : MessageSender
{
    public void sendMessage(Message message, int receiver) => sendMessage(message, [receiver]);

    public void sendMessage(Message message, List<int> receivers)
    {
        string text = serializer.encode(message);
        foreach (int receiver in receivers.Where(id => id >= 0))
        {
            connectionWriters.sendMessage(text, receiver);
        }
    }
}
