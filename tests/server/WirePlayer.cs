using core;
using crazyeights;

namespace tests;

/// <summary>A person at a Crazy Eights table who knows only what he is told.</summary>
public class WirePlayer
{
    private const int NOTHING = -1;

    private readonly SeenTable table;

    // the request without an answer yet
    private int awaited = NOTHING;

    /// <summary>Comes to a table and takes a seat there.</summary>
    public WirePlayer(WireClient client, int gameId, int seat)
        : this(client, new JoinMove { gameId = gameId, settings = new CrazyEightsSettings() },
            new SeatOnPlaceMove { gameId = gameId, place = seat, settings = new CrazyEightsSettings() }) { }

    /// <summary>Asks for it in a way of his own.</summary>
    public WirePlayer(WireClient client, params Message[] requests)
    {
        this.client = client;
        Array.ForEach(requests, client.send);
        JoinMove joined = client.next<JoinMove>();
        table = new SeenTable(client.serializer, hasTeams: joined.gameType == "crazy_2vs2");
        table.see(joined);
        Message news;
        do
        {
            // the others may play meanwhile
            news = client.next();
            table.see(news);
        }
        while (news is not SeatOnPlaceMove { asResponse: true });
        (gameId, seat) = (joined.gameId, ((SeatOnPlaceMove)news).place);
    }

    public CrazyEightsStatus status => table.status;

    protected WireClient client { get; }
    protected int gameId { get; }
    protected int seat { get; }
    protected bool isOnTurn => status.waitingForMove() && status.playerOnTurn == seat;

    /// <summary>Plays on, one game after the other, until he is told what is wanted.</summary>
    public T playUntil<T>(Func<T, bool> wanted) where T : Message
    {
        while (true)
        {
            if (awaited == NOTHING && (isOnTurn || !status.isGameActiveAndPlaying()))
            {
                Move move = nextMove();
                (move.gameId, awaited) = (gameId, move.uuid);
                client.send(move);
            }
            Message news = client.next();
            see(news);
            if (news.uuid == awaited || (news as ResultMessage)?.forMessage == awaited)
            {
                awaited = NOTHING;
            }
            if (news is T found && wanted(found))
            {
                return found;
            }
        }
    }

    /// <summary>When he is on turn, or no game is being played.</summary>
    protected virtual Move nextMove() => isOnTurn ? playedMove() : new StartGameMove();

    protected virtual void see(Message news) => table.see(news);

    /// <summary>A card that fits; without one he draws, and then passes.</summary>
    private CrazyEightsMove playedMove()
    {
        int number = status.bottomCard!.number;
        string? card = table.hand.FirstOrDefault(card => (status.stackedCards == 0 || CrazyEightsCard.isStackingCard(card))
            && (CrazyEightsCard.isWildCard(card) || CrazyEightsCard.hasColor(card, status.currentColor!) || CrazyEightsCard.numberOf(card) == number));
        string color = card == null || CrazyEightsCard.isWildCard(card) ? CrazyEightsCard.STRING_COLORS[0] : card[1..2];
        CrazyEightsMove move = card != null ? new CrazyEightsDropCardMove { card = card, nextColor = color }
            : status.gameStatus == CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW ? new CrazyEightsPassMove()
            : new CrazyEightsDrawCardMove();
        move.place = seat;
        return move;
    }
}
