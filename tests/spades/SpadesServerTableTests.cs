/*
 * Tests what the server does around a game of Spades: saving and loading tables, who sees which
 * cards, match settings, computer players and the help for beginners. The saving tests bring a
 * table into play with dealt and playAny, write it to the store of one QuietServer and load the
 * text into a second one. The others talk to the table by moves and look at the answers or the
 * model. Where chance plays a part, several deals are played and only a limit or a range is
 * checked.
 */
using core;
using spades;
using Xunit;

namespace tests;

public class SpadesServerTableTests
{
    [Theory]
    [InlineData("")]
    [InlineData("solo")]
    public void aTableComesBackAsItLayInMidTrick(string variant)
    {
        SpadesTable test = dealt(people: 1, variant);
        // Stops with three finished tricks and two cards of the fourth on the table, so that the
        // saved text holds finished tricks and an open one.
        while (test.model.hands.Count < 3 || test.model.bottomCards().size() != 2)
        {
            // The second card of the fourth trick is played as the super two, which puts a booster
            // in use into the saved status.
            playAny(test, test.model.hands.Count == 3 && test.model.bottomCards().size() == 1 ? "A2" : "");
        }
        string saved = save(test.server);

        var restarted = new QuietServer(rules: new SpadesRules());
        restarted.store.setString(GamesPersister.STORAGE_KEY, saved);
        persister(restarted).loadGamesOnStartUp();
        Assert.Empty(restarted.failures.fetchExceptions());
        var table = (SpadesServerGame)Assert.Single(restarted.pool.allGames());
        // Compared before anything is played on the restarted server, as the next move would
        // change the text.
        Assert.Equal(saved, save(restarted));

        SpadesModel model = table.game.spadesModel();
        Assert.Equal((3, 1), (model.hands.Count, model.spadesStatus().superTwoThrownBy));
        // The loaded table must also be playable: the computer plays each remaining card,
        // whichever seat is on turn, until the deal is over.
        while (model.status.waitingForMove())
        {
            table.playComputerMove(model.status.playerOnTurn, 1, CardServerGameModel.GAME_SENDER_ID);
        }
        table.game.finishGame();
        // Three tricks come from before the restart and ten from after it; a sum of 13 shows that
        // none was lost or counted twice.
        Assert.Equal(13, Assert.Single(model.rounds).takes.Sum());
        Assert.Equal(model.status.result.totalPoints, model.rounds[0].totalPoints);
    }

    /// <summary>A status of another game, three seats, other trumps, or a hand larger than the others.</summary>
    [Theory]
    [InlineData("306[", "106[")]
    [InlineData("]:4:", "]:3:")]
    [InlineData(":S:", ":H:")]
    [InlineData("29[player_cards0:", "29[player_cards0:S2,")]
    public void aDamagedTableIsLeftOut(string sound, string damaged)
    {
        SpadesTable test = dealt(people: 1);
        playAny(test);
        string saved = save(test.server);
        // Without this, a text that no longer contains the part would be loaded undamaged, and the
        // failure would be hard to explain.
        Assert.Contains(sound, saved);
        var restarted = new QuietServer(rules: new SpadesRules());
        restarted.store.setString(GamesPersister.STORAGE_KEY, saved.Replace(sound, damaged));
        persister(restarted).loadGamesOnStartUp();
        Assert.Empty(restarted.pool.allGames());
        // The table is left out and the failure is reported once; loading itself must not throw.
        Assert.Single(restarted.failures.fetchExceptions());
    }

    [Fact]
    public void everybodySeesHisOwnHandAndTheScore()
    {
        var test = new SpadesTable(people: 2);
        test.ask(new StartGameMove());
        List<DealCardsMove> deals = [.. test.pass().OrderBy(heard => heard.receiver).Select(heard => heard.message).OfType<DealCardsMove>()];
        // Each person is told of all the hands, but only one of them may show its first card: that
        // of seat 0 for person 0, that of seat 1 for person 1.
        Assert.Equal([0, 1], deals.Select(deal => deal.cards.Single(hand => hand.Value[0] != Card.BLANK).Key));
        test.server.users.addUser(2);
        // Person 2 joins without taking a seat and still gets the score sheet with the running
        // round.
        Assert.Equal(1, Assert.Single(test.ask(new JoinMove(), 2).OfType<SpadesRoundsMove>()).rounds.Single().roundNum);
    }

    [Theory]
    [InlineData(300, 300)]
    [InlineData(0, 500)]
    [InlineData(-5, 500)]
    [InlineData(300, 500, 310)]
    public void theLengthOfAMatchIsChosenButDoesNotEndIt(int chosen, int pointsToWin, int pointsOfLeader = 0)
    {
        var test = new SpadesTable();
        // Set before the settings change, because the points already reached limit the choice:
        // with a leader at 310, a match to 300 would be over at once, so the limit stays at 500.
        test.result.addTotalPoints(1, pointsOfLeader);
        test.ask(new ModifyGameMove { settings = new SpadesSettings { pointsToWin = chosen, penalizeBags = false } });
        // Only the length is turned down when it does not fit. The other settings of the same move
        // still take effect.
        Assert.Equal((pointsToWin, false), (test.result.pointsToWin, test.result.penalizeBags));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void aStrongOpponentUsesOneBoosterADeal(bool enabled, int most)
    {
        var test = new SpadesComputerTable();
        test.table.model.users.computerPlayers[1] = ComputerPlayer.computerPlayerByAvatar("character_11")!;
        test.model.spadesSettings().boostersEnabled = enabled;
        int[] used = [.. Enumerable.Range(0, 30).Select(_ =>
        {
            test.playDeal(0.5f);
            // A position of -1 means that no such booster was in the trick, so this counts the
            // boosters of all seats in one deal.
            return test.model.hands.Sum(hand => (hand.superAcePos >= 0 ? 1 : 0) + (hand.superTwoPos >= 0 ? 1 : 0));
        })];
        // The maximum must be met exactly: over 30 deals a booster is used at least once, but
        // never two in one deal. With boosters off there is none.
        Assert.Equal(most, used.Max());
    }

    /// <summary>With help beyond measure a beginner has nearly all aces of ten deals; who always wins has what was dealt.</summary>
    [Theory]
    [InlineData(0, 30, 40)]
    [InlineData(10, 0, 25)]
    public void theDealHelpsBeginners(int wins, int fewest, int most)
    {
        var test = new SpadesTable();
        DifficultyConfig help = test.server.config.generalConfig.difficultyConfigs.findWinConfig(SpadesModelConfig.TYPE);
        (help.duration, help.fixImpact, help.dynImpact) = (10, 500, 500);
        test.server.users.findUser(0)!.gamesWon = [new StatisticsWins(SpadesModelConfig.TYPE, wins)];
        int aces = 0;
        for (int deal = 0; deal < 10; deal++)
        {
            test.ask(new StartGameMove());
            test.pass();
            aces += test.model.playerCards(0).cards().Count(card => card.number == SpadesModelUtil.ACE);
            // Ends the deal unplayed so that the next one can start.
            test.table.game.stopGame();
        }
        Assert.InRange(aces, fewest, most);
    }

    /// <summary>
    /// Gives a table on which a card may be played at once. Two passes are needed, one to deal and
    /// one to open the bidding; after only one, the loop would end immediately and nobody would
    /// have bid.
    /// </summary>
    private static SpadesTable dealt(int people, string variant = "")
    {
        var test = new SpadesTable(people, variant);
        test.ask(new StartGameMove());
        test.pass();
        test.pass();
        while (test.status.gameStatus == SpadesStatus.WAIT_FOR_BID)
        {
            test.table.game.bid(new SpadesBidMove(test.status.playerOnTurn, 3));
        }
        return test;
    }

    /// <summary>
    /// Plays the first valid card for whichever seat is on turn. A super card can be added freely,
    /// because it may stand on any card in the hand.
    /// </summary>
    private static void playAny(SpadesTable test, string superCard = "")
    {
        int seat = test.status.playerOnTurn;
        List<Card> valid = SpadesGameUtil.validMoves(test.model.playerCards(seat).cards(), test.model.bottomCards().cards(), test.status);
        Assert.True(test.play(seat, valid[0].hash, superCard).isSuccess);
    }

    /// <summary>
    /// Built anew for each use, so saving and loading share only what lies in the store of the
    /// server.
    /// </summary>
    private static GamesPersister persister(QuietServer server) => new(server.pool, server.serializer, server.store, server.failures);

    private static string save(QuietServer server)
    {
        persister(server).persist(false);
        return server.store.getString(GamesPersister.STORAGE_KEY);
    }
}
