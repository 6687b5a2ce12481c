/*
 * Checks the points needed for a match at three levels: the result models of four games, a server
 * table that gets a ModifyGameMove, and the score menu of an offline client. The shown number is
 * the lowest score that wins, which can differ from the stored pointsToWin. The class belongs to
 * the "client" collection, whose tests xUnit does not run in parallel with each other.
 */
using client;
using core;
using crazyeights;
using engine;
using septica;
using spades;
using tablanet;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>The player reads how many points win a match.</summary>
[Collection("client")]
public sealed class WinningPointsTests
{
    public static TheoryData<Func<CardModelResult>> results => new(
        () => new CrazyEightsModelResult(), () => new SpadesModelResult(), () => new SepticaModelResult(), () => new TablanetModelResult());

    [Theory]
    [MemberData(nameof(results))]
    public void theyAreTheFewestThatWin(Func<CardModelResult> create)
    {
        CardModelResult result = create();
        result.initialize(4);
        result.totalPoints[0] = result.winningPoints - 1;
        Assert.False(result.hasTotalWinner());
        result.totalPoints[0]++;
        Assert.True(result.hasTotalWinner());
    }

    /// <summary>
    /// At 120 points a new goal of 121 is taken and the score stays. A goal of 120 would end the
    /// match at once, so the goal is 300 afterwards. With 320 the match is already won, so 500 is
    /// taken and the score starts from zero.
    /// </summary>
    [Theory]
    [InlineData(120, 121, 121, 120)]
    [InlineData(120, 120, 300, 120)]
    [InlineData(320, 500, 500, 0)]
    public void newOnesNeitherEndARunningMatchNorTakeUpOneThatIsWon(int points, int wanted, int pointsToWin, int pointsAfter)
    {
        var test = new TestTable(new CrazyEightsModelConfig(), 2);
        CardModelResult result = test.status.result;
        result.addTotalPoints(1, points);
        test.table.model.finishedWithTotalWinner = result.hasTotalWinner();
        // Forgets the messages from joining and sitting down, so that the last check sees just
        // those the move caused.
        test.sent.Clear();
        test.table.processMove(new ModifyGameMove(wanted) { gameId = 5 }, 0);
        Assert.Equal((pointsToWin, pointsAfter), (result.pointsToWin, result.totalPoints[1]));
        Assert.Equal(pointsAfter == 0, test.sent.Exists(heard => heard.message is ResetScoreMove { status.result.totalPoints: [0, 0] }));
    }

    [Fact]
    public void theScoreShowsAndTakesThemAndStoresWhatOtherProgramsKnow()
    {
        using var player = new OfflinePlayer(SepticaModelConfig.TYPE, 2, games: app.Games.configs("septica"));
        player.waitFor(() => player.table!.status!.isGameActiveAndPlaying());
        CardModelResult result = player.table!.status!.result;
        player.open("score_menu");
        SceneObject score = menu("score_menu");
        press(score, "button_change");
        Assert.Equal("101", score.find("input")!.get<TextInput>()!.text);

        score.find("input")!.get<TextInput>()!.text = "12";
        press(score, "button_save");
        // The typed 12 is stored as 11, and the reopened menu turns it back into 12.
        player.waitFor(() => player.table.status.result.pointsToWin == 11);
        reopen();
        Assert.EndsWith(": 12", shown());

        // At 14 each both are past 12, but a tie has no winner, so the menu must ask for 15.
        player.table.status.result.totalPoints = [14, 14];
        reopen();
        Assert.EndsWith(": 15", shown());

        string shown() => score.find("points_to_win")!.find("points")!.get<Label>()!.text;

        void reopen()
        {
            player.open("in_game");
            player.open("score_menu");
        }
    }
}
