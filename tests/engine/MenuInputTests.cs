/*
 * Plays planned pointer and key frames against menus built from markup and notes in heard what the
 * widgets announce. Input.plan, tap, drag, type and press queue frames up; nothing happens until
 * Application.advance takes them one by one, which run() does until the queue is empty. Pointer,
 * focus and click times are static and outlast a test, so the constructor waits out a double click
 * and Dispose plays the queue to its end.
 */
using System.Numerics;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class MenuInputTests : IDisposable
{
    private readonly List<string> heard = [];

    public MenuInputTests()
    {
        Screen.resize(1920, 1080);
        // or the first tap were the second half of a double click that began in the test before
        rest();
    }

    public void Dispose()
    {
        Scene.clear();
        TextDirection.language = "en";
        run();
    }

    [Fact]
    public void onlyTheUppermostWidgetTakesThePress()
    {
        SceneObject menu = build(
            "<button name='below' style='blue' size='400x100'/><image frame='panel' size='100x100'/>"
            + "<label text='nothing to press' size='600x400'/><button name='off' style='blue' at='500,0' interactable='false'/>");
        listen(menu, "below");
        listen(menu, "off");

        // The button reaches from -200 to 200 and the panel covers its middle from -50 to 50, so
        // -150 is open. The label on top of both lets the press through.
        Assert.True(tap(menu, new Vector2(-150, 0)));
        Assert.Equal(["below"], heard);
        Assert.True(tap(menu, Vector2.Zero));
        // A disabled button still takes the press, but isn't clicked.
        Assert.True(tap(menu, new Vector2(500, 0)));
        Assert.Equal(["below"], heard);
        Assert.False(tap(menu, new Vector2(0, 300)), "a press beside the widgets is meant for the table");
    }

    [Fact]
    public void aButtonIsNotClickedWhenThePointerLeavesItOrItsMenuHides()
    {
        SceneObject menu = build("<button name='a' style='blue' size='400x100'/>");
        listen(menu, "a");

        Input.drag(at(Vector2.Zero), at(new Vector2(0, 300)));
        run();
        Input.tap(at(Vector2.Zero));
        // Two frames bring the tap to its press but not to its release, so the menu hides while
        // the pointer is down.
        Application.advance(0.02);
        Application.advance(0.02);
        Assert.True(Pointer.isDown);
        menu.setActive(false);
        run();

        Assert.Empty(heard);
    }

    [Fact]
    public void aDoubleClickDoesntPressWhatItsFirstHalfHasBrought()
    {
        // Later children lie on top, so "next" is covered until "first" hides itself on its click.
        SceneObject menu = build("<button name='next' style='blue' size='400x100'/><button name='first' style='blue' size='400x100'/>");
        listen(menu, "next");
        listen(menu, "first");
        SceneObject first = menu.find("first")!;
        first.get<Button>()!.clicked.add(() => first.setActive(false));
        SceneObject next = menu.find("next")!;
        next.get<Button>()!.clicked.add(() => next.setActive(false));

        tap(menu, Vector2.Zero);
        // This tap follows within the time of a double click, so the button it uncovered must not
        // hear it.
        tap(menu, Vector2.Zero);
        Assert.Equal(["first"], heard);
        rest();
        tap(menu, Vector2.Zero);
        Assert.Equal(["first", "next"], heard);
        // No button is left here, yet the second half still counts as taken by the menu; after a
        // rest the same place is free.
        Assert.True(tap(menu, Vector2.Zero), "it isn't meant for the table either");
        rest();
        Assert.False(tap(menu, Vector2.Zero));
    }

    [Fact]
    public void draggingScrollsInsteadOfClickingAndSoDoesTheWheel()
    {
        SceneObject menu = build(
            "<scroll name='view' size='400x300'><column height='fit'><button name='row' style='blue' size='400x900'/></column></scroll>");
        listen(menu, "row");
        ScrollView view = menu.getBelow<ScrollView>()!;

        Input.drag(at(Vector2.Zero), at(new Vector2(0, 90)));
        run();
        float dragged = view.verticalPosition;
        // 600 of the 900 units are hidden and the drag covers 90, so the view has left the top
        // without reaching the end.
        Assert.InRange(dragged, 0.01f, 0.99f);

        Input.plan(new InputFrame(at(Vector2.Zero)) { wheel = 1 });
        run();
        Assert.True(view.verticalPosition > dragged);
        // The drag was released over the row itself, so it is the scrolling that prevented the
        // click.
        Assert.Empty(heard);

        tap(menu, Vector2.Zero);
        Assert.Equal(["row"], heard);
    }

    [Fact]
    public void switchesAndSlidersAnnounceOnlyWhatThePlayerDoes()
    {
        SceneObject menu = build("<toggle name='switch'/><slider name='volume' at='0,-200' size='400x40'/>");
        var toggle = menu.getBelow<Toggle>()!;
        var slider = menu.getBelow<Slider>()!;
        toggle.changed.add(on => heard.Add($"switch {on}"));
        slider.changed.add(value => heard.Add($"volume {value:0.0}"));

        // Values set by code change the widgets silently, so heard stays empty until the taps.
        toggle.isOn = true;
        slider.value = 0.3f;
        Assert.Empty(heard);

        tap(menu, Vector2.Zero);
        tap(menu, new Vector2(0, -200));
        // The slider ends 200 units from the middle, so this tap lies beside it and announces
        // nothing.
        tap(menu, new Vector2(300, -200));
        Assert.Equal(["switch False", "volume 0.5"], heard);
    }

    [Theory]
    [InlineData("en", 1)]
    [InlineData("ar", 0)]
    public void aSliderGrowsInTheDirectionOfReading(string language, float atTheRightEnd)
    {
        TextDirection.language = language;
        SceneObject menu = build("<slider size='400x40' value='0.5'/>");

        tap(menu, new Vector2(190, 0));

        // By plain proportion the tap at 190 would give (190 + 200) / 400 = 0.975; the exact 1 or
        // 0 shows that the end is reached before the outer edge.
        Assert.Equal(atTheRightEnd, menu.getBelow<Slider>()!.value);
    }

    [Fact]
    public void theKeysAloneLeadThroughAMenu()
    {
        SceneObject menu = build(
            "<button name='a' style='blue' at='0,200'/><button name='covered' style='blue'/><image frame='panel' size='500x150'/>"
            + "<button name='b' style='blue' at='0,-200'/><button name='exit' style='red' at='0,-350' escape='true'/>");
        foreach (string name in new[] { "a", "covered", "b", "exit" })
        {
            listen(menu, name);
        }

        // The second TAB passes over the button under the panel and reaches b. ESCAPE clicks the
        // button marked with escape, without any focus on it.
        press(Key.TAB, Key.ENTER, Key.TAB, Key.ENTER, Key.ESCAPE);

        Assert.Equal(["a", "b", "exit"], heard);
    }

    [Fact]
    public void aLineIsTypedSelectedCopiedAndFiltered()
    {
        SceneObject menu = build("<input name='name' limit='12'/>");
        TextInput input = menu.getBelow<TextInput>()!;
        input.accepts = character => character is not ('[' or ']');
        input.submitted.add(heard.Add);
        tap(menu, Vector2.Zero);

        // The filter drops the bracket. The thumb is two chars in a string but goes with one
        // BACKSPACE, and the second removes the space.
        Input.type("An[na 👍");
        press(Key.BACKSPACE, Key.BACKSPACE);
        Assert.Equal("Anna", input.text);

        command(Key.A);
        command(Key.C);
        // END gives up the selection, or the first paste would replace the copied word instead of
        // following it.
        press(Key.END);
        command(Key.V);
        command(Key.V);
        // Three times "Anna" fills the limit of 12, so these letters are lost.
        Input.type("xyz");
        press(Key.HOME, Key.DELETE, Key.ENTER);

        Assert.Equal("nnaAnnaAnna", input.text);
        Assert.Equal(["nnaAnnaAnna"], heard);
        press(Key.ESCAPE);
        Assert.False(input.isFocused);
    }

    [Theory]
    [InlineData(Key.NONE, Key.CONTROL | Key.A)]
    [InlineData(Key.CONTROL, Key.A)]
    public void aCommandCountsThoughItsKeysAreUpAgainInTheSameFrame(Key heldBefore, Key pressed)
    {
        SceneObject menu = build("<input name='name'/>");
        tap(menu, Vector2.Zero);
        Input.type("Anna");

        // In the second frame the keys are reported as pressed but not as down. In one case
        // CONTROL comes in that same frame, in the other it was held just before.
        Input.plan(new InputFrame(at(Vector2.Zero)) { keysDown = heldBefore }, new InputFrame(at(Vector2.Zero)) { keysPressed = pressed });
        Input.type("Bo");
        run();

        // If the command were missed, nothing would be selected and the text would be "AnnaBo".
        Assert.Equal("Bo", menu.getBelow<TextInput>()!.text);
    }

    private static SceneObject build(string children) => MenuMarkup.parse($"<menu hidden='false'>{children}</menu>");

    private void listen(SceneObject menu, string name) => menu.find(name)!.get<Button>()!.clicked.add(() => heard.Add(name));

    /// <param name="fromMiddle">Units of the theme, like the places in the markup.</param>
    private static Vector2 at(Vector2 fromMiddle) => new Vector2(960, 540) + fromMiddle * Theme.unit;

    /// <summary>Whether a menu took the press.</summary>
    private static bool tap(SceneObject menu, Vector2 fromMiddle)
    {
        Assert.False(menu.isDestroyed);
        Input.plan(new InputFrame(at(fromMiddle), true), new InputFrame(at(fromMiddle)));
        Application.advance(0.02);
        // Read between press and release, because it is the press frame that tells who took it.
        bool taken = Pointer.isOverMenu;
        run();
        return taken;
    }

    private static void press(params Key[] keys)
    {
        foreach (Key key in keys)
        {
            Input.press(key);
        }
        run();
    }

    private static void command(Key key)
    {
        // CONTROL is down but not newly pressed, as if it had been held before the letter.
        Input.plan(new InputFrame(at(Vector2.Zero)) { keysDown = Key.CONTROL | key, keysPressed = key });
        run();
    }

    /// <summary>Longer than between the halves of a double click.</summary>
    private static void rest()
    {
        for (int frame = 0; frame < 25; frame++)
        {
            Application.advance(0.02);
        }
    }

    private static void run()
    {
        // At least one frame passes even with nothing planned, so a change made just before is
        // seen.
        do
        {
            Application.advance(0.02);
        }
        while (Input.isPlaying);
    }
}
