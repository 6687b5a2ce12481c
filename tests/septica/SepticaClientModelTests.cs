/*
 * Refills a client hand out of order and expects b, then the eights, with tens, aces and sevens
 * last.
 */
using client;
using core;
using Xunit;

namespace tests;

public class SepticaClientModelTests
{
    [Fact]
    public void aHandEndsWithWhatCountsAndCuts()
    {
        var box = new ClientCardBox("hand", []);
        new SepticaClientModelUtil().refill(box, ["S7", "C1", "b", "H10", "D14", "S8", "C8", "D7"]);
        Assert.Equal(["b", "C8", "S8", "D14", "H10", "C1", "D7", "S7"], box.cards);
    }
}
