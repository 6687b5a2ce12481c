using engine;

namespace client;

/// <summary>The start screen: the ways to play, who plays, and the way to the settings.</summary>
public class IntroMenu(
    InQueue inQueue, MainCamera mainCamera, AudioManager audioManager, UserInfoService userInfoService, UserInfoStorage userInfoStorage,
    CoinStatus coinStatus, PresentBox presentBox, SignInButtons signInButtons, Greeting greeting, AdManager adManager, ClientGame mainGame, GameConfigs games)
    : Menu("intro", "intro"), FixedTickListener, ApplicationFocusListener
{
    private static readonly (string button, string menu)[] WAYS =
        [("settings_button", "settings"), ("store_button", "store_menu"), ("profile_button", "profile"), ("info_button", "credits_info"),
            ("more_games_button", "more_games_menu")];

    private SoundButton soundButton = null!;

    public override bool isPrimary => true;
    public override bool? menuMusic => true;

    public override void initialize()
    {
        base.initialize();
        foreach ((string button, string menu) in WAYS)
        {
            onClick(button, () => inQueue.post(GameMovesProcedureMessage.openMenu(menu)));
        }
        for (int i = 0; i < mainGame.quickGames.Length; i++)
        {
            int game = i;
            SceneObject card = Resources.blueprint("menu/intro/" + mainGame.quickGames[i].gameType);
            card.name = "q_" + mainGame.quickGames[i].gameType;
            card.setParent(find("cards"), keepWorldPose: false);
            onClick("q_" + mainGame.quickGames[i].gameType, () => start(game));
        }
        soundButton = new SoundButton(find("sound_button"), audioManager);
        find("more_games_button").setActive(games.others.Any());
        coinStatus.initialize(root);
        presentBox.initialize(root);
        signInButtons.initialize(root);
    }

    private void start(int game)
    {
        QuickGame chosen = mainGame.quickGames[game];
        inQueue.post(chosen.numPlayers.Length > 1 ? GameMovesProcedureMessage.openMenu("quick_game_select", game)
            : new SinglePlayerConnectProcedureMessage(chosen.gameType, chosen.tableName));
    }

    protected override void opened(int place)
    {
        mainCamera.setForMenu();
        update();
        adManager.checkAndDisplayConsent();
        greeting.greet(root);
    }

    /// <summary>The program may have stayed open over night.</summary>
    public void applicationFocusChange(bool focus)
    {
        if (focus && isOpen)
        {
            greeting.offerDailyCoins();
        }
    }

    public void fixedTick()
    {
        if (isOpen)
        {
            presentBox.refresh();
        }
    }

    public override void localize()
    {
        setText("more_games_button", Loc.t("intro.more_games"));
        foreach (QuickGame game in mainGame.quickGames)
        {
            SceneObject card = find("q_" + game.gameType);
            card.setText("text", Loc.t(game.name));
            card.setText("num_players", $"{game.numPlayers[0]} - {game.numPlayers[^1]} {Loc.t("common.players")}");
        }
    }

    public override void update()
    {
        soundButton.refresh();
        signInButtons.refresh();
        SceneObject profile = find("profile_button");
        userInfoService.adjustOwnImage(profile);
        profile.setText("current_username", userInfoStorage.userName);
    }
}
