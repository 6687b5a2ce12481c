/*
 * Plays the card puzzle through a running program, with its menus, clock and storage. A test calls
 * start, then play to open a level; after that, take and press act as the player would and waitFor
 * lets the program run until the effect is seen. The next right card comes from ZorvaneSolver, fed
 * either from the client's table or from a ZorvaneState that the test keeps in step itself. Some
 * tests hand messages straight to the client to play the server's part. The store outlives a
 * program, so a second start finds what the first one saved.
 */
using client;
using core;
using engine;
using Xunit;
using zorvane;

namespace tests;

/// <summary>The puzzle as its player sees it, from the road to the result.</summary>
[Collection("scene")]
public sealed class ZorvaneClientTests : IDisposable
{
    private const int SERVER = 1;
    /// <summary>
    /// The time press lets go by before it clicks.
    /// </summary>
    private const double DOUBLE_PRESS_SECONDS = 0.5;

    private MemoryStore store = new();
    /// <summary>
    /// Empty until a test calls start, which is why Dispose allows for null.
    /// </summary>
    private RunningApp app = null!;

    public void Dispose() => app?.Dispose();

    /// <summary>
    /// Null as long as no table of this puzzle is the active one, so conditions that wait for a
    /// table must allow for it.
    /// </summary>
    private ZorvaneClientModel? table => app.get<ActiveGame>()!.clientModel as ZorvaneClientModel;
    private GuiModel shown => app.get<ActiveGame>()!.guiModel!;
    /// <summary>
    /// A card counts as playable when it is shown outlined, so waiting for one also waits for the
    /// display and not just for the model.
    /// </summary>
    private List<GuiCard> playable => table == null ? [] : [.. shown.bottomCards().cards.Where(card => card.outlined)];

    /// <summary>Takes a wrong way, gives a card back, asks for hints, and wins with stars; the next level is open then, also after a new start.</summary>
    [Fact]
    public void aLevelIsWonWithHints()
    {
        // Slower than the usual 30, because three stars are expected below and they depend on the
        // time used.
        app = start(timesAsFast: 10);
        LocalMission level = play(0);
        int cards = table!.bottomCards().size();
        // he sees himself and his pet, and nobody else
        Assert.Equal([true, false], shown.playerInfos.Take(2).Select(plate => plate.root.activeInHierarchy));
        take(playable[0]);
        Assert.Equal(cards - 1, table.bottomCards().size());
        press("undo");
        // The card must be back and the undo paid for, with 2 left, before the hints begin.
        app.waitFor(() => table.bottomCards().size() == cards && app.get<TimedItems>()!.zorvaneUndo().available() == 2);

        while (app.get<MenuManager>()!.activeMenu != "quest_finished_menu")
        {
            press("magic_move");
            // The hint comes some time after the press, so the marked card is awaited before it is
            // read.
            app.waitFor(() => advised != null);
            // Following the last hint ends the level: take then returns on the result menu, which
            // also ends this loop.
            take(advised!);
        }
        ClientLocalMissionPool missions = app.get<ClientLocalMissionPool>()!;
        LocalMissionStatus won = missions.findMissionStatus(level.generalInfo.missionId)!;
        Assert.True(won.completed);
        Assert.Equal(3, won.stars);
        // he needn't look for it on the road to play it again, and not to begin it anew either
        foreach ((string menu, string button) in new[] { ("quest_finished_menu", "retry_button"), ("game_menu", "restart_mission") })
        {
            // Kept before the click, as the new table is recognized by being another object than
            // this one.
            ZorvaneClientModel last = table;
            EngineUtil.findObject(EngineUtil.findInMenu(menu), button).get<Button>()!.clicked.invoke();
            waitForNewTable(last);
        }
        app.get<InQueue>()!.post(GameMovesProcedureMessage.exitGame());
        app.waitFor(() => app.get<MenuManager>()!.activeMenu == "quest_road" && levels.Count > 1 && !missions.findMissionStatus(levels[1].generalInfo.missionId)!.isLocked);

        // the program ends in the middle of the next one, which then begins anew
        for (int times = 0; times < 2; times++)
        {
            // The first round ends the program after the win, the second in the middle of level 1.
            // Both new programs read the same store, and the level must open with a playable card
            // each time.
            app.Dispose();
            app = start();
            play(1);
            take(playable[0]);
        }
    }

    /// <summary>He has thought it all out and never waits for the table: every card counts.</summary>
    [Fact]
    public void quickTapsTakeAllCards()
    {
        app = start();
        LocalMission level = play(0);
        // A copy of the game that runs ahead of the table, so that the next card can be worked out
        // before the last one is answered.
        var state = new ZorvaneState(grid);
        while (!state.isSolved())
        {
            state.play(new ZorvaneSolver(state.table).nextCard(state.taken, state.lastPlayedPlace()));
            // After state.play, the last played place is that of the card just chosen.
            string next = table!.cardOnPlace(state.lastPlayedPlace());
            app.waitFor(() => shown.bottomCards().findCardByHash(next)!.droppable);
            // Posted directly, since take would wait for the server's answer. Only the card itself
            // must be ready to be dropped.
            app.get<InQueue>()!.post(GameMovesProcedureMessage.dropCard(next));
        }
        app.waitFor(() => app.get<ClientLocalMissionPool>()!.findMissionStatus(level.generalInfo.missionId)!.completed);
    }

    /// <summary>Between the last card and the result he goes home, or the program is killed.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void aLevelIsWonWithItsLastCard(bool isKilled)
    {
        app = start(timesAsFast: 10);
        play(0);
        // Read before the win, so that the reward can be compared exactly at the end.
        int before = app.get<CoinManager>()!.numCoins();
        while (table!.bottomCards().size() > 1)
        {
            app.waitFor(() => !table.isBehind && playable.Count > 0);
            take(shown.bottomCards().findCardByHash(nextCard())!);
        }
        app.waitFor(() => !table.isBehind && playable.Count > 0);
        // The last card doesn't go through take, which would wait for the result menu and so miss
        // the moment that is tested.
        app.get<InQueue>()!.post(GameMovesProcedureMessage.dropCard(nextCard()));
        if (isKilled)
        {
            // The kill may come only when the win has reached the store, otherwise there would be
            // nothing to go on from.
            app.waitFor(() => store.getString(MissionPersistence.STORAGE_KEY).Contains("[901:0:1:1]"));
            var left = new MemoryStore();
            // The entries are copied before the program is disposed of, so what it may still write
            // while closing doesn't reach the next one.
            store.values.ToList().ForEach(entry => left.values[entry.Key] = entry.Value);
            app.Dispose();
            store = left;
            app = start();
        }
        else
        {
            app.get<InQueue>()!.post(GameMovesProcedureMessage.exitGame());
        }
        app.waitFor(() => app.get<CoinManager>()!.numCoins() > before);
        app.get<MenuManager>()!.activate(GameMovesProcedureMessage.openMenu("quest_road", "pirate"));
        app.waitFor(() => levels.Count > 1 && levels[0].completed(isSecondTry: false));
        // its stars depend on it
        Assert.InRange(levels[0].missionConstraints.timeCompleted, 1, 1000);
        // Exactly one reward: neither leaving early nor a new start may lose it or pay it twice.
        Assert.Equal(before + levels[0].generalInfo.reward, app.get<CoinManager>()!.numCoins());
    }

    /// <summary>Where the last table stood is nothing but sea.</summary>
    [Fact]
    public void theRoadIsSeenUntilTheBoardIsThere()
    {
        app = start();
        LocalMission level = play(0);
        MainCamera camera = app.get<MainCamera>()!;
        // The road lies at negative X, and a board doesn't.
        bool isOnRoad() => camera.lookAt.X < 0;
        app.get<MenuManager>()!.activate("quest_road");
        // No time passes in this step, so the camera must be over the road at once.
        Application.advance(0);
        Assert.True(isOnRoad());

        float angle = camera.angle;
        app.get<MissionTable>()!.restart(level.generalInfo.missionId);
        // The angle changes when the camera is set to the board. At that moment it must have left
        // the road and the board must have its corners.
        app.waitFor(() => camera.angle != angle);
        Assert.False(isOnRoad());
        Assert.NotNull(((ZorvaneGuiModel)shown).corners);
    }

    /// <summary>The next level opens its menu before its table is there.</summary>
    [Fact]
    public void whatIsSaidOfALevelGoesWithIt()
    {
        app = start();
        play(0);
        SceneObject menu = OfflinePlayer.menu("in_game_menu");
        SceneObject said = EngineUtil.findObject(menu, "in_game_buttons");
        Assert.True(said.activeSelf);
        app.get<InQueue>()!.post(GameMovesProcedureMessage.exitGame());
        app.waitFor(() => !menu.activeSelf);
        // Opens the menu with no level started, which stands for the moment before the table
        // arrives. The buttons of the last level must be hidden then.
        app.get<MenuManager>()!.activate("in_game");
        app.waitFor(() => menu.activeSelf);
        Assert.False(said.activeSelf);
    }

    /// <summary>Cards that must be given back are counted; then the one that was paid for is marked until the next is taken.</summary>
    [Fact]
    public void aHintHoldsUntilItIsFollowed()
    {
        app = start();
        play(0);
        CardSet deck = CardSet.of(ZorvaneCard.loadCards);
        // Kept in step with the table by takeNext and giveBack, which each change both.
        var state = new ZorvaneState(new ZorvaneTable(table!.table!, deck));
        string meant = takeNext();
        takeNext();
        // The hint says that two cards must go back and then the first one taken be played. From
        // there the count follows the player: back to 1, a new card makes it 2, and two undos
        // bring it to nothing.
        app.get<ClientGames>()!.process(new ZorvaneMagicMove { gameId = table.gameId, undos = 2, cardPlace = table.findCardPlace(meant) }, table.serverId);
        expect("2 x");
        giveBack();
        expect("1 x");
        takeNext();
        expect("2 x");
        giveBack();
        expect("1 x");
        giveBack();
        app.waitFor(() => advised?.hash == meant);
        // With nothing left to give back the message is gone, and the card itself carries the
        // mark.
        expect(null);
        // The copy is empty again as well, so the solver must choose the same first card.
        Assert.Equal(meant, takeNext());
        app.waitFor(() => advised == null);

        string takeNext()
        {
            state.play(new ZorvaneSolver(state.table).nextCard(state.taken, state.lastPlayedPlace()));
            string next = table.cardOnPlace(state.lastPlayedPlace());
            // The outline may come later than the model's change, so the card is awaited before it
            // is looked up.
            app.waitFor(() => playable.Exists(card => card.hash == next));
            take(playable.Find(card => card.hash == next)!);
            return next;
        }

        void giveBack()
        {
            state.undo();
            press("undo");
        }

        // Null means that the message is hidden; otherwise its text must become the given one.
        void expect(string? steps)
        {
            SceneObject message = EngineUtil.findInMenu("magic_move_message");
            app.waitFor(() => (message.activeSelf ? EngineUtil.findObject(message, "undo_times").get<Label>()!.text : null) == steps);
        }
    }

    [Fact]
    public void aDuelShowsHowFarBothAre()
    {
        app = start();
        // The update is meant for the duel of the active table, so the model gets number 7 before
        // any news arrives.
        app.get<ActiveGame>()!.clientModel = new ZorvaneClientModel(SERVER, 5, ZorvaneModelConfig.TYPE) { purpose = Purpose.DUEL, duelId = 7 };
        app.get<ActiveDuel>()!.users = SamplePeople.ALL[..2];
        SceneObject panel = EngineUtil.findInMenu("zorvane_duel_status");
        tell(duel: 7, target: 4, [1, 3, 0]);
        // News of another duel must change nothing: if it were taken, both would show 2 / 4.
        tell(duel: 8, target: 4, [2, 2]);
        // Member 1 leads and is shown larger, and 3 of 4 levels fill his ring to 0.75. The third
        // number sent has no panel here.
        app.waitFor(() => panel.find("player_1")!.localScale.X > 1.1f && ring(1) == 0.75f);
        Assert.Equal(["1 / 4", "3 / 4"], panel.children.Select(item => item.find("points")!.getBelow<Label>()!.text));
        Assert.Equal(["12", "5"], panel.children.Select(item => item.find("num_cards")!.get<Label>()!.text));
        // A target of zero must empty the ring instead of dividing by it.
        tell(duel: 7, target: 0, [1, 3]);
        app.waitFor(() => ring(1) == 0);

        float ring(int member) => panel.find("player_" + member)!.find("circle")!.get<Image>()!.fillAmount;

        void tell(int duel, int target, int[] completed)
        {
            var news = new ZorvaneDuelUpdateMsg { duelId = duel, targetPoints = target, leader = 1 };
            news.completed.AddRange(completed);
            news.numCardsOnTable.AddRange([12, 5]);
            app.get<ClientDuels>()!.process(news, SERVER);
        }
    }

    /// <summary>The clock of the table decides, and more time can be bought.</summary>
    [Fact]
    public void aLevelIsLostWhenItsTimeIsOver()
    {
        app = start();
        LocalMission level = play(0);
        // Nothing is played; the level's clock alone has to bring up the result.
        app.waitFor(() => app.get<MenuManager>()!.activeMenu == "quest_finished_menu");
        Assert.True(app.get<ClientLocalMissionPool>()!.findMissionStatus(level.generalInfo.missionId)!.failed);
        EngineUtil.findObject(EngineUtil.findInMenu("quest_finished_menu"), "button_attempts").get<Button>()!.clicked.invoke();
        // After the purchase the game must really go on, with a card that can be taken.
        app.waitFor(() => app.get<MenuManager>()!.activeMenu == "in_game" && playable.Count > 0);
        take(playable[0]);
    }

    /// <summary>
    /// The limits belong to the slower side: 159 seconds still earn three stars and 160 only two,
    /// just as 224 lose the second.
    /// </summary>
    [Theory]
    [InlineData(159, 3)]
    [InlineData(160, 2)]
    [InlineData(223, 2)]
    [InlineData(224, 1)]
    public void fasterIsBetter(int seconds, int stars)
    {
        var level = new MissionZorvaneObjective();
        level.playSequence.tables.Add(ZorvaneTestTable.anyGrid(8, 8));
        Assert.Equal(stars, DefaultZorvaneCalculator.stars(seconds, level));
    }

    /// <summary>The server refuses a card that was shown too early; then the player begins the level anew.</summary>
    [Fact]
    public void aRefusedCardGoesBackToItsPlace()
    {
        app = start();
        play(0);
        ZorvaneClientModel first = table!;
        GuiCard card = playable[0];
        int place = first.findCardPlace(card.hash);
        var move = new ZorvanePlayCardMove { gameId = first.gameId, cardPlace = place, speculated = true };
        // Noted before the move is shown, with the same uuid, so that the refusal below can be
        // matched to it. The server itself never gets this move.
        first.speculatedMoves.add(new SpeculatedMove(move.uuid, 0, card.hash));
        tell(move);
        app.waitFor(() => shown.dealCards().cards.Contains(card));
        // The place counts as taken although no answer has come yet.
        Assert.True(first.taken(place));
        tell(new ZorvaneResultMessage(ResultCode.ERROR, move.uuid) { gameId = first.gameId });
        app.waitFor(() => playable.Contains(card));
        Assert.False(first.taken(place));
        // On the server the card was never played, so it can now be taken in the ordinary way.
        take(card);

        press("button_restart");
        waitForNewTable(first);
        Assert.False(table!.taken(place));

        void tell(Message message) => app.get<ClientGames>()!.process(message, first.serverId);
    }

    /// <summary>It was tapped while another one was on its way back, and doesn't fit any more.</summary>
    [Fact]
    public void theClockRunsOnWhenTheLastCardIsRefused()
    {
        app = start();
        play(0);
        // Stops with one card left, so that showing it early makes the board look finished.
        while (table!.bottomCards().size() > 1)
        {
            app.waitFor(() => !table.isBehind && playable.Count > 0);
            take(shown.bottomCards().findCardByHash(nextCard())!);
        }
        app.waitFor(() => !table.isBehind && playable.Count > 0);
        GuiCard card = playable[0];
        var move = new ZorvanePlayCardMove { gameId = table.gameId, cardPlace = table.findCardPlace(card.hash), speculated = true };
        table.speculatedMoves.add(new SpeculatedMove(move.uuid, 0, card.hash));
        app.get<ClientGames>()!.process(move, table.serverId);
        app.waitFor(() => shown.dealCards().cards.Contains(card));
        app.get<ClientGames>()!.process(new ZorvaneResultMessage(ResultCode.ERROR, move.uuid) { gameId = table.gameId }, table.serverId);
        app.waitFor(() => playable.Contains(card));
        // Read only when the card is back, so that any later increase shows a running clock and
        // not the time before.
        long elapsed = shown.timer.totalElapsed();
        app.waitFor(() => shown.timer.totalElapsed() > elapsed);
    }

    /// <summary>
    /// At most the first marked card is given, and null when no hint is shown.
    /// </summary>
    private GuiCard? advised => shown.bottomCards().cards.Find(card => card.root.get<CardDragScript>()!.isAdvised);
    private List<LocalMission> levels => app.get<ClientLocalMissionPool>()!.findAllQuestMissions("pirate");

    private ZorvaneTable grid
    {
        get
        {
            // Built anew at each use from the layout of the current table, so it also fits after a
            // restart.
            CardSet deck = CardSet.of(ZorvaneCard.loadCards);
            return new ZorvaneTable(table!.table!, deck);
        }
    }

    /// <summary>On the way to a win.</summary>
    private string nextCard()
    {
        int last = ((ZorvaneStatus)table!.status!).lastPlayedPlace;
        // Taken places become bits, so places 0 and 3 give 1 + 8 = 9. A ulong has room for places
        // 0 to 63.
        ulong taken = Enumerable.Range(0, table.totalPlaces).Where(table.taken).Aggregate(0UL, (places, place) => places | 1UL << place);
        return table.cardOnPlace(new ZorvaneSolver(grid).nextCard(taken, last));
    }

    /// <param name="timesAsFast">Stars are given for speed, which a busy machine hasn't got in fast time.</param>
    private RunningApp start(int timesAsFast = 30)
    {
        // The caller must store the result in app itself, after disposing of a program that still
        // runs.
        var running = new RunningApp(store, timesAsFast, ZorvaneModelConfig.TYPE);
        running.waitFor(() => running.isOpen);
        return running;
    }

    /// <summary>Opens a level of the road, until its first card may be taken.</summary>
    private LocalMission play(int number)
    {
        app.get<MenuManager>()!.activate(GameMovesProcedureMessage.openMenu("quest_road", "pirate"));
        // The levels and their status arrive after the menu opens. A level that is still locked,
        // or has no status yet, keeps this waiting.
        app.waitFor(() => app.get<QuestController>()!.isShown && levels.Count > number && app.get<ClientLocalMissionPool>()!.findMissionStatus(levels[number].generalInfo.missionId) is { isLocked: false });
        LocalMission level = levels[number];
        app.get<QuestRoadMenu>()!.activateStartMissionMenu(level, app.get<ClientLocalMissionPool>()!.findMissionStatus(level.generalInfo.missionId)!);
        // Returns only with a playable card there, so that callers may use playable[0] at once.
        app.waitFor(() => playable.Count > 0);
        return level;
    }

    /// <summary>
    /// Being another object isn't enough: the new board must also show a card that can be taken.
    /// </summary>
    private void waitForNewTable(ZorvaneClientModel old) => app.waitFor(() => table is { } next && next != old && playable.Count > 0);

    private void take(GuiCard card)
    {
        int cards = table!.bottomCards().size();
        app.get<InQueue>()!.post(GameMovesProcedureMessage.dropCard(card.hash));
        // The card leaves the board before the server has answered, so this is only the first of
        // two waits.
        app.waitFor(() => table.bottomCards().size() < cards);
        // the server's answer comes in two steps
        bool isAnswered() => !table.speculatedMoves.hasMove() && ((ZorvaneStatus)table.status!).lastPlayedPlace == table.findCardPlace(card.hash);
        // Waits until no early move is open, the server names this card as the last one, and
        // another can be played. After the last card none can, so the result menu also counts.
        app.waitFor(() => app.get<MenuManager>()!.activeMenu == "quest_finished_menu" || (isAnswered() && playable.Count > 0));
    }

    private void press(string button)
    {
        // a second press that comes sooner counts as a slip
        double begin = Application.seconds;
        // Counted in the program's own time from now on. No earlier press is remembered, so the
        // first one waits as well.
        app.waitFor(() => Application.seconds > begin + DOUBLE_PRESS_SECONDS);
        EngineUtil.findObject(EngineUtil.findInMenu("zorvane_in_game"), button).get<Button>()!.clicked.invoke();
    }
}
