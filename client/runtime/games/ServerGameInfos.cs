using core;
using engine;

namespace client;

/// <summary>The tables that each server offers. Those of the server inside the program are joined at once.</summary>
public class ServerGameInfos(
    ActiveServerConnections serverConnections, ClientSender clientSender, CardSettingsStorage cardSettingsStorage, Timer timer, GameConfig edition)
{
    private const long REFRESH_INTERVAL_MS = 300000;

    private readonly Dictionary<int, Dictionary<int, GameInfo>> gameInfos = [];
    private readonly Dictionary<int, long> refreshTimes = [];
    private readonly HashSet<int> userUpdated = [];

    /// <summary>Names the server whose list is new. Any thread.</summary>
    public Signal<int> updated { get; } = new();

    public void processFindGames(FindGamesSrvMsg msg, int commId)
    {
        lock (gameInfos)
        {
            Dictionary<int, GameInfo> known = gameInfos.GetValueOrDefault(commId) ?? [];
            Dictionary<int, GameInfo> listed = gameInfos[commId] = [];
            msg.result.ForEach(game => listed[game.id] = game);
            foreach (GameInfo game in msg.result.Where(game => commId == 0 && !known.ContainsKey(game.id)))
            {
                clientSender.sendMessage(new JoinMove
                {
                    gameId = game.id, gameName = game.name, gameType = game.gameType,
                    settings = cardSettingsStorage.storedCardSettings(game.gameType),
                }, commId);
            }
        }
        updated.invoke(commId);
    }

    /// <summary>Asks the servers that know the player for their tables, now and then.</summary>
    /// <param name="forceServerId">This one is asked at once.</param>
    /// <returns>The uuid of the request to that one; -1 when it does not know the player yet.</returns>
    public int checkAndSendRefresh(int forceServerId = -1)
    {
        int forced = -1;
        lock (gameInfos)
        {
            foreach (int commId in serverConnections.activeConnections().Where(userUpdated.Contains))
            {
                if (commId == forceServerId || refreshTimes.GetValueOrDefault(commId) + REFRESH_INTERVAL_MS < timer.steadyMillis())
                {
                    var request = new FindGamesSrvMsg { filter = [.. edition.supportedGameTypes] };
                    clientSender.sendMessage(request, commId);
                    refreshTimes[commId] = timer.steadyMillis();
                    forced = commId == forceServerId ? request.uuid : forced;
                }
            }
        }
        return forced;
    }

    public void userHasBeenUpdated(int commId)
    {
        lock (gameInfos)
        {
            userUpdated.Add(commId);
        }
    }

    /// <summary>Forgets a server that is gone: its connection id may stand for another one later.</summary>
    public void disconnectFromServer(int commId)
    {
        lock (gameInfos)
        {
            gameInfos.Remove(commId);
            refreshTimes.Remove(commId);
            userUpdated.Remove(commId);
        }
    }

    public List<GameInfo> gamesOnServer(int commId)
    {
        lock (gameInfos)
        {
            return [.. (gameInfos.GetValueOrDefault(commId) ?? []).Values.Order()];
        }
    }

    public List<int> connectedServerIds() => serverConnections.activeConnections();
}
