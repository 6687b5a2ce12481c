using core;
using crazyeights;

namespace tests;

/// <summary>A person at a Crazy Eights table who knows only what he is told.</summary>
public class WirePlayer(WireClient client, int gameId, int seat)
{
    private const int NOTHING = -1;

    private readonly List<string> hand = [];

    // the request without an answer yet
    private int awaited = NOTHING;

    public CardStatus status { get; private set; } = null!;
    public IReadOnlyList<string> cards => hand;

    /// <summary>The cards of all boxes as the table told them when he came, hidden ones included.</summary>
    public int cardsAtTable { get; private set; }

    private bool isOnTurn => status.waitingForMove() && status.playerOnTurn == seat;

    public void sitDown()
    {
        JoinMove joined = client.ask<JoinMove>(new JoinMove { gameId = gameId, settings = new CrazyEightsSettings() });
        status = joined.status!;
        cardsAtTable = joined.cardBoxes.Sum(box => box.size());
        SeatOnPlaceMove seated = client.ask<SeatOnPlaceMove>(
            new SeatOnPlaceMove { gameId = gameId, place = seat, settings = new CrazyEightsSettings() });
        hand.Clear();
        hand.AddRange(seated.cards);
    }

    /// <summary>Plays on, one game after the other, until he is told what is wanted.</summary>
    public T playUntil<T>(Func<T, bool> wanted) where T : Message
    {
        while (true)
        {
            if (awaited == NOTHING && nextMove() is { } move)
            {
                (move.gameId, awaited) = (gameId, move.uuid);
                client.send(move);
            }
            if (see(client.next()) is T news && wanted(news))
            {
                return news;
            }
        }
    }

    private Move? nextMove() => isOnTurn ? playedMove()
        : status.isGameActiveAndPlaying() ? null
        : new StartGameMove();

    /// <summary>A card that fits; without one he draws, and then passes.</summary>
    private CrazyEightsMove playedMove()
    {
        var table = (CrazyEightsStatus)status;
        int number = table.bottomCard!.number;
        string? card = hand.Find(card => CrazyEightsCard.isWildCard(card)
            || CrazyEightsCard.hasColor(card, table.currentColor!) || CrazyEightsCard.numberOf(card) == number);
        string color = card == null || CrazyEightsCard.isWildCard(card) ? CrazyEightsCard.STRING_COLORS[0] : card[1..2];
        CrazyEightsMove move = card != null ? new CrazyEightsDropCardMove { card = card, nextColor = color }
            : status.gameStatus == CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW ? new CrazyEightsPassMove()
            : new CrazyEightsDrawCardMove();
        move.place = seat;
        return move;
    }

    private Message see(Message news)
    {
        status = (news as Move)?.status ?? status;
        if (news is DealCardsMove deal)
        {
            hand.Clear();
            hand.AddRange(deal.playerCards(seat));
        }
        if (news is CrazyEightsDropCardMove dropped && dropped.place == seat)
        {
            hand.Remove(dropped.card);
        }
        foreach (CrazyEightsDraw draw in (news as CrazyEightsMove)?.draws.Where(draw => draw.drawer == seat) ?? [])
        {
            hand.AddRange(draw.cards);
        }
        if (news.uuid == awaited || (news as ResultMessage)?.forMessage == awaited)
        {
            awaited = NOTHING;
        }
        return news;
    }
}
