/*
 * Lays out hands of many sizes with HandFan and checks the poses for what a player must be able to
 * see: cards inside the window, readable numbers, a pile that is not covered. No scene is needed,
 * as poseOf works from the flags of the disabled cards and an index. A larger Z lies lower on the
 * screen, so a top edge is the smallest Z and a lowest corner the largest.
 */
using System.Numerics;
using client;
using engine;
using Xunit;

namespace tests;

public class HandFanTests
{
    private const float HALF_LENGTH = 3.75f;
    private const float HALF_WIDTH = 2.75f;

    /// <summary>The own hand in a wide and in an upright window.</summary>
    [Theory]
    [InlineData(26, 13, 2)]
    [InlineData(16.5, 7, 2.45)]
    public void everyCardCanBeReadAndLiesInTheWindow(float room, int inOneRow, float rowHeight)
    {
        var fan = new HandFan(room, inOneRow, rowHeight);
        for (int count = 1; count <= 30; count++)
        {
            // With 1 all cards are disabled, with 2 and 3 every second or third, and with 100 only
            // card 0, as count ends at 30.
            foreach (int everyNth in new[] { 1, 2, 3, 100 })
            {
                bool[] disabled = [.. Enumerable.Range(0, count).Select(card => card % everyNth == 0)];
                Pose[] cards = [.. Enumerable.Range(0, count).Select(card => fan.poseOf(disabled, card))];
                for (int card = 0; card < count; card++)
                {
                    Assert.InRange(cards[card].position.X, -room / 2 - 0.5f, room / 2 + 0.5f);
                    Assert.InRange(lowestCorner(cards[card]), -20, HandFan.LOWEST + 0.1f);
                    // cards go on along -x; one to the other side begins the next row
                    if (card > 0 && cards[card].position.X < cards[card - 1].position.X)
                    {
                        Assert.InRange(Vector3.Distance(cards[card].position, cards[card - 1].position), HandFan.READABLE_STEP * 0.97f, 4);
                    }
                }
            }
        }
    }

    [Fact]
    public void aLargeHandSinksInsteadOfCoveringThePile()
    {
        const float indexHeight = 3;
        var fan = new HandFan(26, 13, 2, mostBehind: 2);
        // Two full rows set the mark: no hand may rise more than 0.5 above it.
        float highest = topOf(fan, 2 * 13);
        for (int count = 1; count <= 70; count++)
        {
            Assert.InRange(topOf(fan, count), highest - 0.5f, HandFan.LOWEST - indexHeight);
            Assert.True(fan.poseOf(new bool[count], count - 1).position.Z - HALF_LENGTH < HandFan.LOWEST - indexHeight, $"the first of {count} cards are hidden");
        }
    }

    [Fact]
    public void cardsThatCanBePlayedDoNotHideTheNumbersBehindThem()
    {
        var fan = new HandFan(26, 13, 2);
        bool[] disabled = [.. Enumerable.Range(0, 20).Select(card => card < 10)];

        // Card 15 can be played and card 5 cannot. The fan was given a row height of 2, so the
        // playable card lies a whole row lower.
        Assert.InRange(fan.poseOf(disabled, 15).position.Z - fan.poseOf(disabled, 5).position.Z, 1.99f, 2.01f);
    }

    private static float topOf(HandFan fan, int count) =>
        Enumerable.Range(0, count).Min(card => fan.poseOf(new bool[count], card).position.Z) - HALF_LENGTH;

    /// <summary>
    /// Both lower corners are turned with the card, since a tilted card has one of them lower than
    /// the other.
    /// </summary>
    private static float lowestCorner(Pose card) => new[] { -1, 1 }.Max(side =>
        (card.position + Vector3.Transform(new Vector3(side * HALF_WIDTH, 0, HALF_LENGTH), card.rotation)).Z);
}
