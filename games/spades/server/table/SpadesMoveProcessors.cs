/*
 * Connects three kinds of move to the rule that judges each. The base class checks the sender,
 * calls judge, books a successful move, answers, and only then calls accepted. There a played card
 * or broken spades advances a mission, while a bid does nothing.
 */
using core;

namespace spades;

public class SpadesBidMoveProcessor(CardServerGame table) : SpadesMoveProcessor<SpadesBidMove>(table)
{
    protected override SpadesResultMessage judge(SpadesBidMove move) => game.bid(move);

    /// <summary>No mission counts bids.</summary>
    protected override void accepted(SpadesBidMove move) { }
}

public class SpadesDropCardMoveProcessor(CardServerGame table) : SpadesMoveProcessor<SpadesDropCardMove>(table)
{
    protected override SpadesResultMessage judge(SpadesDropCardMove move) => game.dropCard(move);
}

public class SpadesBreakTheSpadesMoveProcessor(CardServerGame table) : SpadesMoveProcessor<SpadesBreakTheSpadesMove>(table)
{
    protected override SpadesResultMessage judge(SpadesBreakTheSpadesMove move) => game.breakTheSpades(move);
}
