using core;
using crazyeights;
using Xunit;

namespace tests;

public sealed class LocalServerTests : IDisposable
{
    private readonly MemoryStore store = new();
    private readonly ServerComponent component;

    public LocalServerTests()
    {
        component = create();
        component.server.start();
    }

    public void Dispose() => component.server.stop();

    [Fact]
    public void aClientPlaysAWholeGameThroughItsMessagesAlone()
    {
        CardServerGame table = component.pool.createGame("crazy_eights", "CRAZY_EIGHTS", 2, ServerGameLifecycleParams.LOCAL)!;
        using var client = new WireClient(component);
        Assert.Equal(36, client.ask<ReconnectTokenServerMsg>(new ReconnectTokenServerMsg()).token!.Length);
        var profile = new UserInfoServerMsg { user = { name = "Ada", rating = 1500 } };
        Assert.Equal(ResultCode.USER_INITIAL_UPDATE, client.ask<ResultMessage>(profile).code);
        GameInfo listed = Assert.Single(client.ask<FindGamesSrvMsg>(new FindGamesSrvMsg { filter = ["crazy_eights"] }).result);
        Assert.Equal((table.model.id, "CRAZY_EIGHTS", 2), (listed.id, listed.name, listed.numPlayers));

        JoinMove joined = client.ask<JoinMove>(new JoinMove { gameId = listed.id, settings = new CrazyEightsSettings() });
        Assert.Equal((true, true, "Ada"), (joined.asResponse, joined.isFistUser, joined.users[0].name));
        client.ask<SeatOnPlaceMove>(new SeatOnPlaceMove { gameId = listed.id, settings = new CrazyEightsSettings() });
        client.ask<StartGameMove>(new StartGameMove(listed.id));
        List<string> hand = client.next<DealCardsMove>().playerCards(0);
        CrazyEightsFirstCardMove first = client.next<CrazyEightsFirstCardMove>();
        Assert.Equal(7, hand.Count(card => CrazyEightsCard.parse(card) != null));
        Assert.Equal((0, first.card), (first.status!.playerOnTurn, ((CrazyEightsStatus)first.status).bottomCard!.hash));

        ResultMessage refused = client.ask<ResultMessage>(new CrazyEightsDropCardMove { gameId = listed.id, card = "0X9" });
        Assert.Equal((ResultCode.CARD_NOT_IN_HAND, listed.id), (refused.code, refused.gameId));
        CrazyEightsDrawCardMove drawn = client.ask<CrazyEightsDrawCardMove>(new CrazyEightsDrawCardMove { gameId = listed.id });
        Assert.NotEqual(Card.BLANK, Assert.Single(Assert.Single(drawn.draws).cards));
    }

    [Theory]
    [InlineData(999, ResultCode.GAME_DOES_NOT_EXIST)]
    [InlineData(-1, ResultCode.GAME_DOES_NOT_EXIST)]
    public void aMoveForNoTableIsRefused(int gameId, int code)
    {
        using var client = new WireClient(component);
        Assert.Equal(code, client.ask<ResultMessage>(new JoinMove { gameId = gameId }).code);
    }

    [Theory]
    [InlineData("crazy_eights", 2, 0)]
    [InlineData("crazy_eights", 9, ResultCode.SERVER_FULL)]
    [InlineData("crazy_2vs2", 5, ResultCode.SERVER_FULL)]
    [InlineData("spades", 4, ResultCode.SERVER_FULL)]
    public void makesOnlyTablesThatCanBePlayed(string game, int seats, int refusal)
    {
        using var client = new WireClient(component);
        var request = new CreateGameSrvMsg { gameType = game, numPlayers = seats, computerSkill = 0.5f };
        Message answer = client.ask<Message>(request);
        Assert.Equal(refusal, answer is ResultMessage result ? result.code : 0);
        if (answer is CreateGameSrvMsg made)
        {
            Assert.Equal($"Game {made.gameId}", made.gameName);
        }
    }

    [Fact]
    public void tablesReturnAfterARestartButForADamagedOne()
    {
        CardServerGame kept = component.pool.createGame("crazy_eights", "KEPT", 3, ServerGameLifecycleParams.LOCAL)!;
        CardServerGame lost = component.pool.createGame("crazy_eights", "LOST", 4, ServerGameLifecycleParams.LOCAL)!;
        CardServerGame team = component.pool.createGame("crazy_2vs2", "TEAM", 4, ServerGameLifecycleParams.LOCAL)!;
        kept.processMove(new StartGameMove(), CardServerGameModel.GAME_SENDER_ID);
        kept.processMove(new DealCardsMove(), CardServerGameModel.GAME_SENDER_ID);
        kept.model.status().result.totalPoints[1] = 120;
        kept.model.player(2).shield.count = 3;
        lost.model.dealCards().add(new CrazyEightsCard(1, 12, "Q"));
        component.server.stop();

        ServerComponent restarted = create();
        restarted.server.start();
        restarted.server.stop();
        Assert.Equal(["KEPT", "TEAM"], restarted.pool.findGames().Select(game => game.name));
        Assert.Single(restarted.nonFatalExceptions.fetchExceptions());
        CardServerGameModel back = restarted.pool.allGames()[0].model;
        Assert.Equal((120, 3, 3), (back.status().result.totalPoints[1], back.numPlayers(), back.player(2).shield.count));
        Assert.Equal(texts(kept.model), texts(back));
        Assert.IsType<Crazy2vs2Status>(restarted.pool.allGames()[1].model.status());
    }

    private ServerComponent create() => new(
        ConfigReader.parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "resources/configs/local_server.json"))), store);

    private static List<string> texts(CardServerGameModel table) =>
        [.. table.game.model.allCardBoxes().Select(box => CardModel.cardBoxToClientCardBox(box).ToString())];
}
