using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>The card of another player, beside his picture: who he is and what one can do to him.</summary>
public class PlayerInfoSubMenu(
    ActiveGame activeGame, UserInfoService userInfoService, ClientSender clientSender, InQueue inQueue, TimedItems timedItems,
    BoosterPayment boosterPayment, CoinsAnimation coinsAnimation, SelectPresentSubMenu selectPresentMenu, FriendsManager friendsManager,
    UserInfoStorage userInfoStorage, GameConfig edition)
{
    private const float CLOSE_SECONDS = 0.2f;

    /// <summary>Canvas units between the card and the edge of the window.</summary>
    private const float MARGIN = 16;

    /// <summary>From the middle of the picture; leaves that and the cards above it free.</summary>
    private const float DISTANCE = 130;

    private readonly TimedItemHandler kickButton = new(inQueue, boosterPayment);
    private SceneObject card = null!;
    private int clickedPlace = -1;

    private bool hasAnimal => activeGame is { seatOnPlace: >= 0 and var own, guiModel: { } table } && table.playerInfos[own].hasAnimal;

    /// <summary>Card or presents are open.</summary>
    public bool isActive => card.activeSelf || selectPresentMenu.isActive;

    public void initialize(SceneObject menu)
    {
        card = EngineUtil.findObject(menu, "player_info");
        selectPresentMenu.initialize(menu);
        kickButton.initialize(find("kick_button"), timedItems.kick());
        kickButton.setAction(kick);
        find("gift_button").onClick(() => openPresents(areDrinks: true));
        find("give_present_button").onClick(() => openPresents(areDrinks: false));
        find("change_computer_player_button").onClick(() =>
            inQueue.post(GameMovesProcedureMessage.openMenu("change_computer_player", place: clickedPlace)));
        find("friend_request_button").onClick(askForFriendship);
    }

    public void localize() => selectPresentMenu.localize();

    /// <summary>For whoever sits there.</summary>
    public void open(int place)
    {
        GuiPlayerInfo seat = activeGame.guiModel!.playerInfos[place];
        if (seat.playerInfo is not { } player)
        {
            return;
        }
        clickedPlace = place;
        userInfoService.adjustProfileImage(find("profile_image"), player.imageId, player.frame);
        card.setText("title", player.name ?? "");
        // who has paid wants to know against whom he plays
        find("rating").setActive(activeGame.isDuel);
        card.setText("rating", Loc.labelled("common.rating", player.rating));
        ClientUser? human = activeGame.clientModel?.userSeatOnPlace(place);
        bool isHuman = human != null;
        find("friend_request_button").setActive(edition.friendsSupported && !activeGame.isOffline
            && human is { uuid.Length: > 0 } && human.uuid != userInfoStorage.uuid && !friendsManager.isFriend(human.uuid));
        find("give_present_button").setActive(isHuman);
        // whoever looks on can't do anything to the players
        Array.ForEach(["kick_button", "gift_button", "give_present_button"],
            button => find(button).get<Button>()!.interactable = activeGame.seatOnPlace >= 0);
        // a challenge is won against those who were there when it began
        find("change_computer_player_button").setActive(!isHuman && activeGame.decidesOnGames);
        kickButton.asksFirst = hasAnimal;
        kickButton.update();
        selectPresentMenu.close();
        Tweens.cancel(card);
        card.setActive(true);
        Vector3 picture = Camera.main!.worldToScreen(seat.playerImage.position);
        moveBeside(Canvas.fromScreen(new Vector2(picture.X, picture.Y)));
    }

    public void close()
    {
        Tweens.cancel(card);
        card.setActive(false);
        selectPresentMenu.close();
    }

    /// <summary>Somebody gave coins.</summary>
    public void showCoinsAnimation(int numCoins, float delay) => coinsAnimation.scheduleAnimation(card, numCoins, delay);

    public bool contains(Vector2 position) => isIn(card, position) || selectPresentMenu.contains(position);

    public static bool isIn(SceneObject panel, Vector2 position) =>
        panel.activeSelf && panel.area!.fromScreen(position) is { X: >= 0, Y: >= 0 } point
        && point.X <= panel.area.width && point.Y <= panel.area.height;

    /// <summary>Beside the player and away from the cards in play, else above him, else below. Always whole inside the window.</summary>
    private void moveBeside(Vector2 touched)
    {
        Vector2 away = card.area!.size / 2 + new Vector2(DISTANCE);
        Vector2 nearest = card.area.size / 2 + new Vector2(MARGIN);
        Vector2 aside = new(touched.X < Canvas.size.X / 2 ? -away.X : away.X, 0);
        Vector2 above = new(0, away.Y);
        Vector2[] places =
            [.. new[] { aside, above, -above }.Select(way => Vector2.Clamp(touched + way, nearest, Canvas.size - nearest))];
        card.area.screenPosition = Canvas.toScreen(places.FirstOrDefault(leavesFree, places[^1]));

        bool leavesFree(Vector2 middle) =>
            Math.Abs(middle.X - touched.X) > away.X - 1 || Math.Abs(middle.Y - touched.Y) > away.Y - 1;
    }

    /// <summary>The pet does it; who has none is shown where to get one.</summary>
    private void kick()
    {
        int own = activeGame.seatOnPlace;
        if (own < 0)
        {
            return;
        }
        if (!hasAnimal)
        {
            inQueue.post(GameMovesProcedureMessage.openMenu("change_animal"));
            return;
        }
        clientSender.sendMessage(new PlayerToPlayerMove
        {
            gameId = activeGame.gameId, action = PlayerToPlayerMove.KICK_ACTION, player1 = own, player2 = clickedPlace,
        }, activeGame.serverId);
        Tweens.delayedCall(CLOSE_SECONDS, close, card);
    }

    private void askForFriendship()
    {
        if (activeGame.clientModel?.userSeatOnPlace(clickedPlace) is { } human)
        {
            clientSender.sendMessage(new FriendRequestMsg
            {
                version = edition.version(), clientId1 = userInfoStorage.uuid, clientId2 = human.uuid, action = FriendRequestMsg.ACTION_REQUEST,
            }, activeGame.serverId);
            inQueue.post(new UiMessage(Loc.t("friends.request_sent")));
            close();
        }
    }

    private void openPresents(bool areDrinks)
    {
        card.setActive(false);
        selectPresentMenu.open(clickedPlace, areDrinks);
    }

    private SceneObject find(string name) => EngineUtil.findObject(card, name);
}
