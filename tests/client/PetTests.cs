/*
 * Plays a lion's animations on simulated time and checks which animator state is left at chosen
 * moments. The constructor empties the scene and sets the art of a real game, and Dispose undoes
 * both, because scene and art source are static and would carry over into the next test.
 */
using client;
using engine;
using Xunit;

namespace tests;

[Collection("client")]
public sealed class PetTests : IDisposable
{
    public PetTests()
    {
        Scene.clear();
        Resources.source = app.Games.artOf("crazy_eights");
    }

    public void Dispose()
    {
        Scene.clear();
        Resources.source = null;
    }

    [Fact]
    public void errandsGoBeforeTheGameAndThenThePetRests()
    {
        var pet = new GuiAnimal("Lion", Resources.blueprint("animals/Lion/Blueprints/Lion"));
        pet.gameState(isPlaying: true, isOnTurn: false);
        pet.show("Success", 3);
        pet.showErrand("Run", delay: 1, seconds: 1);
        // One second of delay and one of running make 2; the 3 given to Success does not count.
        Assert.Equal(2, pet.busySeconds, 0.01);

        // what an errand interrupts does not come back after it
        Assert.Equal(["Success", "Run", "Idle"], new[] { 0.5, 1, 1 }.Select(after));

        pet.gameState(isPlaying: false, isOnTurn: false);
        Assert.Equal("Sleep", after(0.1));

        // Time runs on from call to call, so 0.5, 1 and 1 look at seconds 0.5, 1.5 and 2.5:
        // before, during and after the errand.
        string after(double seconds)
        {
            for (double end = Application.seconds + seconds; Application.seconds < end; pet.update())
            {
                Application.advance(0.05);
            }
            return pet.root.getBelow<Animator>()!.state["Lion ".Length..];
        }
    }
}
