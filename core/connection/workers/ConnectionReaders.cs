/*
 * The reader threads go over the positions of the pool and take at most one text from each
 * connection per pass. read holds the lock of its position until the message is processed, which
 * keeps the messages of one connection in order while other threads serve other positions. A new
 * connection is announced first, then checked for life, then read. The catch blocks tell apart a
 * connection that was ended on this side, one that dropped and may return, and one that failed in
 * another way.
 */
namespace core;

/// <summary>Reads all connections and hands on their messages, those of one connection one at a time and in order.</summary>
public class ConnectionReaders : Looper
{
    private const int PAUSE_MS = 20;

    private static readonly Logger logger = new("ConnectionReaders");

    private readonly object[] readLocks;
    private readonly ConnectionPool connectionPool;
    private readonly MessageProcessor messageProcessor;
    private readonly Serializer serializer;

    public ConnectionReaders(
        Config config, ConnectionPool connectionPool, MessageProcessor messageProcessor, Serializer serializer)
        : base(config.generalConfig.numReaderThreads, "reader-")
    {
        (this.connectionPool, this.messageProcessor, this.serializer) = (connectionPool, messageProcessor, serializer);
        readLocks = [.. Enumerable.Range(0, connectionPool.size).Select(_ => new object())];
        connectionPool.readable = wake;
    }

    protected override void doWork()
    {
        bool anything = false;
        for (int pos = 0; pos < readLocks.Length; pos++)
        {
            anything |= read(pos);
        }
        if (anything)
        {
            // A connection gives one text per pass, so more may be waiting; this ring makes the
            // worker skip its rest.
            wake();
        }
        pause(PAUSE_MS);
    }

    private bool read(int pos)
    {
        // A position that another thread is reading is skipped, not waited for. The lock is tried
        // last, so an empty position returns without holding it.
        if (connectionPool.connection(pos) is not { } connection || !Monitor.TryEnter(readLocks[pos]))
        {
            return false;
        }
        try
        {
            if (connection.isNew)
            {
                messageProcessor.commConnected(pos);
                connection.markNotNew();
            }
            if (!connection.isAlive())
            {
                throw new CommunicationException("Connection not responding");
            }
            if (connection.read() is not { } text)
            {
                return false;
            }
            // A text that decodes to null is passed over but still counts as read, so the next
            // pass follows at once.
            if (decode(text) is { } message)
            {
                messageProcessor.processMessage(message, pos);
            }
            return true;
        }
        catch (Exception exception) when (exception is InitialDisconnectException or DisconnectedException or CommunicationException
            && connectionPool.connection(pos) != connection)
        {
            // somebody on this side has ended it meanwhile, and told whoever must know
        }
        catch (InitialDisconnectException exception)
        {
            logger.e(exception);
            messageProcessor.processMessage(new InitialDisconnectMessage(pos), pos);
        }
        catch (Exception exception)
        {
            logger.e(exception);
            // A text that can't be decoded or a failure while processing it can lead here too, not
            // just a broken transport.
            handleDisconnect(pos, mayEnd: !connection.keepAlwaysAlive);
        }
        finally
        {
            Monitor.Exit(readLocks[pos]);
        }
        return false;
    }

    private Message? decode(string text)
    {
        try
        {
            return serializer.decode<Message>(text);
        }
        catch (FormatException) when (VirtualConnection.holdsToken(text))
        {
            // the exception quotes the text, and it will be logged
            throw new FormatException("a message with a token can't be read");
        }
    }

    /// <summary>
    /// Runs inside a catch block, still under the lock of the position, so no other reader thread
    /// can take the position before this is done.
    /// </summary>
    private void handleDisconnect(int pos, bool mayEnd)
    {
        if (mayEnd)
        {
            connectionPool.removeConnection(pos);
            messageProcessor.commDisconnected(pos);
        }
        else
        {
            messageProcessor.processMessage(new InitialDisconnectMessage(pos), pos);
        }
    }
}
