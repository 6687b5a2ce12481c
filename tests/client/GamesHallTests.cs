/*
 * Puts tables up in a GamesHall and checks that a known key gets its first spot back, while a
 * third key lands at Z -700, twice the 350 given to the hall.
 */
using client;
using Xunit;

namespace tests;

public class GamesHallTests
{
    [Fact]
    public void aTablePutUpAgainKeepsOnePlaceOnly()
    {
        var hall = new GamesHall(350);
        var first = hall.addToFreeSpot(new(0, 1));
        var second = hall.addToFreeSpot(new(0, 2));

        Assert.Equal((first, second), (hall.addToFreeSpot(new(0, 1)), hall.addToFreeSpot(new(0, 2))));
        Assert.Equal(-700, hall.addToFreeSpot(new(0, 3)).Z);
    }
}
