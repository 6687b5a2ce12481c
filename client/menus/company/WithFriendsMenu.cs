/*
 * Lets the player set a table for friends or join one by its code, and shows code and seats once
 * he is there. opened asks for the server connection; create and join only send requests. The
 * result comes back through joinedGame, seatsChanged and leftGame, which lead to update. update
 * alone decides between the two sections, from the seats helper and the current table.
 */
using System.Globalization;
using core;
using engine;

namespace client;

/// <summary>A table for invited people: set by the player, or found by the code that a friend has told him.</summary>
public class WithFriendsMenu(
    InQueue inQueue, ClientSender clientSender, SpinnerManager spinnerManager, ActiveGame activeGame, UserPlayedGames userPlayedGames,
    AdManager adManager, MainCamera mainCamera, MultiplayerUtil multiplayerUtil, OnlineGameSeatHolderSubMenu seats, UiMessages uiMessages,
    PlayableGame mainGame) : Menu("with_friends_menu", "with_friends_menu"), TableWatcher
{
    private const int SEATS = 4;
    private const int CREATE_SECONDS = 3;
    private const float CREATE_AGAIN_SECONDS = 3;
    private const float JOIN_AGAIN_SECONDS = 1;
    private const int REGULAR_GAMES = 10;

    private readonly List<(QuickGame game, SceneObject card)> cards = [];

    public override bool? menuMusic => true;
    /// <summary>
    /// Only the section for a table has a view, so there is none while the player is still
    /// choosing.
    /// </summary>
    public override SceneObject? view => find("in_game_section").activeSelf ? find("view") : null;

    public override void initialize()
    {
        base.initialize();
        onClick("button_home", multiplayerUtil.disconnect);
        onClick("button_back", () => inQueue.post(GameMovesProcedureMessage.exitGame()));
        onClick("button_join", join);
        // Enter in the field and the button share join, whose check of the button stops a second
        // request.
        find("code_input").get<TextInput>()!.submitted.add(_ => join());
        onClick("share_button", () => uiMessages.show(share(activeGame.clientModel)));
        foreach (QuickGame game in mainGame.quickGames)
        {
            SceneObject card = MenuMarkup.load(game.isForTeams ? "menu/multiplayer/team_table" : "menu/multiplayer/solo_table", find("create_list"));
            card.name = "button_create_" + game.tableName.ToLowerInvariant();
            card.onClick(() => create(game));
            cards.Add((game, card));
        }
        seats.initialize(root);
    }

    /// <summary>Puts the code where the player can paste it from. Gives the words that tell him.</summary>
    public static string share(ClientModel? table)
    {
        // Without a table the text carries the code 0.
        Clipboard.text = Loc.t("multiplayer_menu.shared_code", table?.code ?? 0);
        return Loc.t("message.code_copied");
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        // Before connecting, so that the right section is visible while the player waits.
        update();
        multiplayerUtil.connect(this, () =>
        {
            // Runs only once there is a connection and if the menu is still open, as connect
            // checks that first.
            if (userPlayedGames.isUserAddictedTo(Purpose.WITH_FRIENDS.name, REGULAR_GAMES))
            {
                adManager.showInterstitial();
            }
        });
    }

    public override void localize()
    {
        find("join_create_section").setText("title", Loc.t("multiplayer_menu.play_with_friends"));
        setText("button_join", Loc.t("common.join"));
        find("code_input").get<TextInput>()!.placeholder = Loc.t("multiplayer_menu.enter_code");
        setText("join_text", Loc.t("multiplayer_menu.join_text"));
        setText("create_text", Loc.t("multiplayer_menu.create_text"));
        foreach ((QuickGame game, SceneObject card) in cards)
        {
            card.setText("text", Loc.t(game.name));
            card.setText("num_players", game.isForTeams ? game.tableText(SEATS) : Loc.t("common.players", game.numPlayersFor(SEATS)));
        }
        find("in_game_section").setText("title", Loc.t("multiplayer_menu.your_table"));
        setText("code_title", Loc.t("multiplayer_menu.tell_code"));
        setText("share_button", Loc.t("common.share"));
        seats.localize();
    }

    public override void update()
    {
        // seats.update has to stand first: it also redraws the seats, and the && would skip it if
        // the other test failed. A table the player has left may still be the current one, hence
        // the second test.
        bool isAtTable = seats.update() && activeGame.clientModel is { userHasLeft: false };
        find("join_create_section").setActive(!isAtTable);
        find("in_game_section").setActive(isAtTable);
        // Table events and openings both end here; the camera is moved only for a menu that is
        // open and without a table.
        if (!isAtTable && isOpen)
        {
            mainCamera.setForMenu();
        }
        setText("code_text", activeGame.clientModel?.code.ToString(CultureInfo.InvariantCulture) ?? "");
    }

    public void joinedGame(ClientModel table)
    {
        // Done even while the menu is closed, so the code is already in the field at the next
        // opening.
        if (table.code > 0)
        {
            // who has set the table has never typed it, and needs it after a break
            find("code_input").get<TextInput>()!.text = table.code.ToString(CultureInfo.InvariantCulture);
        }
        seatsChanged(table);
    }

    public void seatsChanged(ClientModel table)
    {
        // A closed menu needs no redraw, since opened calls update anyway.
        if (isOpen && !table.isOffline)
        {
            update();
        }
    }

    public void leftGame(ClientModel table) => seatsChanged(table);

    private void create(QuickGame game)
    {
        var request = new CreateGameSrvMsg { gameType = game.gameType, numPlayers = game.numPlayersFor(SEATS), additionalInfo = game.additionalInfo };
        clientSender.sendMessage(request, activeGame.activeServerId);
        enableCards(false);
        // The cards come back 3 seconds after the spinner has ended, whether by an answer or by
        // running out of time: without an answer that is about 6 seconds after the click.
        spinnerManager.start(request.uuid, Loc.t("spinner.creating_room"), CREATE_SECONDS,
            () => Tweens.delayedCall(CREATE_AGAIN_SECONDS, () => enableCards(true)));
    }

    /// <summary>
    /// All cards together, so that no second table can be asked for while the first request is
    /// running.
    /// </summary>
    private void enableCards(bool enabled) => cards.ForEach(item => item.card.get<Button>()!.interactable = enabled);

    private void join()
    {
        Button button = find("button_join").get<Button>()!;
        if (!button.interactable)
        {
            return;
        }
        // Spaces around the number and a leading sign are accepted. Empty text, letters or a
        // number too large for an int give the message, and the button stays usable for another
        // try.
        if (!int.TryParse(find("code_input").get<TextInput>()!.text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int code))
        {
            inQueue.post(new UiMessage(Loc.t("message.invalid_code")));
            return;
        }
        // Locked only after the code has been read. It is released 1 second after the attempt has
        // ended, with or without an answer.
        button.interactable = false;
        multiplayerUtil.join(code, () => Tweens.delayedCall(JOIN_AGAIN_SECONDS, () => button.interactable = true));
    }
}
