/*
 * Counts completed tricks, or the cards of one suit in them, towards a mission. Only the card that
 * completes a trick matters: by then SpadesGame.dropCard has set cardsTaker and moved the trick to
 * the taker's pile, where its cards are read. All seats are asked for their points, since the
 * avoiding objectives reward those who did not take the trick.
 */
using core;

namespace spades;

/// <summary>Counts tricks and the cards in them.</summary>
public class TricksProcessor(int objectiveType) : SpadesObjectiveProcessor(objectiveType)
{
    public static readonly int[] TYPES =
    [
        SpadesObjectives.WIN_HANDS, SpadesObjectives.AVOID_WINNING_HANDS, SpadesObjectives.TAKE_SUIT,
        SpadesObjectives.TEAM_WIN_HANDS, SpadesObjectives.TEAM_TAKE_SUIT, SpadesObjectives.TEAM_AVOID_WIN_HANDS,
    ];

    public override MissionProcessingResult process(MissionObjective objective, CardServerGameModel serverGameModel, Move move)
    {
        if (move is SpadesDropCardMove { cardsTaker: >= 0 and var taker })
        {
            for (int seat = 0; seat < SEATS; seat++)
            {
                notifyPointsToUserOnPlace(objective, serverGameModel, seat, pointsFor(seat, taker, objective, serverGameModel));
            }
        }
        return new MissionProcessingResult();
    }

    /// <summary>
    /// If seat 1 takes a trick with two cards of the wanted suit, TAKE_SUIT gives 2 to seat 1 and
    /// TEAM_TAKE_SUIT gives 2 to each seat of its team. An objective without a suit gets 0.
    /// </summary>
    private static int pointsFor(int seat, int taker, MissionObjective objective, CardServerGameModel model)
    {
        bool isOfTeam = model.game.model.sameTeam(seat, taker);
        return objective.objectiveType switch
        {
            SpadesObjectives.WIN_HANDS => seat == taker ? 1 : 0,
            SpadesObjectives.AVOID_WINNING_HANDS => seat == taker ? 0 : 1,
            SpadesObjectives.TEAM_WIN_HANDS => isOfTeam ? 1 : 0,
            SpadesObjectives.TEAM_AVOID_WIN_HANDS => seat == taker || partnerOf(seat) == taker ? 0 : 1,
            SpadesObjectives.TAKE_SUIT => seat == taker ? cardsOfSuit() : 0,
            SpadesObjectives.TEAM_TAKE_SUIT => isOfTeam ? cardsOfSuit() : 0,
            _ => 0,
        };

        // the trick just taken lies on top of the pile
        int cardsOfSuit() => model.game.model.cardsOnTable.takenCards(taker).cards().TakeLast(SEATS)
            .Count(card => card.suit == (objective as MissionColorObjective)?.color);
    }
}
