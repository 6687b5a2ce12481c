/*
 * Crazy Eights with partners: seats of equal parity belong together, so 0 and 2 play against 1 and
 * 3.
 */
using core;
using crazyeights;

namespace crazy2vs2;

public class Crazy2vs2Model(
    CardModelConfig config, Crazy2vs2Status status, CardSettings settings, Players players, CardsOnTable cardsOnTable)
    : CrazyEightsModel(config, status, settings, players, cardsOnTable)
{
    public override bool sameTeam(int p1, int p2) => p1 % 2 == p2 % 2;
}
