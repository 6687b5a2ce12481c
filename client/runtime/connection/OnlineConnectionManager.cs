using System.Net.Sockets;
using core;

namespace client;

/// <summary>
/// The one connection to the remote server: opened when something needs it, taken up again when it breaks, closed when nobody
/// needs it any more. All of that happens on a thread of its own, step after step; any thread may ask for it.
/// </summary>
public class OnlineConnectionManager(
    Config config, ConnectionPool connectionPool, ActiveServerConnections serverConnections, ActiveGame activeGame,
    ClientSender clientSender, InQueue inQueue, ServerGameInfos serverGameInfos, SpinnerManager spinnerManager,
    OnlineConnectionThread connectionThread, MainThreadExecutor mainThreadExecutor, OnlineConnectionTracker onlineConnectionTracker,
    InternetConnectionCheck internetConnectionCheck, Timer timer)
    : ConfigListener
{
    private const int CONNECT_LIMIT_MS = 5000;
    private const int RECONNECT_LIMIT_MS = 29000;
    private const int RETRY_PAUSE_MS = 500;
    private const int LOOKING_MS = 20;

    /// <summary>A server that has said nothing for so long is asked whether it is there. It answers that at once.</summary>
    private const int QUIET_MS = 2000;

    /// <summary>Until the answer is overdue.</summary>
    private const int ANSWER_MS = 3000;

    /// <summary>Both sides keep a silent connection a little longer.</summary>
    private const int SILENCE_LIMIT_MS = 49000;

    /// <summary>One attempt to come back, before the next begins.</summary>
    private const int ATTEMPT_LIMIT_MS = 10000;

    /// <summary>What happened meanwhile is shown by then.</summary>
    private const int CATCHING_UP_MS = 15000;

    /// <summary>For a player who was led home and may want to return.</summary>
    private const int RETURN_SECONDS = 15;

    private const int CONNECT_SPINNER_SECONDS = 10;
    private const int RECONNECT_SPINNER_SECONDS = 30;

    // messages name other spinners, by numbers that are never negative, and menus, from -1 for no message on
    private const int CONNECT_SPINNER = -21;
    private const int RECONNECT_SPINNER = -22;
    private const int TURN_SPINNER = -23;

    private static readonly Logger logger = new("OnlineConnectionManager");

    private readonly SleepWatch sleepWatch = new(timer);

    private volatile ServerConnectionConfig serverConfig = config.clientConfig.serversConfig[1];
    private volatile OnlineConnectionStatus currentStatus = OnlineConnectionStatus.DISCONNECTED;

    /// <summary>The player has gone and waits for no server any more: the connection is about to be closed.</summary>
    private volatile bool isUnwanted;

    /// <summary>The menu that he sees has asked for the server.</summary>
    private volatile bool isAwaited;

    // on the clock that only goes forward
    private long nextAttempt;
    private long askedAt;
    private long backSince = -CATCHING_UP_MS;

    public OnlineConnectionStatus status => currentStatus;

    /// <inheritdoc cref="ActiveGame.activeServerId"/>
    public int currentConnectedServerId => activeGame.activeServerId;

    /// <summary>A turn that is over now may have passed while the player could not play.</summary>
    public bool wasJustCutOff =>
        status == OnlineConnectionStatus.CONNECTING || timer.steadyMillis() - Interlocked.Read(ref backSince) < CATCHING_UP_MS;

    /// <summary>Without a server's address the program stays offline, and no menu offers anything else.</summary>
    public bool isConfigured => serverConfig.address.Length > 0;

    public void configChanged(ClientConfig config) => updateConfig(config.serversConfig[1]);

    /// <summary>Counts from the next connection on, until a download names another one.</summary>
    public void updateConfig(ServerConnectionConfig newServerConfig) => config.clientConfig.serversConfig[1] = serverConfig = newServerConfig;

    /// <summary>One of the callbacks runs on the main thread. See <see cref="OnlineConnectionTracker"/> for the time.</summary>
    public void connect(bool silent, int keepItSeconds, Action? successCallback, Action? failCallback)
    {
        isAwaited |= !silent;
        // a connection that broke where nobody needed it is mended out of his sight
        bool isWaiting = !silent && status == OnlineConnectionStatus.CONNECTING;
        if (isWaiting)
        {
            spinnerManager.startWhile(TURN_SPINNER, Loc.t("spinner.connecting"), CONNECT_SPINNER_SECONDS, () => isWaiting && isAwaited);
        }
        connectionThread.execute(() =>
        {
            isWaiting = false;
            spinnerManager.stop(TURN_SPINNER);
            if (status != OnlineConnectionStatus.CONNECTED)
            {
                initialConnect(silent, keepItSeconds);
            }
            else if (keepItSeconds > 0)
            {
                onlineConnectionTracker.startConnection(keepItSeconds);
            }
            if ((status == OnlineConnectionStatus.CONNECTED ? successCallback : failCallback) is { } callback)
            {
                mainThreadExecutor.executeFixedTick(callback);
            }
        });
    }

    /// <summary>Another menu opens: what the last one asked for goes on out of the player's sight.</summary>
    public void stopWaiting()
    {
        isAwaited = false;
        foreach (int sign in new[] { CONNECT_SPINNER, RECONNECT_SPINNER, TURN_SPINNER })
        {
            spinnerManager.stop(sign);
        }
    }

    /// <summary>Some connection broke. The one in use may come back.</summary>
    public void reconnect() => connectionThread.execute(() =>
    {
        if (status == OnlineConnectionStatus.CONNECTED && (inUse is { isClosed: true } || isAnswerOverdue))
        {
            performReconnect();
        }
    });

    /// <summary>Asks for the conversation of an earlier run, on a connection of its own.</summary>
    /// <param name="failed">Called on the main thread when there is nobody to ask.</param>
    public void presentToken(string token, Action failed) => connectionThread.execute(() =>
    {
        try
        {
            clientSender.sendMessage(new ReconnectTokenServerMsg(token, false), connectionPool.newTemporaryConnection(-1, connectToServer()));
        }
        catch (Exception exception) when (isConnectFailure(exception))
        {
            logger.d($"Nobody to ask for an earlier conversation: {exception.Message}");
            mainThreadExecutor.executeFixedTick(failed);
        }
    });

    /// <summary>A connection is gone for good. Its server may be there all the same: it gives up whoever has slept for a minute.</summary>
    public void connectionLost(int serverId) => connectionThread.execute(() =>
    {
        if (serverId == currentConnectedServerId && giveUp())
        {
            beginAnew();
        }
    });

    /// <summary>The player needs it no more.</summary>
    /// <param name="backToIntro">Leads him to the start screen.</param>
    public void disconnect(bool backToIntro)
    {
        isUnwanted = true;
        connectionThread.execute(() => close(backToIntro));
    }

    /// <summary>Closes the connection when its time is over, and notices when the server has fallen silent. Called again and again.</summary>
    public void checkOnlineConnection()
    {
        sleepWatch.look();
        checkForSilence();
        if (isOver())
        {
            connectionThread.execute(() =>
            {
                // somebody may have asked for more time meanwhile
                if (isOver())
                {
                    close(backToIntro: false);
                }
            });
        }
    }

    private VirtualConnection? inUse => connectionPool.connection(currentConnectedServerId);

    private bool isAnswerOverdue =>
        inUse is { } connection && connection.lastHeard < askedAt && timer.steadyMillis() - askedAt > ANSWER_MS;

    private void checkForSilence()
    {
        if (status != OnlineConnectionStatus.CONNECTED || inUse is not { } connection)
        {
            return;
        }
        if (isAnswerOverdue)
        {
            reconnect();
        }
        else if (connection.lastHeard >= askedAt && timer.steadyMillis() - connection.lastHeard > QUIET_MS)
        {
            askedAt = timer.steadyMillis();
            // the yes comes back as it is: an answer that is late comes over the next transport, where a no would be a refusal
            clientSender.sendMessage(new ReconnectTokenServerMsg(null, true), currentConnectedServerId);
        }
    }

    private bool isOver() => status == OnlineConnectionStatus.CONNECTED && onlineConnectionTracker.checkConnectionForClosing();

    private void initialConnect(bool silent, int keepItSeconds)
    {
        currentStatus = OnlineConnectionStatus.CONNECTING;
        if (!silent && isAwaited)
        {
            spinnerManager.start(CONNECT_SPINNER, Loc.t("spinner.connecting"), CONNECT_SPINNER_SECONDS);
        }
        string? failure = open(keepItSeconds);
        spinnerManager.stop(CONNECT_SPINNER);
        if (failure != null)
        {
            currentStatus = OnlineConnectionStatus.DISCONNECTED;
            if (!silent && isAwaited)
            {
                tell(failure);
            }
        }
    }

    /// <summary>Gives the key of what the player is told when it fails.</summary>
    private string? open(int keepItSeconds)
    {
        if (!isConfigured)
        {
            return "message.unable_to_connect";
        }
        if (!internetConnectionCheck.isConnectionAvailable())
        {
            return "message.no_connection";
        }
        try
        {
            int id = connectionPool.newConnection(connectToServer());
            clientSender.sendMessage(new ReconnectTokenServerMsg(), id);
            onlineConnectionTracker.startConnection(keepItSeconds);
            (activeGame.activeServerId, currentStatus) = (id, OnlineConnectionStatus.CONNECTED);
            return null;
        }
        catch (Exception exception) when (isConnectFailure(exception))
        {
            logger.w($"Connect to server failed {exception.Message}");
            return "message.unable_to_connect";
        }
    }

    /// <summary>For a player who was led home, and whose network may wake later than he does.</summary>
    private void beginAnew()
    {
        initialConnect(silent: true, RETURN_SECONDS);
        while (status != OnlineConnectionStatus.CONNECTED && sleepWatch.hasJustSlept(timer.steadyMillis()))
        {
            currentStatus = OnlineConnectionStatus.CONNECTING;
            Thread.Sleep(Speed.realMillis(RETRY_PAUSE_MS));
            initialConnect(silent: true, RETURN_SECONDS);
        }
        tell(status == OnlineConnectionStatus.CONNECTED ? "message.connection_interrupted" : "message.unable_to_connect");
    }

    private void performReconnect()
    {
        currentStatus = OnlineConnectionStatus.CONNECTING;
        (bool isBroken, long began) = (inUse is { isClosed: true }, timer.steadyMillis());
        // the next connection may be under way before the sign is looked at again
        bool isMending = true;
        if (activeGame.isOnlineSection)
        {
            spinnerManager.startWhile(RECONNECT_SPINNER, Loc.t("spinner.reconnecting"), RECONNECT_SPINNER_SECONDS,
                () => isMending && activeGame.isOnlineSection);
        }
        bool? isAccepted = loopConnect();
        if (isAccepted == true)
        {
            Interlocked.Exchange(ref backSince, timer.steadyMillis());
            currentStatus = OnlineConnectionStatus.CONNECTED;
        }
        else if (!isUnwanted)
        {
            logger.w("Reconnect failed, disconnecting.");
            bool isMissed = giveUp();
            if (isMissed && isAccepted == null && sleepWatch.hasJustSlept(timer.steadyMillis()))
            {
                // the time to come back has passed in his sleep
                beginAnew();
            }
            else if (isMissed)
            {
                // counted from the break: the network may have woken long after the player
                bool isServerGone = isBroken && !sleepWatch.hasJustSlept(began);
                tell(isAccepted == null ? "message.unable_to_connect"
                    : isServerGone ? "message.server_restarted" : "message.connection_interrupted");
                if (isAccepted == false)
                {
                    initialConnect(silent: true, RETURN_SECONDS);
                }
            }
        }
        isMending = false;
        spinnerManager.stop(RECONNECT_SPINNER);
    }

    /// <summary>
    /// Presents the token of the broken connection on a new one, until the server goes on with it or refuses to. Null when
    /// neither happens in time.
    /// </summary>
    private bool? loopConnect()
    {
        long end = timer.steadyMillis() + RECONNECT_LIMIT_MS;
        // a server that has only fallen silent may still keep the player's place for longer
        long silenceEnd = (inUse?.lastHeard ?? 0) + SILENCE_LIMIT_MS;
        while (!isUnwanted && inUse is { } broken && timer.steadyMillis() < Math.Max(end, silenceEnd))
        {
            // a server may accept and break at once
            Thread.Sleep(Speed.realMillis(Math.Max(0, nextAttempt - timer.steadyMillis())));
            nextAttempt = timer.steadyMillis() + RETRY_PAUSE_MS;
            // not only when an attempt succeeds: unanswered pings would end the conversation meanwhile
            broken.awaitTransport();
            try
            {
                int id = connectionPool.newTemporaryConnection(currentConnectedServerId, connectToServer());
                clientSender.sendMessage(new ReconnectTokenServerMsg(broken.reconnectToken, false), id);
                if (waitForAnswer(id) is { } isAccepted)
                {
                    return isAccepted;
                }
            }
            catch (Exception exception) when (isConnectFailure(exception))
            {
                logger.d($"Reconnect attempt failed: {exception.Message}");
                if (exception is SocketException { SocketErrorCode: SocketError.ConnectionRefused })
                {
                    silenceEnd = 0;
                }
            }
        }
        return null;
    }

    /// <summary>Null when the attempt breaks or takes too long.</summary>
    private bool? waitForAnswer(int id)
    {
        long end = timer.steadyMillis() + ATTEMPT_LIMIT_MS;
        while (connectionPool.connection(id) is { isClosed: false } attempt)
        {
            if (!attempt.isTemporary)
            {
                return false;
            }
            if (isUnwanted || timer.steadyMillis() > end)
            {
                return null;
            }
            Thread.Sleep(Speed.realMillis(LOOKING_MS));
        }
        // the broken connection has its transport now, or nobody
        return inUse is { isClosed: false } ? true : null;
    }

    private NetworkCommChannel connectToServer()
    {
        ServerConnectionConfig server = serverConfig;
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        try
        {
            using var limit = new CancellationTokenSource(CONNECT_LIMIT_MS);
            socket.ConnectAsync(server.address, server.port, limit.Token).AsTask().GetAwaiter().GetResult();
            return new NetworkCommChannel(socket);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    /// <summary>No answer, no such address, or no room for one more connection.</summary>
    private static bool isConnectFailure(Exception exception) =>
        exception is SocketException or OperationCanceledException or ArgumentException or InvalidOperationException;

    /// <summary>True when the player needs the server where he is: then he must be told why he can't stay.</summary>
    private bool giveUp()
    {
        bool isMissed = activeGame.isOnlineSection && currentConnectedServerId > 0;
        close(backToIntro: isMissed);
        return isMissed;
    }

    private void tell(string reason) => inQueue.post(new UiMessage(Loc.t(reason)));

    /// <summary>The player is led to the start screen when he needs the server where he is.</summary>
    private void close(bool backToIntro)
    {
        isUnwanted = false;
        int id = currentConnectedServerId;
        if (id <= 0)
        {
            return;
        }
        logger.i($"Disconnecting from server '{id}'");
        (activeGame.activeServerId, currentStatus) = (-1, OnlineConnectionStatus.DISCONNECTED);
        if (backToIntro)
        {
            inQueue.post(OnConnectActionMessage.disconnect(id));
        }
        // a server that refused to go on with the old connection has left a new one
        for (int remote = 1; remote < connectionPool.size; remote++)
        {
            connectionPool.removeConnection(remote);
            serverConnections.connectionLost(remote);
            serverGameInfos.disconnectFromServer(remote);
        }
    }
}
