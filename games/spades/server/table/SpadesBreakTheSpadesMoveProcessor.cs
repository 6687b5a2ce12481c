/*
 * Has the rules judge the breaking of spades; once accepted, the base class advances the mission.
 */
using core;

namespace spades;

public class SpadesBreakTheSpadesMoveProcessor(CardServerGame table) : SpadesMoveProcessor<SpadesBreakTheSpadesMove>(table)
{
    protected override SpadesResultMessage judge(SpadesBreakTheSpadesMove move) => game.breakTheSpades(move);
}
