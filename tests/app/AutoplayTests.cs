/*
 * Lets Autoplay loose on a small menu and checks which buttons it presses, by advancing the
 * application's time in steps.
 */
using app;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class AutoplayTests : IDisposable
{
    /// <summary>
    /// A fixed seed makes each run choose alike.
    /// </summary>
    private readonly Autoplay autoplay = new(new Random(1));

    public void Dispose()
    {
        autoplay.stop();
        Scene.clear();
    }

    [Fact]
    public void pressesEveryButtonThatCanBePressed()
    {
        SceneObject menu = MenuMarkup.parse("""
            <node>
              <button name="one" text="One" anchor="top" />
              <button name="two" text="Two" anchor="bottom" />
              <button name="never" text="Never" interactable="false" />
            </node>
            """);
        var pressed = new HashSet<string>();
        foreach (string name in new[] { "one", "two", "never" })
        {
            menu.find(name)!.get<Button>()!.clicked.add(() => pressed.Add(name));
        }
        autoplay.start();
        // 500 steps of 0.05 make 25 seconds of the application's time.
        for (int i = 0; i < 500; i++)
        {
            Application.advance(0.05);
        }
        // Sorted, because the order of presses doesn't matter; a press of "never" would add a
        // third name.
        Assert.Equal(["one", "two"], pressed.Order());
    }
}
