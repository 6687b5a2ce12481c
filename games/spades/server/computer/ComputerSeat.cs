using core;

namespace spades;

/// <summary>A seat on turn as its computer sees it: what it may play, what it wants, and what each card would do to the trick.</summary>
public class ComputerSeat
{
    private const int SEATS = SpadesModelConfig.SEATS;

    private readonly SpadesModel model;
    private readonly SpadesStatus status;
    private readonly SpadesModelResult result;
    private readonly bool isPairs;

    public ComputerSeat(int place, SpadesModel model, bool hasHumanTeammate, LocalMission? mission, bool isMissionSecondTry)
    {
        (this.place, this.model, status) = (place, model, model.spadesStatus());
        result = status.spadesResult();
        isPairs = result.teamSize() > 1;
        hand = model.playerCards(place).cards();
        trick = model.bottomCards().cards();
        valid = [.. SpadesGameUtil.validMoves(hand, trick, status)
            .OrderByDescending(card => card.suit == status.trumpSuit).ThenByDescending(SpadesModelUtil.strength)];
        bool countsNil = mission == null || MissionWishes.isAboutPoints(mission);
        ownNil = countsNil && isOnNil(place);
        protectsPartner = countsNil && isPairs && !ownNil && isOnNil(partner);
        wantsTricks = mission == null
            ? !result.penalizeBags || bidTakeOffset(place) > 0
            : MissionWishes.needsTake(mission, hasHumanTeammate, isMissionSecondTry, trick);
    }

    public int place { get; }
    public List<Card> hand { get; }
    public List<Card> trick { get; }

    /// <summary>What may be played, spades first and then by strength. At least one card, while the hand has any.</summary>
    public List<Card> valid { get; }

    public Card strongest => valid[0];
    public Card lowest => valid[^1];

    public bool wantsTricks { get; }
    public bool ownNil { get; }

    /// <summary>The partner wants no trick, and this seat can keep them off him.</summary>
    public bool protectsPartner { get; }

    public bool isLeading => trick.Count == 0;
    public bool isLast => trick.Count == SEATS - 1;

    /// <summary>The partner's card takes the trick so far.</summary>
    public bool isPartnerWinning => isPairs && trick.Count >= 2 && winningPosition == trick.Count - 2;

    private int partner => (place + 2) % SEATS;
    private int winningPosition => SpadesGameUtil.strongestCardPosInBottomBox(trick, status);

    public bool wins(Card card) => SpadesGameUtil.canWinTheBottomCards(card, trick, status);

    /// <summary>The weakest card that takes the trick from a partner who wants none; before he has played, the strongest.</summary>
    public Card? cardToCoverPartner() => trick.Count < 2 ? strongest : isPartnerWinning ? lowestToWinTheHand() : null;

    /// <summary>The strongest of all when each wins.</summary>
    public Card strongestToLoseTheHand() => valid.Find(card => !wins(card)) ?? strongest;

    public Card? lowestToWinTheHand() => valid.FindLast(wins);

    /// <summary>The weakest spade, where a spade can be played and none has been yet.</summary>
    public Card? cardToBreakSpades() => status.canThrowTrump ? null : valid.FindLast(card => card.suit == status.trumpSuit);

    /// <summary>The weakest card to lead that no opponent can beat: the best computers look into the other hands.</summary>
    public Card? cardToWinTheHandForCertain()
    {
        List<Card>[] opponents = [.. Enumerable.Range(1, SEATS - 1).Select(ahead => (place + ahead) % SEATS)
            .Where(seat => !model.sameTeam(place, seat)).Select(seat => model.playerCards(seat).cards())];
        return valid.FindLast(card => !Array.Exists(opponents, cards => canBeat(cards, card)));
    }

    /// <summary>Whether the trick is about to go to an opponent on nil. It is the trick's place that is looked up as a seat.</summary>
    public bool isWinnerOpponentThatBidNil() =>
        winningPosition is >= 0 and var position && (!isPairs || (position + 2) % SEATS == place) && isOnNil(position);

    /// <summary>An opponent in this trick needs every trick that is left.</summary>
    public bool shouldTryBlockOpponentToAchieveBid()
    {
        int left = SpadesModelConfig.CARDS_PER_SEAT - result.currentRound.takes.Sum();
        return Enumerable.Range(1, trick.Count).Select(back => (place + SEATS - back) % SEATS)
            .Any(seat => !(isPairs && seat % 2 == place % 2) && bidTakeOffset(seat) == left);
    }

    private bool canBeat(List<Card> cards, Card led) => SpadesGameUtil.validMoves(cards, [led], status)
        .Exists(card => SpadesGameUtil.isBest(card, [led], superTwo: -1, status.trumpSuit));

    private bool isOnNil(int seat) => result.getCurrentBid(seat) <= 0 && result.getCurrentTakes(seat) == 0;

    /// <summary>The tricks that the seat's team still needs.</summary>
    private int bidTakeOffset(int seat) => Enumerable.Range(0, SEATS).Where(other => result.findTeam(other) == result.findTeam(seat))
        .Sum(other => result.getCurrentBid(other) - result.getCurrentTakes(other));
}
