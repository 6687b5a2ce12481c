/*
 * Talks to a FullPeer over connections as clients do, and checks rooms, hidden cards, prepared
 * answers and tables joined by code. Each client comes in through enter, which gets a token and
 * then introduces a user, before it asks for anything else. Requests with a reply go through ask,
 * while next picks up what the server tells a client unasked. Where a table pauses, the test skips
 * the peer's time instead of waiting.
 */
using core;
using crazyeights;
using Xunit;

namespace tests;

public sealed class FullPeerTests : IDisposable
{
    private readonly FullPeer peer = new();

    public void Dispose() => peer.Dispose();

    [Fact]
    public void twoPeoplePlayInARoomUntilOneIsGone()
    {
        using WireClient ada = enter("Ada");
        using WireClient bob = enter("Bob");
        // Creating a room does not put Ada into it; she has to join and then take a seat.
        int room = ada.ask<CreateGameSrvMsg>(new CreateGameSrvMsg { gameType = "crazy_eights", numPlayers = 3 }).gameId;
        ada.ask<JoinMove>(new JoinMove { gameId = room });
        ada.ask<SeatOnPlaceMove>(new SeatOnPlaceMove { gameId = room, place = 0 });
        GameInfo listed = Assert.Single(bob.ask<FindGamesSrvMsg>(new FindGamesSrvMsg()).result);
        // Bob asks before he joins, so only Ada is counted among the users, against three places.
        Assert.Equal((room, 1, 3), (listed.id, listed.numUsers, listed.numPlayers));
        Assert.Equal(["Ada", "Bob"], bob.ask<JoinMove>(new JoinMove { gameId = room }).users.Select(user => user.name));
        bob.ask<SeatOnPlaceMove>(new SeatOnPlaceMove { gameId = room, place = 1 });

        ada.ask<StartGameMove>(new StartGameMove(room));
        // Dealing and the first card each come after a pause of the table, so time is skipped
        // before each is awaited.
        peer.skip(5000);
        DealCardsMove dealt = bob.next<DealCardsMove>();
        // Bob sits on seat 1: he gets seat 0's hand with blanks and his own with real cards.
        Assert.Equal((true, false), (dealt.playerCards(0).Contains(Card.BLANK), dealt.playerCards(1).Contains(Card.BLANK)));
        peer.skip(5000);
        Assert.Equal(0, bob.next<CrazyEightsFirstCardMove>().status!.playerOnTurn);
        ada.ask<CrazyEightsDrawCardMove>(new CrazyEightsDrawCardMove { gameId = room });
        // Bob learns that Ada drew one card, but not which.
        Assert.Equal([Card.BLANK], bob.next<CrazyEightsDrawCardMove>().draws[0].cards);

        ada.leave();
        // Her seat is freed before she leaves the room, and user 1 becomes the operator in her
        // place.
        Assert.Equal(0, bob.next<StandUpMove>().place);
        LeaveMove left = bob.next<LeaveMove>();
        Assert.Equal((0, 1), (left.userId, left.newOperatorId));
    }

    [Fact]
    public void answersFromItsTable()
    {
        peer.answers[MyFriendsStatusMsg.TYPE] = _ => null;
        peer.answers[FindTournamentsMsg.TYPE] = request => new ResultMessage(ResultCode.ACCESS_DENIED, request.uuid);
        using WireClient client = enter("Ada");
        // Sent without asking, because the null entry means that no reply will come; the next
        // request must still get its own.
        client.send(new MyFriendsStatusMsg());
        var tournaments = new FindTournamentsMsg();
        Assert.Equal(tournaments.uuid, client.ask<ResultMessage>(tournaments).forMessage);
        Assert.True(client.ask<DeleteAccountMsg>(new DeleteAccountMsg()).deleteSuccess);
    }

    [Fact]
    public void aTableByCodeIsNotListed()
    {
        // Declared before the clients, so it is disposed after them.
        using var rooms = new SamplePeer(hasGuests: false);
        using WireClient ada = enter("Ada", rooms);
        using WireClient bob = enter("Bob", rooms);
        CreateGameSrvMsg created = ada.ask<CreateGameSrvMsg>(new CreateGameSrvMsg { gameType = "crazy_eights", numPlayers = 4 });
        Assert.DoesNotContain(bob.ask<FindGamesSrvMsg>(new FindGamesSrvMsg()).result, game => game.id == created.gameId);
        // The code from the creation is enough to find the room, though the list leaves it out.
        Assert.Equal(created.gameId, bob.ask<JoinMove>(new JoinMove { code = created.code }).gameId);
        Assert.Equal(ResultCode.GAME_DOES_NOT_EXIST, bob.ask<ResultMessage>(new JoinMove { code = 1 }).code);
    }

    private WireClient enter(string name) => enter(name, peer);

    private static WireClient enter(string name, FullPeer peer)
    {
        var client = new WireClient(peer);
        Assert.NotNull(client.ask<ReconnectTokenServerMsg>(new ReconnectTokenServerMsg()).token);
        // The code for a first update shows that the server took this user as new. The client is
        // left open, and whoever called must dispose of it.
        ResultMessage known = client.ask<ResultMessage>(new UserInfoServerMsg { user = { name = name, rating = 1500 } });
        Assert.Equal(ResultCode.USER_INITIAL_UPDATE, known.code);
        return client;
    }
}
