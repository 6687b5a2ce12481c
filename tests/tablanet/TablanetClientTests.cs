/*
 * Checks two small pieces of the Tablanet client: where open cards are laid and how a hand is
 * sorted.
 */
using System.Numerics;
using client;
using core;
using Xunit;

namespace tests;

public class TablanetClientTests
{
    [Theory]
    [InlineData(0, 10 * 1.42f)]
    [InlineData(4, 21.1f)]
    [InlineData(60, 20 * 1.42f)]
    public void openCardsLieApartAsLongAsThereIsRoom(int cards, float farthest)
    {
        var spots = new List<Vector3>();
        // One spot more than the number of cards is asked for, so even the case of 0 checks the
        // first spot.
        for (int i = 0; i <= cards; i++)
        {
            spots.Add(TablanetCardAnimations.freeSpot(spots));
        }
        Assert.All(spots, spot => Assert.InRange(spot.Length(), 0, farthest));
        Assert.All(spots.Take(5), (spot, i) => Assert.All(spots.Take(i), other => Assert.True(Vector3.Distance(spot, other) >= TablanetCardAnimations.APART)));
    }

    [Fact]
    public void aHandHasItsAceAfterTheTen()
    {
        var hand = new ClientCardBox("hand", []);
        new TablanetClientModelUtil().refill(hand, ["H14", "C1", "b", "D10", "H10", "C12"]);
        // C1 stands between the tens and C12 although its number is the lowest, and the closed
        // card "b" comes first.
        Assert.Equal(["b", "D10", "H10", "C1", "C12", "H14"], hand.cards);
    }
}
