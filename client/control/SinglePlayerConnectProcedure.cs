using core;

namespace client;

/// <summary>Seats the player at one of his local tables and starts a game when none is running.</summary>
public class SinglePlayerConnectProcedure(
    ClientSender clientSender, ClientGames clientGames, ServerGameInfos serverGameInfos, ShieldService shieldService,
    CardSettingsStorage cardSettingsStorage, SettingsStorage settingsStorage, ActiveGame activeGame, InQueue inQueue,
    MenuManager menuManager, MainThreadExecutor mainThreadExecutor)
{
    public void process(SinglePlayerConnectProcedureMessage msg)
    {
        if (msg.pressedIn != null && msg.pressedIn != menuManager.activeMenu)
        {
            // he has gone elsewhere meanwhile
            return;
        }
        GameInfo? table = serverGameInfos.gamesOnServer(ClientSender.LOCAL_SERVER)
            .Find(game => game.gameType == msg.gameType && game.name == msg.gameName && !game.isIntro());
        if (table == null || clientGames.clientModelById(new(ClientSender.LOCAL_SERVER, table.id))?.status is not { } status)
        {
            // on a slow machine he may press before he has joined his tables
            msg.pressedIn = menuManager.activeMenu;
            mainThreadExecutor.executeFixedTick(() => inQueue.post(msg));
            return;
        }
        leaveLastSeat();
        activeGame.localTable = table.id;
        activeGame.activeQuickGame = true;
        bool seatsChange = msg.numPlayers > 0 && msg.numPlayers != status.numPlayers;
        if (seatsChange)
        {
            clientSender.sendMessage(new ChangeNumPlayersMove(msg.numPlayers) { gameId = table.id }, ClientSender.LOCAL_SERVER);
            settingsStorage.saveNumberOfPlayers(msg.gameType, msg.numPlayers);
        }
        clientSender.sendMessage(new SeatOnPlaceMove
        {
            gameId = table.id, shield = shieldService.shield, settings = cardSettingsStorage.storedCardSettings(table.gameType),
        }, ClientSender.LOCAL_SERVER);
        clientGames.process(new EnterGameLocalMessage { serverId = ClientSender.LOCAL_SERVER, gameId = table.id }, ClientSender.LOCAL_SERVER);
        clientGames.process(new FocusGameLocalMessage { serverId = ClientSender.LOCAL_SERVER, gameId = table.id }, ClientSender.LOCAL_SERVER);
        if (seatsChange || !status.isGameActiveAndPlaying())
        {
            clientSender.sendMessage(new StartGameMove(table.id), ClientSender.LOCAL_SERVER);
        }
    }

    /// <summary>
    /// The player may have gone back to the start screen with his seat, or before he had it: it would be refused to him when
    /// he comes back, and at another table he would have two.
    /// </summary>
    private void leaveLastSeat()
    {
        if (activeGame.localTable is >= 0 and var last)
        {
            int seat = clientGames.clientModelById(new ClientGameId(ClientSender.LOCAL_SERVER, last))?.ownSeatOnPlace() ?? -1;
            clientSender.sendMessage(new StandUpMove(Math.Max(0, seat)) { gameId = last }, ClientSender.LOCAL_SERVER);
        }
    }
}
