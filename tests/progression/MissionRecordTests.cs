/*
 * Checks what a mission works out from its own fields: number and scenery from the quest id,
 * attempts from its limits, and the score message and entry fee from its objectives. No server or
 * table takes part.
 */
using core;
using Xunit;

namespace tests;

public class MissionRecordTests
{
    [Theory]
    [InlineData("daily_mission_7", 7, "")]
    [InlineData("racing_city3", 3, "racing_city")]
    [InlineData("old_city12", 12, "city")]
    [InlineData("pirate", 0, "pirate")]
    [InlineData("42", 42, "")]
    [InlineData("sea99999999999", int.MaxValue, "")]
    [InlineData("", 0, "")]
    public void theNameOfALevelTellsItsPlace(string questId, int number, string scenery)
    {
        var info = new MissionGeneralInfo { questId = questId };
        // Trailing digits give the number, 0 if there are none, and stop at int.MaxValue when too
        // large. The scenery is not simply the rest: "old_city" gives "city", while "sea" and
        // "daily_mission_" give an empty string.
        Assert.Equal((number, scenery), (info.questOrderNumber, info.questPrefab));
    }

    /// <summary>An objective that holds until its target is reached is beyond help once it is lost.</summary>
    [Theory]
    [InlineData(2, 3, 21, true)]
    [InlineData(0, 31, 11, true)]
    [InlineData(2, 3, 21, false)]
    public void attemptsAreMatchesOrElseMoves(int maxMatches, int allowed, int used, bool isOpen)
    {
        var mission = new LocalMission
        {
            generalInfo = new MissionGeneralInfo { questId = "sea1", entryFee = 5 }, gameInfo = new MissionGameInfo { numPlayers = 4 },
            missionConstraints = new MissionConstraints
            {
                maxMatchAttempts = maxMatches, maxMoveAttempts = 30, extension = 1,
                matchAttempts = 20, secondTryMatchAttempts = 21, moveAttempts = 10, secondTryMoveAttempts = 11,
            },
            objectives = [new MissionLessThanObjective { objectiveType = 9, targetPoints = 3, points = 3, secondTryPoints = isOpen ? 2 : 3 }],
        };
        // A match limit of 2 plus the extension of 1 allows 3, set against 21 second-try matches.
        // With a match limit of 0 the moves count instead: 30 + 1 allows 31, against 11.
        Assert.Equal((allowed, used), (mission.missionConstraints.maxAttempts(), mission.missionConstraints.attempts(isSecondTry: true)));
        Assert.Equal(isOpen, mission.allowsExtension(secondTry: true));
        MissionScoreMsg score = mission.createMissionScoreMdg(isSecondTry: true);
        Assert.Equal(("sea1", 4, 11, 21), (score.missionId, score.numPlayers, score.moveAttempts, score.matchAttempts));
        Assert.Equal([(9, isOpen ? 2 : 3)], score.objectives.Select(entry => (entry.objectiveType, entry.points)));
        Assert.Equal(5, mission.missionEntry());
        mission.objectives[0].points = 0;
        // The fee of 5 was asked while the objective had 3 points, and falls away at 0.
        Assert.Equal(0, mission.missionEntry());
    }
}
