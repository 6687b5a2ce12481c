/*
 * Checks how Purpose.of derives the purpose of a table from the answer to joining, the offline
 * flag and the quest id.
 */
using client;
using core;
using Xunit;

namespace tests;

public class PurposeTests
{
    /// <summary>
    /// Default ids are -1, so a duel id of 0 already means a duel, and code 0 gives multiplayer
    /// where 1234 gives with_firends. For missions the flag and the quest id decide.
    /// </summary>
    [Theory]
    [InlineData("quick_play", "CRAZY_EIGHTS", true)]
    [InlineData("quest", TableNames.MISSION, true, "sea3")]
    [InlineData("daily_mission", TableNames.MISSION, true, "daily_mission_3")]
    [InlineData("race", TableNames.RACE, true)]
    [InlineData("tournament", TableNames.MISSION, false)]
    [InlineData("duel", "", false, "", 0)]
    [InlineData("with_firends", "", false, "", -1, 1234)]
    [InlineData("multiplayer", "", false, "", -1, 0)]
    public void theAnswerToJoiningTellsWhatTheTableIsPlayedFor(
        string purpose, string gameName, bool isOffline, string questId = "", int duelId = -1, int code = -1) =>
        Assert.Equal(purpose, Purpose.of(new JoinMove { gameName = gameName, duelId = duelId, code = code }, isOffline, questId).name);
}
