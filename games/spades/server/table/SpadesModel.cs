using core;

namespace spades;

/// <summary>The data of one table.</summary>
public class SpadesModel(CardModelConfig config, SpadesStatus playStatus, Players players, CardsOnTable cardsOnTable)
    : CardModel(config, playStatus, new SpadesSettings(), players, cardsOnTable)
{
    /// <summary>Stands for the bid of a seat that has not bid yet.</summary>
    public const int NOT_BIDDED = -100;

    /// <summary>The bid of no trick, made before the cards were seen.</summary>
    public const int BLIND_NIL = -99;

    /// <summary>The deals of the match; while one is played, the last is the result's current round.</summary>
    public List<SpadesRoundResult> rounds { get; } = [];

    /// <summary>The finished tricks of the running deal.</summary>
    public List<SpadesHand> hands { get; } = [];

    public SpadesStatus spadesStatus() => (SpadesStatus)status;
    public SpadesSettings spadesSettings() => (SpadesSettings)settings;

    private SpadesModelResult result => spadesStatus().spadesResult();

    /// <summary>A deal that is being played goes on as the first one.</summary>
    public override void resetPoints()
    {
        SpadesRoundResult running = result.currentRound;
        result.currentRound = new SpadesRoundResult();
        rounds.Clear();
        if (isGameActiveAndPlaying())
        {
            result.currentRound.roundNum = 1;
            running.bids.CopyTo(result.currentRound.bids);
            running.takes.CopyTo(result.currentRound.takes);
            rounds.Add(result.currentRound);
        }
        base.resetPoints();
    }

    /// <summary>A deal that was given up leaves no trace in the score sheet.</summary>
    public void removeLastRound()
    {
        if (rounds.Count > 0)
        {
            rounds.RemoveAt(rounds.Count - 1);
        }
        result.currentRound = rounds.LastOrDefault() ?? new SpadesRoundResult();
    }

    public override bool sameTeam(int p1, int p2) => result.findTeam(p1) == result.findTeam(p2);
    public override bool canSeeTeammateCards() => false;

    public override bool isPlayable() => base.isPlayable() && (!status.waitingForMove() || areHandsEven());

    protected override CardModelState createModelState() => new SpadesModelState();

    public override CardModelState export()
    {
        var state = (SpadesModelState)base.export();
        state.rounds.AddRange(rounds);
        state.hands.AddRange(hands);
        return state;
    }

    public override void import(CardModelState state)
    {
        base.import(state);
        if (state is SpadesModelState stored)
        {
            rounds.AddRange(stored.rounds);
            hands.AddRange(stored.hands);
        }
        // the running deal was stored twice, and both must be one again
        int running = rounds.FindLastIndex(round => round.roundNum == result.currentRound.roundNum);
        if (running >= 0)
        {
            rounds[running] = result.currentRound;
        }
    }

    /// <summary>Who has played to the trick holds one card less than the others.</summary>
    private bool areHandsEven()
    {
        int seats = status.numPlayers;
        int left = playerCards(status.playerOnTurn).size();
        return left > 0 && bottomCards().size() < seats && Enumerable.Range(1, seats - 1).All(back =>
            playerCards((status.playerOnTurn + seats - back) % seats).size() == (back <= bottomCards().size() ? left - 1 : left));
    }
}
