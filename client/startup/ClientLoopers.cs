/*
 * Holds the client's loopers in one array, so that a worker added there is both started and
 * stopped.
 */
using core;

namespace client;

/// <summary>All workers of the client, started and stopped together.</summary>
public class ClientLoopers(
    ConnectionWriters connectionWriters, ConnectionReaders connectionReaders, Dispatcher dispatcher, ClientWorker clientWorker,
    ConnectionChecker connectionChecker, BackgroundThreadExecutor backgroundThreadExecutor,
    OnlineConnectionThread onlineConnectionThread)
{
    private readonly Looper[] loopers =
    [
        connectionWriters, connectionReaders, dispatcher, clientWorker, connectionChecker, backgroundThreadExecutor,
        onlineConnectionThread,
    ];

    /// <summary>
    /// Runs in array order on the calling thread; an exception from one looper keeps the later ones
    /// from starting.
    /// </summary>
    public void start() => Array.ForEach(loopers, looper => looper.start());
    public void stop() => Array.ForEach(loopers, looper => looper.stop());
}
