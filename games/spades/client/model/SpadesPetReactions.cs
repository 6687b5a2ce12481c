/*
 * Turns a card just played into pet moods keyed by seat; SpadesClientMoveProcessor stores them in
 * the move, and the table plays them later. A mission or tournament is judged by its own goal in
 * reactToMission, while a table without one, or one that asks for points, is judged by the bids in
 * reactToBids. A seat that is missing from the result shows nothing, and a later mood for the same
 * seat replaces an earlier one.
 */
using spades;

namespace client;

/// <summary>What the pets think of a card, by seat: "Success" or "Failure".</summary>
public static class SpadesPetReactions
{
    private const string SUCCESS = "Success";
    private const string FAILURE = "Failure";

    /// <summary>Called before the move's status holds.</summary>
    /// <param name="missionType">What the table's mission asks for first, its tournament, or -1.</param>
    public static Dictionary<int, string> of(SpadesDropCardMove move, SpadesStatus before, int missionType)
    {
        // A tournament becomes its objective, such as 601 to WIN_HANDS; other numbers pass
        // unchanged, so -1 still means no goal.
        missionType = SpadesTournaments.objectiveOf(missionType);
        var reactions = new Dictionary<int, string>();
        if (missionType == SpadesObjectives.BREAK_THE_SPADES && move.spadeBroken)
        {
            reactions[move.place] = SUCCESS;
        }
        if (move.cardsTaker < 0)
        {
            return reactions;
        }
        // only missions for points are played by the bids
        if (missionType >= 0 && missionType != SpadesObjectives.TEAM_COLLECT_POINTS)
        {
            reactToMission(missionType, move.cardsTaker, reactions);
        }
        else
        {
            reactToBids(before.spadesResult(), move.cardsTaker, missionType, reactions);
        }
        return reactions;
    }

    private static void reactToMission(int missionType, int taker, Dictionary<int, string> reactions)
    {
        if (missionType is SpadesObjectives.WIN_HANDS or SpadesObjectives.TEAM_WIN_HANDS)
        {
            reactions[taker] = SUCCESS;
        }
        else if (missionType == SpadesObjectives.AVOID_WINNING_HANDS)
        {
            for (int seat = 0; seat < SpadesModelConfig.SEATS; seat++)
            {
                reactions[seat] = seat == taker ? FAILURE : SUCCESS;
            }
        }
    }

    private static void reactToBids(SpadesModelResult result, int taker, int missionType, Dictionary<int, string> reactions)
    {
        // A bid that counts as zero is spoilt by taking a trick, and the return keeps the partner
        // out of it.
        if (SpadesModelResult.getBidNum(result.getCurrentBid(taker)) == 0)
        {
            reactions[taker] = FAILURE;
            return;
        }
        int[] team = [.. Enumerable.Range(0, result.numPlayers).Where(seat => result.findTeam(seat) == result.findTeam(taker))];
        // Bids of 4 and 3 with 5 tricks taken leave 2, so the whole team is glad. With 8 taken it
        // is -1, and only a points goal still pleases them.
        int missing = team.Sum(seat => SpadesModelResult.getBidNum(result.getCurrentBid(seat)) - result.getCurrentTakes(seat));
        if (missing >= 0 || missionType == SpadesObjectives.TEAM_COLLECT_POINTS)
        {
            Array.ForEach(team, seat => reactions[seat] = SUCCESS);
        }
    }
}
