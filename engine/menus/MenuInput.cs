/*
 * Turns the pointer's state into presses, clicks, drags, scrolling and focus for the menus. handle
 * refreshes the layout, finds what is under the pointer and passes it to press, drag, release or
 * slide. press stores the held widget and the scroll view around it, and the later steps work on
 * these until release decides whether it was a click. Keys come last, through KeyFocus, which uses
 * focus and activate just as the pointer does.
 */
using System.Numerics;

namespace engine;

/// <summary>Finds out which widget the pointer and the keys mean, and tells it.</summary>
internal static class MenuInput
{
    /// <summary>How far a press may slip before it drags what it is on, in canvas units.</summary>
    private const float DRAG_DISTANCE = 16;

    /// <summary>
    /// Canvas units that one step of the wheel scrolls.
    /// </summary>
    private const float WHEEL_STEP = 120;

    private const double DOUBLE_CLICK_SECONDS = 0.4;

    /// <summary>A scroll view that was let go in motion loses its speed by this factor a second.</summary>
    private const float GLIDE_LEFT_PER_SECOND = 0.02f;
    /// <summary>
    /// In canvas units a second. The speed only shrinks by a factor and would not reach zero by
    /// itself, so below this the glide ends.
    /// </summary>
    private const float SLOWEST_GLIDE = 20;

    /// <summary>
    /// Stays set when the pointer leaves the widget, so coming back and letting go there still
    /// clicks.
    /// </summary>
    private static SceneObject? held;
    /// <summary>
    /// Kept after the release, because slide goes on moving it; the next press replaces it.
    /// </summary>
    private static ScrollView? scrolled;
    private static bool isDragging;
    private static Vector2 pressedAt;
    private static Vector2 lastPosition;
    /// <summary>
    /// Canvas units a second, with the sign that scrollBy takes.
    /// </summary>
    private static float glide;
    private static (SceneObject target, Vector2 position, double time)? clicked;

    /// <summary>The button that is held down and would be clicked on release.</summary>
    public static Button? pressed { get; private set; }
    public static Button? hovered { get; private set; }

    /// <summary>The widget that the keys mean.</summary>
    public static SceneObject? focused { get; private set; }

    /// <summary>The focus came with the Tab key, so the player wants to see it.</summary>
    public static bool showsFocus { get; private set; }

    public static void handle()
    {
        // Must come before the hit test, which would otherwise work with outdated places.
        Canvas.refreshLayout();
        SceneObject? under = HitTest.find(Pointer.position);
        if (Pointer.pressed)
        {
            press(under);
        }
        else if (Pointer.isDown)
        {
            drag();
        }
        // Not part of the chain above, so that a press and its release in the same frame are both
        // handled.
        if (Pointer.released)
        {
            release(under);
        }
        else if (!Pointer.isDown)
        {
            // Renewed only while the pointer is up. During a press it keeps what press decided,
            // even when the pointer moves on or off the menus.
            Pointer.isOverMenu = under != null;
            slide();
        }
        hovered = Pointer.isDown ? null : widget(under)?.get<Button>();
        pressed = held != null && !isDragging && widget(under) == held ? held.get<Button>() : null;
        turnWheel(under);
        // Set after drag, which needs the position from the call before.
        lastPosition = Pointer.position;
        KeyFocus.handle();
    }

    public static void focus(SceneObject? wanted, bool byKey)
    {
        // Set even when the focus stays where it is, so that Tab can make a focus visible that
        // came from a click.
        showsFocus = byKey;
        if (focused == wanted)
        {
            return;
        }
        if (focused?.get<TextInput>() is { } left)
        {
            left.isFocused = false;
        }
        focused = wanted;
        if (wanted?.get<TextInput>() is { } entered)
        {
            entered.isFocused = true;
            entered.selectAll();
        }
    }

    /// <summary>What a click or the Enter key does.</summary>
    public static void activate(SceneObject target)
    {
        if (target.get<Button>() is { enabled: true, interactable: true } button)
        {
            button.clicked.invoke();
        }
        else if (target.get<Toggle>() is { enabled: true, interactable: true } toggle)
        {
            // Switched before the call, so that listeners find the new state.
            toggle.isOn = !toggle.isOn;
            toggle.changed.invoke(toggle.isOn);
        }
    }

    private static void press(SceneObject? under)
    {
        // The second half of a double click counts as the menu's even when the first one has
        // closed the menu and nothing is there now.
        Pointer.isOverMenu = under != null || isSecondClick(null);
        held = widget(under);
        scrolled = above<ScrollView>(under);
        (isDragging, glide, pressedAt) = (false, 0, Pointer.position);
        // Only text fields get the focus by pointer; a press on anything else takes it away. It
        // comes before input.press because focus selects the whole text.
        focus(held?.get<TextInput>() == null ? null : held, false);
        if (held?.get<TextInput>() is { } input)
        {
            input.press(HitTest.placeOf(held).fromScreen(Pointer.position).X, Keys.isDown(Key.SHIFT));
        }
        dragWidget();
    }

    private static void drag()
    {
        // The widget can vanish while it is held, and must then neither be dragged nor clicked.
        if (held is { isDestroyed: true } or { activeInHierarchy: false })
        {
            held = null;
        }
        // A slider, scroll bar or text field wins over the scroll view it lies in.
        if (dragWidget())
        {
            return;
        }
        // Compared in pixels: at 2 pixels a unit, the press may slip by 32.
        bool slipped = Vector2.Distance(Pointer.position, pressedAt) > DRAG_DISTANCE * Canvas.pixelsPerUnit;
        if (scrolled is { hiddenHeight: > 0 } view && (isDragging || slipped))
        {
            isDragging = true;
            float moved = (Pointer.position.Y - lastPosition.Y) / Canvas.pixelsPerUnit;
            view.scrollBy(moved);
            // Overwritten at each call that scrolls, so holding still before letting go leaves no
            // glide. A move of 10 in 0.02 seconds gives 500.
            glide = Application.frameSeconds > 0 ? moved / Application.frameSeconds : 0;
        }
    }

    /// <summary>True when the held widget is one that follows the pointer itself.</summary>
    private static bool dragWidget()
    {
        if (held == null)
        {
            return false;
        }
        Place place = HitTest.placeOf(held);
        Vector2 point = place.fromScreen(Pointer.position);
        if (held.get<Slider>() is { enabled: true } slider)
        {
            slider.drag(point.X, place.size);
            return true;
        }
        if (held.get<ScrollBar>() is { enabled: true } bar)
        {
            // The bar gets the distance from the other edge: 250 on a bar 300 high becomes 50.
            bar.drag(place.size.Y - point.Y, place.size);
            return true;
        }
        // In the frame of the press, press has already passed on the point with the real state of
        // Shift.
        if (held.get<TextInput>() is { enabled: true } input && !Pointer.pressed)
        {
            input.press(point.X, true);
            return true;
        }
        return false;
    }

    private static void release(SceneObject? under)
    {
        SceneObject? target = held;
        bool isClick = target != null && !isDragging && widget(under) == target;
        // Cleared before listeners run; target keeps the widget for the rest of the method.
        held = null;
        // A second click on the same widget does count, so quick repeated clicks all work. A
        // dropped one doesn't renew the stored click.
        if (!isClick || isSecondClick(target!))
        {
            return;
        }
        clicked = (target!, Pointer.position, Application.seconds);
        if (target!.get<RichLabel>() is { } text)
        {
            Place place = HitTest.placeOf(target);
            Vector2 point = place.fromScreen(Pointer.position);
            text.click(new Vector2(point.X, place.size.Y - point.Y), place.size.X);
        }
        activate(target);
    }

    /// <summary>The second half of a double click isn't meant for what the first one has brought under the pointer: another widget, or the table.</summary>
    private static bool isSecondClick(SceneObject? target) => clicked is { } first && first.target != target
        && Application.seconds < first.time + DOUBLE_CLICK_SECONDS
        && Vector2.Distance(Pointer.position, first.position) < DRAG_DISTANCE * Canvas.pixelsPerUnit;

    private static void slide()
    {
        if (MathF.Abs(glide) < SLOWEST_GLIDE || scrolled is not { isActive: true } view)
        {
            glide = 0;
            return;
        }
        view.scrollBy(glide * Application.frameSeconds);
        // The power makes the loss independent of the frame rate: a speed of 1000 is down to 20
        // after one second, whatever the number of frames.
        glide *= MathF.Pow(GLIDE_LEFT_PER_SECOND, Application.frameSeconds);
    }

    private static void turnWheel(SceneObject? under)
    {
        if (above<ScrollView>(under) is not { } view)
        {
            return;
        }
        // Taken only when a scroll view is under the pointer; otherwise the wheel is left
        // untouched.
        float steps = Pointer.takeWheel();
        if (steps != 0)
        {
            glide = 0;
            view.scrollBy(-steps * WHEEL_STEP);
        }
    }

    /// <summary>The object itself or the nearest one above it that reacts to a press.</summary>
    private static SceneObject? widget(SceneObject? under)
    {
        // A picture or label inside a button leads to the button. Disabled components are passed
        // over, and scroll views and images don't count here, although HitTest lets them stop a
        // press.
        for (SceneObject? at = under; at != null; at = at.parent)
        {
            foreach (Component component in at.componentSpan)
            {
                if (component.enabled && component is Button or Toggle or Slider or TextInput or ScrollBar or RichLabel)
                {
                    return at;
                }
            }
        }
        return null;
    }

    private static T? above<T>(SceneObject? under) where T : Component
    {
        for (SceneObject? at = under; at != null; at = at.parent)
        {
            if (at.get<T>() is { } found)
            {
                return found;
            }
        }
        return null;
    }
}
