/*
 * Runs High Card and Crazy Eights on one server and checks what a game can add of its own: stored
 * state, settings, messages for newcomers, missions, lobby tables and intro tables. Nothing runs
 * by real time here: playUntil moves the server's clock and lets the pool check its tables, while
 * other tests send a request with ask or call a controller directly. save and persister carry the
 * stored text from one server to another.
 */
using core;
using Xunit;

namespace tests;

/// <summary>Another game beside Crazy Eights, with all that a game may bring along.</summary>
public class SeveralGamesTests
{
    private const int PLAYER = 0;
    private const int GUEST = 1;

    /// <summary>
    /// xUnit makes a new instance for each test, so no test sees the tables of another.
    /// </summary>
    private readonly QuietServer server = serverWithBoth();

    [Fact]
    public void bothPlayToTheEndOfAMatch()
    {
        CardServerGameModel[] tables = [add(HighCardConfig.TYPE, "HIGH").model, add("crazy_eights", "CRAZY").model];
        // One point is enough here, so the Crazy Eights match ends early.
        tables[1].status().result.pointsToWin = 1;
        CardModelResult result = tables[0].status().result;
        // the next match would begin at 0
        playUntil(result.hasTotalWinner);
        Assert.Equal(6, result.lastGamePoints.Sum());
        // Before its last game the winner had at most pointsToWin - 1, and a game gives 6 points
        // in all, so he can't end above pointsToWin + 5.
        Assert.InRange(result.totalPoints.Max(), result.pointsToWin, result.pointsToWin + 5);
        playUntil(() => tables.All(table => table.finishedWithTotalWinner));
    }

    [Fact]
    public void whatAGameKeepsBesidesItsCardsIsStored()
    {
        HighCardModel before = modelOf(add(HighCardConfig.TYPE, "HIGH"));
        // Stops in the middle of a game, when takers has content worth storing and the table waits
        // for a move that the restarted server can go on with.
        playUntil(() => before.takers.Count == 2 && before.status.waitingForMove());
        string saved = save(server);

        QuietServer restarted = serverWithBoth();
        restarted.store.setString(GamesPersister.STORAGE_KEY, saved);
        persister(restarted).loadGamesOnStartUp();
        CardServerGame table = Assert.Single(restarted.pool.allGames());
        Assert.Equal(before.takers, modelOf(table).takers);
        // Storing the loaded table again must give the same text, which also covers what the test
        // does not compare by itself.
        Assert.Equal(saved, save(restarted));
        // The clock of the restarted server stands still, so the moves are made directly until
        // none is awaited. The 6 cards must then all lie in the taken piles.
        while (table.model.status().waitingForMove())
        {
            table.playComputerMove(table.model.status().playerOnTurn, 1, CardServerGameModel.GAME_SENDER_ID);
        }
        Assert.Equal(6, table.model.game.model.cardsOnTable.takenCardBoxes.Sum(pile => pile.size()));
    }

    [Fact]
    public void aGameHearsOfSettingsAndTellsNewcomersMore()
    {
        int id = server.pool.createGame(HighCardConfig.TYPE, "", 2, ServerGameLifecycleParams.ON_REQUEST)!.model.id;
        server.users.addUser(GUEST);
        // Held through both requests: the settings must change this very result, not put another
        // in its place.
        CardModelResult result = server.pool.game(id)!.model.status().result;
        server.ask<Message>(new JoinMove { gameId = id, settings = new HighCardSettings { pointsToWin = 4 } }, PLAYER);
        Assert.Equal(4, result.pointsToWin);
        server.ask<Message>(new ModifyGameMove { gameId = id, settings = new HighCardSettings { pointsToWin = 5 } }, PLAYER);
        Assert.Equal(5, result.pointsToWin);
        // The guest's join must bring exactly one HighCardMove, and it goes to him alone, not to
        // the player already there.
        Assert.Equal([(GUEST, id)], server.ask<HighCardMove>(new JoinMove { gameId = id }, GUEST).Select(heard => (heard.receiver, heard.message.gameId)));
    }

    /// <summary>Whatever the player's own settings say.</summary>
    [Fact]
    public void aMissionGetsItsVariantAndTheRulesItNeeds()
    {
        // Runs before the search, which expects exactly one mission of this game.
        server.missionsManager.check();
        LocalMission mission = Assert.Single(server.missions.allMissions(), mission => mission.gameInfo.gameType == HighCardConfig.TYPE);
        server.ask<Message>(new JoinGameForMissionMsg { missionId = mission.generalInfo.missionId }, PLAYER);
        CardServerGame table = server.pool.game(mission.gameInfo.games[0])!;
        Assert.Equal("solo", ((HighCardGame)table.model.game).variant);
        var settings = (HighCardSettings)table.model.settings();
        Assert.True(settings.lowWins);
        ModifyGameMove told = Assert.Single(server.ask<ModifyGameMove>(
            new ModifyGameMove { gameId = table.model.id, settings = new HighCardSettings { lowWins = false } }, PLAYER)).message;
        // The player asked for false. Both the table's settings and the message he is told must
        // keep the mission's true.
        Assert.True(settings.lowWins && ((HighCardSettings)told.settings!).lowWins);
    }

    [Fact]
    public void openTablesAreAddedUntilThereIsRoomEnough()
    {
        ServerGameConfig wanted = server.config.serverGameConfig;
        (wanted.fixedGamesMinFreePlaces, wanted.fixedGamesMinFreeGames, wanted.fixedGamesMaxGames) = (3, 1, 3);
        var lobby = new FixedGamesController(server.games, wanted, server.time);
        lobby.registerType(new HighCardConfig());
        Assert.Equal(["High Card 1"], namesAfter(0));
        Assert.Equal(["High Card 1"], namesAfter(1000));
        Assert.Equal(["High Card 1", "High Card 2"], namesAfter(1));
        Assert.Equal(["High Card 1", "High Card 2"], namesAfter(5000));
        foreach (CardServerGame table in server.pool.allGames())
        {
            // A seat that is no computer's is taken. Each of the two tables now has one free
            // place, and 2 are fewer than the 3 wanted, so a third table is added.
            table.model.game.model.players.setIsComputer(0, false);
        }
        Assert.Equal(3, namesAfter(5000).Length);
        // Far more places are wanted than there are, but the limit of 3 tables comes first.
        wanted.fixedGamesMinFreePlaces = 99;
        Assert.Equal(3, namesAfter(5000).Length);

        string[] namesAfter(int millis)
        {
            server.time.now += millis;
            lobby.check();
            return [.. server.pool.allGames().Select(table => table.model.name)];
        }
    }

    [Fact]
    public void anIntroTableIsFoundByItsGame()
    {
        add("crazy_eights", GameInfo.INTRO_MARK);
        add(HighCardConfig.TYPE, "HIGH");
        // Neither the intro table of the other game nor an ordinary table of this one may be
        // found.
        Assert.Null(server.games.findIntroGame(HighCardConfig.TYPE));
        CardServerGame intro = add(HighCardConfig.TYPE, GameInfo.INTRO_MARK + "1");
        Assert.Same(intro, server.games.findIntroGame(HighCardConfig.TYPE));
    }

    private static QuietServer serverWithBoth()
    {
        var server = new QuietServer(rules: new HighCardRules());
        server.users.addUser(PLAYER);
        return server;
    }

    private static HighCardModel modelOf(CardServerGame table) => (HighCardModel)table.model.game.model;

    private static GamesPersister persister(QuietServer server) => new(server.pool, server.serializer, server.store, server.failures);

    /// <summary>
    /// Also fails the calling test if storing has recorded an exception.
    /// </summary>
    private static string save(QuietServer server)
    {
        persister(server).persist(false);
        Assert.Empty(server.failures.fetchExceptions());
        return server.store.getString(GamesPersister.STORAGE_KEY);
    }

    private CardServerGame add(string gameType, string name) =>
        server.games.createFixedGame(gameType, name, 2, ServerGameLifecycleParams.LOBBY)!;

    /// <summary>
    /// Each look is one second of the server's time. The limit of 100000 looks makes a game that is
    /// stuck fail instead of running forever.
    /// </summary>
    private void playUntil(Func<bool> reached)
    {
        for (int look = 0; !reached(); look++)
        {
            Assert.InRange(look, 0, 100000);
            server.time.now += 1000;
            server.pool.checkGamesStatus();
        }
    }
}
