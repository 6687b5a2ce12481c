using System.Collections.Concurrent;
using System.Globalization;

namespace core;

/// <summary>
/// One connection as the rest of the program sees it. Its transport may be replaced after a break; the numbering of the
/// texts, those not confirmed yet and the token by which it is taken up again outlast that.
/// </summary>
public class VirtualConnection(Connection connection, Timer timer)
{
    public const string PING = "ping";
    public const string PONG = "pong";

    private const int MAX_IDLE_MS = 50000;
    private const int MAX_UNANSWERED_PINGS = 10;
    private const int FAILURE_AT_HELD = 300;
    private const int BREAK_AT_HELD = 250;
    private const int MAX_CONTROL_TEXTS = 350;
    private const int CONFIRM_EVERY = 10;
    private const int MAX_READ_AT_ONCE = 100;
    private const int SAME_GAP_REST_MS = 1000;
    private const int GAP_CARE_MS = 5000;

    private const string DISCONNECT = "disconnect";
    private const string RECEIVED = "rcv|";
    private const string GAP = "gap|";
    private const string TOKEN = "34[";

    private static readonly Logger logger = new("VirtualConnection");

    private readonly OutgoingMessages outgoingMessages = new();
    private readonly object outgoingMessagesLock = new();
    private readonly object readingLock = new();
    private readonly ConcurrentQueue<string> controlMessages = new();
    private readonly FailureClock failure = new(timer);
    private volatile Connection currentConnection = connection;
    private volatile bool awaitsTransport;
    private int countReceived = -1;
    private bool hasEnded;
    private (int number, long at, Connection on)? lastGap;
    private (int number, long at)? askedGap;
    private long transportChangedAt = -GAP_CARE_MS;

    /// <summary>Secret: who names it gets this conversation. A connection that is given one is not temporary any more.</summary>
    public string reconnectToken
    {
        get;
        set => (field, isTemporary) = (value, false);
    } = Guid.NewGuid().ToString();

    /// <summary>
    /// True for a client's connection that only presents the token of another one. Numbered texts that come over it belong to
    /// that other one, which asks for them once it has the transport.
    /// </summary>
    public bool isTemporary { get; set; }

    public int commId { get; init; }

    /// <summary>Never judged dead for being silent, and never given up.</summary>
    public bool keepAlwaysAlive { get; init; }

    public bool isNew => currentConnection.isNew;
    public int receivedPings => currentConnection.receivedPings;
    public void markNotNew() => currentConnection.markNotNew();

    public bool isAlive()
    {
        Connection now = currentConnection;
        // whoever is being taken up again can't be heard; he is given up a while after the last attempt
        return keepAlwaysAlive || awaitsTransport
            || (timer.steadyMillis() < now.lastActivity + MAX_IDLE_MS && now.sentPings < MAX_UNANSWERED_PINGS);
    }

    public bool isClosed => currentConnection.isClosed;

    /// <inheritdoc cref="Connection.lastHeard"/>
    public long lastHeard => currentConnection.lastHeard;

    /// <summary>
    /// Goes on over the transport of another connection, which ends and keeps the old one. False for a late request: this
    /// connection has a younger transport already.
    /// </summary>
    public bool takeTransport(VirtualConnection other)
    {
        // not while a text is on its way in or out: it would count for the wrong conversation
        lock (other.readingLock)
        lock (readingLock)
        lock (outgoingMessagesLock)
        {
            if (other.currentConnection.number < currentConnection.number)
            {
                return false;
            }
            (currentConnection, other.currentConnection) = (other.currentConnection, currentConnection);
            other.hasEnded = true;
            awaitsTransport = false;
            (transportChangedAt, askedGap) = (timer.steadyMillis(), null);
            // if the new one breaks too, that must be told again
            failure.end();
            return true;
        }
    }

    /// <summary>
    /// Closes the transport, because another one is on its way. Nobody says goodbye or hears the peer's: either would end the
    /// conversation.
    /// </summary>
    public void awaitTransport()
    {
        failure.startTold();
        awaitsTransport = true;
        currentConnection.disconnect();
    }

    // ---- writing ----

    /// <summary>Queues a text; the writers send it.</summary>
    public void scheduleMessage(string msg)
    {
        int held;
        if (isControl(msg))
        {
            Connection now = currentConnection;
            if (msg == PING)
            {
                now.pingSent();
            }
            else if (msg == PONG)
            {
                now.pongSent();
            }
            held = controlMessages.Count + 1;
            if (held <= MAX_CONTROL_TEXTS)
            {
                controlMessages.Enqueue(msg);
            }
        }
        else
        {
            outgoingMessages.add(msg);
            held = outgoingMessages.countTotal();
        }
        if (held >= FAILURE_AT_HELD)
        {
            failure.start();
        }
    }

    public void sendMessage(string msg)
    {
        scheduleMessage(msg);
        sendPendingMessages();
    }

    /// <summary>Writes what is queued, control texts first; what can't be written now stays.</summary>
    public void sendPendingMessages()
    {
        // one writer at a time: whoever comes second leaves the work to the first
        if (!Monitor.TryEnter(outgoingMessagesLock))
        {
            return;
        }
        try
        {
            while (controlMessages.TryPeek(out string? control) && write(control))
            {
                controlMessages.TryDequeue(out _);
            }
            while (outgoingMessages.next() is var (number, text) && write(text))
            {
                logger.d($"Sending message '{withoutContent(text)}' to '{commId}'");
                outgoingMessages.markSent(number);
            }
        }
        finally
        {
            Monitor.Exit(outgoingMessagesLock);
        }
    }

    /// <summary>Asks the peer for everything after the last text that arrived in order.</summary>
    public void sendGap()
    {
        lock (readingLock)
        {
            askedGap = (countReceived, timer.steadyMillis());
            sendMessage(FormattableString.Invariant($"{GAP}{countReceived}"));
        }
    }

    /// <summary>After a change of transport, gets texts going again that were written into the old one.</summary>
    public void repeatLast() => outgoingMessages.repeatLast();

    /// <summary>Says goodbye and closes the transport.</summary>
    public void disconnect()
    {
        Connection last = currentConnection;
        try
        {
            last.sendMessage(DISCONNECT);
        }
        catch (CommunicationException)
        {
            // whoever is gone needs no goodbye
        }
        last.disconnect();
    }

    private bool write(string text)
    {
        Exception? reason = null;
        try
        {
            if (currentConnection.sendMessage(text))
            {
                failure.end();
                return true;
            }
        }
        catch (CommunicationException exception)
        {
            reason = exception.InnerException ?? exception;
        }
        if (failure.start())
        {
            logger.d($"Can't send to '{commId}' now: {reason?.Message ?? "the transport is busy"}");
        }
        return false;
    }

    // ---- reading ----

    /// <summary>The next text for the layer above, or null.</summary>
    public string? read()
    {
        lock (readingLock)
        {
            return hasEnded ? null : readNext();
        }
    }

    private string? readNext()
    {
        try
        {
            if (outgoingMessages.countTotal() > BREAK_AT_HELD)
            {
                failure.start();
                failure.checkTime();
            }
            for (int i = 0; i < MAX_READ_AT_ONCE && currentConnection.read() is { } arrived; i++)
            {
                failure.end();
                if (preProcessMessage(arrived) is { } text)
                {
                    logger.d($"Received message '{withoutContent(text)}' from '{commId}'");
                    return text;
                }
            }
        }
        catch (Exception exception) when (exception is not DisconnectedException)
        {
            // what can't be read once is not read again: the next transport goes on
            currentConnection.disconnect();
            failure.readingFailed(isAlive(), exception);
        }
        return null;
    }

    /// <summary>Handles what concerns the connection alone, and gives the content of everything else.</summary>
    private string? preProcessMessage(string msg)
    {
        switch (msg)
        {
            case PING:
                currentConnection.pingReceived();
                return null;
            case PONG:
                currentConnection.pongReceived();
                return null;
            case DISCONNECT:
                throw new DisconnectedException();
        }
        if (msg.StartsWith(RECEIVED, StringComparison.Ordinal))
        {
            outgoingMessages.receivedTo(number(msg, RECEIVED.Length, msg.Length));
            return null;
        }
        if (msg.StartsWith(GAP, StringComparison.Ordinal))
        {
            repeatFrom(number(msg, GAP.Length, msg.Length));
            return null;
        }
        return msg is ['|', ..] ? numberedText(msg) : msg;
    }

    private string? numberedText(string msg)
    {
        int bar = msg.IndexOf('|', 1);
        int received = number(msg, 1, Math.Max(bar, 1));
        if (isTemporary)
        {
            return null;
        }
        if (received != countReceived + 1)
        {
            askForRepeat();
            return null;
        }
        countReceived = received;
        if (received % CONFIRM_EVERY == 0)
        {
            sendMessage(FormattableString.Invariant($"{RECEIVED}{received}"));
        }
        return msg[(bar + 1)..];
    }

    /// <summary>
    /// Some peers repeat everything for every request, and what they repeat would lead to more requests; so after a change of
    /// transport one is enough for a while.
    /// </summary>
    private void askForRepeat()
    {
        long now = timer.steadyMillis();
        bool justAsked = askedGap is { } asked && asked.number == countReceived && now - asked.at < SAME_GAP_REST_MS;
        if (!justAsked || now - transportChangedAt >= GAP_CARE_MS)
        {
            sendGap();
        }
    }

    /// <summary>Every repeated text is answered with the same request; following each one would feed the replay for ever.</summary>
    private void repeatFrom(int lastReceived)
    {
        (long now, Connection on) = (timer.steadyMillis(), currentConnection);
        if (lastGap is { } last && last.number == lastReceived && last.on == on && now - last.at < SAME_GAP_REST_MS)
        {
            return;
        }
        lastGap = (lastReceived, now, on);
        outgoingMessages.gapFrom(lastReceived);
    }

    private static int number(string text, int from, int to) =>
        int.TryParse(text.AsSpan(from, to - from), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value)
            ? value
            : throw new FormatException("a text without a valid number");

    // ---- kinds of texts ----

    public static bool holdsToken(string msg) => msg.StartsWith(TOKEN, StringComparison.Ordinal);

    private static bool isControl(string msg) => msg is PING or PONG
        || msg.StartsWith(RECEIVED, StringComparison.Ordinal)
        || msg.StartsWith(GAP, StringComparison.Ordinal)
        || holdsToken(msg);

    /// <summary>The number and the type of a text; what follows may hold tokens and private ids, which no log may have.</summary>
    private static string withoutContent(string text) => text[..(text.IndexOf('[') + 1)];
}
