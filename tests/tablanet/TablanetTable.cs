/*
 * Plays Tablanet on a server table with random moves and recounts the result from the messages.
 * The constructor seats the people; then playGame alternates between ask, which sends one move
 * through the text form, and a jump of the clock that lets the table go on. After each half, check
 * looks at the cards and at what was told, and follow keeps its own score for seat 0's messages.
 * Other tests use give to lay out cards and then call the game directly.
 */
using System.Text.RegularExpressions;
using core;
using tablanet;

namespace tests;

/// <summary>One Tablanet table of a quiet server, where people play what they like, allowed or not.</summary>
public partial class TablanetTable
{
    private const int CARDS = 52;
    private const int MOST_STEPS = 3000;
    private const string DAMAGE = "0123456789:;,[]_bCHDS-|";

    private readonly Random random = Random.Shared;
    /// <summary>
    /// Card points for each team, counted only from messages; follow adds to them and compares them
    /// at the end.
    /// </summary>
    private readonly int[] taken = new int[TablanetModelResult.TEAMS];
    private readonly int[] cards = new int[TablanetModelResult.TEAMS];
    private readonly int[] letters = new int[TablanetModelResult.TEAMS];
    /// <summary>
    /// The cards lying on the table as far as the messages tell, not as the model has them.
    /// </summary>
    private readonly HashSet<string> open = [];
    /// <summary>
    /// The team that took last, which is given the points of the cards left over at the end.
    /// </summary>
    private int lastTaker;

    public TablanetTable(int seats = 2, int people = 1)
    {
        this.people = people;
        table = server.games.createFixedGame(TablanetModelConfig.TYPE, "TABLANET", seats, ServerGameLifecycleParams.LOCAL)!;
        for (int person = 0; person < people; person++)
        {
            // A person must be known to the server before he joins, and have joined before he
            // takes a seat.
            server.users.addUser(person);
            ask(new JoinMove { settings = new CardSettings() }, person);
            ask(new SeatOnPlaceMove { place = person, settings = new CardSettings() }, person);
        }
    }

    private readonly int people;
    public QuietServer server { get; } = new(rules: new TablanetRules());
    public CardServerGame table { get; }
    public TablanetGame game => (TablanetGame)table.model.game;
    public CardModel model => game.model;
    public TablanetStatus status => (TablanetStatus)model.status;

    public List<Card> cardsOf(string texts) =>
        CardModelUtil.convertListStringToCard(model.cardSet(), texts.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    /// <summary>These cards in the hand of seat 0, which is on turn, and on the table.</summary>
    public void give(string hand, string onTable)
    {
        // All cards return to the deal box first, since each card is then moved out of that box.
        // The counters of follow aren't touched, so the layout suits direct calls and not a game
        // that is followed.
        model.moveAllCardsToDealBox();
        cardsOf(hand).ForEach(card => CardModelUtil.moveCardToTheBox(model.dealCards(), model.playerCards(0), card));
        cardsOf(onTable).ForEach(card => CardModelUtil.moveCardToTheBox(model.dealCards(), model.bottomCards(), card));
        (status.playerOnTurn, status.gameStatus) = (0, CardStatus.WAIT_FOR_MOVE);
    }

    /// <summary>How often what happened, to tell whether enough did.</summary>
    public static SortedDictionary<string, int> seen { get; } = [];

    public static void playGames(int games)
    {
        for (int played = 0; played < games; played++)
        {
            // The choice repeats after six games and meets both table sizes with one person and
            // with two: game 0 has four seats and one person, game 1 two seats and two people.
            new TablanetTable(played % 3 == 0 ? 4 : 2, played % 2 + 1).playGame();
        }
    }

    private void playGame()
    {
        table.model.computerSkill = random.NextSingle();
        ask(new StartGameMove(), 0);
        for (int step = 0; status.gameStatus != CardStatus.FINISHED; step++)
        {
            require(step < MOST_STEPS, "the table stands still");
            int person = random.Next(people);
            ask(random.Next(3) == 0 ? wildMove(person) : soundMove(person), person);
            // The answers were already followed within ask. Without clearing them, the check below
            // would count the same take twice.
            server.heard.Clear();
            // The clock goes on by 60000 before the table is asked to look at its status, so that
            // nobody has to wait in real time.
            server.time.now += 60000;
            table.checkForStatus();
            check();
        }
    }

    private void ask(Move move, int person)
    {
        move.gameId = table.model.id;
        string text = server.serializer.encode(move);
        // The chance belongs to both types of card move: one in twenty of them is damaged, while
        // joining, sitting down and starting go out whole.
        if (move is TablanetDropCardMove or TablanetTakeCardsMove && random.Next(20) == 0)
        {
            int at = random.Next(text.Length);
            text = text[..at] + DAMAGE[random.Next(DAMAGE.Length)] + text[(at + random.Next(2))..];
        }
        Message? request;
        try
        {
            request = server.serializer.decode<Message>(text);
        }
        catch (FormatException)
        {
            // what is no message never reaches a table
            return;
        }
        // Damage may have left nothing, another type of message or another table's number. Such a
        // request is dropped, since the demand for an answer below is meant for a card move at
        // this table.
        if (request?.type != move.type || ((Move)request).gameId != table.model.id)
        {
            return;
        }
        int uuid = request.uuid;
        server.ask<Message>(request, person);
        check();
        require(server.heard.Exists(heard => heard.receiver == person
            && (heard.message.uuid == uuid || (heard.message as ResultMessage)?.forMessage == uuid)), "nobody answered " + text);
    }

    /// <summary>
    /// An empty hand sends a drop without a card, as the computer's choice needs cards. The turn
    /// isn't looked at, so a sound move may still come at the wrong time.
    /// </summary>
    private PlayerMove soundMove(int seat) => model.playerCards(seat).isEmpty()
        ? new TablanetDropCardMove { place = seat }
        : ComputerMoves.computerPlayMove(seat, model.playerCards(seat).cards(), model.bottomCards().cards(), random.NextSingle());

    private PlayerMove wildMove(int person)
    {
        List<Card> all = model.cardSet().cards();
        string any() => all[random.Next(all.Count)].hash;
        // Drops name a seat from -1 to 4 and any card of the deck. Takes use a card of his own if
        // he has one, but claim a random part of the table and one random card more.
        return random.Next(2) == 0
            ? new TablanetDropCardMove { place = random.Next(-1, 5), card = any() }
            : new TablanetTakeCardsMove
            {
                place = person, takingCard = model.playerCards(person).firstCard()?.hash ?? any(),
                takenCards = [[.. model.bottomCards().cards().Where(_ => random.Next(2) == 0).Select(card => card.hash)], [any()]],
            };
    }

    private void check()
    {
        List<Card> all = [.. model.allCardBoxes().SelectMany(box => box.cards())];
        require(all.Count == CARDS && all.Distinct().Count() == CARDS, "a card is missing or there twice");
        foreach ((int receiver, Message message) in server.heard)
        {
            string text = server.serializer.encode(message);
            foreach (Match card in cardTexts().Matches(text))
            {
                // Somebody else's card may be named only when it has left his hand, and hands are
                // read after the move was handled.
                require(!Enumerable.Range(0, status.numPlayers).Any(seat =>
                    seat != receiver && model.playerCards(seat).cards().Exists(held => held.hash == card.Value)), $"seat {receiver} was told of {card.Value} in {text}");
            }
            // Only one receiver is followed, because a take that two people hear of would
            // otherwise be counted twice.
            if (receiver == 0)
            {
                follow(message);
            }
        }
    }

    /// <summary>Counts from what is heard alone.</summary>
    private void follow(Message message)
    {
        string happened = message is ResultMessage refusal ? "refused with " + refusal.code : message.GetType().Name;
        seen[happened] = seen.GetValueOrDefault(happened) + 1;
        switch (message)
        {
            case TablanetFirstFourCardsMove first:
                open.UnionWith(first.cards);
                break;
            case TablanetDropCardMove drop:
                open.Add(drop.card);
                break;
            case TablanetTakeCardsMove take:
                // With four seats, 0 and 1 are team 0 and seats 2 and 3 are team 1; with two, the
                // seat is the team.
                lastTaker = status.numPlayers == 4 ? take.place / 2 : take.place;
                // The card that takes is won along with the groups it takes, so taking C2 and C8
                // with H10 brings three cards.
                string[] won = [take.takingCard, .. take.takenCards.SelectMany(group => group)];
                taken[lastTaker] += won.Sum(points);
                cards[lastTaker] += won.Length;
                open.ExceptWith(won);
                // A take that leaves nothing on the table earns a letter. The taken cards must be
                // removed before this is asked.
                letters[lastTaker] += open.Count == 0 ? 1 : 0;
                break;
            case FinishGameMove:
                // The rest brings its points to the last taker, but isn't added to his number of
                // cards.
                taken[lastTaker] += open.Sum(points);
                for (int team = 0; team < TablanetModelResult.TEAMS; team++)
                {
                    // The bonus needs more than half of the 52 cards: 14 points with 27 cards make
                    // 17, with 26 they stay 14. Letters count only in the total, so two of them
                    // would make it 19.
                    int expected = taken[team] + (cards[team] > 26 ? 3 : 0);
                    require(status.result.lastGamePoints[team] == expected && status.result.totalPoints[team] == expected + letters[team],
                        $"team {team} should have {expected} and {letters[team]} letters");
                }
                break;
        }
    }

    /// <summary>
    /// The suit is cut off first. Twenty cards with the numbers 1, 10, 12, 13 and 14 bring a point
    /// each, D10 one more, and C2 one, which makes 22 in a deck.
    /// </summary>
    private static int points(string card) => card switch { "C2" => 1, "D10" => 2, _ => card[1..] is "1" or "10" or "12" or "13" or "14" ? 1 : 0 };

    private void require(bool holds, string otherwise)
    {
        if (!holds)
        {
            throw new InvalidOperationException($"{otherwise}; {server.serializer.serializersPool.serializeObject(status)}, {people} people");
        }
    }

    /// <summary>
    /// The suit must not follow a letter or digit, so parts of longer words aren't taken for cards.
    /// </summary>
    [GeneratedRegex("(?<![A-Za-z0-9])[CSHD][0-9]+")]
    private static partial Regex cardTexts();
}
