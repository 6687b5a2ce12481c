/*
 * Runs the lobby of the public rooms by joining two parts: the player's own seats and the list of
 * the other rooms. Opening it connects if necessary and then load asks for the rooms, while table
 * events from TableWatcher refresh the view as long as the menu is open. showRoom takes from
 * seats.update whether the player is in a room and sets the title and the hint to match.
 */
using engine;

namespace client;

/// <summary>The lobby of the public rooms: the one the player is in, and the others.</summary>
public class MultiplayerMenu(
    MultiplayerPublicGamesSubMenu rooms, OnlineGameSeatHolderSubMenu seats, MultiplayerUtil multiplayerUtil, MainCamera mainCamera,
    ServerGameInfos serverGameInfos, ActiveGame activeGame, SpinnerManager spinnerManager)
    : Menu("multiplayer", "multiplayer_menu"), TableWatcher
{
    private const int LOADING_SECONDS = 2;

    /// <summary>No message has such a number.</summary>
    private const int LOADING_SPINNER = -3;

    /// <summary>
    /// Number under which the spinner was last started, kept so that closed can stop the same one.
    /// </summary>
    private int loading = LOADING_SPINNER;

    public override bool? menuMusic => true;
    public override SceneObject? view => find("view");

    public override void initialize()
    {
        base.initialize();
        onClick("button_home", multiplayerUtil.disconnect);
        rooms.initialize(root);
        seats.initialize(root);
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        update();
        // A player already in a room stays connected as he is, unless his last table was an
        // offline one that he has left.
        if (!multiplayerUtil.isUserInMultiplayerRoom || activeGame.clientModel is { isPlayedOnline: false, userHasLeft: true })
        {
            multiplayerUtil.connect(this, load);
        }
    }

    protected override void closed() => spinnerManager.stop(loading);

    public override void localize()
    {
        setText("title", Loc.t("multiplayer_menu.title"));
        setText("rooms_title", Loc.t("multiplayer_menu.open_rooms"));
        rooms.localize();
        seats.localize();
        showRoom();
    }

    public override void update()
    {
        showRoom();
        rooms.updateGames();
    }

    public void joinedGame(ClientModel table) => seatsChanged(table);

    public void seatsChanged(ClientModel table)
    {
        if (isOpen && !table.isOffline)
        {
            update();
        }
    }

    public void leftGame(ClientModel table)
    {
        if (isOpen && !table.isOffline)
        {
            // Tried before the update, so that the view is drawn after the attempt to get back
            // into the room.
            multiplayerUtil.rejoinPublicOnlineGameIfNotJoined(table.gameId);
            update();
        }
    }

    private void load()
    {
        rooms.initialConnect = true;
        // A request number such as 17 also names the spinner; a negative result falls back to
        // LOADING_SPINNER.
        int request = serverGameInfos.checkAndSendRefresh(activeGame.activeServerId);
        // a server that doesn't know the player yet is asked as soon as it does
        loading = request >= 0 ? request : LOADING_SPINNER;
        spinnerManager.start(loading, Loc.t("spinner.loading_rooms"), LOADING_SECONDS);
    }

    private void showRoom()
    {
        bool isInRoom = seats.update();
        find("no_room").setActive(!isInRoom);
        // localize and update can also run while the menu is closed, and then the camera must stay
        // where it is.
        if (!isInRoom && isOpen)
        {
            mainCamera.setForMenu();
        }
        setText("room_title", isInRoom ? Loc.t("multiplayer_menu.your_room", $"# {activeGame.gameId}") : Loc.t("multiplayer_menu.choose_room"));
    }
}
