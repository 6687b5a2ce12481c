namespace core;

/// <summary>
/// Speaks to the users of one table. A message becomes text in the moment of the call, so a caller may change it and
/// send it to the next one.
/// </summary>
public class GameSender(MessageSender messageSender, GameUsers users)
{
    public void sendMessageToUser(Message msg, int senderId) => messageSender.sendMessage(msg, senderId);

    public void sendResultMessageToUser(int resultCode, int forMove, int senderId) =>
        sendMessageToUser(new ResultMessage(resultCode, forMove), senderId);

    public void sendMessageToAllUsers(Message msg) => sendMessageToUsers(msg, users.findAllCommIds());

    public void sendMessageToAllUsersExceptSender(Message msg, int senderId) =>
        sendMessageToUsers(msg, [.. users.findAllCommIds().Where(id => id != senderId)]);

    public void sendMessageToWatchers(Message msg) =>
        sendMessageToUsers(msg, [.. users.findAllUsers().Where(user => user.seatOnPlace < 0).Select(user => user.id())]);

    public void sendMessageToUsers(Message msg, List<int> receivers) => messageSender.sendMessage(msg, receivers);
}
