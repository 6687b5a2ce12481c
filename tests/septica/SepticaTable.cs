using core;
using septica;

namespace tests;

/// <summary>One Septica table of a quiet server. Whoever talks to it does so in texts, as over a connection.</summary>
public class SepticaTable
{
    protected const int SEATS = SepticaStatus.SEATS;
    private const string NAME = "SEPTICA";
    private const int PAUSE_MS = 60000;

    public SepticaTable(int people = 1)
    {
        table = server.games.createFixedGame(SepticaModelConfig.TYPE, NAME, SEATS, ServerGameLifecycleParams.LOCAL)!;
        for (int person = 0; person < people; person++)
        {
            server.users.addUser(person);
            ask(new JoinMove { settings = new CardSettings() }, person);
            ask(new SeatOnPlaceMove { place = person, settings = new CardSettings() }, person);
        }
    }

    public QuietServer server { get; } = new(rules: new SepticaRules());
    public CardServerGame table { get; }
    public SepticaGame game => (SepticaGame)table.model.game;
    public CardModel model => game.model;
    public SepticaStatus status => (SepticaStatus)model.status;

    /// <summary>Sends a move and returns what its sender hears.</summary>
    public List<Message> ask(Move move, int person = 0)
    {
        move.gameId = table.model.id;
        string text = server.serializer.encode(move);
        return [.. server.ask<Message>(server.serializer.decode<Message>(text)!, person).Where(heard => heard.receiver == person).Select(heard => heard.message)];
    }

    /// <summary>The table itself plays for the seat; no card means that it stays.</summary>
    public SepticaResultMessage play(int seat, string card = "") => card.Length == 0
        ? game.doNotPlay(new SepticaDoNotPlayMove { place = seat })
        : game.dropCard(new SepticaDropCardMove { place = seat, card = card });

    /// <summary>Lets time pass and the table do one thing; tells what was said then.</summary>
    public List<(int receiver, Message message)> pass()
    {
        server.heard.Clear();
        server.time.now += PAUSE_MS;
        table.checkForStatus();
        return server.heard;
    }

    /// <summary>These hands, such as "S1 H10", and nothing else on the table; seat 0 leads. The rest is won by nobody.</summary>
    public void give(string hand0, string hand1, string stock = "")
    {
        model.clearAllBoxes();
        foreach ((string cards, CardBox box) in new[] { (hand0, model.playerCards(0)), (hand1, model.playerCards(1)), (stock, model.dealCards()) })
        {
            box.addAll(CardModelUtil.convertListStringToCard(model.cardSet(), cards.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
        }
        (status.playerOnTurn, status.gameStatus) = (0, CardStatus.WAIT_FOR_MOVE);
    }
}
