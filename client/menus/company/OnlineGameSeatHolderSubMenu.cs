using System.Numerics;
using engine;

namespace client;

/// <summary>The remote table that the player is at, from above: who sits there, and where he may sit down himself.</summary>
public class OnlineGameSeatHolderSubMenu(
    ActiveGame activeGame, MultiplayerUtil multiplayerUtil, UserInfoService userInfoService, UserActions userActions)
{
    /// <summary>Of the holder's width, from its middle to that of a seat.</summary>
    private const float RADIUS = 0.36f;

    /// <summary>More than these would touch each other at full size.</summary>
    private const int MOST_LARGE_SEATS = 5;

    private const float SMALL = 0.8f;

    private SceneObject holder = null!;
    private SceneObject[] seats = [];

    public void initialize(SceneObject menu)
    {
        holder = EngineUtil.findObject(menu, "seat_on_place");
        seats = [.. holder.children.Where(child => child.name.StartsWith("seat_item_"))];
        for (int i = 0; i < seats.Length; i++)
        {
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
        (SceneObject seat, int count) = (seats[place], table.status?.numPlayers ?? 0);
        seat.setActive(place < count);
        if (place >= count)
        {
            return;
        }
        // the first seat is the nearest one
        (float sin, float cos) = MathF.SinCos(MathF.Tau * place / count);
        seat.area!.anchoredPosition = new Vector2(-sin, -cos) * holder.area!.width * RADIUS;
        float scale = count > MOST_LARGE_SEATS ? SMALL : 1;
        seat.localScale = new Vector3(scale, scale, 1);
        if (table.playerInfo(place) is { } player)
        {
            userInfoService.adjustProfileImage(EngineUtil.findObject(seat, "profile_image"), player.imageId, player.frame);
        }
        SceneObject button = EngineUtil.findObject(seat, "seat_button");
        button.setActive(table.userSeatOnPlace(place) == null);
    }
}
