using Xunit;

namespace tests;

public class WholeGamesTests
{
    /// <summary>The benchmark program plays any number of them with "wild 10000".</summary>
    private const int GAMES = 100;
    private const int CONTEST_GAMES = 200;

    [Fact]
    public void whateverPeopleSendEveryMatchEndsWithAWinner() => WildTable.playMatches(GAMES);

    [Fact]
    public void skillWins() => Assert.InRange(ComputerTable.contest(0.9f, 0.2f, CONTEST_GAMES), CONTEST_GAMES * 6 / 10, CONTEST_GAMES);
}
