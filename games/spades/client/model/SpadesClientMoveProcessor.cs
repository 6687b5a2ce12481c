using spades;

namespace client;

/// <summary>Keeps the client's cards in step with what the server says of a Spades move.</summary>
public class SpadesClientMoveProcessor : ClientGameMoveProcessor
{
    /// <summary>Of the trick before the own card that is not confirmed yet.</summary>
    private (int ace, int two) superCards;

    public SpadesClientMoveProcessor(ClientModel model, ClientModelUtil modelUtil, InQueue inQueue, GlobalMissionPool missionPool)
        : base(model, modelUtil, inQueue, missionPool)
    {
        addMove<SpadesBidMove>(SpadesBidMove.TYPE, processDefault);
        addMove<SpadesDropCardMove>(SpadesDropCardMove.TYPE, dropCard);
        addMove<SpadesBreakTheSpadesMove>(SpadesBreakTheSpadesMove.TYPE, processDefault);
        addProcessor<SpadesRoundsMove>(SpadesRoundsMove.TYPE, move => ((SpadesClientModel)model).rounds = move.rounds);
    }

    private SpadesStatus status => (SpadesStatus)model.status!;

    protected override bool isOwnStatus(core.CardStatus news) => news is SpadesStatus;

    /// <summary>They also say how points are counted, and the next status may be long in coming: that after the player's own bid.</summary>
    protected override void settingsChanged(core.ModifyGameMove move, core.CardSettings news)
    {
        if (news is not SpadesSettings rules)
        {
            return;
        }
        SpadesModelResult result = status.spadesResult();
        result.penalizeBags = rules.penalizeBags;
        if (rules.pointsToWin > 0 && rules.pointsToWin != result.pointsToWin)
        {
            result.pointsToWin = move.pointsToWin = rules.pointsToWin;
            move.pointsToWinChanged = true;
        }
    }

    private void dropCard(SpadesDropCardMove move)
    {
        core.ClientCardBox trick = model.bottomCards();
        if (!move.isShown)
        {
            model.playerCards(move.place).removeOrFirst(move.card);
            trick.add(move.card);
        }
        move.spadeBroken = !status.canThrowTrump && move.superCard.Length == 0 && move.card.StartsWith(status.trumpSuit);
        move.animalReactions = SpadesPetReactions.of(move, status, model.missionType);
        if (move.speculated)
        {
            markSuperCard(move.superCard, trick.size() - 1);
        }
        if (move.cardsTaker >= 0)
        {
            model.cardBox(core.CardBox.TAKEN_CARDS + move.cardsTaker)!.addAll(trick.cards);
            trick.clear();
        }
        processDefault(move);
    }

    protected override void rollbackSpeculatedMove(SpeculatedMove own)
    {
        base.rollbackSpeculatedMove(own);
        (status.superAceThrownBy, status.superTwoThrownBy) = superCards;
    }

    /// <summary>The table shows at once which card wins now; the server's status follows with its answer.</summary>
    private void markSuperCard(string superCard, int place)
    {
        superCards = (status.superAceThrownBy, status.superTwoThrownBy);
        if (place == 0)
        {
            status.superAceThrownBy = status.superTwoThrownBy = -1;
        }
        if (superCard == SpadesDropCardMove.SUPER_ACE)
        {
            status.superAceThrownBy = place;
        }
        else if (superCard == SpadesDropCardMove.SUPER_TWO)
        {
            status.superTwoThrownBy = place;
        }
    }
}
