/*
 * Rebuilds a Crazy Eights table from the messages one seat receives, and checks each message
 * against it. see updates hands, pile, stock and top according to the kind of message, with follow
 * doing so for the moves of the game, and then calls check. Messages must come in the order they
 * were sent, beginning with the join, because each changes what the earlier ones left. Cards the
 * seat may not see are kept as Card.BLANK, so they can be counted without being known.
 */
using System.Text.RegularExpressions;
using core;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>
/// A Crazy Eights table as one seat comes to know it by messages alone. After each of them every card of the deck must be
/// somewhere, once, and the message must not show a card that the seat may not see.
/// </summary>
public partial class SeenTable(Serializer serializer, bool hasTeams)
{
    private const int DECK = 112;

    private readonly Dictionary<int, List<string>> hands = [];
    private List<string> pile = [];
    private string top = "";
    private int stock;
    /// <summary>
    /// Stays -1 until the answer to the seat move comes. Until then no hand is open, and reading
    /// hand fails.
    /// </summary>
    private int seat = -1;

    public CrazyEightsStatus status { get; private set; } = null!;
    public IReadOnlyList<string> hand => hands[seat];

    public void see(Message message)
    {
        // A message without a Crazy Eights status leaves the last one in place.
        status = (message as Move)?.status as CrazyEightsStatus ?? status;
        switch (message)
        {
            case JoinMove joined:
                stock = joined.cardBoxes.Find(box => box.name == CardBox.DEAL_CARDS)!.size();
                pile = [.. joined.cardBoxes.Find(box => box.name == CardBox.BOTTOM_CARDS)!.cards];
                joined.cardBoxes.ForEach(takeHand);
                top = status.bottomCard?.hash ?? "";
                break;
            case SeatOnPlaceMove { asResponse: true } seated:
                (seat, hands[seated.place]) = (seated.place, seated.cards);
                seated.teamMatesCards.ForEach(takeHand);
                break;
            case StartGameMove start:
                // The cards to be dealt must arrive face down; only their number is used.
                Assert.All(start.dealCards, card => Assert.Equal(Card.BLANK, card));
                (stock, pile) = (start.dealCards.Count, []);
                clearHands();
                break;
            case DealCardsMove deal:
                foreach ((int place, List<string> cards) in deal.cards)
                {
                    hands[place] = cards;
                    stock -= cards.Count;
                }
                break;
            case FinishGameMove or StopGameMove:
                (stock, pile) = (DECK, []);
                clearHands();
                break;
            // Spying may show cards of a closed hand, which check would reject. So only the
            // numbers are compared, and the method returns before it.
            case SpyMove spied:
                Assert.Equal(spied.positions.Select(place => hands[place].Count), spied.cards.Select(box => box.size()));
                return;
            case CrazyEightsMove move:
                follow(move);
                break;
        }
        // An emptied pile keeps the previous top card, so a message may still name it after the
        // cards have gone back.
        top = pile.LastOrDefault(top);
        check(message);
    }

    private void follow(CrazyEightsMove move)
    {
        if (move is CrazyEightsFirstCardMove { card: var first })
        {
            stock--;
            pile.Add(first);
        }
        if (move is CrazyEightsDropCardMove { card: var card })
        {
            pile.Add(card);
            // A super wild card does not come out of a hand, so nothing is removed for it. For
            // other cards the hand must hold the card itself if it is open, or a blank one if it
            // is closed.
            Assert.True(CrazyEightsCard.isCardSuperWild(card) || hands[move.place].Remove(isOpen(move.place) ? card : Card.BLANK));
        }
        if (move.addToDealBox.Count > 0)
        {
            // The played card must already be on the pile here, since all but the top one go back.
            // With 5 cards, one of the lower ones a booster, the move lists 4, the stock grows by
            // 3 and 1 stays.
            Assert.Equal(pile.Count - 1, move.addToDealBox.Count);
            // the boosters among them leave the game
            stock += pile.SkipLast(1).Count(card => !CrazyEightsCard.isCardSuperWild(card));
            pile = [pile[^1]];
        }
        foreach (CrazyEightsDraw draw in move.draws)
        {
            hands[draw.drawer].AddRange(draw.cards);
            stock -= draw.cards.Count;
        }
    }

    private void check(Message message)
    {
        // Boosters are not part of the 112 cards, so they are left out of the sum.
        List<string> cards = [.. pile.Where(card => !CrazyEightsCard.isCardSuperWild(card)), .. hands.Values.SelectMany(cards => cards)];
        List<string> known = cards.FindAll(card => card != Card.BLANK);
        Assert.True(stock >= 0 && cards.Count + stock == DECK && known.Distinct().Count() == known.Count,
            $"{stock} in the stock, {cards.Count} elsewhere after {serializer.encode(message)}");
        Assert.All(hands.Where(entry => !isOpen(entry.Key)), entry => Assert.All(entry.Value, card => Assert.Equal(Card.BLANK, card)));
        // A card text in the message must be in an open hand or on the pile, or be the last top
        // card. Anything else has told the seat too much.
        Assert.All(cardTexts().Matches(serializer.encode(message)), card => Assert.Contains(card.Value, known.Append(top).Concat(pile)));
    }

    /// <summary>
    /// In a team game the seats of equal parity belong together: seat 1 also sees the hand of seat
    /// 3.
    /// </summary>
    private bool isOpen(int place) => place == seat || (hasTeams && seat >= 0 && place % 2 == seat % 2);

    private void takeHand(ClientCardBox box)
    {
        if (box.name.StartsWith(CardBox.PLAYER_CARDS, StringComparison.Ordinal))
        {
            hands[int.Parse(box.name[CardBox.PLAYER_CARDS.Length..])] = [.. box.cards];
        }
    }

    private void clearHands()
    {
        // Each hand gets a new list instead of being emptied, because the old one may be the very
        // list that a message brought.
        foreach (int place in hands.Keys)
        {
            hands[place] = [];
        }
    }

    /// <summary>
    /// The lookbehind keeps a match from beginning inside a longer word or number: 1G7 is found,
    /// but not the same letters in x1G7.
    /// </summary>
    [GeneratedRegex("(?<![A-Za-z0-9])[01][YRGBS][0-9]+")]
    private static partial Regex cardTexts();
}
