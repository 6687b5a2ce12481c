/*
 * Sends 10000 generated messages from four people to a quiet server and checks the table states
 * after each one. Reflection finds the kinds of messages, and anyMessage fills them with values
 * that are often out of range. Since purely random moves would hardly advance a game, anyMove
 * steers part of them towards legal play. In each round the clock moves on, then missions and
 * tables are looked after, and only then are cards and seats compared.
 */
using System.Reflection;
using core;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>Whatever people send, a table keeps its cards, and on each seat sits whom it belongs to.</summary>
public class WildClientsTests
{
    private const int PEOPLE = 4;
    private const int MESSAGES = 10000;

    private static readonly Type[] moves = kindsOf(typeof(Move));
    private static readonly Type[] missionMessages = kindsOf(typeof(MissionMsg));
    private static readonly string[] texts = ["", "0R5", "0G14", "1S15", "1S16", "R", "character_3"];

    /// <summary>
    /// The fixed seed repeats the same sequence of random numbers, so that a failure can be run
    /// again.
    /// </summary>
    private readonly Random random = new(7);

    [Fact]
    public void noMessageBreaksATable()
    {
        var server = new QuietServer();
        for (int person = 0; person < PEOPLE; person++)
        {
            server.users.addUser(person);
        }
        var seen = new HashSet<int>();
        for (int i = 0; i < MESSAGES; i++)
        {
            List<CardServerGame> tables = server.pool.allGames();
            // When no table is left, a new one with four seats is added and the loop goes on.
            CardServerGame table = tables.Count > 0 ? tables[random.Next(tables.Count)] : server.addTable(4);
            // About one message in 50 is for the missions, some 200 in the whole run. The sender
            // is drawn separately, so a fitting move often comes from the wrong person.
            server.ask<Message>(random.Next(50) == 0 ? anyMessage(missionMessages) : anyMove(table), random.Next(PEOPLE));
            server.time.now += random.Next(1000);
            server.missionsManager.check();
            server.pool.checkGamesStatus();
            server.pool.allGames().ForEach(check);
            seen.Add(table.model.status().gameStatus);
        }
        Assert.Empty(server.failures.fetchExceptions());
        // Without this the test could pass although no game ever got going or came to its end.
        Assert.Superset(new HashSet<int> { CardStatus.WAIT_FOR_MOVE, CardStatus.WAIT_FOR_FINISH, CardStatus.FINISHED }, seen);
    }

    /// <summary>
    /// Looks just in the parent's own assembly. Each kind found needs a public constructor without
    /// parameters, or anyMessage can't create it.
    /// </summary>
    private static Type[] kindsOf(Type parent) =>
        [.. parent.Assembly.GetTypes().Where(type => type.IsSubclassOf(parent) && !type.IsAbstract)];

    private static void check(CardServerGame table)
    {
        CardModel model = table.model.game.model;
        Assert.Empty(model.cardSet().cards().Except(model.allCardBoxes().SelectMany(box => box.cards())));
        // Users without a seat have a negative number and are left out. If users sit on 2 and 0,
        // exactly the seats 0 and 2 must not be played by computers; two users on one seat would
        // fail as well.
        Assert.Equal(
            table.model.users.findAllUsers().Select(user => user.seatOnPlace).Where(seat => seat >= 0).Order(),
            Enumerable.Range(0, model.players.maxNumPlayers).Where(seat => !model.players.isComputer(seat)));
    }

    /// <summary>Any numbers and texts.</summary>
    private Message anyMessage(Type[] kinds)
    {
        Type kind = kinds[random.Next(kinds.Length)];
        var message = (Message)Activator.CreateInstance(kind)!;
        // The type property keeps its value, so that a message still passes as its own kind.
        foreach (PropertyInfo field in kind.GetProperties().Where(field => field.SetMethod?.IsPublic == true && field.Name != nameof(Move.type)))
        {
            // Numbers run from -2 to 5, on both sides of the seats 0 to 3. Properties of other
            // types get their own value back.
            field.SetValue(message, field.PropertyType == typeof(int) ? random.Next(-2, 6)
                : field.PropertyType == typeof(string) ? texts[random.Next(texts.Length)]
                : field.GetValue(message));
        }
        return message;
    }

    /// <summary>Often the card of somebody on turn, or games would never end.</summary>
    private Move anyMove(CardServerGame table)
    {
        var move = (Move)anyMessage(moves);
        if (move is LeaveMove && random.Next(10) > 0)
        {
            move = new StartGameMove();
        }
        int onTurn = table.model.status().playerOnTurn;
        if (move is CrazyEightsMove played && onTurn >= 0)
        {
            played.place = onTurn;
            List<Card> hand = table.model.playerCards(onTurn).cards();
            if (played is CrazyEightsDropCardMove drop && hand.Count > 0 && random.Next(3) > 0)
            {
                drop.card = hand[random.Next(hand.Count)].hash;
            }
        }
        // Set last, because anyMessage may have put a random number there.
        move.gameId = table.model.id;
        return move;
    }
}
