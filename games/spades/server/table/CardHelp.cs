/*
 * Swaps random cards between two dealt hands so that one of them improves, measured by points or
 * by an open mission objective. shuffleAfterDeal picks who gains and how many attempts are made,
 * shuffle draws the pairs, and favorableThan decides on each pair. The hands in the table's model
 * are changed, so this belongs between the deal and the first move. Without a user at the table,
 * or with predefined cards for the round, nothing is touched.
 */
using core;

namespace spades;

/// <summary>
/// Quietly exchanges cards after the deal: for a player who has not won much yet, in a mission towards what it asks for, and
/// now and then against one who wins all the time.
/// </summary>
public class CardHelp(CardServerGame table)
{
    private const int FAR_AHEAD = 65;
    private const int HANDICAP_PERCENT = 10;
    private const int KING = 14;
    private const int MIDDLE = 8;
    private const int NOBODY = -1;

    private readonly CardServerGameModel model = table.model;

    public void shuffleAfterDeal()
    {
        int person = model.findUserPlace();
        if (person == NOBODY || model.game.hasPredefinedCardsForCurrentRound())
        {
            return;
        }
        DifficultyConfigs configs = table.config.generalConfig.difficultyConfigs;
        DifficultyConfig help = model.hasMission
            ? configs.findMissionConfig(SpadesModelConfig.TYPE)
            : configs.findWinConfig(SpadesModelConfig.TYPE);
        int successes = model.hasMission ? model.passedMissions(person, help.duration) : model.wins(person, help.duration);
        CardModelResult result = model.status().result;
        if (!model.hasMission && (successes >= help.duration || result.isPlayerLeadingSignificantly(person, FAR_AHEAD)))
        {
            // Next(100) gives 0 to 99, so ten values in a hundred let an opponent gain instead. A
            // person who has enough wins but now trails significantly is spared.
            if (Random.Shared.Next(100) < HANDICAP_PERCENT && !result.isPlayerLosingSignificantly(person, FAR_AHEAD)
                && model.findRandomOpp() is >= 0 and var favoured)
            {
                shuffle(favoured, person, help.fixImpact);
            }
            return;
        }
        // The loop runs once more than tries: a result of 3 makes four passes with 1, 1, 1 and
        // then fixImpact attempts, each against a newly drawn opponent.
        int tries = help.calcDealTries(help.duration - successes);
        for (int i = 0; i <= tries; i++)
        {
            if (model.findRandomOpp() is >= 0 and var opponent)
            {
                shuffle(person, opponent, i < tries ? 1 : help.fixImpact);
            }
        }
    }

    /// <summary>Gives the first seat cards of the second that serve it better.</summary>
    private void shuffle(int player1, int player2, int tries)
    {
        (CardBox own, CardBox other) = (model.playerCards(player1), model.playerCards(player2));
        // An attempt whose pair brings no gain is spent, not repeated. Cards go one for one, so
        // both hands keep their size.
        for (int i = 0; i < tries; i++)
        {
            (Card held, Card offered) = (randomCard(own), randomCard(other));
            if (favorableThan(offered, held))
            {
                CardModelUtil.switchCards(own, held, other, offered);
            }
        }
    }

    private bool favorableThan(Card c1, Card c2)
    {
        if (model.mission is not { } mission)
        {
            return favorableForPoints(c1, c2);
        }
        // The objective is drawn anew for each pair, so several open ones share the attempts. With
        // none open, wanted is null and the pair is left alone.
        List<MissionObjective> open = mission.objectives.FindAll(objective => !objective.completed(model.missionSecondTry));
        MissionObjective? wanted = open.Count > 0 ? open[Random.Shared.Next(open.Count)] : null;
        return wanted?.objectiveType switch
        {
            SpadesObjectives.AVOID_WINNING_HANDS or SpadesObjectives.TEAM_AVOID_WIN_HANDS => !favorableForPoints(c1, c2),
            SpadesObjectives.BREAK_THE_SPADES or SpadesObjectives.TEAM_BREAK_THE_SPADES => isSpade(c1) && !isSpade(c2),
            SpadesObjectives.TEAM_WIN_HANDS or SpadesObjectives.TEAM_COLLECT_POINTS or SpadesObjectives.WIN_HANDS =>
                favorableForPoints(c1, c2),
            SpadesObjectives.TAKE_SUIT or SpadesObjectives.TEAM_TAKE_SUIT =>
                favorableForTakeSuit(c1, c2, (wanted as MissionColorObjective)?.color),
            _ => false,
        };
    }

    private static bool favorableForPoints(Card c1, Card c2)
    {
        // Between two spades or two plain cards the ace has its own test, so its number does not
        // matter.
        if (isSpade(c1) == isSpade(c2))
        {
            return c1.number == SpadesModelUtil.ACE || (c2.number != SpadesModelUtil.ACE && c1.number > c2.number);
        }
        // A spade up to 8 does not replace an ace or king: spade 5 is taken for a plain 13, but
        // not for a plain 14. The other way round, only an ace or king is worth giving up a spade,
        // and only one below 8.
        return isSpade(c1) ? c1.number > MIDDLE || !isHigh(c2) : isHigh(c1) && c2.number < MIDDLE;
    }

    private static bool favorableForTakeSuit(Card c1, Card c2, string? suit) =>
        c1.suit == suit && (c2.suit != suit || c1.number > c2.number);

    private static bool isSpade(Card card) => card.suit == SpadesModelUtil.TRUMP;
    private static bool isHigh(Card card) => card.number is SpadesModelUtil.ACE or KING;
    private static Card randomCard(CardBox hand) => hand.cards()[Random.Shared.Next(hand.size())];
}
