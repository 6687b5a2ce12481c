/*
 * Plays through leaving a table, going to another menu or stopping a game while something is still
 * under way, such as a table opening or a card awaiting its confirmation. The tests post messages
 * as the user interface would, wait for a certain moment, interfere, and then check seat, menu,
 * cards and visible hands. A seat of -1 means that he has none. Where a late answer could still
 * change the result, a test lets many frames pass before it asserts.
 */
using client;
using core;
using crazyeights;
using engine;
using Xunit;

namespace tests;

/// <summary>The player leaves his seat, or the game under way, at the worst moments.</summary>
[Collection("client")]
public class WayHomeTests
{
    private const string GAME = CrazyEightsModelConfig.TYPE;
    /// <summary>
    /// Counted in calls of a waitFor condition, not in milliseconds.
    /// </summary>
    private const int A_WHILE = 500;

    [Fact]
    public void homePressedAsTheTableOpensLeavesHimAtTheTable()
    {
        using var player = new OfflinePlayer(GAME, 2);
        player.waitForPlayable();
        player.post(GameMovesProcedureMessage.exitGame());
        player.waitFor(() => player.table == null && OfflinePlayer.handsBeforeCamera == 0);

        player.post(new SinglePlayerConnectProcedureMessage(GAME, GAME, 3));
        player.waitFor(() => player.get<MenuManager>().activeMenu == "in_game");
        // Comes as soon as "in_game" is the active menu, without waiting for the in-game menu to
        // report itself open; that gap is what the test is about.
        player.get<MenuManager>().activatePrimaryMenu();
        // The id is made of the server's place and the table's id; place 0 is the server inside
        // the program.
        ClientModel model = player.get<ClientGames>().clientModelById(new(0, 0))!;
        player.waitFor(() => model.playerCards(0).size() > 0 && player.get<InGameMenu>().isOpen);

        Assert.Same(model, player.table);
    }

    [Fact]
    public void whoGoesHomeBeforeHeHasHisSeatDoesNotKeepIt()
    {
        using var player = new OfflinePlayer(GAME, 2);
        player.waitForPlayable();
        // The model is kept here because player.table becomes null once he has left.
        ClientModel model = player.table!;

        player.post(new SinglePlayerConnectProcedureMessage(GAME, GAME, 3));
        // Asking for a game with three players first costs him his old seat. Going home at this
        // moment falls between the old seat and the new one.
        player.waitFor(() => model.ownSeatOnPlace() < 0);
        player.post(GameMovesProcedureMessage.exitGame());
        // Without this pause the test would pass before a late seat could arrive.
        wait(player);

        Assert.Equal(-1, model.ownSeatOnPlace());
        Assert.Equal(0, OfflinePlayer.handsBeforeCamera);
    }

    /// <summary>He presses another way of the start screen before the table opens, or as it does, or a link leads him away from it.</summary>
    [Theory]
    [InlineData("asked for")]
    [InlineData("opening")]
    [InlineData("open")]
    public void whoGoesElsewhereKeepsNoSeat(string table)
    {
        using var player = new OfflinePlayer(GAME, 2);
        player.goHome();
        player.post(new SinglePlayerConnectProcedureMessage(GAME, GAME, 3));
        // The parameter switches the two waits: "asked for" passes both at once, "opening" waits
        // only for the active menu, and "open" waits for the in-game menu as well.
        player.waitFor(() => table == "asked for" || player.get<MenuManager>().activeMenu == "in_game");
        player.waitFor(() => table != "open" || player.get<InGameMenu>().isOpen);
        player.post(GameMovesProcedureMessage.openMenu("quest_list"));
        wait(player);

        Assert.Equal("quest_list", player.get<MenuManager>().activeMenu);
        Assert.Equal(-1, player.get<ClientGames>().clientModelById(new(0, 0))!.ownSeatOnPlace());
        Assert.Equal(0, OfflinePlayer.handsBeforeCamera);
    }

    [Fact]
    public void whoGoesElsewhereBeforeHeHasJoinedTheTableGetsNoSeat()
    {
        using var player = new OfflinePlayer(GAME, 2);
        player.goHome();
        // The table is made directly on the server, so the request to join it can be posted before
        // the client has been told of it.
        int table = player.get<ServerComponent>().server().serverGames.createFixedGame(GAME, "new", 2, ServerGameLifecycleParams.LOCAL)!.model.id;
        player.post(new SinglePlayerConnectProcedureMessage(GAME, "new"));
        player.post(GameMovesProcedureMessage.openMenu("quest_list"));
        // The news of the table is sent after he has asked for the quest list, so that joining
        // completes when he is already elsewhere.
        player.get<ServerGameInfos>().checkAndSendRefresh(ClientSender.LOCAL_SERVER);
        // A user id of 0 or more shows that he did join. Without this wait, a missing seat would
        // prove nothing.
        player.waitFor(() => player.get<ClientGames>().clientModelById(new(0, table)) is { ownUserId: >= 0 });
        wait(player);

        Assert.Equal("quest_list", player.get<MenuManager>().activeMenu);
        Assert.Equal(-1, player.get<ClientGames>().clientModelById(new(0, table))!.ownSeatOnPlace());
    }

    /// <summary>Chosen twice in a hurry, taken back at once, and chosen again.</summary>
    [Fact]
    public void aGameChosenAndTakenBackCanBeChosenAgain()
    {
        using var app = new RunningApp(new MemoryStore());
        app.waitFor(() => app.isOpen);
        ActiveGame active = app.get<ActiveGame>()!;
        // Both choices are taken back, and after each the active game must have neither table nor
        // seat. The different numbers of players keep the second round from being a mere repeat of
        // the first.
        foreach (int numPlayers in new[] { 4, 3 })
        {
            choose(app, numPlayers);
            OfflinePlayer.press("quick_game_select_menu", "button_home");
            int frames = 0;
            app.waitFor(() => ++frames > A_WHILE);
            Assert.Equal((-1, -1), (active.localTable, active.seatOnPlace));
        }

        // This choice is not taken back. Its three players must be the ones in force, with nothing
        // left over from the earlier rounds.
        choose(app, 3);
        app.waitFor(() => active.seatOnPlace >= 0 && active.numPlayers == 3 && active.isActiveAndPlaying && app.get<InGameMenu>()!.isOpen);
    }

    private static void choose(RunningApp app, int numPlayers)
    {
        app.get<MenuManager>()!.activate("quick_game_select");
        // The cards of the menu are looked up only after it is open.
        app.waitFor(() => app.get<QuickGameSelectMenu>()!.isOpen);
        SceneObject card = EngineUtil.findObject(OfflinePlayer.menu("quick_game_select_menu"), "q_" + GAME);
        OfflinePlayer.press(card, "players_" + numPlayers);
        // The two clicks follow each other with no frame between them, like a hurried double
        // press; together they must open one game.
        card.get<Button>()!.clicked.invoke();
        card.get<Button>()!.clicked.invoke();
    }

    [Fact]
    public void anUnconfirmedCardGoesBackBeforeHeStandsUp()
    {
        using var player = new OfflinePlayer(GAME, 2);
        player.waitForPlayable();
        ClientModel model = player.table!;
        GuiModel shown = player.get<ActiveGame>().guiModel!;
        // Counted before the card is shown as played, so the number includes the card that has to
        // come back.
        int hand = model.playerCards(model.ownSeatOnPlace()).size();
        // Shows the move on the client as a speculated one, which no server answer confirms here.
        player.showOnly(player.playable[0].hash);

        using var errors = new LoggedErrors();
        player.post(GameMovesProcedureMessage.exitGame());
        player.waitFor(() => model.ownSeatOnPlace() < 0);
        wait(player);

        Assert.Empty(errors.lines);
        Assert.Equal(0, OfflinePlayer.handsBeforeCamera);
        // Seat 0 must hold as many cards as before, all face down. The shown hand is compared as
        // well, since model and GUI keep their own lists.
        Assert.Equal(Enumerable.Repeat(Card.BLANK, hand), model.playerCards(0).cards);
        Assert.Equal(model.playerCards(0).cards, shown.playerCards(0).cards.Select(card => card.hash));
    }

    [Fact]
    public void cardsDealtAsHeWentHomeStayHidden()
    {
        using var player = new OfflinePlayer(GAME, 2);
        player.waitForPlayable();
        ClientModel model = player.table!;
        player.goHome();
        // Puts an open card into the hand after he has left, as if it had been dealt late.
        model.playerCards(0).addFirst("0R1");
        // The answer to standing up is handed in directly; after it the open card must be blank
        // too.
        player.get<ClientGames>().process(new StandUpMove(0) { gameId = model.gameId, status = model.status, asResponse = true }, 0);
        player.waitFor(() => model.playerCards(0).cards.All(card => card == Card.BLANK));
    }

    [Fact]
    public void aGameStoppedUnderAnUnconfirmedCardLosesAndGainsNone()
    {
        using var player = new OfflinePlayer(GAME, 2);
        player.waitForPlayable();
        ClientModel model = player.table!;
        // The full number of cards is taken before the speculated move, as the measure for the
        // end.
        int deck = model.numCards();
        SpeculatedMove own = player.showOnly(player.playable[0].hash);

        using var errors = new LoggedErrors();
        ClientGames games = player.get<ClientGames>();
        games.process(new StopGameMove { gameId = model.gameId, status = model.status }, 0);
        // The refusal of the speculated move arrives after the stop has gathered the cards.
        // Putting the card back into the hand now would leave one card too many, so both the deal
        // box and the total are compared with the deck.
        games.process(new ResultMessage(ResultCode.ERROR, own.moveId) { gameId = model.gameId }, 0);
        player.waitFor(() => model.dealCards().size() == deck);
        wait(player);

        Assert.Equal((deck, false), (model.numCards(), model.speculatedMoves.hasMove()));
        Assert.Empty(errors.lines);
    }

    /// <summary>He goes home and comes back, or changes the number of players.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void aColourThatWasNeverChosenIsForgotten(bool goesHome)
    {
        using var player = new OfflinePlayer(GAME, 2);
        player.waitForPlayable();
        SceneObject colors = EngineUtil.findObject(OfflinePlayer.menu(GAME + "_in_game"), "select_color");
        string wild = CrazyEightsCard.booster(CrazyEightsCard.SUPER_WILD_COLOR_NUMBER).hash;
        // Playing this card opens the choice of colour, which is then left unanswered.
        player.post(GameMovesProcedureMessage.crazyEightsDropCard(wild, "R"));
        player.waitFor(() => colors.activeInHierarchy);

        if (goesHome)
        {
            player.post(GameMovesProcedureMessage.exitGame());
            player.waitFor(() => player.table == null);
            player.post(new SinglePlayerConnectProcedureMessage(GAME, GAME));
        }
        else
        {
            player.post(GameMovesProcedureMessage.numPlayersMessage(3));
        }
        // The choice must be gone once he is seated again and the menu is open, whichever way he
        // took.
        player.waitFor(() => player.table?.ownSeatOnPlace() >= 0 && player.get<InGameMenu>().isOpen && !colors.activeInHierarchy);
        // Checked a second time when a card can be played, since the choice could come back with
        // the new turn.
        player.waitForPlayable();
        Assert.False(colors.activeInHierarchy);

        int before = player.table!.playerCards(0).size();
        // Tries to play on each call until the size of the hand changes, which shows that the
        // unanswered choice does not block the new game.
        player.waitFor(() => player.play() && player.table.playerCards(0).size() != before);
    }

    [Fact]
    public void theScoreStaysAwayWhenHeGoesHomeFromThePodium()
    {
        using var player = new OfflinePlayer(GAME, 2);
        player.waitForPlayable();
        ClientModel model = player.table!;
        // The GUI model is kept, so the podium can be watched without asking the active game
        // again.
        GuiModel shown = player.get<ActiveGame>().guiModel!;
        player.get<ClientGames>().process(new FinishGameMove { gameId = model.gameId, finishSession = true, status = model.status }, 0);
        // He has to leave while the podium is showing, before the score menu would follow.
        player.waitFor(() => shown.podium.root.activeSelf);

        player.post(GameMovesProcedureMessage.exitGame());
        int frames = 0;
        player.waitFor(() =>
        {
            // Asserted on each call instead of once at the end, so a score menu that appears only
            // briefly is caught too.
            Assert.NotEqual("score_menu", player.get<MenuManager>().activeMenu);
            return ++frames > A_WHILE;
        });
    }

    [Fact]
    public void aClockSetBackStopsNothing()
    {
        var time = new ChangedTime();
        using var player = new OfflinePlayer(GAME, 2, timer: time);
        player.waitForPlayable();
        // Sets the clock back by one hour, 3,600,000 milliseconds, with the game already running.
        // Moments noted earlier now lie in the future, and anything waiting for them would stand
        // still for an hour.
        time.change = -3_600_000;

        int before = player.table!.playerCards(0).size();
        player.waitFor(() => player.play() && player.table.playerCards(0).size() != before);
        player.waitForPlayable();
    }

    private class ChangedTime : FrameTime
    {
        public long change { get; set; }
        public override long millis() => base.millis() + change;
    }

    private static void wait(OfflinePlayer player)
    {
        int frames = 0;
        // The condition is used only to count; the pause ends with its 501st call.
        player.waitFor(() => ++frames > A_WHILE);
    }
}
