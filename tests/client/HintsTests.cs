/*
 * Checks when the AssistantRepo lets a hint appear, hide and count as seen, and what the hints of
 * the real game say and point at. The first tests drive two made-up hints by hand: pass moves the
 * ManualTime, the tweens and the repo on together, so the times are exact to about one step of 20
 * ms. A hint must stay available for WAIT_MS, is then shown for as long as display returns, and is
 * stored as seen only when that time has run out. The last tests use an OfflinePlayer with its
 * real menus instead.
 */
using System.Numerics;
using client;
using crazyeights;
using engine;
using Xunit;

namespace tests;

[Collection("client")]
public sealed class HintsTests : IDisposable
{
    private const int WAIT_MS = 1000;
    private const int SHOWN_MS = 2000;

    private readonly ManualTime time = new();
    private readonly MemoryStore store = new();
    private readonly Hint first;
    private readonly Hint second;
    private readonly AssistantRepo repo;

    private class Hint(string name, AssistantServices services) : Assistant(name, services)
    {
        public bool isAvailable = true;
        public long shownFor = SHOWN_MS;
        public long pause = -1;
        public bool isShown;
        public int timesBegun;
        public Action? failure;

        protected override bool available() => isAvailable && !isShownWithin(pause);
        protected override long waitBeforeDisplay() => WAIT_MS;
        protected override void setActive(bool active) => isShown = active;

        protected override long display()
        {
            // Counted before the failure, so a try that throws shows in timesBegun too.
            timesBegun++;
            failure?.Invoke();
            return shownFor;
        }
    }

    public HintsTests()
    {
        var services = new AssistantServices(new AssistantUsage(store, time), new UserActions(store), null!, new ActiveGame(Editions.CRAZY_EIGHTS), time);
        (first, second) = (new Hint("first", services), new Hint("second", services));
        repo = new AssistantRepo([first, second]);
    }

    /// <summary>
    /// The tweens are static: one left running would go on in the next test.
    /// </summary>
    public void Dispose() => Tweens.cancelAll();

    [Fact]
    public void oneHintShowsAtATimeAndTheNextOneWaitsAnew()
    {
        pass(WAIT_MS + 100);
        Assert.Equal((true, false), (first.isShown, second.isShown));
        pass(SHOWN_MS);
        Assert.Equal((false, false), (first.isShown, second.isShown));
        Assert.Equal(1, store.getInt("assistant_first_times"));
        first.isAvailable = false;
        pass(WAIT_MS - 200);
        // The first hint ended near 3000 ms and it is now 3900 ms. The second was available all
        // along, so had its wait not begun anew it would be showing already.
        Assert.False(second.isShown);
        pass(400);
        Assert.True(second.isShown);
    }

    [Fact]
    public void whatIsNoLongerUsefulHidesAtOnceAndCountsAsUnseen()
    {
        second.isAvailable = false;
        pass(WAIT_MS - 100);
        first.isAvailable = false;
        pass(100);
        first.isAvailable = true;
        // The gap near 1000 ms starts the wait again: nothing may show at 1900 ms, but the hint
        // must by 2200 ms.
        pass(WAIT_MS - 100);
        Assert.False(first.isShown);
        pass(300);
        Assert.True(first.isShown);

        (first.isAvailable, second.isAvailable) = (false, true);
        pass(WAIT_MS + 500);
        // The first hint appeared near 2000 ms and was to last until 4000 ms. Now, at 3700 ms, it
        // is hidden, yet the second one is still held back, though it has been available for 1500
        // ms; it has to show by 5700 ms.
        Assert.Equal((false, false), (first.isShown, second.isShown));
        pass(SHOWN_MS);
        Assert.Equal((false, true), (first.isShown, second.isShown));
        Assert.False(store.hasKey("assistant_first"));
    }

    [Fact]
    public void onABusyMachineAHintIsShownToItsEndAndNotAgain()
    {
        second.isAvailable = false;
        pass(WAIT_MS + 100);
        // The clock runs 3500 ms but the tweens only 1400 ms. With the 100 ms from before, the
        // hint has used about 1500 of its 2000 ms, so it must still stand there.
        pass(SHOWN_MS + WAIT_MS + 500, animationSpeed: 0.4f);
        Assert.Equal((1, true), (first.timesBegun, first.isShown));
        pass(SHOWN_MS);
        Assert.Equal(1, store.getInt("assistant_first_times"));
    }

    [Fact]
    public void aClockThatIsSetBackKeepsNoHintAway()
    {
        (first.pause, second.isAvailable) = (WAIT_MS * 5, false);
        pass(WAIT_MS + 100);
        time.clockSet = -core.Timer.DAY_MS;
        // The showing ends near 3000 ms. At 7100 ms only 4100 ms of the 5000 ms pause are over, so
        // the hint stays away.
        pass(SHOWN_MS + WAIT_MS * 4);
        Assert.Equal((1, false), (first.timesBegun, first.isShown));
        // The clock jumps back one more day, to before the last showing. The hint must not wait
        // for that day to pass again: its plain wait of 1000 ms is enough.
        time.clockSet *= 2;
        pass(WAIT_MS + 100);
        Assert.Equal((2, true), (first.timesBegun, first.isShown));
    }

    [Fact]
    public void aHintWithoutAnythingToPointAtIsNotCountedAsSeen()
    {
        (first.shownFor, second.isAvailable) = (0, false);
        pass(WAIT_MS * 2);
        Assert.False(first.isShown);
        Assert.False(store.hasKey("assistant_first"));
    }

    [Fact]
    public void aHintThatFailsOnceIsTriedAgainAndDisturbsNoOther()
    {
        first.failure = () => throw new InvalidOperationException("nothing to see yet");
        pass(WAIT_MS + 100);
        // The second hint has waited just as long and takes the place at once.
        Assert.Equal((1, false, true), (first.timesBegun, first.isShown, second.isShown));
        second.isAvailable = false;
        first.failure = null;
        pass(SHOWN_MS + WAIT_MS + 100);
        Assert.Equal((2, true), (first.timesBegun, first.isShown));
    }

    [Theory]
    [InlineData("", false, "share_code:1")]
    [InlineData("share_code:2;send_gift:1", true, "share_code:3;send_gift:1")]
    [InlineData("broken;share_code:x;:4;send_gift:1", false, "send_gift:1;share_code:1")]
    public void actionsAreCountedAcrossRuns(string stored, bool wasTaken, string afterwards)
    {
        store.setString("user_actions", stored);
        var actions = new UserActions(store);
        Assert.Equal(wasTaken, actions.hasUserTakenAction("share_code"));
        actions.userTakenAction("share_code");
        Assert.Equal(afterwards, store.getString("user_actions"));
    }

    [Fact]
    public void aNewPlayerIsShownHowToPlayACardButNotOverAMenu()
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        var hints = player.get<AssistantRepo>();
        Application.fixedTick.add(hints.fixedTick);
        SceneObject hint = EngineUtil.findInMenu("assistant");
        player.waitForPlayable();
        player.waitFor(() => hint.activeSelf);
        Assert.Equal(Loc.t("assistant.throw_card"), hint.find("description")!.getBelow<Label>()!.text);

        player.open("settings");
        player.waitFor(() => !hint.activeSelf);
        double now = Application.seconds;
        player.waitFor(() => Application.seconds > now + 10);
        Assert.False(hint.activeSelf);
    }

    [Fact]
    public void whoHasClosedTheScoreIsShownWhereTheNextGameStarts()
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        player.waitForPlayable();
        // One more play is tried at each poll until the score appears; the "&& false" keeps its
        // result from ending the wait.
        player.waitFor(() => OfflinePlayer.menu("score_menu").activeSelf || (player.play() && false));
        OfflinePlayer.press("score_menu", "button_back");
        Application.fixedTick.add(player.get<AssistantRepo>().fixedTick);
        SceneObject hand = EngineUtil.findInMenu("assistant").find("hand")!;
        SceneObject button = EngineUtil.findObject(EngineUtil.findInMenu("in_game_menu"), "results_button");
        // The middle of the button is converted to screen coordinates; the hand has arrived when
        // it is less than 1 away from it.
        player.waitFor(() => hand.activeInHierarchy && (hand.position - new Vector3(button.area!.toScreen(button.area.size / 2), 0)).Length() < 1);

        OfflinePlayer.press("in_game_menu", "results_button");
        player.waitFor(() => OfflinePlayer.menu("score_menu").activeSelf && !hand.activeInHierarchy);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    public void whatAHintSaysLeavesTheOwnCardsInSight(int width, int height)
    {
        Screen.resize(width, height);
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        player.waitForPlayable();
        Vector2[] cards = [.. player.playable.Select(card => Camera.main!.worldToScreen(card.root.position)).Select(seen => new Vector2(seen.X, seen.Y))];

        player.get<HintPanel>().setDescription(cards[0], Loc.t("assistant.throw_card"));
        player.waitFor(() => Tweens.count == 0);

        Area bubble = EngineUtil.findInMenu("assistant").find("description")!.area!;
        (Vector2 low, Vector2 high) = (bubble.toScreen(Vector2.Zero), bubble.toScreen(bubble.size));
        Assert.DoesNotContain(cards, card => card.X > low.X && card.X < high.X && card.Y > low.Y && card.Y < high.Y);
        Screen.resize(1920, 1080);
    }

    /// <summary>
    /// Rounds up to steps of 20 ms. Clock and tweens move before the repo looks, so it sees the new
    /// time; animationSpeed slows the tweens alone, to 8 ms a step at 0.4.
    /// </summary>
    private void pass(int milliseconds, float animationSpeed = 1)
    {
        const int tick = 20;
        for (int passed = 0; passed < milliseconds; passed += tick)
        {
            time.now += tick;
            Tweens.advance(tick / 1000f * animationSpeed);
            // it looks around with every tenth
            for (int ticks = 0; ticks < 10; ticks++)
            {
                repo.fixedTick();
            }
        }
    }
}
