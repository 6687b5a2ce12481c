using engine;

namespace client;

/// <summary>Knows every menu by name and shows one at a time.</summary>
public class MenuManager(
    ActiveGame activeGame, AudioManager audioManager, MainThreadExecutor mainThreadExecutor, IEnumerable<Menu> menus)
{
    private const string START = "intro";

    private readonly Dictionary<string, Menu> allMenus = menus.ToDictionary(menu => menu.name);
    private readonly Lock requests = new();
    private volatile string requested = "";
    private volatile string primary = START;
    private bool isOpen;

    /// <summary>The menu asked for last; it may still be on its way.</summary>
    public string activeMenu => requested;

    public void initialize()
    {
        foreach (Menu menu in allMenus.Values)
        {
            menu.initialize();
            menu.setActive(false);
        }
        localize();
    }

    public void registerOrientationChangeListener(UpdateScript updateScript)
    {
        foreach (Menu menu in allMenus.Values)
        {
            updateScript.registerOrientationChangeListener(menu.name, menu);
            if (menu is FixedTickListener ticking)
            {
                updateScript.registerFixedTickListener(menu.name, ticking);
            }
            if (menu is ApplicationFocusListener watching)
            {
                updateScript.registerApplicationFocusListener(menu.name, watching);
            }
        }
    }

    /// <summary>Shows the menu with the next frame. Any thread.</summary>
    public void activate(string menuName, int place = 0)
    {
        // the last one named is also the last one shown, whatever thread it comes from
        lock (requests)
        {
            requested = menuName;
            // at once: who asks for the way back in the same moment must not be led away from a table that opens
            primary = allMenus.TryGetValue(menuName, out Menu? menu) && menu.isPrimary ? menuName : primary;
            mainThreadExecutor.executeUpdate(() => show(menuName, place));
        }
    }

    public void activatePrimaryMenu()
    {
        lock (requests)
        {
            activate(primary);
        }
    }

    /// <summary>Texts that depend on the table or the player come with the update.</summary>
    public void localize()
    {
        forAll(menu => menu.localize());
        update();
    }

    public void update() => forAll(menu =>
    {
        if (menu.isOpen)
        {
            menu.update();
        }
    });

    private void show(string menuName, int place)
    {
        if (!allMenus.TryGetValue(menuName, out Menu? menu))
        {
            // what is on the screen stays there, so that the player is never left without a way on
            Log.warning($"there is no menu '{menuName}'");
            if (!isOpen)
            {
                activate(START);
            }
            return;
        }
        isOpen = true;
        forAll(other => other.setActive(false));
        // the player may have been given a seat since he asked for it
        if (menuName == START && requested == START)
        {
            activeGame.clientModel = null;
            activeGame.guiModel = null;
            activeGame.activeSection = menuName;
        }
        menu.setActive(true, place);
        if (menu.menuMusic is { } menuMusic)
        {
            audioManager.changeActiveMusicSource(menuMusic);
        }
    }

    private void forAll(Action<Menu> action)
    {
        foreach (Menu menu in allMenus.Values)
        {
            action(menu);
        }
    }
}
