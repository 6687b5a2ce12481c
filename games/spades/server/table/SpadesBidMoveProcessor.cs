/*
 * Has the rules judge a bid; an accepted one skips the mission step of the base class.
 */
using core;

namespace spades;

public class SpadesBidMoveProcessor(CardServerGame table) : SpadesMoveProcessor<SpadesBidMove>(table)
{
    protected override SpadesResultMessage judge(SpadesBidMove move) => game.bid(move);

    /// <summary>No mission counts bids.</summary>
    protected override void accepted(SpadesBidMove move) { }
}
