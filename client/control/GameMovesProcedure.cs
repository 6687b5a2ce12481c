using core;

namespace client;

/// <summary>Carries out what menus and table ask for, and passes every request on to the games.</summary>
public class GameMovesProcedure(
    ClientSender clientSender, ClientGames clientGames, ServerGameInfos serverGameInfos, MenuManager menuManager,
    SettingsStorage settingsStorage, PlayerProfile playerProfile, MainThreadExecutor mainThreadExecutor,
    ActiveGame activeGame, SpinnerManager spinnerManager, RewardMenu rewardMenu, CoinManager coinManager,
    UiMessages uiMessages, IEnumerable<GameMovesSubProcedure> subProcedures)
{
    private const int SPINNER_SECONDS = 5;

    public void process(GameMovesProcedureMessage msg)
    {
        switch (msg.action)
        {
            case GameMovesProcedureMessage.Action.START_GAME:
                startGame();
                break;
            case GameMovesProcedureMessage.Action.RESET_SCORE:
                send(new ResetScoreMove());
                break;
            case GameMovesProcedureMessage.Action.UPDATE_USER_INFO:
                mainThreadExecutor.executeUpdate(updateUserInfo);
                break;
            case GameMovesProcedureMessage.Action.CHANGE_NUMBER_OF_PLAYERS:
                mainThreadExecutor.executeUpdate(() => changeNumberOfPlayers(msg.numPlayers));
                break;
            case GameMovesProcedureMessage.Action.OPEN_MENU:
                openMenu(msg);
                break;
            case GameMovesProcedureMessage.Action.UPDATE_MENUS:
                mainThreadExecutor.executeUpdate(menuManager.update);
                break;
            case GameMovesProcedureMessage.Action.BACK_TO_PRIMARY_MENU:
                menuManager.activatePrimaryMenu();
                break;
            case GameMovesProcedureMessage.Action.EXIT_GAME:
                // at once: the next request may already lead to another table
                exitGame(msg);
                break;
            case GameMovesProcedureMessage.Action.STAND_UP:
                standUp();
                break;
            case GameMovesProcedureMessage.Action.WATCH_REWARD_AD:
                mainThreadExecutor.executeFixedTick(() => offerReward(msg));
                break;
            case GameMovesProcedureMessage.Action.RESKIN:
                mainThreadExecutor.executeUpdate(clientGames.reskinCards);
                break;
            case GameMovesProcedureMessage.Action.CHANGE_LANGUAGE:
                mainThreadExecutor.executeFixedTick(() =>
                {
                    Loc.setLanguage(msg.item ?? "");
                    menuManager.localize();
                    activeGame.guiModel?.localize();
                    // they would go on in the old language
                    uiMessages.hideAll();
                });
                break;
        }
        foreach (GameMovesSubProcedure subProcedure in subProcedures)
        {
            subProcedure.process(msg);
        }
    }

    private void startGame()
    {
        send(new StopGameMove());
        spin("spinner.starting_game", send(new StartGameMove()));
    }

    private void updateUserInfo()
    {
        menuManager.update();
        foreach (int server in serverGameInfos.connectedServerIds())
        {
            clientSender.sendMessage(new UserInfoServerMsg { user = playerProfile.createClientUser(online: server > 0) }, server);
        }
    }

    private void changeNumberOfPlayers(int numPlayers)
    {
        if (activeGame.seatOnPlace >= numPlayers)
        {
            send(new StandUpMove(activeGame.seatOnPlace));
        }
        spin("spinner.changing_num_players", send(new ChangeNumPlayersMove(numPlayers)));
        if (activeGame.isOffline)
        {
            send(new StartGameMove());
            settingsStorage.saveNumberOfPlayers(activeGame.gameType!, numPlayers);
        }
    }

    /// <summary>Whoever goes elsewhere while his seat is on its way, or by a link from outside, wants that table no more.</summary>
    private void openMenu(GameMovesProcedureMessage msg)
    {
        if (activeGame.localTable >= 0 && MenuManager.isAwayFromTables(msg.menu))
        {
            leaveTable();
        }
        menuManager.activate(msg);
    }

    /// <summary>The player stands up and sees the menu from which he came.</summary>
    private void exitGame(GameMovesProcedureMessage msg)
    {
        string wayOut = msg.menu.Length > 0 ? msg.menu : activeGame.wayOut;
        // the mission or the level of the race that he wants to see then
        int shown = msg.intParam1 < 0 && activeGame.clientModel is { isRace: true } race ? race.raceLevelNum : msg.intParam1;
        leaveTable();
        menuManager.activate(GameMovesProcedureMessage.openMenu(wayOut, intParam1: shown));
    }

    /// <summary>Among people, who play on without him.</summary>
    private void standUp()
    {
        if (activeGame is { seatOnPlace: >= 0 and var seat, lobby: { } lobby, clientModel: { } table })
        {
            menuManager.activate(lobby);
            leaveSeat(seat, table.gameId, table.serverId);
        }
    }

    /// <summary>The table shows it at once, without waiting for the server's answer.</summary>
    private void leaveSeat(int seat, int table, int server)
    {
        clientSender.sendMessage(new StandUpMove(seat) { gameId = table }, server);
        clientGames.process(new StandUpMove(seat) { gameId = table, asResponse = true }, server);
    }

    /// <summary>His own table waits for him as it is, others he leaves.</summary>
    private void leaveTable()
    {
        (int server, int table) = activeGame.serverId > 0 ? (activeGame.serverId, activeGame.gameId) : (0, activeGame.localTable);
        // he may not yet look at it
        ClientModel? left = clientGames.clientModelById(new ClientGameId(server, table)) ?? activeGame.clientModel;
        activeGame.localTable = -1;
        bool isLeftForGood = left is { purpose.waitsForItsPlayer: false };
        if (isLeftForGood)
        {
            left!.userHasLeft = true;
        }
        if (table >= 0)
        {
            // the model is behind: he may have asked for the seat and not yet seen it
            int seat = clientGames.clientModelById(new ClientGameId(server, table))?.ownSeatOnPlace() ?? -1;
            if (seat >= 0)
            {
                leaveSeat(seat, table, server);
            }
            else if (server == 0)
            {
                clientSender.sendMessage(new StandUpMove(0) { gameId = table }, server);
            }
            clientGames.process(new ExitGameLocalMessage { gameId = table, serverId = server }, server);
        }
        if (isLeftForGood)
        {
            clientSender.sendMessage(new LeaveMove(left!.gameId), left.serverId);
        }
        if (left is { isDuel: true })
        {
            clientSender.sendMessage(new ExitDuelMsg { duelId = left.duelId }, left.serverId);
        }
        if (left is { isMission: true, isOffline: true })
        {
            // what the player reached in a second try may count no more
            clientSender.sendMessage(new RequestMissionResultsMsg { missions = [left.missionId] }, left.serverId);
        }
        mainThreadExecutor.executeUpdate(coinManager.settle);
    }

    /// <summary>More energy is only offered at a table, where it is needed.</summary>
    private void offerReward(GameMovesProcedureMessage msg)
    {
        if ((msg.menu != RewardOffers.ENERGY || menuManager.activeMenu == "in_game")
            && rewardMenu.prepare(msg.menu, msg.item ?? "", msg.picture))
        {
            menuManager.activate("reward");
        }
    }

    private Move send(Move move)
    {
        move.gameId = activeGame.gameId;
        clientSender.sendMessage(move, activeGame.serverId);
        return move;
    }

    private void spin(string text, Move request) => spinnerManager.start(request.uuid, Loc.t(text), SPINNER_SECONDS);
}
