using core;
using crazyeights;

namespace tests;

/// <summary>One server table without threads or connections, on a clock that the test moves.</summary>
public class TestTable : MessageSender
{
    private const int MOST_STEPS = 100000;

    public TestTable(CardModelConfig gameType, int seats, int people = 1, ServerGameLifecycleParams? lifecycle = null)
    {
        time = new ManualTime();
        MessageTypesInitializer.registerMessages(types);
        CrazyEightsInitializer.registerMessages(types);
        config = loadConfig();
        var creator = new CrazyEightsServerGameCreator(gameType, users, this, config, time);
        table = (CrazyEightsServerGame)creator.createServerGame(lifecycle ?? ServerGameLifecycleParams.LOCAL, seats, "");
        table.model.id = 5;
        for (int user = 0; user < people; user++)
        {
            users.addUser(user);
            table.processMove(new JoinMove { gameId = 5, settings = new CrazyEightsSettings() }, user);
            table.processMove(new SeatOnPlaceMove { gameId = 5, place = user, settings = new CrazyEightsSettings() }, user);
        }
    }

    public SerializersPool types { get; } = new();
    public GlobalUsers users { get; } = new();
    public Config config { get; }
    public ManualTime time { get; }
    public CrazyEightsServerGame table { get; }
    public CrazyEightsModel model => table.game.crazyEightsModel();
    public CrazyEightsStatus status => model.crazyEightsStatus();

    /// <summary>The configuration of the server inside the program, but computers give no presents, which they do by chance.</summary>
    public static Config loadConfig()
    {
        Config config = ConfigReader.parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "resources/configs/local_server.json")));
        config.serverGameConfig.giftsFrequency = 0;
        return config;
    }

    /// <summary>What was sent, as its receiver reads it.</summary>
    public List<(int receiver, Message message)> sent { get; } = [];

    public void sendMessage(Message message, int commId) => sendMessage(message, [commId]);

    public virtual void sendMessage(Message message, List<int> commIds)
    {
        string text = types.serializeObject(message);
        sent.AddRange(commIds.Select(id => (id, types.deserializeObject<Message>(text)!)));
    }

    /// <summary>Takes cards out of the stock, such as "0R7,1G14".</summary>
    public void take(string cards, CardBox to)
    {
        foreach (Card card in CardModelUtil.convertListStringToCard(model.cardSet(), cards.Split(',')))
        {
            CardModelUtil.moveCardToTheBox(model.dealCards(), to, card);
        }
    }

    /// <summary>The seat is on turn, and the next card has to fit to this one.</summary>
    public void waitFor(int seat, string topCard)
    {
        take(topCard, model.bottomCards());
        (status.bottomCard, status.currentColor) = (CrazyEightsCard.parse(topCard), topCard[1..2]);
        (status.playerOnTurn, status.gameStatus) = (seat, CardStatus.WAIT_FOR_MOVE);
    }

    /// <summary>Lets time pass and the table do one thing.</summary>
    public void pass(int millis = 500)
    {
        time.now += millis;
        table.checkForStatus();
    }

    public void passUntil(Func<bool> reached)
    {
        for (int i = 0; !reached(); i++)
        {
            if (i > MOST_STEPS)
            {
                throw new TimeoutException($"the table stands still in status {status.gameStatus}, seat {status.playerOnTurn}");
            }
            pass();
        }
    }
}
