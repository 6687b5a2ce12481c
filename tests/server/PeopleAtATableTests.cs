/*
 * Tests what people at one table are told and in which order, when they leave, are sent away,
 * change seats, spy or join late. The constructor seats persons 0, 1 and 2 on the places of the
 * same number, with 0 as operator, and each test goes on from there. Its send helper turns what
 * was heard into short lines such as "1 LeaveMove asResponse", so that receivers, kinds and order
 * can be compared together. Time passes only when a test moves the server's clock and has the pool
 * check its games.
 */
using core;
using Xunit;

namespace tests;

/// <summary>Three people at a table of three: the first to come operates it.</summary>
public class PeopleAtATableTests
{
    private readonly QuietServer server = new(1);
    private readonly CardServerGame table;

    public PeopleAtATableTests()
    {
        table = server.addTable(3);
        for (int person = 0; person < 3; person++)
        {
            join(person);
            // Each person brings a different timeout, 20, 21 and 22, so that a test can tell whose
            // settings the table took.
            send(new SeatOnPlaceMove { place = person, settings = { moveTimeout = 20 + person } }, person);
        }
    }

    /// <summary>
    /// The two steps differ in order: the others hear of the standing up before person 1 gets his
    /// answer, but for the leaving his own answer comes first.
    /// </summary>
    [Fact]
    public void whoLeavesStandsUpFirst() => Assert.Equal(
        [
            "0 StandUpMove", "2 StandUpMove", "1 StandUpMove asResponse",
            "1 LeaveMove asResponse", "0 LeaveMove", "2 LeaveMove",
        ],
        send(new LeaveMove(), 1));

    [Fact]
    public void whoIsSentAwayHearsItFirst()
    {
        // Other messages may come before these, so only the last three are compared.
        Assert.Equal(["1 KickUserMove", "0 KickUserMove", "2 KickUserMove"], send(new KickUserMove(1), 0).TakeLast(3));
        Assert.False(server.users.findUser(1)!.isInGame(table.model.id));
        Assert.True(table.model.player(1).isComputer());
    }

    [Fact]
    public void theOldestOfTheOthersFollowsTheOperator()
    {
        // The clock stood still while all three joined, so their joining times alone can't tell
        // person 1 from person 2.
        server.time.now += 1000;
        LeaveMove left = server.ask<LeaveMove>(new LeaveMove(table.model.id), 0)[^1].message;
        Assert.Equal(1, left.newOperatorId);
        // Person 1 can now do what belongs to the operator, and the person who left hears nothing
        // of it.
        Assert.Equal(["1 ResetScoreMove", "2 ResetScoreMove"], send(new ResetScoreMove(), 1));
    }

    [Fact]
    public void theOperatorAloneBringsTheRules()
    {
        Assert.Equal(20, table.model.settings().moveTimeout);
        send(new LeaveMove(), 2);
        // Person 2 comes back with a timeout of 7 and is told the table's 20 instead.
        Assert.Equal(20, server.ask<JoinMove>(new JoinMove { gameId = table.model.id, settings = { moveTimeout = 7 } }, 2)[^1].message.settings.moveTimeout);
    }

    [Fact]
    public void whoseSeatIsTakenAwayGoesOnWatching()
    {
        send(new ChangeNumPlayersMove(2), 0);
        // Person 2 loses his seat (-1) but remains among the users, so he can sit down again once
        // there are three places.
        Assert.Equal([0, 1, -1], table.model.users.findAllUsers().Select(user => user.seatOnPlace));
        send(new ChangeNumPlayersMove(3), 0);
        Assert.Contains("2 SeatOnPlaceMove asResponse", send(new SeatOnPlaceMove { place = 2 }, 2));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void onlyAmongFriendsNobodyLosesHisSeatByThinking(bool isAmongFriends)
    {
        table.model.isAmongFriends = isAmongFriends;
        start();
        int thinking = table.model.status().playerOnTurn;
        // Long enough for any limit on a move in the loaded configuration that this test relies
        // on; afterwards the seat must be empty of its person unless they are friends.
        server.time.now += 600_000;
        server.pool.checkGamesStatus();
        Assert.Equal(isAmongFriends, table.model.users.findUserBySeatingPlace(thinking) != null);
    }

    [Fact]
    public void aChosenOpponentLeavesHisOldSeatToTheOther()
    {
        // Computer players are kept for the seats even while people sit there. The list is read
        // again after each move, so it has to be the one the table changes.
        List<ComputerPlayer> players = table.model.users.computerPlayers;
        (string first, string second) = (players[0].imageId, players[1].imageId);
        // The wanted picture is in use at position 1, so the two change places; avatar_5 below is
        // used by neither and simply replaces the first.
        send(new ChangeComputerPlayerMove { position = 0, requestedAvatar = second }, 0);
        Assert.Equal([second, first], players.Take(2).Select(player => player.imageId));
        send(new ChangeComputerPlayerMove { position = 0, requestedAvatar = "avatar_5" }, 0);
        Assert.Equal(["avatar_5", first], players.Take(2).Select(player => player.imageId));
    }

    [Theory]
    [InlineData(3, true, 1)]
    [InlineData(1, false, 1)]
    public void aShieldStopsASpyForTwoUnits(int units, bool stops, int left)
    {
        start();
        // A spy costs two units: with three the shield holds and one is left, while a single unit
        // doesn't stop him and isn't used up.
        send(new ShieldMove { shield = { count = units, shieldFromSpy = true } }, 2);
        List<(int receiver, SpyMove message)> told = server.ask<SpyMove>(new SpyMove { gameId = table.model.id, place = 0 }, 0);
        // The owner of a shield that held is told as well; otherwise the spy alone gets a message.
        Assert.Equal(stops ? [0, 2] : [0], told.Select(entry => entry.receiver));
        Assert.Equal(stops ? [1] : [1, 2], told[0].message.positions);
        Assert.DoesNotContain(Card.BLANK, told[0].message.cards[0].cards);
        Assert.Equal(left, table.model.player(2).shield.count);
        // What the shielded person hears names his shield, but gives away neither the cards nor
        // the places that were seen.
        Assert.True(told.Count == 1 || told[1].message is { cards.Count: 0, positions.Count: 0, shields: [2] });
    }

    [Fact]
    public void everybodySeesOnlyHisOwnHand()
    {
        // Person 3 only watches, so his copy of the deal must show no hand at all.
        join(3);
        start();
        Assert.Equal(
            [(0, "0"), (1, "1"), (2, "2"), (3, "")],
            server.heard.Where(entry => entry.message is DealCardsMove).Select(entry => (entry.receiver, openHands((DealCardsMove)entry.message))));
    }

    [Fact]
    public void aNewcomerSeesTheOpenCardsAndOnceSeatedHisOwn()
    {
        start();
        server.users.addUser(3);
        JoinMove seen = server.ask<JoinMove>(new JoinMove { gameId = table.model.id }, 3)[^1].message;
        Assert.Equal([CardBox.BOTTOM_CARDS], seen.cardBoxes.Where(box => box.cards.Any(card => card != Card.BLANK)).Select(box => box.name));
        // Frees a seat in the middle of the game, so the newcomer takes over a hand that has
        // already been dealt.
        send(new StandUpMove(1), 1);
        List<(int receiver, SeatOnPlaceMove message)> told =
            server.ask<SeatOnPlaceMove>(new SeatOnPlaceMove { gameId = table.model.id, place = 1 }, 3);
        Assert.Equal([0, 1, 2, 3], told.Select(entry => entry.receiver));
        // The newcomer is told last. The messages to the others must not contain his cards, and
        // his own must match the hand in the model.
        Assert.All(told.SkipLast(1), entry => Assert.Empty(entry.message.cards));
        Assert.Equal(table.model.playerCards(1).cards().Select(card => card.hash), told[^1].message.cards);
        Assert.Empty(told[^1].message.teamMatesCards);
    }

    private void join(int person)
    {
        server.users.addUser(person);
        send(new JoinMove(), person);
    }

    private void start()
    {
        send(new StartGameMove(), 0);
        // Dealing happens while the pool checks its games, so the clock is moved a second at a
        // time until a move is awaited. No further message is asked meanwhile, so heard keeps
        // everything since the start.
        while (!table.model.status().waitingForMove())
        {
            server.time.now += 1000;
            server.pool.checkGamesStatus();
        }
    }

    /// <summary>Who heard what of it, in this order.</summary>
    private List<string> send(Move move, int sender)
    {
        // Each move gets the table's id here, so tests can leave it out.
        move.gameId = table.model.id;
        return [.. server.ask<Move>(move, sender).Select(entry =>
            $"{entry.receiver} {entry.message.GetType().Name}{(entry.message.asResponse ? " asResponse" : "")}")];
    }

    /// <summary>
    /// Gives the seats whose cards are all visible, so a receiver who sees just the hand of seat 1
    /// yields "1". A single blank card makes a hand count as hidden.
    /// </summary>
    private static string openHands(DealCardsMove deal) =>
        string.Concat(Enumerable.Range(0, 3).Where(seat => !deal.playerCards(seat).Contains(Card.BLANK)));
}
