/*
 * Plays a table of three and acts on the seat after the own one, either by touch at its place on
 * the screen or by handing the client a move as if another player had made it. The constructor
 * waits until the game runs and the picture is at rest, since touches are aimed at projected
 * positions. Because the client answers over several frames, the tests wait for a result, and
 * pause between presses that must not be taken for a double one. Stocks and coins are compared
 * with what they were before.
 */
using System.Numerics;
using client;
using core;
using crazyeights;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>What players do to each other at a table, from the touch of a seat to what it costs.</summary>
[Collection("client")]
public sealed class CompanyTests : IDisposable
{
    /// <summary>Longer than between the presses of a double one; a question is still open then, also when a frame took long.</summary>
    private const double TO_ANSWER_SECONDS = 1;

    private readonly OfflinePlayer player = new(CrazyEightsModelConfig.TYPE, 3);

    public CompanyTests()
    {
        player.waitFor(() => player.table!.status!.isGameActiveAndPlaying());
        // what can be touched is built, and seats and camera have come to rest
        Vector2 before = default;
        // The left side is read before the assignment on the right, so this compares the place in
        // the last frame with the present one and is true once they are equal.
        player.waitFor(() => !Workshop.isBusy && before == (before = pictureOf(other)));
    }

    public void Dispose()
    {
        player.Dispose();
        // The flag is static and would be carried over into the next test.
        PlayerToPlayerMove.userSentCocktail = false;
    }

    private GuiModel table => player.get<ActiveGame>().guiModel!;
    private int own => player.table!.ownSeatOnPlace();
    /// <summary>
    /// The seat after the own one, going round: from 2 it leads to 0.
    /// </summary>
    private int other => (own + 1) % 3;
    private static SceneObject card => menu("player_info");

    [Fact]
    public void aTapOnASeatOpensItsCardAndADragOrTheOwnSeatDoesNot()
    {
        // The drag begins on a seat that would open its card if it were tapped, so only the
        // movement makes the difference.
        act(() => Input.drag(pictureOf(other), pictureOf(own)));
        Assert.False(card.activeSelf);
        act(() => Input.tap(pictureOf(own)));
        Assert.False(card.activeSelf);

        // The cards and the pet of a player stand for the seat just as the picture does.
        foreach (SceneObject thing in new[] { table.playerCards(other).root, table.playerInfos[other].animal!.mesh })
        {
            act(() => Input.tap(onScreen(thing) + new Vector2(0, 5)));
            Assert.True(card.activeSelf, thing.name);
            // A tap in the corner of the screen, beside the card, closes it.
            act(() => Input.tap(new Vector2(1, 1)));
            Assert.False(card.activeSelf);
        }

        act(() => Input.tap(pictureOf(other)));
        Assert.True(card.activeSelf);
        Assert.Equal(player.table!.playerInfo(other)!.name, card.find("title")!.get<Label>()!.text);
        Assert.True(card.find("change_computer_player_button")!.activeSelf);
        Assert.False(card.find("give_present_button")!.activeSelf);

        act(() => Input.tap(new Vector2(1, 1)));
        Assert.False(card.activeSelf);
    }

    [Fact]
    public void aDoubleTapLeavesTheCardOpenAndALaterOneClosesIt()
    {
        act(() => Input.tap(pictureOf(other)));
        // Follows at once, so it belongs to the first tap and must not close what that one has
        // opened.
        act(() => Input.tap(pictureOf(other)));
        Assert.True(card.activeSelf);

        double now = Application.playerSeconds;
        // After more than a second the next tap stands by itself.
        player.waitFor(() => Application.playerSeconds > now + 1);
        act(() => Input.tap(pictureOf(other)));
        Assert.False(card.activeSelf);
    }

    public static readonly TheoryData<Purpose, bool> PURPOSES = new()
    {
        { Purpose.QUICK_GAME, true }, { Purpose.QUEST, false }, { Purpose.DAILY_MISSION, false }, { Purpose.RACE, false },
    };

    [Theory]
    [MemberData(nameof(PURPOSES), DisableDiscoveryEnumeration = true)]
    public void challengesArePlayedAgainstThoseWhoWereThereAtTheBeginning(Purpose purpose, bool isOffered)
    {
        // Set before the card is opened, as the test looks at what the card offers from then on.
        player.table!.purpose = purpose;
        open();
        Assert.Equal(isOffered, card.find("change_computer_player_button")!.activeSelf);
    }

    [Fact]
    public void aDrinkIsTakenFromTheStockThenPaidAndNeverOwed()
    {
        var coins = player.get<CoinManager>();
        TimedItem drink = player.get<TimedItems>().find("cocktail_0")!;
        int before = coins.numCoins();

        give();
        // The stock has to fall to 0 here, so that the next drink can only be had for coins.
        player.waitFor(() => drink.available() == 0 && giftAt(other) != null);
        Assert.Equal(before, coins.numCoins());

        give();
        player.waitFor(() => coins.numCoins() == before - drink.coinsPerItem);

        // Leaves one coin less than the price: with 100 coins and a price of 20 it uses 81 and
        // leaves 19.
        coins.use(coins.numCoins() - drink.coinsPerItem + 1);
        give();
        // Instead of a debt the store opens, and the coins stay as they are.
        player.waitFor(() => menu("store_menu").activeSelf);
        Assert.Equal(drink.coinsPerItem - 1, coins.numCoins());

        void give()
        {
            // Keeps this press apart from the one of the drink before.
            pause();
            open();
            press(card, "gift_button");
            // The first gift in the list is taken to be cocktail_0, whose stock and picture the
            // test watches.
            menu("select_present").find("gifts")!.children[0].get<Button>()!.clicked.invoke();
        }
    }

    [Fact]
    public void onlyAPetCanKickAndADoublePressKicksOnce()
    {
        TimedItem kick = player.get<TimedItems>().kick();
        int stock = kick.available();
        open();
        press(card, "kick_button");
        // Without a pet the button leads to the choice of one, and no kick is used up.
        player.waitFor(() => menu("change_animal_menu").activeSelf);
        Assert.Equal(stock, kick.available());

        player.get<MenuManager>().activate("in_game");
        player.table!.ownUser()!.animal = "Lion";
        // The user's data and the figure at the seat are separate, so both have to get the pet.
        table.playerInfos[own].changeAnimal("Lion");
        pause();
        open();
        press(card, "kick_button");
        // Long enough for the next press to count as a new one, short enough for the question to
        // be still open. Until it is answered, the kick is not taken from the stock.
        pause(TO_ANSWER_SECONDS);
        Assert.Equal(stock, kick.available());
        press(card, "kick_button");
        // The press before has already answered the question; this one must not cost a second
        // kick.
        press(card, "kick_button");
        player.waitFor(() => kick.available() < stock);
        // Gives a second kick the time to show up in the stock before it is counted.
        pause();
        Assert.Equal(stock - 1, kick.available());
    }

    [Fact]
    public void wordsLeaveTheChatOpenAndAFaceIsPaidWhenItIsShown()
    {
        TimedItem face = player.get<TimedItems>().find("emoji_5")!;
        int stock = face.available();
        SceneObject chat = menu("chat_menu");
        player.open("chat_menu");

        // The bracket is there to be replaced: the message is expected with a round one.
        chat.find("input")!.get<TextInput>()!.text = "lost [again";
        press(chat, "button_send");
        player.waitFor(() => menu("ui_messages").children.Any(
            message => message.getBelow<Label>()!.text == $"{Loc.t("chat.you")} lost (again"));
        Assert.True(chat.activeSelf);
        Assert.Equal("", chat.find("input")!.get<TextInput>()!.text);

        press(chat, "emoji_5");
        player.waitFor(() => face.available() == stock - 1 && !chat.activeSelf);
    }

    [Fact]
    public void whoIsHiddenByAMenuOrThePodiumIsHeardAllTheSame()
    {
        string name = player.table!.playerInfo(other)!.name!;
        player.open("chat_menu");
        // Here the chat menu covers the table, further down the podium does; in both cases the
        // words have to appear among the messages, with the name before them.
        tell(new ChatMove { place = other, msgCode = 0 });
        player.waitFor(() => isTold("chat.hello"));

        player.open("in_game");
        table.displayPodium(true);
        tell(new ChatMove { place = other, msgCode = 6 });
        player.waitFor(() => isTold("chat.good_game"));

        bool isTold(string phrase) => menu("ui_messages").children.Any(
            message => message.activeSelf && message.getBelow<Label>()!.text == $"{name}: {Loc.t(phrase)}");
    }

    [Fact]
    public void whatCannotBeShownIsPassedOver()
    {
        var log = new LogLines();
        core.Logger.sink = log;
        // Each of these moves has one thing that does not exist at this table: a user, a phrase, a
        // place, a present, or no present at all.
        tell(new ChatMove { userId = 999, msgCode = 1 });
        tell(new ChatMove { place = other, msgCode = 57 });
        tell(new ChatMove { place = other, msgCode = 100 + 57 });
        tell(new ChatMove { place = 99, textMessage = "Hi" });
        tell(new PlayerToPlayerMove { action = PlayerToPlayerMove.KICK_ACTION, player1 = other, player2 = 99 });
        tell(new PlayerToPlayerMove { action = PlayerToPlayerMove.GIFT_ACTION, player1 = other, player2 = own, present = "../lion" });
        tell(new PlayerToPlayerMove { action = PlayerToPlayerMove.GIVE_PRESENT_ACTION, player1 = other, player2 = own });

        // A move that can be shown comes last; when its bubble appears, the client has outlived
        // the ones before.
        tell(new ChatMove { place = other, msgCode = 0 });
        SpeechBubble bubble = table.playerInfos[other].root.getBelow<SpeechBubble>()!;
        player.waitFor(() => bubble.text == Loc.t("chat.hello"));
        core.Logger.sink = null;
        Assert.DoesNotContain(log.lines, line => line.Contains("Exception"));
    }

    [Fact]
    public void aPresentIsGrantedOnceAndCoinsWhenTheyAreUnpacked()
    {
        var items = player.get<TimedItems>();
        var coins = player.get<CoinManager>();
        (int shields, int before) = (items.shield().available(), coins.numCoins());

        foreach (string present in new[] { "shield", "coins_50" })
        {
            tell(new PlayerToPlayerMove { action = PlayerToPlayerMove.GIVE_PRESENT_ACTION, player1 = other, player2 = own, present = present });
        }
        player.waitFor(() => items.shield().available() == shields + 1);
        // When the shield has arrived the coins must not be there yet; they follow later, and the
        // sum shows that they are added once.
        Assert.Equal(before, coins.numCoins());
        player.waitFor(() => coins.numCoins() == before + 50);
    }

    [Fact]
    public void coinsFromOthersAreKeptWhenTheProgramEndsBeforeTheyAreUnpacked()
    {
        var coins = player.get<CoinManager>();
        int before = coins.numCoins();
        tell(new PlayerToPlayerMove { action = PlayerToPlayerMove.GIVE_PRESENT_ACTION, player1 = other, player2 = own, present = "coins_10" });
        int frames = 0;
        // Counts its own calls, so some frames pass in which the present arrives but is not yet
        // unpacked.
        player.waitFor(() => ++frames > 10);
        Application.quitting.invoke();
        // There is no waiting after quitting: the coins have to be added while its handlers run.
        Assert.Equal(before + 10, coins.numCoins());
    }

    private Vector2 pictureOf(int seat) => onScreen(table.playerInfos[seat].root.find("player_image")!);

    private static Vector2 onScreen(SceneObject thing)
    {
        Vector3 seen = Camera.main!.worldToScreen(thing.position);
        return new Vector2(seen.X, seen.Y);
    }

    /// <summary>
    /// Opens the card directly, for tests that are not about touch.
    /// </summary>
    private void open() => player.get<InGameMenu>().playerInfoMenu.open(other);

    private SceneObject? giftAt(int seat) => table.playerInfos[seat].root.find("cocktail_0");

    /// <summary>
    /// Input is played over several frames; looking at the result before it has ended would be too
    /// early.
    /// </summary>
    private void act(Action input)
    {
        input();
        player.waitFor(() => !Input.isPlaying);
    }

    /// <summary>Longer than between the presses of a double one, and than an answer takes.</summary>
    private void pause(double seconds = 3)
    {
        double now = Application.seconds;
        player.waitFor(() => Application.seconds > now + seconds);
    }

    /// <summary>
    /// Puts in the number of the running game, so that the client takes the move as one for this
    /// table.
    /// </summary>
    private void tell(Move move)
    {
        move.gameId = player.table!.gameId;
        player.get<ClientGames>().process(move, 0);
    }
}
