/*
 * Checks when the tutorial is offered, depending on the wins in the store and on whether it was
 * left, begun anew or completed.
 */
using client;
using Xunit;

namespace tests;

public class TutorialTests
{
    private readonly MemoryStore store = new();

    /// <summary>
    /// Each access builds a new tutorial over the same store, so the step and the refusal have to
    /// outlast the object.
    /// </summary>
    private GameTutorial tutorial => new(store, Editions.CRAZY_EIGHTS.mainGameConfig, new Statistics(store, Editions.CRAZY_EIGHTS.mainGameConfig));

    [Theory]
    [InlineData(5, true)]
    [InlineData(6, false)]
    public void onlyBeginnersAreOfferedIt(int wins, bool isOffered)
    {
        store.setInt("singleplayer_wins_crazy_eights", wins);
        Assert.Equal(isOffered, tutorial.shouldDisplay());
    }

    [Fact]
    public void whoLeavesItIsNotAskedAgainUntilHeBeginsItAnew()
    {
        tutorial.next();
        tutorial.cancel();
        Assert.Equal((1, false), (tutorial.step(), tutorial.shouldDisplay()));
        tutorial.reset();
        Assert.Equal((0, true), (tutorial.step(), tutorial.shouldDisplay()));
        tutorial.tutorialCompleted();
        // A reset undoes leaving the tutorial, but not completing it.
        tutorial.reset();
        Assert.False(tutorial.shouldDisplay());
    }
}
