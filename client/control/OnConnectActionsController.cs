using core;

namespace client;

/// <summary>Brings the player back to the start screen when the server he played on is gone.</summary>
public class OnConnectActionsController(
    ClientGames clientGames, MenuManager menuManager, ActiveGame activeGame, CameraAnimations cameraAnimations, MainThreadExecutor mainThreadExecutor)
    : ClientMessageProcessor
{
    public bool process(Message message, int commId)
    {
        if (message is not OnConnectActionMessage lost)
        {
            return false;
        }
        clientGames.leaveGamesOnServer(lost.commId);
        mainThreadExecutor.executeUpdate(() =>
        {
            // he may have gone on to a game that needs no server, which only the main thread knows for certain
            if (activeGame.isOnlineSection)
            {
                if (activeGame.clientModel?.serverId == lost.commId)
                {
                    // it may have a lot to show before it goes
                    activeGame.guiModel?.hide();
                }
                cameraAnimations.deactivate();
                menuManager.activate("intro");
            }
        });
        return true;
    }
}
