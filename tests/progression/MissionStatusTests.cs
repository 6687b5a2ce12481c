/*
 * Checks how LocalMissionCalculators turns the points of a mission and its used limits into stars
 * and a lost flag. Each row is compact text: create builds the mission from the objectives, the
 * test then writes the limits into its constraints, and the result is compared as one tuple. xUnit
 * makes a new instance for each row, so the rows share no ClientServices.
 */
using client;
using core;
using Xunit;

namespace tests;

/// <summary>What the player is told of how far he is with a mission.</summary>
public sealed class MissionStatusTests : IDisposable
{
    private readonly ClientServices services = new();

    public void Dispose() => services.Dispose();

    /// <summary>Type, points and target of each objective; then limits and what is used; then stars for each, in all, and whether it is lost.</summary>
    [Theory]
    [InlineData("100:1/1", 2, "1 of 2 matches", "3", 3, false)]
    [InlineData("100:1/1", 4, "3 of 3 matches", "1", 1, false)]
    [InlineData("100:1/2", 2, "2 of 3 matches", "0", 0, false)]
    [InlineData("100:0/2", 2, "2 of 3 matches", "0", 0, true)]
    [InlineData("105:70/50", 3, "1 of 0 matches", "2", 2, false)]
    [InlineData("104:3/5", 2, "8 of 10 moves", "0", 0, false)]
    [InlineData("104:3/5", 2, "9 of 10 moves", "0", 0, true)]
    [InlineData("102:4/4 101:2/2", 2, "10 of 20 moves", "3 2", 3, false)]
    [InlineData("110:3/4 102:4/4", 2, "10 of 20 moves", "2 3", 3, false)]
    [InlineData("110:4/4", 2, "5 of 20 moves", "4", 0, true)]
    [InlineData("204:3/5", 4, "9 of 10 moves", "0", 0, false)]
    public void starsAndFailure(string objectives, int seats, string limits, string stars, int total, bool failed)
    {
        LocalMission mission = create(objectives, seats);
        // Keeps the words that begin with a digit: "8 of 10 moves" gives 8 used and 10 allowed, in
        // that order.
        int[] numbers = [.. limits.Split(' ').Where(word => char.IsDigit(word[0])).Select(int.Parse)];
        MissionConstraints constraints = mission.missionConstraints;
        // Only the pair named by the last word is filled; the other keeps the defaults of a new
        // MissionConstraints.
        if (limits.EndsWith("matches"))
        {
            (constraints.matchAttempts, constraints.maxMatchAttempts) = (numbers[0], numbers[1]);
        }
        else
        {
            (constraints.moveAttempts, constraints.maxMoveAttempts) = (numbers[0], numbers[1]);
        }
        LocalMissionStatus status = services.get<LocalMissionCalculators>().processResult(mission, secondTry: false);
        // Joined in the order of the objectives, so "3 2" means three stars for the first and two
        // for the second.
        Assert.Equal((stars, total, failed),
            (string.Join(' ', status.objectives.Select(objective => objective.stars)), status.stars, status.failed));
    }

    private static LocalMission create(string objectives, int seats) => new()
    {
        generalInfo = new() { missionId = 1, questId = "sea0" },
        gameInfo = new() { gameType = "crazy_eights", numPlayers = seats },
        missionConstraints = new(),
        objectives = [.. objectives.Split(' ').Select(text => text.Split(':', '/')).Select(parts =>
        {
            // Splitting at colon and slash gives type, points and target: "101:2/2" becomes 101, 2
            // and 2.
            int type = int.Parse(parts[0]);
            MissionObjective objective = type switch
            {
                101 => new MissionColorObjective { color = "R" },
                110 => new MissionLessThanObjective(),
                _ => new MissionObjective(),
            };
            (objective.objectiveType, objective.points, objective.targetPoints) = (type, int.Parse(parts[1]), int.Parse(parts[2]));
            return objective;
        })],
    };
}
