namespace core;

/// <summary>Passes on what somebody says.</summary>
public class ChatMoveProcessor(CardServerGame table) : MoveProcessor<ChatMove>(table)
{
    protected override void process(ChatMove move, int senderId)
    {
        gameSender.sendMessageToAllUsers(move);
    }
}
