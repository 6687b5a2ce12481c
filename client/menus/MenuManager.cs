using engine;

namespace client;

/// <summary>Knows every menu by name and shows one at a time.</summary>
public class MenuManager(
    ActiveGame activeGame, AudioManager audioManager, MainThreadExecutor mainThreadExecutor, UiMessages uiMessages,
    OnlineConnectionManager onlineConnectionManager, IEnumerable<Menu> menus)
{
    private const string START = "intro";

    /// <summary>Of menus that listen under another name than their own.</summary>
    private static readonly Dictionary<string, string> KEYS = new()
    {
        ["intro"] = "intro_menu", ["in_game"] = "in_game_menu", ["settings"] = "settings_menu", ["multiplayer"] = "multiplayer_menu",
        ["profile"] = "profile_menu", ["rate"] = "rate_menu", ["terms_of_service"] = "terms_menu",
        ["delete_account"] = "delete_account_menu", ["reward"] = "reward_menu", ["tournaments"] = "tournaments_menu",
        ["friends"] = "friends_menu", ["coins_reward_menu"] = "server_reward", ["quest_finished_menu"] = "quest_finished",
        ["race_finished_menu"] = "race_finished", ["daily_mission_completed_menu"] = "mission_completed",
        ["tutorial"] = "tutorial_menu", ["quick_game_select"] = "quick_game_menu",
    };

    private static readonly Dictionary<string, string> FIXED_TICK_KEYS = new()
    {
        ["intro"] = "preset_box", ["reward"] = "reward_menu", ["tournaments"] = "online_missions_menu", ["quest_list"] = "quest_list_menu",
    };

    private readonly Dictionary<string, Menu> allMenus = menus.ToDictionary(menu => menu.name);
    private readonly Lock requests = new();
    private volatile string requested = "";
    private volatile string primary = START;

    /// <summary>A menu is on the screen. Main thread.</summary>
    public bool isOpen { get; private set; }

    /// <summary>The menu asked for last; it may still be on its way.</summary>
    public string activeMenu => requested;

    /// <summary>The one on which menus like the settings lie.</summary>
    public string primaryMenu => primary;

    /// <summary>The part of the window in which the table behind the menus is seen. Main thread.</summary>
    public SceneObject? view => allMenus.GetValueOrDefault(activeMenu)?.view ?? allMenus.GetValueOrDefault(primaryMenu)?.view;

    /// <summary>Who sees it sits at no table of the program.</summary>
    public static bool isAwayFromTables(string menuName) => menuName == START || Array.Exists(Section.ALL, section => section.menu == menuName);

    public void initialize()
    {
        foreach (Menu menu in allMenus.Values)
        {
            menu.initialize();
            menu.setActive(false);
        }
        localize();
    }

    /// <summary>Has a menu painted that is the next one to open.</summary>
    public void prepare(string menuName) => allMenus[menuName].prepare();

    public void paintAhead() => Resources.paintAhead(allMenus.Values.SelectMany(menu => menu.slowPictures));

    public void registerOrientationChangeListener(UpdateScript updateScript)
    {
        foreach (Menu menu in allMenus.Values)
        {
            updateScript.register(new Listener(
                KEYS.GetValueOrDefault(menu.name, menu.name), menu, FIXED_TICK_KEYS.GetValueOrDefault(menu.name, menu.name)));
        }
    }

    /// <summary>Shows the menu with the next frame. Any thread.</summary>
    public void activate(string menuName) => activate(GameMovesProcedureMessage.openMenu(menuName));

    /// <inheritdoc cref="activate(string)"/>
    /// <param name="request">The menu is opened for what it names.</param>
    public void activate(GameMovesProcedureMessage request)
    {
        string menuName = request.menu;
        // the last one named is also the last one shown, whatever thread it comes from
        lock (requests)
        {
            requested = menuName;
            // at once: who asks for the way back in the same moment must not be led away from a table that opens
            primary = allMenus.TryGetValue(menuName, out Menu? menu) && menu.isPrimary ? menuName : primary;
            mainThreadExecutor.executeUpdate(() => show(request));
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

    private void show(GameMovesProcedureMessage request)
    {
        string menuName = request.menu;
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
        onlineConnectionManager.stopWaiting();
        // the player may have been given a seat since he asked for it
        if (menuName == START && requested == START)
        {
            activeGame.clientModel = null;
            activeGame.guiModel = null;
            activeGame.activeIntro = true;
        }
        menu.setActive(true, request);
        uiMessages.arrange(anew: true);
        MenuView.showWhole();
        if (menu.menuMusic is { } menuMusic)
        {
            audioManager.changeActiveMusicSource(menuMusic);
        }
        lock (requests)
        {
            if (requested == menuName && menu.cover is { } cover)
            {
                activate(cover);
            }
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
