/*
 * Checks the scores of a match: ranking, winner of the last game, clear leads, and calls with a
 * seat that does not exist. Most tests get their result from score, which gives each team the same
 * points in total and in the last game, so one array serves for either question.
 */
using core;
using Xunit;

namespace tests;

public class ScoreTests
{
    /// <summary>Of equal teams the one with the higher number comes first.</summary>
    [Theory]
    [InlineData(new[] { 30, 50, 30 }, new[] { 1, 2, 0 })]
    [InlineData(new[] { 0, 0, 0, 0 }, new[] { 3, 2, 1, 0 })]
    [InlineData(new[] { -5, 10 }, new[] { 1, 0 })]
    public void everyPlaceOfTheRankingHasItsTeam(int[] points, int[] ranking)
    {
        CardModelResult result = score(points);
        // Asks for one position more than there are teams; that one must give -1.
        Assert.Equal([.. ranking, -1], Enumerable.Range(0, points.Length + 1).Select(result.teamOnPosition));
    }

    /// <summary>
    /// Here the first of equal teams wins, unlike in the ranking: 5, 9, 9 gives team 1. If the best
    /// score is below 0, as with -3 and -1, the answer is -1 for nobody.
    /// </summary>
    [Theory]
    [InlineData(new[] { 5, 9, 9 }, 1)]
    [InlineData(new[] { 0, 0 }, 0)]
    [InlineData(new[] { -3, -1 }, -1)]
    public void theLastGameWasWonByWhoHasMost(int[] points, int winner) =>
        Assert.Equal(winner, score(points).findLastGameTeamWinner());

    /// <summary>
    /// A team must have the most points alone, and not fewer than 0. Rows without a second argument
    /// expect no winner.
    /// </summary>
    [Theory]
    [InlineData(new[] { 4, 4 })]
    [InlineData(new[] { 5, 9, 9 })]
    [InlineData(new[] { 3, 5 }, 1)]
    [InlineData(new[] { -3, -1 })]
    public void anEqualGameCountsForNobody(int[] points, params int[] winners) =>
        Assert.Equal(winners, Enumerable.Range(0, points.Length).Where(score(points).hasWonLastGame));

    [Fact]
    public void aLeadCountsFromMoreThanTheDifference()
    {
        CardModelResult result = score(30, 50, 30);
        // The lead is 50 - 30 = 20, which is not more than 20 but more than 19.
        Assert.False(result.isPlayerLeadingSignificantly(1, 20));
        Assert.True(result.isPlayerLeadingSignificantly(1, 19));
        // Team 0 is 20 behind, and -20 is more than -100, yet only a team that is in front can be
        // leading.
        Assert.False(result.isPlayerLeadingSignificantly(0, -100));
        Assert.False(result.isPlayerLosingSignificantly(0, 20));
        Assert.True(result.isPlayerLosingSignificantly(0, 19));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(2)]
    public void aSeatThatIsNotThereChangesNothing(int place)
    {
        CardModelResult result = score(3, 4);
        result.addTotalPoints(place, 10);
        result.addLastGamePoints(place, 10);
        Assert.Equal([3, 4, 3, 4], result.totalPoints.Concat(result.lastGamePoints));
        var players = new Players(8, 2);
        // The same rule for players: with two seats, a player set on -1 or 2 must not show up with
        // his card box.
        players.setPlayer(place, new Player(new CardBox("other"), true));
        Assert.DoesNotContain("other", players.allCardBoxes().Select(box => box.name()));
    }

    private static CardModelResult score(params int[] points)
    {
        var result = new CardModelResult();
        result.initialize(points.Length);
        for (int team = 0; team < points.Length; team++)
        {
            result.addTotalPoints(team, points[team]);
            result.addLastGamePoints(team, points[team]);
        }
        return result;
    }
}
