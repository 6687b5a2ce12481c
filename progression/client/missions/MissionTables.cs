using core;

namespace client;

/// <summary>
/// Brings the player to the table of his mission, with his rules and his shield, or of his race, which has rules of its own, and
/// from there back to the road.
/// </summary>
public class MissionTables(
    GlobalMissionPool missionPool, MenuManager menuManager, ActiveGame activeGame, InQueue inQueue, ClientSender sender,
    CardSettingsStorage cardSettingsStorage, ShieldService shieldService, Analytics analytics) : TableWatcher
{
    private ClientModel? current;

    public void joinedGame(ClientModel table)
    {
        if (!table.isChallenge || !table.isOffline)
        {
            return;
        }
        if (menuManager.primaryMenu != "in_game")
        {
            // he went back before the table was ready
            leave(table);
            return;
        }
        if (current is { userHasLeft: false } other && other.gameId != table.gameId)
        {
            // two quick presses have opened two
            leave(other);
        }
        current = table;
        activeGame.localTable = table.gameId;
        inQueue.post(new EnterGameLocalMessage { serverId = table.serverId, gameId = table.gameId });
        inQueue.post(new FocusGameLocalMessage { serverId = table.serverId, gameId = table.gameId });
        sender.sendMessage(new ShieldMove { gameId = table.gameId, shield = shieldService.shield }, table.serverId);
        if (table.isRace)
        {
            analytics.logRaceStart(table);
            return;
        }
        sender.sendMessage(new ModifyGameMove
        {
            gameId = table.gameId, settings = cardSettingsStorage.storedCardSettings(table.gameType),
        }, table.serverId);
        if (missionPool.findLocalMissionById(table.missionId) is { } mission)
        {
            analytics.logLevelStart(table.questId, mission.missionEntry(), table);
        }
    }

    /// <summary>Nobody else comes: the table needn't wait for them.</summary>
    public void seated(ClientModel table)
    {
        if (table is { isOffline: true, isMission: true } && table.status?.isGameActiveAndPlaying() == false)
        {
            sender.sendMessage(new StartGameMove(table.gameId), table.serverId);
        }
    }

    public void leftGame(ClientModel table)
    {
        bool isAwaited = table == current;
        if (isAwaited)
        {
            current = null;
        }
        // the server ends a mission that is too old, maybe before the player has seen its table
        if (table is { isChallenge: true, isOffline: true, userHasLeft: false } && (table.active || isAwaited))
        {
            table.userHasLeft = true;
            menuManager.activate(table.purpose.wayOut);
        }
    }

    private void leave(ClientModel table)
    {
        table.userHasLeft = true;
        sender.sendMessage(new LeaveMove(table.gameId), table.serverId);
    }
}
