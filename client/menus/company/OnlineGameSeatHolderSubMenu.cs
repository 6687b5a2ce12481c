/*
 * Shows the places of the remote table and sends the player's wish to sit down through
 * multiplayerUtil. initialize collects the seat objects once; after that the owning menu calls
 * update whenever the table may have changed, and uses its result to tell whether there is a
 * remote table at all. Nothing about the table is stored here: each update reads it afresh from
 * activeGame.
 */
using core;
using engine;

namespace client;

/// <summary>The seats of the remote table that the player is at: who sits there, and where he may sit down himself.</summary>
public class OnlineGameSeatHolderSubMenu(
    ActiveGame activeGame, MultiplayerUtil multiplayerUtil, UserInfoService userInfoService, UserActions userActions)
{
    private SceneObject holder = null!;
    private SceneObject[] seats = [];

    public void initialize(SceneObject menu)
    {
        holder = EngineUtil.findObject(menu, "seat_on_place");
        // The position among the matching children is the place number sent to the server; the
        // rest of the name is not read.
        seats = [.. holder.children.Where(child => child.name.StartsWith("seat_item_"))];
        for (int i = 0; i < seats.Length; i++)
        {
            // A copy for each seat: the handlers would otherwise share i and send its final value.
            int place = i;
            EngineUtil.findObject(seats[i], "seat_button").onClick(() =>
            {
                multiplayerUtil.seatOnPlace(place);
                userActions.userTakenAction("online_seat_on_place");
            });
        }
    }

    public void localize()
    {
        foreach (SceneObject seat in seats)
        {
            seat.setText("seat_button", Loc.t("common.seat"));
        }
    }

    /// <summary>True while there is such a table.</summary>
    public bool update()
    {
        ClientModel? table = multiplayerUtil.isUserInMultiplayerRoom ? activeGame.clientModel : null;
        holder.setActive(table != null);
        for (int place = 0; table != null && place < seats.Length; place++)
        {
            show(table, place);
        }
        return table != null;
    }

    private void show(ClientModel table, int place)
    {
        SceneObject seat = seats[place];
        // Without a status the comparison with null is false, so the seat is hidden.
        seat.setActive(place < table.status?.numPlayers);
        if (!seat.activeSelf)
        {
            return;
        }
        if (table.playerInfo(place) is { } player)
        {
            userInfoService.adjustProfileImage(EngineUtil.findObject(seat, "profile_image"), player.imageId, player.frame);
        }
        // Looked up apart from the player info above: a place can have a picture but no user, and
        // then it still offers the button, with an empty name.
        ClientUser? person = table.userSeatOnPlace(place);
        EngineUtil.findObject(seat, "seat_button").setActive(person == null);
        seat.setText("name", person?.shortName() ?? "");
    }
}
