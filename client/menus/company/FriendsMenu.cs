/*
 * Shows friend requests and friends, lets the player accept the former and join the latter in a
 * room or tournament. Opening or refreshing runs sendStatusMessage, which connects; showConnection
 * then asks the server, and the answer arrives through load. If it doesn't come in time, giveUp
 * restores what was there before. The field request ties these steps together: it holds the number
 * of the open question, which also identifies the spinner, and is -1 when there is none.
 */
using core;
using engine;

namespace client;

/// <summary>Who wants to be a friend, who is one, and where one can meet him now.</summary>
public class FriendsMenu(
    InQueue inQueue, ClientSender sender, UserInfoService userInfoService, UserInfoStorage userInfoStorage, SpinnerManager spinnerManager,
    MultiplayerPublicGamesSubMenu publicGames, TournamentsMenu tournaments, OnlineConnectionManager onlineConnectionManager, ActiveGame activeGame, GameConfig edition)
    : Menu("friends", "friends_menu")
{
    /// <summary>
    /// Handed to connect both for the status question and for accepting a request.
    /// </summary>
    private const int KEEP_CONNECTION_SECONDS = 10;
    private const int LOADING_SECONDS = 5;

    /// <summary>Canvas units: with room for a sentence.</summary>
    private static readonly (int upright, int lying) LOWEST = (560, 440);

    /// <summary>More than anybody can look through; a server may send any number.</summary>
    private const int MOST_ROWS = 100;

    // where one can meet them
    private static readonly Section ROOMS = Section.ofCard("multi");
    private static readonly Section TOURNAMENTS = Section.ofCard("tour");

    /// <summary>
    /// Parents of the rows that addRow creates; clearItems empties all three.
    /// </summary>
    private static readonly string[] LISTS = ["requests_list", "online_friends_list", "offline_friends_list"];

    /// <summary>The last one without an answer.</summary>
    private int request = -1;

    /// <summary>One of the two is there as soon as the server has answered.</summary>
    private bool hasContent => find("friends_title").activeSelf || find("no_friends_section").activeSelf;

    public override void initialize()
    {
        base.initialize();
        onClick("button_home", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        onClick("refresh_button", sendStatusMessage);
        onClick("button_multiplayer", () => open(ROOMS));
        onClick("button_tournaments", () => open(TOURNAMENTS));
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        // Opening starts from nothing, whereas the refresh button keeps the old rows, so that
        // giveUp can show them again.
        clearItems();
        sendStatusMessage();
    }

    protected override void closed()
    {
        // The spinner is stopped by its number, so this comes before the number is forgotten. With
        // -1, a giveUp that still fires finds no match and stays quiet.
        spinnerManager.stop(request);
        request = -1;
    }

    public override void localize()
    {
        setText("title", Loc.t("friends.title"));
        setText("requests_title", Loc.t("friends.friend_requests"));
        setText("friends_title", Loc.t("friends.title"));
        setText("no_connection_text", Loc.t("message.no_connection"));
        setText("no_friends_text", Loc.t("friends.no_friends"));
        setText("button_multiplayer", Loc.t(ROOMS.text));
        setText("button_tournaments", Loc.t(TOURNAMENTS.text));
    }

    public override void update()
    {
        // An empty or hidden list would leave the dialog too low for the message in it, so a fixed
        // height is used until there is an answer to show.
        if (find("friends_list").activeSelf && hasContent)
        {
            fitDialog("friends_surface", mostUpright: 1560, mostLying: 940, below: "ways");
        }
        else
        {
            find("menu_content").area!.height = inUnits(LOWEST);
        }
    }

    public void load(MyFriendsStatusMsg status)
    {
        spinnerManager.stop(request);
        request = -1;
        // Rows of an earlier answer have to go first, or a refresh would show everybody twice.
        clearItems();
        showList(true);
        List<ClientUser> asking = status.requests.requests;
        List<FriendOnlineStatus> friends = status.friends.friends;
        find("requests_title").setActive(asking.Count > 0);
        // Exactly one of this title and the section for no friends is switched on, and hasContent
        // relies on that to know that an answer has come.
        find("friends_title").setActive(friends.Count > 0);
        find("no_friends_section").setActive(friends.Count == 0);
        asking.Take(MOST_ROWS).ToList().ForEach(addRequest);
        friends.Take(MOST_ROWS).ToList().ForEach(addFriend);
        root.getBelow<ScrollView>()!.verticalPosition = 1;
        // Runs last, because the height depends on the titles and rows set above.
        update();
    }

    private void sendStatusMessage()
    {
        // While the connection is being made, neither the list nor the failure text is shown;
        // showConnection switches one of them on.
        find("friends_list").setActive(false);
        find("no_connection_text").setActive(false);
        update();
        onlineConnectionManager.connect(silent: false, KEEP_CONNECTION_SECONDS, () => showConnection(true), () => showConnection(false));
    }

    private void showConnection(bool isConnected)
    {
        showList(isConnected);
        update();
        // The connection may come up after the menu has been closed; then nothing is asked and no
        // spinner starts.
        if (isConnected && isOpen)
        {
            var question = new MyFriendsStatusMsg { clientId = userInfoStorage.uuid, version = edition.version() };
            request = question.uuid;
            sender.sendMessage(question, activeGame.activeServerId);
            // The callback keeps the number of its own question, since the field may hold a newer
            // one by the time it runs.
            spinnerManager.start(request, Loc.t("spinner.loading_friends"), LOADING_SECONDS, () => giveUp(question.uuid));
        }
    }

    /// <summary>The server is there, but silent.</summary>
    private void giveUp(int question)
    {
        // An answer or closing has set the field to -1, and a refresh has put another number
        // there; in these cases the timeout is out of date.
        if (isOpen && question == request)
        {
            inQueue.post(new UiMessage(Loc.t("message.unable_to_connect")));
            // what it said before still stands there
            showList(hasContent);
            update();
        }
    }

    private void showList(bool isShown)
    {
        find("friends_list").setActive(isShown);
        find("no_connection_text").setActive(!isShown);
    }

    /// <summary>Nothing is known until the answer comes.</summary>
    private void clearItems()
    {
        foreach (string list in LISTS)
        {
            find(list).destroyChildren();
        }
        find("requests_title").setActive(false);
        find("friends_title").setActive(false);
        find("no_friends_section").setActive(false);
    }

    private void addRequest(ClientUser user)
    {
        SceneObject row = addRow("menu/friends/friend_request_item", "requests_list", user);
        EngineUtil.findObject(row, "online_mark").setActive(false);
        EngineUtil.findObject(row, "section").setActive(false);
        SceneObject button = EngineUtil.findObject(row, "button_accept");
        // The message is sent from the callback, so a failed connection leaves the button usable
        // for another try.
        button.onClick(() => onlineConnectionManager.connect(silent: false, KEEP_CONNECTION_SECONDS, () =>
        {
            sender.sendMessage(new FriendRequestMsg
            {
                version = edition.version(), clientId1 = user.uuid, clientId2 = userInfoStorage.uuid, action = FriendRequestMsg.ACTION_ACCEPT,
            }, activeGame.activeServerId);
            // A refresh or closing may have removed the row before the connection was there; the
            // acceptance is sent all the same.
            if (!button.isDestroyed)
            {
                button.get<Button>()!.interactable = false;
            }
        }, null));
    }

    private void addFriend(FriendOnlineStatus friend)
    {
        SceneObject row = addRow("menu/friends/friend_item", friend.isOnline ? "online_friends_list" : "offline_friends_list", friend.user);
        // An offline friend is in neither place, whatever section the server still names for him.
        bool isInRoom = friend.isOnline && friend.section == ROOMS.card;
        bool isInTournament = friend.isOnline && friend.section == TOURNAMENTS.card;
        EngineUtil.findObject(row, "online_mark").get<Image>()!.frame = friend.isOnline ? "badge_green" : "badge_red";
        EngineUtil.findObject(row, "section").setActive(isInRoom || isInTournament);
        row.setText("section", Loc.t(isInRoom ? "friends.in_room" : "tournaments.title"));
        SceneObject button = EngineUtil.findObject(row, "join_button");
        row.setText("join_button", Loc.t("common.join"));
        // A gameId of 0 is a valid game, a negative one means there is nothing to join. With
        // gameId 5 a friend in a room can be joined, but one in a tournament also needs a
        // tournamentId of at least 0.
        button.setActive(friend.gameId >= 0 && (isInRoom || (isInTournament && friend.tournamentId >= 0)));
        button.onClick(() =>
        {
            if (isInRoom)
            {
                open(ROOMS, () => publicGames.joinGameIdOnConnect = friend.gameId);
            }
            else
            {
                // The button is hidden unless one of the two places applies, so here it is the
                // tournament.
                open(TOURNAMENTS, () => tournaments.joinFriend(friend));
            }
        });
    }

    private SceneObject addRow(string blueprint, string list, ClientUser user)
    {
        SceneObject row = Resources.blueprint(blueprint);
        row.setParent(find(list), keepWorldPose: false);
        userInfoService.adjustProfileImage(EngineUtil.findObject(row, "profile_image"), user.imageId, user.frame);
        row.setText("name", user.shortName());
        return row;
    }

    private void open(Section section, Action? prepare = null)
    {
        // During a connection attempt the tap is ignored altogether, and prepare doesn't run
        // either, so no game to join is left behind for a later visit.
        if (onlineConnectionManager.status != OnlineConnectionStatus.CONNECTING)
        {
            // Comes before the menu is opened, so that the game to join is already noted by then.
            prepare?.Invoke();
            activeGame.activeSection = section.name;
            inQueue.post(GameMovesProcedureMessage.openMenu(section.menu));
        }
    }
}
