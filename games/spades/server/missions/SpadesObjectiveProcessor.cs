/*
 * Holds what the objective processors of this game share, namely their type, their access to the
 * score and their effect on the rules of the table, while subclasses count the progress in
 * process.
 */
using core;

namespace spades;

/// <summary>Base of what counts for a mission: some objectives need bids, the others do without them.</summary>
public abstract class SpadesObjectiveProcessor(int objectiveType) : MissionObjectiveProcessor
{
    protected const int SEATS = SpadesModelConfig.SEATS;

    private readonly bool needsBids = objectiveType is SpadesObjectives.TEAM_COLLECT_POINTS or SpadesObjectives.COLLECT_POINTS
        or SpadesObjectives.WIN_ROUND or SpadesObjectives.TEAM_WIN_ROUND;

    public override int type() => objectiveType;

    public override void filterSettings(CardSettings settings)
    {
        if (settings is SpadesSettings rules)
        {
            // These two flags are only switched on, so with several objectives the order does not
            // matter: one that needs bids prevails. Bidding then follows bidRequired, and is off
            // when nothing requires it.
            rules.bidRequired |= needsBids;
            rules.blindNilEnabled |= needsBids;
            rules.bidEnabled = rules.bidRequired;
        }
    }

    protected static SpadesModelResult resultOf(CardServerGameModel model) => (SpadesModelResult)model.status().result;
    protected static int partnerOf(int seat) => (seat + 2) % SEATS;
}
