/*
 * Joins two sets of connection workers, one configured as server and one as client, by a pair of
 * channels inside the process. An End sends through its sender and writers, and what its readers
 * receive ends in processMessage, which counts down the End's current countdown. A caller
 * therefore sets fresh countdowns, sends, and blocks until they reach zero. Batches must not
 * overlap, because all of them share the one awaited property.
 */
using core;

/// <summary>A client's and a server's connection workers with the link inside the process between them.</summary>
public sealed class LocalLink : IDisposable
{
    private readonly End server = new(isServer: true);
    private readonly End client = new(isServer: false);

    public LocalLink()
    {
        (LocalCommChannel serverEnd, LocalCommChannel clientEnd) = LocalCommChannel.pair();
        server.open(serverEnd);
        client.open(clientEnd);
        // One message each way has arrived before the constructor returns, so a measurement
        // doesn't include the first use of the link.
        exchange(1);
    }

    /// <summary>Sends so many messages each way and waits until all have arrived.</summary>
    public void exchange(int messages)
    {
        (server.awaited, client.awaited) = (new CountdownEvent(messages), new CountdownEvent(messages));
        // Both countdowns are in place before the first send, since a message signals whichever
        // one is set when it arrives. For 2000 messages each side counts down from 2000; for 0 the
        // waits return at once.
        for (int i = 0; i < messages; i++)
        {
            server.send(i);
            client.send(i);
        }
        server.awaited.Wait();
        client.awaited.Wait();
    }

    /// <summary>Sends one message to the server and waits for it.</summary>
    public void send()
    {
        // Only the server's countdown is renewed, as nothing is sent to the client.
        server.awaited = new CountdownEvent(1);
        client.send(0);
        server.awaited.Wait();
    }

    public void Dispose()
    {
        server.stop();
        client.stop();
    }

    private class End : MessageProcessor
    {
        private readonly ConnectionPool pool;
        private readonly Looper[] workers;
        private readonly DefaultMessageSender sender;

        public End(bool isServer)
        {
            var config = new Config
            {
                isServer = isServer, isLocal = isServer, protocolVersion = 1,
                generalConfig = new GeneralConfig { maxNumberConnections = 8, numReaderThreads = 2, numWriterThreads = 2 },
            };
            var types = new SerializersPool();
            MessageTypesInitializer.registerMessages(types);
            var serializer = new Serializer(types);
            var timer = new core.Timer();
            pool = new ConnectionPool(config, timer);
            var writers = new ConnectionWriters(config, pool);
            sender = new DefaultMessageSender(writers, serializer);
            workers = [writers, new ConnectionReaders(config, pool, this, serializer), new ConnectionChecker(pool, writers, timer)];
            // Started last, when the pool, the sender and the first countdown exist, because the
            // readers hold this object as their message processor.
            Array.ForEach(workers, worker => worker.start());
        }

        /// <summary>
        /// Signal throws once the count is zero, so the count must equal the number of messages
        /// sent to this End.
        /// </summary>
        public CountdownEvent awaited { get; set; } = new(1);

        public void open(CommChannel channel) => pool.newConnection(channel);
        public void send(int number) => sender.sendMessage(new DealCardsMove { uuid = number }, 0);
        public void stop() => Array.ForEach(workers, worker => worker.stop());
        public void processMessage(Message? msg, int commId) => awaited.Signal();
        public void commConnected(int commId) { }
        public void commDisconnected(int commId) { }
    }
}
