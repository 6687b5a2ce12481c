/*
 * Plays Spades offline through its menus and checks what the player gets to see. Tests press
 * buttons by menu and name, wait until the client model or the menu has followed, and then read
 * visibility, labels and sizes through the helpers at the end. Where a test needs the dealt game,
 * start comes first, as it waits for the bid menu. Some tests send messages or change the model
 * directly to reach a state that would take long to play.
 */
using client;
using core;
using engine;
using spades;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>What the player can do at a table of Spades with the mouse alone.</summary>
[Collection("scene")]
public sealed class SpadesMenusTests : IDisposable
{
    private readonly LoggedErrors errors = new();
    private readonly OfflinePlayer player = new(SpadesModelConfig.TYPE, SpadesModelConfig.SEATS, games: app.Games.configs("spades"));

    /// <summary>
    /// Asked of the player at each use, so a test that needs the same model after leaving the table
    /// must keep it in a local.
    /// </summary>
    private SpadesClientModel table => (SpadesClientModel)player.table!;

    public void Dispose()
    {
        // The player was created last and goes first, while the error log is still in place.
        player.Dispose();
        errors.Dispose();
    }

    [Fact]
    public void whoHasSeenHisCardsCannotBidBlind()
    {
        start();
        Assert.True(isShown("blind_nil"));
        press("spades_bid", "see_cards_button");
        Assert.False(isShown("blind_nil"));
        press("spades_bid", "bid_3");
        // The bid reaches the model through the game, not with the click, so this has to wait.
        player.waitFor(() => table.lastRound.bids[table.ownSeatOnPlace()] == 3);
        Assert.False(isShown("spades_bid"));
        Assert.Empty(errors.lines);
    }

    [Fact]
    public void whoForbidsBlindBidsSeesHisCardsAndCannotTakeItBack()
    {
        start();
        allowBlind(false);
        Assert.True(player.get<ActiveGame>().guiModel!.checkIntegrity());
        allowBlind(true);
        // Redrawing the menu gives the blind offer a chance to come back, which the next line
        // rules out.
        player.get<InGameMenu>().update();
        player.waitFor(() => isShown("bid") && !isShown("blind_nil"));
        Assert.Empty(errors.lines);

        void allowBlind(bool isAllowed)
        {
            player.get<ClientSender>().sendMessage(
                new ModifyGameMove { gameId = table.gameId, settings = new SpadesSettings { blindNilEnabled = isAllowed } }, table.serverId);
            var shown = (SpadesGuiModel)player.get<ActiveGame>().guiModel!;
            // Forbidding blind bids turns the cards face up, and they must count as seen after
            // both calls: allowing blind bids again cannot undo it.
            player.waitFor(() => table.settings is SpadesSettings rules && rules.blindNilEnabled == isAllowed && shown.userHasSeenOwnCards);
        }
    }

    [Fact]
    public void whoMustBidSeesAtOnceHowPointsAreCountedNow()
    {
        start();
        Assert.True(isShown("bags_note"));
        player.get<ClientSender>().sendMessage(
            new ModifyGameMove { gameId = table.gameId, settings = new SpadesSettings { penalizeBags = false, pointsToWin = 200 } }, table.serverId);
        // Note and goal are awaited together, since one message changes both settings while the
        // bid menu is open.
        player.waitFor(() => !isShown("bags_note") && table.status!.result.pointsToWin == 200);
    }

    [Fact]
    public void cardsDealtToWhoHasJustLeftAreShownAsTheyAreKnown()
    {
        ClientModel left = table;
        int seat = left.ownSeatOnPlace();
        GuiModel shown = player.get<ActiveGame>().guiModel!;
        ClientGames games = player.get<ClientGames>();
        // Handed straight to the client as if the server had answered, so that the deal below
        // arrives after the player has already stood up.
        games.process(new StandUpMove(seat) { gameId = left.gameId, asResponse = true }, left.serverId);
        // sent before the server heard of it
        games.process(new DealCardsMove(new() { [seat] = ["S1", "H7"] }) { gameId = left.gameId }, left.serverId);
        // The cards must reach the model that was on show, and its picture must still agree with
        // it.
        player.waitFor(() => shown.playerCards(seat).cards.Count > 0 && shown.checkIntegrity());
    }

    [Fact]
    public void theSuperAceTakesTheTrickAndTheTrickCanBeSeenAgain()
    {
        start();
        press("spades_bid", "blind_nil_button");
        player.waitFor(() => player.playable.Count > 0 && isShown("super_ace_button"));
        Assert.False(isShown("last_hand_icon"));
        press("right_panel", "super_ace_button");
        int own = table.ownSeatOnPlace();
        // Once the super ace is chosen the whole hand becomes playable; taking a card before that
        // could catch the older, shorter list.
        player.waitFor(() => player.playable.Count == table.playerCards(own).size());
        string card = player.playable[0].hash;
        player.post(GameMovesProcedureMessage.dropCard(card));
        player.waitFor(() => table.lastRound.takes[own] == 1 && isShown("last_hand_icon"));
        // One trick taken against a blind nil, which is written as 00 where a plain number would
        // be the bid.
        Assert.Equal("1 / 00", text("current_bid"));

        press("left_panel", "last_hand_icon");
        player.waitFor(() => isShown("left_menu"));
        Assert.True(isShown("winner", "c_0"));
        Assert.Equal("A+", text("super_card", "c_0"));

        int coins = player.get<CoinManager>().numCoins();
        press("left_menu", "button_remaining");
        Assert.True(isShown("remaining_cards"));
        // Looking at the remaining cards costs 7 coins, so the balance is read just before the
        // press.
        Assert.Equal(coins - 7, player.get<CoinManager>().numCoins());
        press("left_menu", "close_button");
        Assert.False(isShown("left_menu"));
        Assert.True(isShown("last_hand_icon"));
        Assert.Empty(errors.lines);
    }

    [Fact]
    public void theSheetAddsUpAPairAndLeafsThroughTheDeals()
    {
        start();
        // Seats 0 and 2 are a pair: 4 bid and 5 taken by one, a blind nil kept by the other. The
        // sheet therefore shows 5 / 4 for the team, with the bonus of 200.
        var first = new SpadesRoundResult { roundNum = 1 };
        (first.bids[0], first.bids[2], first.takes[0], first.takes[2], first.bonus[2]) = (4, SpadesModel.BLIND_NIL, 5, 0, 200);
        var second = new SpadesRoundResult { roundNum = 2 };
        var running = new SpadesRoundResult { roundNum = 3 };
        // The third round has no bids yet and does not count as a finished deal, so the sheet ends
        // with 2.
        Array.Fill(running.bids, SpadesModel.NOT_BIDDED);
        table.rounds = [first, second, running];
        player.open("score_menu");
        Assert.EndsWith(" 2", text("rounds"));
        // The sheet opens at the latest finished deal, so there is nothing to leaf forward to; one
        // step back reaches the first, where the other button goes dead.
        Assert.False(button("next_button").interactable);

        press("last_game", "prev_button");
        Assert.Equal("0 / 00", labels(EngineUtil.findObject(menu("last_game"), "player_2")).First().text);
        Assert.Equal("5 / 4", text("team_0", "bids_wins"));
        Assert.Equal("200", text("team_0", "bonus"));
        Assert.False(button("prev_button").interactable);
    }

    [Fact]
    public void aPillarHasRoomForItsNumberHoweverManyPointsAreMissing()
    {
        start();
        // Nothing below zero shrinks the pillar under 75, and 250 points give 112, about half way
        // from 75 to 150.
        float[] heights = [.. new[] { -600, 0, 250, 600 }.Select(height)];
        Assert.Equal([75, 75, 112, 150], heights);

        float height(int points)
        {
            // Going back to the game first makes the score menu open anew and draw the changed
            // points.
            player.open("in_game");
            table.status!.result.totalPoints[0] = points;
            player.open("score_menu");
            return EngineUtil.findObject(menu("overall"), "team_score_0").area!.height;
        }
    }

    /// <summary>The first game begins by itself.</summary>
    private void start() => player.waitFor(() => isShown("spades_bid"));

    private static Button button(string name) => EngineUtil.findObject(menu("last_game"), name).get<Button>()!;

    /// <summary>
    /// An object is visible only if it and all its parents are active. The climb runs out at null
    /// when they are, and stops at the first inactive one otherwise.
    /// </summary>
    private static bool isShown(string name, string holder = "in_game_menu")
    {
        SceneObject? found = EngineUtil.findObject(menu(holder), name);
        while (found is { activeSelf: true })
        {
            found = found.parent;
        }
        return found == null;
    }

    private static string text(string name, string holder = "")
    {
        SceneObject found = holder.Length == 0 ? menu(name) : EngineUtil.findObject(menu(holder), name);
        return labels(found).First().text;
    }

    /// <summary>
    /// Goes down depth first and does not look below an object that has a label itself, so First
    /// gives the topmost label of the earliest branch.
    /// </summary>
    private static IEnumerable<Label> labels(SceneObject of) => of.get<Label>() is { } label ? [label] : of.children.SelectMany(labels);
}
