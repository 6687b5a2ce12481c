/*
 * Has the rules judge a played card; once accepted, the base class advances the mission.
 */
using core;

namespace spades;

public class SpadesDropCardMoveProcessor(CardServerGame table) : SpadesMoveProcessor<SpadesDropCardMove>(table)
{
    protected override SpadesResultMessage judge(SpadesDropCardMove move) => game.dropCard(move);
}
