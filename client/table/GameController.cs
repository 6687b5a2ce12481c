using core;

namespace client;

/// <summary>
/// Paces one table: a message changes the model and goes on to the presentation only when that has shown the one before.
/// Chat and the like pass ahead.
/// </summary>
public class GameController(ClientModel model, GuiController guiController, ClientGameMoveProcessor moveProcessors)
{
    private const int MANY_MESSAGES = 20;

    /// <summary>No game gets so far ahead of what is shown: a server that says more is not heard.</summary>
    private const int MOST_MESSAGES = 1000;

    private static readonly Logger logger = new("GameController");

    private readonly Queue<Message> buffer = [];
    private readonly Queue<Message> immediateBuffer = [];
    private float totalLag;

    /// <summary>False for a table whose answer to the player belongs to another game.</summary>
    public bool isJoined { get; private set; }

    /// <summary>The player has left: the table shows what came before that, and goes.</summary>
    public bool isLeft { get; private set; }

    public ClientModel model { get; } = model;
    public GuiController guiController { get; } = guiController;

    /// <summary>Something was told that is not shown yet.</summary>
    public bool isBehind => buffer.Count + immediateBuffer.Count > 0 || guiController.processing();

    public void addMessageForProcessing(Message message)
    {
        if (isLeft)
        {
            return;
        }
        bool isHeard = buffer.Count + immediateBuffer.Count < MOST_MESSAGES && moveProcessors.isForThisGame(message);
        isJoined |= isHeard && message is JoinMove;
        if (!isHeard || !(isJoined || message is LeaveMove { asResponse: true }))
        {
            logger.w($"{message.GetType().Name} is passed over at {model.gameType}");
            return;
        }
        isLeft = message is LeaveMove { asResponse: true };
        totalLag += duration(message);
        if (message.isImmediate())
        {
            immediateBuffer.Enqueue(message);
            return;
        }
        buffer.Enqueue(message);
        if (buffer.Count > MANY_MESSAGES)
        {
            logger.w($"Too many messages in the queue: {buffer.Count}  {model.gameType} {model.status?.numPlayers}");
        }
    }

    /// <summary>Releases at most one message.</summary>
    /// <param name="report">Hears what went wrong without holding the message up.</param>
    public void process(Action<Exception> report)
    {
        // the player waits for another game or for a seat, or has gone
        guiController.isHurrying = buffer.Any(next => next is ChangeNumPlayersMove or StopGameMove
            or SeatOnPlaceMove { asResponse: true } or StandUpMove { asResponse: true } or LeaveMove { asResponse: true });
        Message message;
        if (buffer.Count > 0 && !guiController.processing())
        {
            message = next();
            display(report);
        }
        else if (immediateBuffer.Count > 0)
        {
            message = take(immediateBuffer);
        }
        else
        {
            return;
        }
        if (moveProcessors.isProcessed(message))
        {
            logger.i($"processing message '{message.uuid}' game '{model.serverId}:{model.gameId}'");
        }
        moveProcessors.process(message);
        guiController.process(message, totalLag);
    }

    private Message next()
    {
        Message waiting = buffer.Peek();
        ResultMessage? refusal = moveProcessors.checkForRollbackSpeculatedMove(waiting);
        if (refusal == null || refusal.forMessage == waiting.uuid)
        {
            take(buffer);
        }
        return refusal ?? waiting;
    }

    private Message take(Queue<Message> messages)
    {
        Message message = messages.Dequeue();
        totalLag -= duration(message);
        return message;
    }

    /// <summary>Must never cost the table a message.</summary>
    private void display(Action<Exception> report)
    {
        try
        {
            if (model.name != null)
            {
                ConsoleStateDisplay.displayStatus(model, guiController.guiModel);
                guiController.guiModel?.checkIntegrity();
            }
        }
        catch (Exception exception)
        {
            logger.e(exception);
            report(exception);
        }
    }

    private static long duration(Message message) => message is Move move ? move.clientDuration() : 0;
}
