/*
 * Puts the start screen together from its parts and keeps them current while it is open.
 * Initializing binds the buttons that lead to other menus and hands the root object to the coins,
 * present box, sign-in and cards. Opening refreshes everything, checks the consent and then greets
 * the player. From there the fixed tick drives the present box's countdown and watches for a new
 * day, while update redraws whatever depends on changing state.
 */
using engine;

namespace client;

/// <summary>The start screen: the ways to play, who plays, and the way to the settings.</summary>
public class IntroMenu(
    InQueue inQueue, MainCamera mainCamera, AudioManager audioManager, UserInfoService userInfoService, UserInfoStorage userInfoStorage,
    CoinStatus coinStatus, PresentBox presentBox, SignInButtons signInButtons, IntroCardsSection introCards, Greeting greeting,
    AdManager adManager, GameConfigs games, OnlineConnectionManager onlineConnectionManager)
    : Menu("intro", "intro"), FixedTickListener
{
    private static readonly (string button, string menu)[] WAYS =
        [("settings_button", "settings"), ("store_button", "store_menu"), ("profile_button", "profile"), ("info_button", "credits_info"),
            ("more_games_button", "more_games_menu"), ("friends_button", "friends")];

    private SoundButton soundButton = null!;

    public override bool isPrimary => true;
    public override bool? menuMusic => true;
    /// <summary>
    /// Asked anew at each read, so the tutorial or the daily coins stop covering this screen once
    /// they are no longer due.
    /// </summary>
    public override string? cover => greeting.menuBefore;

    public override void initialize()
    {
        base.initialize();
        foreach ((string button, string menu) in WAYS)
        {
            onClick(button, () => inQueue.post(GameMovesProcedureMessage.openMenu(menu)));
        }
        soundButton = new SoundButton(find("sound_button"), audioManager);
        find("more_games_button").setActive(games.others.Any());
        foreach ((string game, _) in games.others)
        {
            MenuMarkup.load("menu/game_sign", find("other_games")).get<Image>()!.sprite = Resources.texture($"game_specific/{game}/sticker");
        }
        coinStatus.initialize(root);
        presentBox.initialize(root);
        signInButtons.initialize(root);
        introCards.initialize(root);
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        mainCamera.setForMenu();
        update();
        adManager.checkAndDisplayConsent();
        // Also stores the current day, which watchDay compares on later ticks; without it the
        // first tick would take the day for a new one.
        greeting.greet(root);
    }

    public void fixedTick()
    {
        // Ticks arrive whether or not this menu is showing, and the daily coins must not be opened
        // over another one from here.
        if (isOpen)
        {
            presentBox.refresh();
            greeting.watchDay();
        }
    }

    public override void localize()
    {
        setText("more_games_button", Loc.t("intro.more_games"));
        introCards.localize();
    }

    public override void update()
    {
        soundButton.refresh();
        find("friends_button").setActive(games.mainGameConfig.friendsSupported && onlineConnectionManager.isConfigured);
        signInButtons.refresh();
        presentBox.refresh();
        introCards.update(isPortrait);
        SceneObject profile = find("profile_button");
        userInfoService.adjustOwnImage(profile);
        profile.setText("current_username", userInfoStorage.userName);
    }
}
