/*
 * Sorts the client's messages to itself by type and hands each to the object that carries it out.
 * The result tells the caller whether the message was taken here: false means it is no procedure
 * message and is still open. The commId plays no part in the choice.
 */
using core;

namespace client;

/// <summary>Hands every request of the client to itself to whoever carries it out.</summary>
public class ProcedureManager(
    LocalServerConnectProcedure localServerConnect, OnlineConnectionManager onlineConnection,
    SinglePlayerConnectProcedure singlePlayerConnect, GameMovesProcedure gameMoves)
    : ClientMessageProcessor
{
    private static readonly Logger logger = new("ProcedureManager");

    public bool process(Message message, int commId)
    {
        switch (message)
        {
            case LocalServerConnectProcedureMessage connect:
                localServerConnect.process(connect);
                return true;
            case RemoteServerDisconnectProcedureMessage lost:
                onlineConnection.connectionLost(lost.serverId);
                return true;
            case SinglePlayerConnectProcedureMessage quickGame:
                singlePlayerConnect.process(quickGame);
                return true;
            case GameMovesProcedureMessage request:
                gameMoves.process(request);
                return true;
            // Reached only when no case above has matched. The message is logged and still
            // reported as taken, so true doesn't prove that something was done.
            case ProcedureMessage:
                logger.e($"un-processable move '{message.type}'");
                return true;
            default:
                return false;
        }
    }
}
