/*
 * Picks the bid or card of a computer seat. computerPlayMove gets bids from ComputerBids; for a
 * card it builds a ComputerSeat from the model and lets makeDrop choose by skill. superAvatarMove
 * is a separate entry that decides whether to play a super card, and on which card. Both only
 * return a move and leave the playing to the caller. Chance takes part, so the same table can give
 * different moves.
 */
using core;

namespace spades;

/// <summary>What a computer plays, by its skill from 0 to 1 and above.</summary>
public static class ComputerMoves
{
    // from this skill up a computer no longer plays at random, and from the next one always with a plan
    private const double PLAYS_BY_VALUE = 0.4;
    private const double PLANS = 0.7;
    private const double PLAN_CHANCE = 0.3;

    private const int HIGH_LOWEST = 10;
    /// <summary>
    /// Limits on the cards left in hand: with more than this many, no super card is led, except on
    /// the seat's own nil.
    /// </summary>
    private const int HELD_BACK_LEADING = 5;
    private const int HELD_BACK = 4;
    private const int FEW_CARDS = 2;
    private const double LEAD_CHANCE = 0.3;
    private const double ACE_CHANCE = 0.6;
    private const double TWO_CHANCE = 0.5;

    /// <summary>A bid or a card; null when the table waits for something else.</summary>
    /// <param name="superSkill">Counts better, and looks into the hands of its opponents.</param>
    public static SpadesMove? computerPlayMove(
        int place, SpadesModel model, float skill, bool hasHumanTeammate, LocalMission? mission, bool isMissionSecondTry, bool superSkill)
    {
        SpadesStatus status = model.spadesStatus();
        if (status.gameStatus == SpadesStatus.WAIT_FOR_BID)
        {
            List<Card> hand = model.playerCards(place).cards();
            return new SpadesBidMove(place, ComputerBids.makeBidBySkill(hand, status.trumpSuit, skill, superSkill));
        }
        if (status.gameStatus != CardStatus.WAIT_FOR_MOVE || model.playerCards(place).isEmpty())
        {
            return null;
        }
        var seat = new ComputerSeat(place, model, hasHumanTeammate, mission, isMissionSecondTry);
        return new SpadesDropCardMove(place, makeDrop(seat, skill, superSkill).hash);
    }

    /// <summary>A card that a strong opponent plays as a super card; null while he holds it back.</summary>
    public static SpadesDropCardMove? superAvatarMove(
        int place, SpadesModel model, bool hasHumanTeammate, LocalMission? mission, bool isMissionSecondTry)
    {
        SpadesStatus status = model.spadesStatus();
        if (status.gameStatus != CardStatus.WAIT_FOR_MOVE || model.playerCards(place).isEmpty())
        {
            return null;
        }
        var seat = new ComputerSeat(place, model, hasHumanTeammate, mission, isMissionSecondTry);
        string? superCard = seat.isLeading ? superCardToLead(seat) : superCardToFollow(seat);
        // A super ace goes on the weakest card and a super two on the strongest, so the seat gives
        // away the card that serves it least.
        Card card = superCard == SpadesDropCardMove.SUPER_ACE ? seat.lowest : seat.strongest;
        // somebody else's may lie in the trick already
        return superCard != null && SpadesGameUtil.checkValidDrop(seat.hand, seat.trick, status, card, superCard)
            ? new SpadesDropCardMove(place, card.hash) { superCard = superCard }
            : null;
    }

    private static Card makeDrop(ComputerSeat seat, float skill, bool superSkill)
    {
        // At skill 0.5 a leading seat plays its strongest card; a following one plans in 3 of 10
        // cases and otherwise plays any valid card. Below 0.4 each card is random.
        bool plans = skill >= PLANS || (skill >= PLAYS_BY_VALUE && !seat.isLeading && chance() < PLAN_CHANCE);
        return plans ? seat.isLeading ? bestLead(seat, superSkill) : bestFollow(seat)
            : skill >= PLAYS_BY_VALUE && seat.isLeading ? seat.strongest
            : seat.valid[Random.Shared.Next(seat.valid.Count)];
    }

    /// <summary>
    /// The order is the priority: the own nil goes before the partner's, and both before the wish
    /// for tricks. With superSkill, a seat that has no certain winner saves its strength and leads
    /// low.
    /// </summary>
    private static Card bestLead(ComputerSeat seat, bool superSkill) =>
        seat.ownNil ? seat.lowest
        : seat.protectsPartner ? seat.strongest
        : !seat.wantsTricks ? seat.lowest
        : superSkill ? seat.cardToWinTheHandForCertain() ?? seat.lowest
        : seat.strongest;

    private static Card bestFollow(ComputerSeat seat)
    {
        // There is no cover when the partner is not taking the trick or cannot be beaten; then the
        // usual rules below decide.
        if (seat.protectsPartner && seat.cardToCoverPartner() is { } cover)
        {
            return cover;
        }
        if (seat.ownNil || !seat.wantsTricks)
        {
            // A seat that wants no tricks still takes this one if that spoils the bid of an
            // opponent who needs all that are left.
            bool blocks = !seat.ownNil && seat.wins(seat.strongest) && seat.shouldTryBlockOpponentToAchieveBid();
            return blocks ? seat.strongest : seat.strongestToLoseTheHand();
        }
        // The last seat also plays low when an opponent on nil is winning, so that he is left with
        // the trick.
        if (seat.isPartnerWinning || (seat.isLast && seat.isWinnerOpponentThatBidNil() && !seat.wins(seat.lowest)))
        {
            return seat.lowest;
        }
        // The order matters: the last seat wins as cheaply as it can, then comes the weakest spade
        // to break them, and only then the strongest card, if it wins.
        return (seat.isLast ? seat.lowestToWinTheHand() : null)
            ?? seat.cardToBreakSpades()
            ?? (seat.wins(seat.strongest) ? seat.strongest : seat.lowest);
    }

    private static string? superCardToLead(ComputerSeat seat)
    {
        int left = seat.hand.Count;
        if (seat.ownNil)
        {
            return seat.lowest.number >= HIGH_LOWEST ? SpadesDropCardMove.SUPER_TWO : null;
        }
        // With 6 cards or more nothing is led, with 3 to 5 in 3 of 10 cases, and with 1 or 2 for
        // certain.
        if (seat.protectsPartner || left > HELD_BACK_LEADING || (left > FEW_CARDS && chance() >= LEAD_CHANCE))
        {
            return null;
        }
        return seat.wantsTricks ? SpadesDropCardMove.SUPER_ACE : SpadesDropCardMove.SUPER_TWO;
    }

    private static string? superCardToFollow(ComputerSeat seat)
    {
        int left = seat.hand.Count;
        if (seat.protectsPartner)
        {
            return left <= FEW_CARDS ? SpadesDropCardMove.SUPER_ACE : null;
        }
        if (left > HELD_BACK)
        {
            return null;
        }
        if (seat.wantsTricks && !seat.ownNil)
        {
            // The super ace is spent only where the strongest card would not win by itself.
            return !seat.wins(seat.strongest) && chance() < ACE_CHANCE ? SpadesDropCardMove.SUPER_ACE : null;
        }
        // With the last card there is no later chance, so the super two is not left to luck.
        return left == 1 || chance() < TWO_CHANCE ? SpadesDropCardMove.SUPER_TWO : null;
    }

    private static double chance() => Random.Shared.NextDouble();
}
