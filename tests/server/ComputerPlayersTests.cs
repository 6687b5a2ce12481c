/*
 * Checks the computer players: a new table gets eight different ordinary characters, all rated
 * 1200, and an avatar's name leads to a fixed name, frame and rating.
 */
using core;
using Xunit;

namespace tests;

public class ComputerPlayersTests
{
    private const int TABLES = 100;

    [Fact]
    public void aNewTableGetsEightDifferentOrdinaryCharacters()
    {
        var seen = new HashSet<string>();
        // One table shows only eight of the characters, so many are drawn until each should have
        // turned up.
        for (int table = 0; table < TABLES; table++)
        {
            List<ComputerPlayer> players = ComputerPlayer.generateComputerPlayers();
            Assert.Equal(8, players.DistinctBy(player => player.imageId).Count());
            Assert.All(players, player => Assert.Equal(1200, player.rating));
            seen.UnionWith(players.Select(player => player.imageId));
        }
        // 1 to 21 without 10 to 12 makes 18 characters. Both sides are sorted as text, where
        // character_13 comes before character_2.
        Assert.Equal(Enumerable.Range(1, 21).Where(number => number is < 10 or > 12).Select(number => "character_" + number).Order(), seen.Order());
    }

    [Theory]
    [InlineData("character_13", "Pik 1 1200", false)]
    [InlineData("character_21", "Rik 3 1200", false)]
    [InlineData("character_10", "King 23 2400", true)]
    [InlineData("avatar_10", "Stella 12 1200", false)]
    [InlineData("avatar_25", "Steve 1 1200", false)]
    public void everyAvatarHasItsCharacter(string avatar, string expected, bool isSuper)
    {
        ComputerPlayer player = ComputerPlayer.computerPlayerByAvatar(avatar)!;
        Assert.Equal((expected, isSuper), ($"{player.name} {player.frame} {player.rating}", ComputerPlayer.isSuperAvatar(avatar)));
        // A booster noted on one player must not be there when the same avatar is looked up again.
        player.boostersUsed.Add("1S15");
        Assert.Empty(ComputerPlayer.computerPlayerByAvatar(avatar)!.boostersUsed);
    }
}
