/*
 * Gives mission points for breaking the spades, and asks for the end of the deal once a spade has
 * been taken. Moves are judged by the table as it stands after them, so the trick that a card
 * completes already lies in a taken pile. For the team objective the partner of the breaker gets
 * the point too.
 */
using core;

namespace spades;

/// <summary>Counts who breaks the spades, by the booster or with the first spade of a deal. After that a deal brings nothing more.</summary>
public class BreakTheSpadesProcessor(int objectiveType) : SpadesObjectiveProcessor(objectiveType)
{
    public static readonly int[] TYPES = [SpadesObjectives.BREAK_THE_SPADES, SpadesObjectives.TEAM_BREAK_THE_SPADES];

    public override MissionProcessingResult process(MissionObjective objective, CardServerGameModel serverGameModel, Move move)
    {
        if (move is not SpadesMove played)
        {
            return new MissionProcessingResult();
        }
        CardModel model = serverGameModel.game.model;
        int taken = model.cardsOnTable.takenCardBoxes.Sum(pile => pile.cards().Count(isSpade));
        if (played is SpadesBreakTheSpadesMove || (played is SpadesDropCardMove drop && isFirstSpade(drop, model, taken)))
        {
            notifyPointsToUserOnPlace(objective, serverGameModel, played.place, 1);
            if (objective.objectiveType == SpadesObjectives.TEAM_BREAK_THE_SPADES)
            {
                notifyPointsToUserOnPlace(objective, serverGameModel, partnerOf(played.place), 1);
            }
        }
        // While the first spade still lies in an open trick this stays false.
        return new MissionProcessingResult { finishGame = taken > 0 };
    }

    /// <summary>
    /// In an open trick no pile may hold a spade. The last card of a trick is in the pile itself,
    /// so exactly one is expected; two mean that the trick held a spade before.
    /// </summary>
    private static bool isFirstSpade(SpadesDropCardMove drop, CardModel model, int taken) =>
        drop.card.StartsWith(SpadesModelUtil.TRUMP, StringComparison.Ordinal)
        && !model.bottomCards().cards().Exists(card => isSpade(card) && card.hash != drop.card)
        && taken == (drop.cardsTaker < 0 ? 0 : 1);

    private static bool isSpade(Card card) => card.suit == SpadesModelUtil.TRUMP;
}
