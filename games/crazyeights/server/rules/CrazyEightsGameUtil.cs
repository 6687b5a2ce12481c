/*
 * Holds the turn order and the test for a playable card, which the game, its stacking rule and
 * CardHelp share. The functions change neither model nor status; both forms of validDrops pass
 * each card of a hand through checkValidDrop.
 */
using core;

namespace crazyeights;

/// <summary>Who is next, and what may be played.</summary>
public static class CrazyEightsGameUtil
{
    /// <summary>
    /// Adding numPlayers keeps the remainder from going negative: with 4 seats, seat 0 and
    /// direction -1 give 3. The direction is taken to be 1 or -1.
    /// </summary>
    public static int getNextPlayerOnTurn(CardStatus status) =>
        (status.playerOnTurn + status.direction + status.numPlayers) % status.numPlayers;

    public static int getPrevPlayerOnTurn(CardStatus status) =>
        (status.playerOnTurn + status.numPlayers - status.direction) % status.numPlayers;

    public static bool checkValidDrop(
        Card card, Card? bottomCard, string? currentColor, bool hasStackedCards, bool boostersEnabled)
    {
        // Before the first card is turned up nothing can be played.
        if (bottomCard == null || currentColor == null)
        {
            return false;
        }
        var own = (CrazyEightsCard)card;
        bool matches = own.suit == currentColor || own.isWild || own.isSuperWild || own.number == bottomCard.number;
        // A stack narrows the choice but doesn't replace the match: a stacking card must still fit
        // by colour or number or be wild.
        return matches && (boostersEnabled || !own.isSuperWild)
            && (!hasStackedCards || CrazyEightsCard.isStackingCard(own.hash));
    }

    /// <summary>What the seat on turn may play, in random order.</summary>
    public static List<CrazyEightsCard> validDrops(CrazyEightsModel model)
    {
        CrazyEightsStatus status = model.crazyEightsStatus();
        return validDrops(cardsOf(model.playerCards(status.playerOnTurn)), status.bottomCard, status.currentColor,
            status.stackedCards > 0, model.crazyEightsSettings().boostersEnabled);
    }

    public static List<CrazyEightsCard> validDrops(
        List<CrazyEightsCard> hand, Card? bottomCard, string? currentColor, bool hasStackedCards, bool boostersEnabled)
    {
        var valid = new List<CrazyEightsCard>();
        foreach (CrazyEightsCard card in hand)
        {
            if (checkValidDrop(card, bottomCard, currentColor, hasStackedCards, boostersEnabled))
            {
                valid.Insert(Random.Shared.Next(Math.Max(1, valid.Count)), card);
            }
        }
        return valid;
    }

    /// <summary>
    /// The list is new, so changing it leaves the box alone; the cards in it are the same objects.
    /// </summary>
    public static List<CrazyEightsCard> cardsOf(CardBox box) => [.. box.cards().Cast<CrazyEightsCard>()];

    /// <summary>Copies of the hands of the seat's partners.</summary>
    public static List<List<CrazyEightsCard>> findTeamMatesCards(CardModel model, int place) =>
        [.. Enumerable.Range(0, model.status.numPlayers).Where(seat => seat != place && model.sameTeam(seat, place))
            .Select(seat => cardsOf(model.playerCards(seat)))];
}
