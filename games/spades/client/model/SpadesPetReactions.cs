using spades;

namespace client;

/// <summary>What the pets think of a trick, by seat: "Success" or "Failure".</summary>
public static class SpadesPetReactions
{
    private const string SUCCESS = "Success";
    private const string FAILURE = "Failure";

    /// <summary>Called before the move's status holds.</summary>
    public static Dictionary<int, string> of(SpadesDropCardMove move, SpadesStatus before)
    {
        SpadesModelResult result = before.spadesResult();
        int taker = move.cardsTaker;
        if (taker < 0)
        {
            return [];
        }
        if (SpadesModelResult.getBidNum(result.getCurrentBid(taker)) == 0)
        {
            return new() { [taker] = FAILURE };
        }
        int[] team = [.. Enumerable.Range(0, result.numPlayers).Where(seat => result.findTeam(seat) == result.findTeam(taker))];
        bool isNeeded = team.Sum(seat => SpadesModelResult.getBidNum(result.getCurrentBid(seat)) - result.getCurrentTakes(seat)) >= 0;
        return isNeeded ? team.ToDictionary(seat => seat, _ => SUCCESS) : [];
    }
}
