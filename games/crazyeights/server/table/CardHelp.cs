using core;

namespace crazyeights;

/// <summary>Quietly improves the cards of a player who has not won much yet.</summary>
public class CardHelp(CardServerGame table)
{
    private const int NO_HELP_LEAD = 80;
    private const int DOMINANT_WINS = 10;
    private const int DOMINANT_LEAD = 100;
    private const int OPPONENT_TRIES = 10;
    private const int EXCHANGED_DRAWS = 2;
    private const int CLOSE_TO_WINNING = 3;
    private const int NOBODY = -1;

    private readonly CardServerGameModel model = table.model;

    private CrazyEightsGame game => (CrazyEightsGame)model.game;
    private DifficultyConfig help => table.config.generalConfig.difficultyConfigs.findWinConfig(CrazyEightsModelConfig.TYPE);

    /// <summary>Exchanges cards of the hand just dealt for better ones, the more the fewer wins.</summary>
    public void afterDeal()
    {
        int person = findUserPlace();
        if (person == NOBODY || model.status().result.isPlayerLeadingSignificantly(person, NO_HELP_LEAD))
        {
            return;
        }
        int missing = help.duration - model.wins(person, help.duration);
        int tries = help.calcDealTries(missing);
        for (int i = 0; i < tries; i++)
        {
            if (findRandomOpponent() is >= 0 and var opponent)
            {
                exchange(person, model.playerCards(opponent), 1);
            }
        }
        if (missing > 0)
        {
            exchange(person, model.dealCards(), tries + help.fixImpact);
        }
    }

    /// <summary>Gives the person a card he can play, and an opponent close to winning one he can't. Changes the texts too.</summary>
    public void afterDraw(int drawer, List<string> cards)
    {
        int person = findUserPlace();
        int tries = person == NOBODY ? 0 : help.calcDrawTries(help.duration - model.wins(person, help.duration));
        for (int i = 0; tries > 0 && i < Math.Min(EXCHANGED_DRAWS, cards.Count) && !model.dealCards().isEmpty(); i++)
        {
            Card drawn = model.playerCards(drawer).cards().Find(card => card.hash == cards[i])!;
            bool wantsPlayable = drawer == person;
            if (game.isValidDrop(drawn) == wantsPlayable
                || (!wantsPlayable && model.playerCards(drawer).size() > CLOSE_TO_WINNING))
            {
                continue;
            }
            Card replacement = drawn;
            for (int attempt = 0; attempt < tries; attempt++)
            {
                Card candidate = randomCard(model.dealCards());
                bool better = wantsPlayable
                    ? favorableThan(drawer, candidate, replacement)
                    : favorableThan(drawer, replacement, candidate);
                if (better && game.isValidDrop(candidate) == wantsPlayable)
                {
                    replacement = candidate;
                }
            }
            if (replacement != drawn)
            {
                cards[i] = replacement.hash;
                swap(model.playerCards(drawer), drawn, model.dealCards(), replacement);
            }
        }
    }

    private void exchange(int person, CardBox other, int tries)
    {
        CardBox hand = model.playerCards(person);
        for (int i = 0; i < tries && !hand.isEmpty() && !other.isEmpty(); i++)
        {
            (Card own, Card offered) = (randomCard(hand), randomCard(other));
            if (favorableThan(person, offered, own))
            {
                swap(hand, own, other, offered);
            }
        }
    }

    private bool favorableThan(int forPlayer, Card c1, Card c2)
    {
        bool dominant = model.wins(forPlayer, DOMINANT_WINS) >= DOMINANT_WINS
            && model.status().result.isPlayerLeadingSignificantly(forPlayer, DOMINANT_LEAD);
        return !dominant && CrazyEightsCardStrength.strongerForPoints((CrazyEightsCard)c1, (CrazyEightsCard)c2);
    }

    private void swap(CardBox box1, Card card1, CardBox box2, Card card2)
    {
        table.modelUtil.moveCardToTheBox(box1, box2, card1);
        table.modelUtil.moveCardToTheBox(box2, box1, card2);
    }

    private static Card randomCard(CardBox box) => box.cards()[Utils.rand(box.size())];

    /// <summary>The first seat with a person, or -1.</summary>
    private int findUserPlace()
    {
        for (int seat = 0; seat < model.numPlayers(); seat++)
        {
            if (!model.player(seat).isComputer())
            {
                return seat;
            }
        }
        return NOBODY;
    }

    private int findRandomOpponent()
    {
        for (int i = 0; i < OPPONENT_TRIES; i++)
        {
            int seat = Utils.rand(model.numPlayers());
            if (model.player(seat).isComputer())
            {
                return seat;
            }
        }
        return NOBODY;
    }
}
