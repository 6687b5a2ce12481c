/*
 * Looks for the playable card that does most for the objectives still open at the table.
 * missionMove turns each open objective into weighted candidates: winningDrop gives one for wins
 * and points, drop judges every valid card for the other kinds. The heaviest candidate becomes the
 * move, so the weights rank objectives against each other as well as cards. The colour planning is
 * borrowed from ComputerMoves.
 */
using core;
using static crazyeights.ComputerMoves;
using static crazyeights.CrazyEightsGameUtil;

namespace crazyeights;

/// <summary>What a computer plays to bring the mission of its table forward.</summary>
public static class MissionMoves
{
    private const int SHORT_HAND = 2;

    /// <summary>The card that serves an open objective best; null without a mission, or when no card serves it.</summary>
    public static CrazyEightsDropCardMove? missionMove(CardServerGameModel model, int place)
    {
        CrazyEightsModel table = ((CrazyEightsGame)model.game).crazyEightsModel();
        List<CrazyEightsCard> valid = validDrops(table);
        // MaxBy passes over candidates without a weight and yields null if there are no others.
        // Weights of several objectives are not added up: a red card worth 0.5 for ColorCards and
        // 0.4 for ChangeColor competes as 0.5.
        Candidate? best = model.mission?.objectives.Where(objective => !objective.completed(model.missionSecondTry))
            .SelectMany(objective => CrazyEightsObjective.kindOf(objective.objectiveType) switch
            {
                ObjectiveKind.Win or ObjectiveKind.CollectPoints => [winningDrop(table, place, valid)],
                _ => valid.Select(card => drop(objective, card, table.crazyEightsStatus().currentColor)),
            })
            .MaxBy(candidate => candidate?.weight);
        return best == null ? null : new CrazyEightsDropCardMove { place = place, card = best.card.hash, nextColor = best.color };
    }

    /// <summary>
    /// Null when the card does nothing for the objective. ChangeDirection, ChangeColorExact and
    /// CollectLessThanPoints have no arm, so they never steer the choice. Plain cards mostly weigh
    /// more than wild ones for the same aim, such as 0.4 against 0.3 for ChangeColor, which saves
    /// the wild cards.
    /// </summary>
    private static Candidate? drop(MissionObjective objective, CrazyEightsCard card, string? current)
    {
        bool isDrawTwo = card.number == CrazyEightsCard.DRAW_TWO_NUMBER;
        bool isDrawFour = card.number == CrazyEightsCard.WILD_FOUR_NUMBER;
        string? wanted = (objective as MissionColorObjective)?.color;
        return CrazyEightsObjective.kindOf(objective.objectiveType) switch
        {
            ObjectiveKind.ChangeColor when card.isWild => new(card, randomColor(except: current), 0.3),
            ObjectiveKind.ChangeColor when card.suit != current => new(card, card.suit, 0.4),
            ObjectiveKind.ChangeColorLessThan when card.isWild => new(card, card.suit, 0.2),
            ObjectiveKind.ChangeColorLessThan when card.suit == current => new(card, card.suit, 0.6),
            ObjectiveKind.Skip when isDrawTwo || card.number == CrazyEightsCard.SKIP_NUMBER => new(card, card.suit, 0.3),
            ObjectiveKind.Skip when isDrawFour => new(card, randomColor(), 0.25),
            ObjectiveKind.ColorCards when card.suit == wanted => new(card, wanted, 0.5),
            ObjectiveKind.ColorCards when card.isWild && wanted != null => new(card, wanted, 0.29),
            ObjectiveKind.AttackCards when isDrawTwo => new(card, card.suit, 0.45),
            ObjectiveKind.AttackCards when isDrawFour => new(card, randomColor(), 0.35),
            ObjectiveKind.WildCards when card.isWild => new(card, randomColor(), 0.27),
            _ => null,
        };
    }

    /// <summary>Helps a partner to his last card, else whoever has few cards left, else plays the best card.</summary>
    private static Candidate? winningDrop(CrazyEightsModel table, int place, List<CrazyEightsCard> valid)
    {
        List<CrazyEightsCard> hand = cardsOf(table.playerCards(place));
        List<List<CrazyEightsCard>> partners = findTeamMatesCards(table, place);
        // A partner's last card outweighs everything in drop, whose highest weight is 0.6.
        if (findCardWithNextColor(lastCardColors(partners), valid) is { } last)
        {
            return new(last.card, last.color, 1);
        }
        if (findCardWithNextColor(teamNeedsColor(hand, partners), valid) is { } needed)
        {
            // With a partner at two cards or fewer, 0.7 also beats every weight in drop; otherwise
            // 0.5 only ties with a card of the wanted colour.
            return new(needed.card, needed.color, partners.Exists(cards => cards.Count <= SHORT_HAND) ? 0.7 : 0.5);
        }
        // Skill 1 makes pickColor take the heaviest colour without chance. The low 0.24 lets
        // nearly any card that serves another objective go first.
        string color = pickColor(findCardsPointsByColor(hand, partners), 1);
        return highestCard(valid, color) is { } card ? new(card, card.isWild ? color : card.suit, 0.24) : null;
    }

    /// <summary>
    /// Without an exception all colours are open, which also covers a table that has no current
    /// colour yet.
    /// </summary>
    private static string randomColor(string? except = null) =>
        oneOf<string>([.. CrazyEightsCard.STRING_COLORS.Where(color => color != except)]);

    /// <summary>
    /// A card, the colour to name with it and how strongly it is wanted; only comparisons between
    /// weights matter.
    /// </summary>
    private record Candidate(CrazyEightsCard card, string color, double weight);
}
