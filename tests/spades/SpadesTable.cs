using core;
using spades;

namespace tests;

/// <summary>One Spades table of a quiet server. Whoever talks to it does so in texts, as over a connection.</summary>
public class SpadesTable
{
    protected const int SEATS = SpadesModelConfig.SEATS;
    private const string NAME = "SPADES";

    public SpadesTable(int people = 1, string variant = "", ServerGameLifecycleParams? lifecycle = null)
    {
        table = (SpadesServerGame)server.games.createFixedGame(
            SpadesModelConfig.TYPE, NAME, SEATS, lifecycle ?? ServerGameLifecycleParams.LOCAL, variant)!;
        for (int person = 0; person < people; person++)
        {
            server.users.addUser(person);
            ask(new JoinMove { settings = new SpadesSettings() }, person);
            ask(new SeatOnPlaceMove { place = person, settings = new SpadesSettings() }, person);
        }
    }

    public QuietServer server { get; } = new(rules: new SpadesRules());
    public SpadesServerGame table { get; }
    public SpadesModel model => table.game.spadesModel();
    public SpadesStatus status => model.spadesStatus();
    public SpadesModelResult result => status.spadesResult();

    /// <summary>Sends a move and returns what its sender hears.</summary>
    public List<Message> ask(Move move, int person = 0)
    {
        move.gameId = table.model.id;
        return ask(server.serializer.encode(move), person);
    }

    public List<Message> ask(string text, int person) =>
        [.. server.ask<Message>(server.serializer.decode<Message>(text)!, person).Where(heard => heard.receiver == person).Select(heard => heard.message)];

    /// <summary>What the rules say to a card, whoever plays it.</summary>
    public SpadesResultMessage play(int seat, string card, string superCard = "") =>
        table.game.dropCard(new SpadesDropCardMove(seat, card) { superCard = superCard });

    /// <summary>Lets time pass and the table do one thing; tells what was said then.</summary>
    public List<(int receiver, Message message)> pass(int millis = 5000)
    {
        server.heard.Clear();
        server.time.now += millis;
        table.checkForStatus();
        return server.heard;
    }

    /// <summary>These hands by seat, such as "S1 H5", the rest stays in the stock; this seat leads.</summary>
    public void give(int leader, params string[] hands)
    {
        model.moveAllCardsToDealBox();
        for (int seat = 0; seat < hands.Length; seat++)
        {
            CardModelUtil.convertListStringToCard(model.cardSet(), hands[seat].Split(' '))
                .ForEach(card => CardModelUtil.moveCardToTheBox(model.dealCards(), model.playerCards(seat), card));
        }
        (status.playerOnTurn, status.gameStatus) = (leader, CardStatus.WAIT_FOR_MOVE);
    }
}
