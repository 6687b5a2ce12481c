/*
 * Plays random games at a Septica table and throws as soon as a rule of the table is broken.
 * playGames opens the tables, and playGame alternates between sending one person's move and
 * letting the table act, until the game is finished. Both kinds of step hand the messages heard to
 * check, which looks at the cards and at secrecy and passes what seat 0 hears to follow. That
 * keeps its own trick, points and totals, which must agree with the table's result at the end of
 * each game.
 */
using System.Text.RegularExpressions;
using core;
using septica;

namespace tests;

/// <summary>
/// A table whose people also send forbidden, forged and damaged moves. After every message each card must be in one place,
/// nobody may be told a hidden card, whoever asked must have an answer, and every game must count what was taken.
/// </summary>
public partial class WildSepticaTable : SepticaTable
{
    private const int MOST_STEPS = 2000;
    private const int CARDS = 32;
    private const int GAMES_A_TABLE = 10;
    /// <summary>
    /// Drawn from the signs that messages and card names are written with, so that damaged text
    /// often stays readable and gets past the decoder.
    /// </summary>
    private const string DAMAGE = "0123456789:;,[]_bCHDS-|";

    private readonly Random random = Random.Shared;
    private readonly int people;
    /// <summary>
    /// Cards heard to be played since the last trick was taken; emptied when somebody takes it.
    /// </summary>
    private readonly List<string> trick = [];
    private readonly int[] points = new int[SEATS];
    /// <summary>
    /// Runs on over all games of one table, whereas points starts again with each game.
    /// </summary>
    private readonly int[] totals = new int[SEATS];

    private WildSepticaTable(int people) : base(people)
    {
        this.people = people;
        table.model.computerSkill = random.NextSingle();
    }

    /// <summary>How often what happened, to tell whether enough did.</summary>
    public static SortedDictionary<string, int> seen { get; } = [];

    public static void playGames(int games)
    {
        for (int played = 0; played < games; played += GAMES_A_TABLE)
        {
            // Tables alternate between one and two people: games 0 to 9 have one, 10 to 19 two,
            // and so on. With one, the other seat is left to the table.
            var table = new WildSepticaTable(played / GAMES_A_TABLE % SEATS + 1);
            for (int game = 0; game < GAMES_A_TABLE; game++)
            {
                table.playGame();
            }
        }
    }

    private void playGame()
    {
        send(new StartGameMove(), 0);
        for (int step = 0; status.gameStatus != CardStatus.FINISHED; step++)
        {
            require(step < MOST_STEPS, "the table stands still");
            // Chosen without regard to whose turn it is, so that moves out of turn are sent as
            // well.
            int person = random.Next(people);
            send(random.Next(3) == 0 ? wildMove(person) : soundMove(person), person);
            check(pass());
        }
    }

    private void send(Move move, int person)
    {
        move.gameId = table.model.id;
        string text = server.serializer.encode(move);
        int at = random.Next(text.Length);
        // About one text in twenty is damaged at a random place, where a sign is either put in or
        // replaces one: "abc" at 1 becomes "aXbc" or "aXc". The start is spared, since without it
        // no game would begin.
        text = move is StartGameMove || random.Next(20) > 0 ? text : text[..at] + DAMAGE[random.Next(DAMAGE.Length)] + text[(at + random.Next(2))..];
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
        // Damage can turn a move into some other readable message, for which the checks below
        // don't hold.
        if (request is not (SepticaMove or StartGameMove))
        {
            return;
        }
        // Kept before the server gets the request, as the answer must refer to the number that was
        // sent.
        int uuid = request.uuid;
        server.ask<Message>(request, person);
        check(server.heard);
        // An answer carries the request's uuid or names it in forMessage. None is demanded for the
        // bare Septica move type or for a move whose damaged id points to another table.
        require(request.type == SepticaMove.SEPTICA_MOVE_TYPE || ((Move)request).gameId != table.model.id || server.heard.Exists(heard =>
            heard.receiver == person && (heard.message.uuid == uuid || (heard.message as ResultMessage)?.forMessage == uuid)), "nobody answered " + text);
    }

    private SepticaMove soundMove(int seat)
    {
        // Valid by the cards only: the turn isn't looked at, and staying is also tried when it
        // isn't allowed, so even these moves can be refused.
        List<Card> valid = [.. model.playerCards(seat).cards().Where(card =>
            SepticaGameUtil.isMoveValid(model.playerCards(seat).cards(), model.bottomCards().cards(), card))];
        return valid.Count == 0 || random.Next(5) == 0
            ? new SepticaDoNotPlayMove { place = seat }
            : new SepticaDropCardMove { place = seat, card = valid[random.Next(valid.Count)].hash };
    }

    private SepticaMove wildMove(int person)
    {
        List<Card> all = model.cardSet().cards();
        SepticaMove move = random.Next(3) == 0 ? new SepticaDoNotPlayMove() : new SepticaDropCardMove { card = all[random.Next(all.Count)].hash };
        (move.place, move.moveCardsToTakenBox) = (random.Next(4) == 0 ? random.Next(-2, 4) : person, random.Next(-2, 3));
        // Who takes the trick and what is dealt are for the table to decide. Forged values that it
        // passed on would show up as a leaked card or a wrong count.
        move.dealtCards0.Add(all[random.Next(all.Count)].hash);
        move.dealtCards1.Add(all[random.Next(all.Count)].hash);
        return move;
    }

    private void check(List<(int receiver, Message message)> heard)
    {
        List<Card> all = [.. model.allCardBoxes().SelectMany(box => box.cards())];
        // The count finds a lost or added card; the distinct count also finds one card doubled in
        // place of another, where the sum is still 32.
        require(all.Count == CARDS && all.Distinct().Count() == CARDS, "a card is missing or there twice");
        foreach ((int receiver, Message message) in heard)
        {
            string text = server.serializer.encode(message);
            foreach (Match card in cardTexts().Matches(text))
            {
                // Searches the encoded text, so that a card in any field that is sent counts. With
                // two seats, 1 - receiver is the other hand.
                require(!model.playerCards(1 - receiver).cards().Exists(held => held.hash == card.Value), $"seat {receiver} was told of {card.Value} in {text}");
            }
            // Both people may hear the same move, and counting it for each would double the
            // points. Person 0 sits at every table.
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
        if (message is SepticaDropCardMove drop)
        {
            // Added before the taker is looked at, because the move that closes a trick also
            // brings its last card.
            trick.Add(drop.card);
        }
        if (message is SepticaMove { moveCardsToTakenBox: >= 0 and var taker })
        {
            // Without the suit, H1 is "1" and H10 is "10", so a trick of H1, H10 and C9 gives two
            // points.
            points[taker] += trick.Count(card => card[1..] is "1" or "10");
            trick.Clear();
        }
        if (message is FinishGameMove)
        {
            (totals[0], totals[1]) = (totals[0] + points[0], totals[1] + points[1]);
            // Every ace and ten must have been taken by somebody, hence 8. The totals are raised
            // first because the table's already include this game.
            require(points.Sum() == 8 && status.result.lastGamePoints.SequenceEqual(points) && status.result.totalPoints.SequenceEqual(totals),
                $"it should be {string.Join(':', points)}");
            Array.Clear(points);
        }
    }

    private void require(bool holds, string otherwise)
    {
        if (!holds)
        {
            throw new InvalidOperationException($"{otherwise}; {server.serializer.serializersPool.serializeObject(status)}, {people} people");
        }
    }

    /// <summary>
    /// The lookbehind skips letters and digits inside a longer word, and taking all digits keeps
    /// C10 from being read as C1.
    /// </summary>
    [GeneratedRegex("(?<![A-Za-z0-9])[CSHD][0-9]+")]
    private static partial Regex cardTexts();
}
