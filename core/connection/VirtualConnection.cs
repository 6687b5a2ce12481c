using System.Collections.Concurrent;
using System.Globalization;

namespace core;

/// <summary>
/// One connection as the rest of the program sees it. Its transport may be replaced after a break; the numbering of the
/// texts, those not confirmed yet and the token by which it is taken up again outlast that.
/// </summary>
public class VirtualConnection(Connection connection, Timer timer)
{
    private const int MAX_DISCONNECT_MS = 30000;
    private const int MAX_IDLE_MS = 50000;
    private const int MAX_UNANSWERED_PINGS = 10;
    private const int FAILURE_AT_HELD = 300;
    private const int BREAK_AT_HELD = 250;
    private const int MAX_CONTROL_TEXTS = 350;
    private const int CONFIRM_EVERY = 10;
    private const int SAME_GAP_REST_MS = 1000;
    private const long NEVER = -1;

    private const string PING = "ping";
    private const string PONG = "pong";
    private const string DISCONNECT = "disconnect";
    private const string RECEIVED = "rcv|";
    private const string GAP = "gap|";
    private const string TOKEN = "34[";

    private static readonly Logger logger = new("VirtualConnection");

    private readonly OutgoingMessages outgoingMessages = new();
    private readonly object outgoingMessagesLock = new();
    private readonly ConcurrentQueue<string> controlMessages = new();
    private readonly object failureLock = new();
    private volatile Connection currentConnection = connection;
    private long disconnectedOn = NEVER;
    private bool initialDisconnectThrown;
    private int countReceived = -1;
    private (int number, long at, Connection on)? lastGap;

    /// <summary>Secret: who names it gets this conversation.</summary>
    public string reconnectToken { get; set; } = Guid.NewGuid().ToString();

    public int commId { get; init; }

    /// <summary>Never judged dead for being silent.</summary>
    public bool keepAlwaysAlive { get; init; }

    public bool isNew => currentConnection.isNew;
    public int receivedPings => currentConnection.receivedPings;
    public void markNotNew() => currentConnection.markNotNew();

    public bool isAlive()
    {
        Connection now = currentConnection;
        return keepAlwaysAlive || (timer.millis() < now.lastActivity + MAX_IDLE_MS && now.sentPings < MAX_UNANSWERED_PINGS);
    }

    /// <summary>Exchanges the transports of two connections.</summary>
    public void swapTransport(VirtualConnection other) =>
        (currentConnection, other.currentConnection) = (other.currentConnection, currentConnection);

    // ---- writing ----

    /// <summary>Queues a text; the writers send it.</summary>
    public void scheduleMessage(string msg)
    {
        int held;
        if (msg is PING or PONG || msg.StartsWith(RECEIVED) || msg.StartsWith(GAP) || msg.StartsWith(TOKEN))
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
            startFailure();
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
                outgoingMessages.markSent(number);
            }
        }
        finally
        {
            Monitor.Exit(outgoingMessagesLock);
        }
    }

    /// <summary>Asks the peer for everything after the last text that arrived in order.</summary>
    public void sendGap() => sendMessage(FormattableString.Invariant($"{GAP}{countReceived}"));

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
        bool written = false;
        try
        {
            written = currentConnection.sendMessage(text);
        }
        catch (CommunicationException exception)
        {
            logger.i($"can't write to '{commId}': {exception.InnerException?.Message ?? exception.Message}");
        }
        if (written)
        {
            endFailure();
        }
        else
        {
            startFailure();
        }
        return written;
    }

    // ---- reading ----

    /// <summary>The next text for the layer above, or null.</summary>
    public string? read()
    {
        try
        {
            if (outgoingMessages.countTotal() > BREAK_AT_HELD)
            {
                handleDisconnect();
            }
            return preProcessMessage(currentConnection.read());
        }
        catch (DisconnectedException)
        {
            throw;
        }
        catch (Exception)
        {
            handleDisconnect();
            return null;
        }
    }

    private string? preProcessMessage(string? msg)
    {
        if (msg == null)
        {
            return null;
        }
        endFailure();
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
        if (msg.StartsWith(RECEIVED))
        {
            outgoingMessages.receivedTo(number(msg, RECEIVED.Length, msg.Length));
            return null;
        }
        if (msg.StartsWith(GAP))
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
        if (received != countReceived + 1)
        {
            sendGap();
            return null;
        }
        countReceived = received;
        if (received % CONFIRM_EVERY == 0)
        {
            sendMessage(FormattableString.Invariant($"{RECEIVED}{received}"));
        }
        return msg[(bar + 1)..];
    }

    /// <summary>Every repeated text is answered with the same request; following each one would feed the replay for ever.</summary>
    private void repeatFrom(int lastReceived)
    {
        (long now, Connection on) = (timer.millis(), currentConnection);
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

    // ---- failures ----

    private void endFailure()
    {
        lock (failureLock)
        {
            disconnectedOn = NEVER;
        }
    }

    private void startFailure()
    {
        lock (failureLock)
        {
            if (disconnectedOn == NEVER)
            {
                (initialDisconnectThrown, disconnectedOn) = (false, timer.millis());
            }
        }
    }

    /// <summary>Tells the first failure of a live connection, is silent for a while, and then gives it up.</summary>
    private void handleDisconnect()
    {
        lock (failureLock)
        {
            long now = timer.millis();
            if (disconnectedOn == NEVER)
            {
                disconnectedOn = now;
            }
            else if (initialDisconnectThrown)
            {
                if (now <= disconnectedOn + MAX_DISCONNECT_MS)
                {
                    return;
                }
                throw new DisconnectedException();
            }
            initialDisconnectThrown = true;
            throw isAlive() ? new InitialDisconnectException() : new DisconnectedException();
        }
    }
}
