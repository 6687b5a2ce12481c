using app;
using client;
using core;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class AutoplayTests : IDisposable
{
    private const int MATCHES = 2;
    private const int TIMES_AS_FAST = 50;
    private const int LONGEST_FRAMES = 200000;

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
        for (int i = 0; i < 500; i++)
        {
            Application.advance(0.05);
        }
        Assert.Equal(["one", "two"], pressed.Order());
    }

    [Fact]
    public void playsMatchesFromTheTermsToThePodiumWithoutAnErrorInTheLog()
    {
        using var log = new ErrorLog();
        using var program = new RunningApp(new MemoryStore(), TIMES_AS_FAST);
        autoplay.start();
        program.waitFor(() =>
        {
            shortenMatch(program);
            return autoplay.matches >= MATCHES;
        }, LONGEST_FRAMES);
        Assert.Empty(log.lines);
        Assert.Contains(autoplay.pressed.Keys, thing => thing.EndsWith("button_agree"));
        Assert.Contains(autoplay.pressed.Keys, thing => thing.EndsWith("button_claim"));
    }

    /// <summary>The first game won wins the match.</summary>
    private static void shortenMatch(RunningApp program)
    {
        if (program.get<ActiveGame>()?.clientModel is { status.result.pointsToWin: > 1 } table)
        {
            table.status.result.pointsToWin = 1;
            program.get<ClientSender>()!.sendMessage(new ModifyGameMove(1) { gameId = table.gameId }, table.serverId);
        }
    }
}
