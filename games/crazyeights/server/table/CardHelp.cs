/*
 * Swaps cards between a person's hand and other boxes, with chances taken from the difficulty
 * settings and the wins or missions still lacking. shuffleAfterDeal works on the whole hand,
 * against random opponents and the stock. shuffleDraw works on cards just drawn and must run while
 * the answer is still unsent. Both let favorableThan decide whether one card beats another, by
 * points or by an open objective of the mission.
 */
using core;

namespace crazyeights;

/// <summary>Quietly improves the cards of a player who has not won much yet, in a mission towards what it asks for.</summary>
public class CardHelp(CardServerGame table)
{
    private const int NO_HELP_LEAD = 80;
    private const int DOMINANT_WINS = 10;
    private const int DOMINANT_LEAD = 100;
    private const int EXCHANGED_DRAWS = 2;
    private const int CLOSE_TO_WINNING = 3;
    private const int NOBODY = -1;

    // in ten cases, those in which a reached number of colour changes counts more than what is still open
    private const int KEEP_COLOR_CASES = 4;

    private readonly CardServerGameModel model = table.model;

    private CrazyEightsGame game => (CrazyEightsGame)model.game;

    /// <summary>
    /// Looked up at each use, so missions and ordinary games follow their own settings.
    /// </summary>
    private DifficultyConfig help => model.hasMission
        ? table.config.generalConfig.difficultyConfigs.findMissionConfig(CrazyEightsModelConfig.TYPE)
        : table.config.generalConfig.difficultyConfigs.findWinConfig(CrazyEightsModelConfig.TYPE);

    /// <summary>Exchanges cards of the hand just dealt for better ones, the more the fewer wins.</summary>
    public void shuffleAfterDeal()
    {
        int person = model.findUserPlace();
        // Hands stay as dealt without a person at the table, in rounds with predefined cards, and
        // outside missions when the person already leads clearly.
        if (person == NOBODY || game.hasPredefinedCardsForCurrentRound()
            || (!model.hasMission && model.status().result.isPlayerLeadingSignificantly(person, NO_HELP_LEAD)))
        {
            return;
        }
        // Zero or less once enough is won: a duration of 5 with 2 wins gives 3, with 6 wins -1.
        int missing = calculateWinsDiff(person);
        int tries = help.calcDealTries(missing);
        for (int i = 0; i < tries; i++)
        {
            if (model.findRandomOpp() is >= 0 and var opponent)
            {
                shuffle(person, model.playerCards(opponent), 1);
            }
        }
        // The stock is used only while wins are lacking, with fixImpact further tries on top.
        if (missing > 0)
        {
            shuffle(person, model.dealCards(), tries + help.fixImpact);
        }
    }

    /// <summary>Gives the person a card that fits, and an opponent close to winning one that doesn't. Changes the texts too.</summary>
    public void shuffleDraw(int drawer, List<string> cards)
    {
        int person = model.findUserPlace();
        if (person == NOBODY || game.hasPredefinedCardsForCurrentRound())
        {
            return;
        }
        int tries = help.calcDrawTries(calculateWinsDiff(person));
        // Looks at no more than the first two cards of a draw, and stops when the stock has
        // nothing to offer.
        for (int i = 0; tries > 0 && i < Math.Min(EXCHANGED_DRAWS, cards.Count) && !model.dealCards().isEmpty(); i++)
        {
            var drawn = (CrazyEightsCard)game.model.cardSet().deserializeCard(cards[i])!;
            bool wantsPlayable = drawer == person;
            // A card stays if it already suits the aim, playable for the person and unplayable for
            // an opponent. Opponents are also left alone with more than 3 cards, those just drawn
            // included.
            if (game.isValidDrop(drawn) == wantsPlayable
                || (!wantsPlayable && model.playerCards(drawer).size() > CLOSE_TO_WINNING))
            {
                continue;
            }
            CrazyEightsCard replacement = drawn;
            for (int attempt = 0; attempt < tries; attempt++)
            {
                CrazyEightsCard candidate = randomCard(model.dealCards());
                // Keeps the best candidate so far. For an opponent the arguments are turned round,
                // so the less favorable card wins.
                if (game.isValidDrop(candidate) == wantsPlayable && (wantsPlayable
                    ? favorableThan(drawer, candidate, replacement, isAfterDeal: false)
                    : favorableThan(drawer, replacement, candidate, isAfterDeal: false)))
                {
                    replacement = candidate;
                }
            }
            if (replacement != drawn)
            {
                // The list belongs to the answer that is sent out, so text and boxes must change
                // together, or players would be shown a card that isn't in the hand.
                cards[i] = replacement.hash;
                CardModelUtil.switchCards(model.playerCards(drawer), drawn, model.dealCards(), replacement);
            }
        }
    }

    private void shuffle(int person, CardBox other, int tries)
    {
        CardBox hand = model.playerCards(person);
        for (int i = 0; i < tries && !hand.isEmpty() && !other.isEmpty(); i++)
        {
            (CrazyEightsCard own, CrazyEightsCard offered) = (randomCard(hand), randomCard(other));
            if (favorableThan(person, offered, own, isAfterDeal: true))
            {
                CardModelUtil.switchCards(hand, own, other, offered);
            }
        }
    }

    /// <summary>
    /// Tells whether c1 should take the place of c2. In a mission each call picks one open
    /// objective at random, so repeated tries may serve different ones; with none open nothing is
    /// exchanged.
    /// </summary>
    private bool favorableThan(int forPlayer, CrazyEightsCard c1, CrazyEightsCard c2, bool isAfterDeal)
    {
        if (model.mission is not { } mission)
        {
            return isBetterForPoints();
        }
        List<MissionObjective> open = mission.objectives.FindAll(objective => !objective.completed(model.missionSecondTry));
        if (open.Count == 0)
        {
            return false;
        }
        MissionObjective wanted = open[Random.Shared.Next(open.Count)];
        ObjectiveKind? kind = CrazyEightsObjective.kindOf(wanted.objectiveType);
        // After the deal no card has been turned up yet, so there is no colour to compare with.
        string? bottomColor = isAfterDeal ? null : game.crazyEightsModel().crazyEightsStatus().bottomCard?.suit;
        bool mustKeepColor = mission.objectives.Except(open)
            .Any(completed => CrazyEightsObjective.kindOf(completed.objectiveType) == ObjectiveKind.ChangeColorExact);
        // Values 0 to 3 out of 0 to 9 protect an exact number of colour changes already reached,
        // which further changes could spoil.
        if (kind != ObjectiveKind.ChangeColorExact && mustKeepColor && Random.Shared.Next(10) < KEEP_COLOR_CASES)
        {
            return CrazyEightsCardStrength.strongerForExactChangeColor(c1, c2, bottomColor, completed: true);
        }
        return kind switch
        {
            ObjectiveKind.ChangeColorExact =>
                CrazyEightsCardStrength.strongerForExactChangeColor(c1, c2, bottomColor, completed: false),
            ObjectiveKind.Win or ObjectiveKind.CollectPoints => isBetterForPoints(),
            ObjectiveKind.Skip => CrazyEightsCardStrength.strongerForSkip(c1),
            ObjectiveKind.AttackCards => CrazyEightsCardStrength.strongerForAttackCards(c1, c2),
            ObjectiveKind.ChangeColor => CrazyEightsCardStrength.strongerForChangeColor(c1, c2, bottomColor),
            ObjectiveKind.ColorCards => CrazyEightsCardStrength.strongerForColor(c1, (wanted as MissionColorObjective)?.color),
            ObjectiveKind.WildCards => c1.isWild,
            _ => false,
        };

        // A card worth more is no longer preferred once the player has both 10 wins and a lead of
        // 100.
        bool isBetterForPoints() => CrazyEightsCardStrength.strongerForPoints(c1, c2)
            && !(model.wins(forPlayer, DOMINANT_WINS) >= DOMINANT_WINS
                && model.status().result.isPlayerLeadingSignificantly(forPlayer, DOMINANT_LEAD));
    }

    /// <summary>
    /// Fails on an empty box, so both callers test for that before each pick.
    /// </summary>
    private static CrazyEightsCard randomCard(CardBox box) => (CrazyEightsCard)box.cards()[Random.Shared.Next(box.size())];

    /// <summary>The wins, or passed missions, that the person lacks until he gets no more help.</summary>
    private int calculateWinsDiff(int person) => help.duration
        - (model.hasMission ? model.passedMissions(person, help.duration) : model.wins(person, help.duration));
}
