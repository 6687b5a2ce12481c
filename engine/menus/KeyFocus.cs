/*
 * Moves the focus of the menus by keys and hands other keys to the focused widget. Each call
 * follows one branch: Tab, else Escape, else what the widget itself understands. The focus is kept
 * by MenuInput, so changes go through MenuInput.focus. Tab and Escape both gather candidates in
 * tree order and then ask HitTest which of them can be reached.
 */
namespace engine;

/// <summary>Menus without a mouse: Tab goes to the next widget, Enter presses it, Escape leaves the menu.</summary>
internal static class KeyFocus
{
    private const float SLIDER_STEP = 0.05f;

    public static void handle()
    {
        // A widget that was hidden since the last call would otherwise go on receiving keys.
        if (MenuInput.focused is { } lost && !lost.activeInHierarchy)
        {
            MenuInput.focus(null, false);
        }
        if (Keys.pressed(Key.TAB))
        {
            goOn(Keys.isDown(Key.SHIFT) ? -1 : 1);
        }
        else if (Keys.pressed(Key.ESCAPE))
        {
            leave();
        }
        else if (MenuInput.focused is { } focused)
        {
            use(focused);
        }
    }

    private static void use(SceneObject focused)
    {
        // The text field is asked first, so that Enter and Space reach it as keys and activate
        // nothing.
        if (focused.get<TextInput>() is { } input)
        {
            input.readKeys();
            // what is written into a field must not move the camera as well
            Keys.read(new InputFrame(Pointer.position));
        }
        else if (focused.get<Slider>() is { } slider)
        {
            slider.step(((Keys.pressed(Key.RIGHT) ? 1 : 0) - (Keys.pressed(Key.LEFT) ? 1 : 0)) * SLIDER_STEP);
        }
        else if (Keys.pressed(Key.ENTER) || Keys.pressed(Key.SPACE))
        {
            MenuInput.activate(focused);
        }
    }

    private static void leave()
    {
        // In a text field, Escape only ends the writing; it takes another press to use an exit.
        if (MenuInput.focused?.get<TextInput>() != null)
        {
            MenuInput.focus(null, false);
            return;
        }
        List<SceneObject> exits = all(node => node.get<Button>() is { answersEscape: true, interactable: true, enabled: true });
        if (exits.FindLast(HitTest.isReachable) is { } exit)
        {
            MenuInput.activate(exit);
        }
    }

    private static void goOn(int direction)
    {
        List<SceneObject> widgets = all(canHaveFocus);
        int at = MenuInput.focused == null ? -1 : widgets.IndexOf(MenuInput.focused);
        // Without a focus, Tab begins at the first widget and Shift+Tab at the last: of 5 widgets,
        // (-1 + 1 + 10) % 5 is 0 and (5 - 1 + 10) % 5 is 4. Adding the count twice keeps the sum
        // from going negative on the way back.
        int start = at < 0 && direction < 0 ? widgets.Count : at;
        for (int step = 1; step <= widgets.Count; step++)
        {
            SceneObject next = widgets[(start + direction * step + widgets.Count * 2) % widgets.Count];
            if (HitTest.isReachable(next))
            {
                MenuInput.focus(next, true);
                return;
            }
        }
    }

    public static bool canHaveFocus(SceneObject node) =>
        node.get<Button>() is { enabled: true, interactable: true } || node.get<Toggle>() is { enabled: true, interactable: true }
        || node.get<Slider>() is { enabled: true } || node.get<TextInput>() is { enabled: true };

    private static List<SceneObject> all(Predicate<SceneObject> wanted)
    {
        List<SceneObject> found = [];
        foreach (SceneObject root in Scene.roots)
        {
            collect(root, wanted, found);
        }
        return found;
    }

    private static void collect(SceneObject node, Predicate<SceneObject> wanted, List<SceneObject> found)
    {
        // As in HitTest.findBelow, a hidden object or one without an area takes its whole subtree
        // out.
        if (!node.activeSelf || node.area == null)
        {
            return;
        }
        if (wanted(node))
        {
            found.Add(node);
        }
        foreach (SceneObject child in node.children)
        {
            collect(child, wanted, found);
        }
    }
}
