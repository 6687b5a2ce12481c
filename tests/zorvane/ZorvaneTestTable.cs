/*
 * Sets up a server with the puzzle's rules and one table, and gives tests short ways to write
 * grids, send moves and let time pass. The constructor lets persons 0 and 1 join, seats person 0
 * and hands over the grids, but doesn't start the game. Tests then alternate ask, which returns
 * what the sender hears, with pass, which drives the steps that depend on the clock.
 */
using core;
using zorvane;

namespace tests;

/// <summary>One table of the puzzle at a quiet server, with somebody on its seat.</summary>
public class ZorvaneTestTable
{
    public ZorvaneTestTable(params ZorvaneTableModel[] grids)
    {
        // The table must exist before the first ask, which writes its id into each move.
        table = (ZorvaneServerGame)server.games.createFixedGame(ZorvaneModelConfig.TYPE, "ZORVANE", 1, ServerGameLifecycleParams.LOCAL)!;
        foreach (int person in new[] { 0, 1 })
        {
            server.users.addUser(person);
            ask(new JoinMove { settings = new CardSettings() }, person);
        }
        ask(new SeatOnPlaceMove { place = 0, settings = new CardSettings() });
        var sequence = new ZorvanePlaySequence();
        sequence.tables.AddRange(grids);
        ask(new ZorvaneSetPlaySequenceMove { playSequence = sequence });
    }

    public QuietServer server { get; } = new(rules: new ZorvaneRules());
    public ZorvaneServerGame table { get; }
    public ZorvaneStatus status => table.game.zorvaneModel.zorvaneStatus();

    /// <summary>"0R1 0R2 -" row by row; a minus is an empty place.</summary>
    public static ZorvaneTableModel grid(int width, string cards, int first = 0)
    {
        var grid = new ZorvaneTableModel { width = width, firstCardPlace = first };
        grid.cards.AddRange(cards.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(card => card == "-" ? ZorvaneCard.EMPTY : card));
        // Six entries at width 3 give height 2; a remainder is dropped, and width 0 throws.
        grid.height = grid.cards.Count / width;
        return grid;
    }

    /// <summary>Any cards of the deck, as chance deals them.</summary>
    public static ZorvaneTableModel anyGrid(int width, int height, Random? random = null)
    {
        CardSet deck = CardSet.of(ZorvaneCard.loadCards);
        Card[] cards = [.. deck.cards()];
        random ??= Random.Shared;
        // The shuffle draws before the first place does. Tests name grids by seed, so changing the
        // order or number of draws gives those seeds other grids.
        random.Shuffle(cards);
        return grid(width, string.Join(' ', cards.Take(width * height)), random.Next(width * height));
    }

    /// <summary>Sends a move and returns what its sender hears.</summary>
    public List<Message> ask(Move move, int person = 0)
    {
        move.gameId = table.model.id;
        // The move goes through text and back, so the server works on its own copy and the
        // serializer is exercised too.
        string text = server.serializer.encode(move);
        return [.. server.ask<Message>(server.serializer.decode<Message>(text)!, person).Where(heard => heard.receiver == person).Select(heard => heard.message)];
    }

    public void pass(int looks = 4)
    {
        for (int look = 0; look < looks; look++)
        {
            // The clock moves before the look, so that what is due by then happens in this round.
            server.time.now += 60000;
            table.checkForStatus();
        }
    }
}
