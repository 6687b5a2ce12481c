using core;

namespace client;

/// <summary>Brings the player back to the start screen when the server he played on is gone.</summary>
public class OnConnectActionsController(
    ClientGames clientGames, MenuManager menuManager, CameraAnimations cameraAnimations, MainThreadExecutor mainThreadExecutor)
    : ClientMessageProcessor
{
    public bool process(Message message, int commId)
    {
        if (message is not OnConnectActionMessage lost)
        {
            return false;
        }
        clientGames.leaveGamesOnServer(lost.commId);
        mainThreadExecutor.executeUpdate(cameraAnimations.deactivate);
        menuManager.activate("intro");
        return true;
    }
}
