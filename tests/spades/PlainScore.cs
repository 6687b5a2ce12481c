/*
 * Works out the score of a Spades match from its messages alone, apart from the game's own
 * counting. Messages go to see in the order of play: bids and cards are gathered by seat,
 * takeTrick settles a trick at its fourth card, and count turns a finished deal into points.
 * Tricks start anew with StartGameMove, while points and bags run on until ResetScoreMove.
 */
using core;
using spades;

namespace tests;

/// <summary>Keeps the score like a person at the table: from what is said aloud and the rules alone.</summary>
public class PlainScore(bool solo)
{
    private readonly int[] bids = new int[4];
    private readonly int[] tricks = new int[4];
    private readonly List<SpadesDropCardMove> trick = [];
    private bool hasBids;

    public int[] points { get; } = new int[solo ? 4 : 2];
    public int[] bags { get; } = new int[solo ? 4 : 2];
    public int[] lastPoints { get; } = new int[solo ? 4 : 2];

    /// <summary>What was announced wrongly, if anything.</summary>
    public string? see(Message message)
    {
        switch (message)
        {
            case StartGameMove:
                Array.Clear(tricks);
                trick.Clear();
                // The old bids stay in their array; without this flag a deal played without bids
                // would be scored by them.
                hasBids = false;
                break;
            case ResetScoreMove:
                Array.Clear(points);
                Array.Clear(bags);
                break;
            case SpadesBidMove { place: >= 0 } bid:
                bids[bid.place] = bid.bid;
                hasBids = true;
                break;
            case SpadesDropCardMove drop:
                trick.Add(drop);
                // The first three cards settle nothing, so their moves must name -1 as the taker.
                int taker = trick.Count == 4 ? takeTrick() : -1;
                return taker == drop.cardsTaker ? null : $"seat {taker} takes the trick, not {drop.cardsTaker}";
            case FinishGameMove finish:
                count(((SpadesModelResult)finish.status!.result).penalizeBags);
                break;
        }
        return null;
    }

    private int takeTrick()
    {
        SpadesDropCardMove? best = trick.Find(played => played.superCard == "A1");
        if (best == null)
        {
            // A card played as "A2" cannot win, nor does it set the suit: if it was led, the next
            // ordinary card does.
            List<SpadesDropCardMove> ordinary = trick.FindAll(played => played.superCard != "A2");
            char suit = ordinary.Exists(played => played.card[0] == 'S') ? 'S' : ordinary[0].card[0];
            // The "1" is the ace and ranks above 14, hence the 99.
            best = ordinary.FindAll(played => played.card[0] == suit).MaxBy(played => played.card[1..] == "1" ? 99 : int.Parse(played.card[1..]))!;
        }
        trick.Clear();
        tricks[best.place]++;
        return best.place;
    }

    private void count(bool bagsCost)
    {
        for (int side = 0; side < points.Length; side++)
        {
            (int promised, int taken, int sum) = (0, 0, 0);
            // With two sides the step is 2, so side 1 adds up seats 1 and 3; with four sides a
            // seat stands alone.
            for (int seat = side; seat < 4; seat += points.Length)
            {
                promised += Math.Max(0, bids[seat]);
                taken += tricks[seat];
                sum += (bids[seat], tricks[seat]) switch { (0, 0) => 100, (0, _) => -100, (-99, 0) => 200, (-99, _) => -200, _ => 0 };
            }
            // Promising 5 and taking 7 gives 45 + 7 = 52; taking 4 gives -50.
            sum += taken >= promised ? 9 * promised + taken : -10 * promised;
            if (bagsCost && hasBids)
            {
                bags[side] += Math.Max(0, taken - promised);
                // The cost is taken before the bags are lowered: 12 bags cost 100 points and leave
                // 2.
                sum -= bags[side] >= 10 ? 100 : 0;
                bags[side] -= bags[side] >= 10 ? 10 : 0;
            }
            lastPoints[side] = hasBids ? sum : 0;
            points[side] += lastPoints[side];
        }
    }
}
