/*
 * Plays Spades deals with random people and checks the table after each message. playDeals builds
 * tables of differing make-up, and playDeal then loops: one person sends a sound, wild or damaged
 * move, the server handles it, and pass lets the table go on. Both halves end in check, which
 * looks at the cards and at what each receiver was told, and hands the messages of seat 0 to
 * follow. There a separate PlainScore counts along and is compared with the table's result when a
 * game finishes. A broken rule throws through require, which adds the status and the last text
 * sent.
 */
using System.Text.RegularExpressions;
using core;
using spades;

namespace tests;

/// <summary>
/// A table whose people also send forbidden, late, repeated and damaged moves, and change the rules in mid-game. After every
/// message each card must be in one place, nobody may be told a hidden card, whoever asked must have an answer, and every deal
/// must count what the rules say.
/// </summary>
public partial class WildSpadesTable : SpadesTable
{
    private const int MOST_STEPS = 5000;
    private const int DEALS_A_TABLE = 10;
    private const int CARDS = 52;
    private const string DAMAGE = "0123456789:;,[]_bASHDC-|";

    private static readonly int[] bids = [-100, -99, -1, 0, 1, 3, 13, 14, int.MaxValue, int.MinValue];
    private static readonly string[] superCards = ["", "A1", "A2", "A3", "S14", "a1"];

    private readonly Random random = Random.Shared;
    private readonly int people;
    private readonly PlainScore score;
    /// <summary>
    /// Set before the text is decoded, so that a failure in require names the message that led to
    /// it.
    /// </summary>
    private string lastText = "";

    private WildSpadesTable(int people, string variant, bool hasMission) : base(people, variant)
    {
        this.people = people;
        // A variant with any text at all makes the separate score count everybody for himself; the
        // empty one means pairs.
        score = new PlainScore(solo: variant.Length > 0);
        table.model.computerSkill = random.NextSingle();
        table.model.users.computerPlayers[SEATS - 1] = ComputerPlayer.computerPlayerByAvatar("character_10")!;
        if (hasMission)
        {
            table.model.mission = anyMission();
        }
    }

    /// <summary>How often what happened, to tell whether enough did.</summary>
    public static SortedDictionary<string, int> seen { get; } = [];

    /// <summary>With one to four people, in pairs and alone, with and without a mission.</summary>
    public static void playDeals(int deals)
    {
        // Deals are played in whole tables of ten, so 200 deals need 20 tables, and a request for
        // 15 would play 20.
        for (int played = 0; played < deals; played += DEALS_A_TABLE)
        {
            int number = played / DEALS_A_TABLE;
            // The remainders mix the cases: table 0 has one person, solo, with a mission; table 1
            // has two people in pairs without one; table 3 is solo again, table 5 has the next
            // mission.
            var table = new WildSpadesTable(number % SEATS + 1, number % 3 == 0 ? "solo" : "", hasMission: number % 5 == 0);
            for (int deal = 0; deal < DEALS_A_TABLE; deal++)
            {
                table.playDeal();
            }
        }
    }

    private static LocalMission anyMission()
    {
        var processors = new MissionObjectiveProcessorPool();
        // The pool must know the mission types before the mission is built on it.
        SpadesInitializer.registerMissions(processors, new MissionsFactory(new core.Timer()));
        return new LocalMission(processors)
        {
            generalInfo = new MissionGeneralInfo(), gameInfo = new MissionGameInfo(), missionConstraints = new MissionConstraints(),
            objectives = [.. Enumerable.Range(0, 2).Select(_ => Random.Shared.Next(650, 664)).Select(type => type switch
            {
                655 or 656 => new MissionMatchPointsObjective { objectiveType = type, targetPoints = 3, targetMatchPoints = 3 },
                657 or 658 => new MissionColorObjective { objectiveType = type, targetPoints = 20, color = "H" },
                _ => new MissionObjective { objectiveType = type, targetPoints = Random.Shared.Next(1, 10) },
            })],
        };
    }

    private void playDeal()
    {
        // Rules are sent before the start, so that each deal begins under freshly drawn ones.
        send(new ModifyGameMove { settings = anyRules() }, 0);
        send(new StartGameMove(), 0);
        for (int step = 0; status.gameStatus != CardStatus.FINISHED; step++)
        {
            require(step < MOST_STEPS, "the table stands still");
            int person = random.Next(people);
            // About one step in 500 changes the game itself, always in the name of person 0. The
            // others are a wild move in one third of the cases and a sound one in two thirds.
            if (random.Next(500) == 0)
            {
                // a mission that was given up has no score to go on with
                send(random.Next(table.model.hasMission ? 2 : 3) switch
                {
                    0 => new ResetScoreMove(),
                    1 => new ModifyGameMove { settings = anyRules() },
                    _ => new StopGameMove(),
                }, 0);
            }
            else if (random.Next(3) == 0)
            {
                sendText(damaged(server.serializer.encode(wildMove(person))), person);
            }
            else
            {
                send(soundMove(person), person);
            }
            // The table's own moves are checked apart from the answers to the person, which
            // sendText has already checked.
            check(pass());
        }
    }

    // ---- what people send ----

    private void send(Move move, int person)
    {
        // Set before encoding, because the server gets only what is decoded from the text again.
        move.gameId = table.model.id;
        sendText(server.serializer.encode(move), person);
    }

    private void sendText(string text, int person)
    {
        lastText = text;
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
        // damage can also turn a card into a goodbye, after which there is nobody to play with
        if (request is null or LeaveMove or KickUserMove or StandUpMove or ChangeNumPlayersMove)
        {
            return;
        }
        int uuid = request.uuid;
        server.ask<Message>(request, person);
        check(server.heard);
        if (request is SpadesDropCardMove or SpadesBidMove or SpadesBreakTheSpadesMove or SpadesHandsMove)
        {
            // An answer is a message to the sender that carries the uuid of his request, or a
            // result that names it in forMessage. The uuid is the decoded one, as damage may have
            // changed it.
            require(server.heard.Exists(heard => heard.receiver == person
                && (heard.message.uuid == uuid || (heard.message as ResultMessage)?.forMessage == uuid)), "nobody answered");
        }
    }

    /// <summary>
    /// Bidding is on in nine of ten draws, boosters and the bag penalty in three of four each, and
    /// the points to win are 0, 200, 400 or 600.
    /// </summary>
    private static SpadesSettings anyRules() => new()
    {
        bidEnabled = Random.Shared.Next(10) > 0, boostersEnabled = Random.Shared.Next(4) > 0, penalizeBags = Random.Shared.Next(4) > 0,
        pointsToWin = Random.Shared.Next(4) * 200,
    };

    /// <summary>What a sensible person would send when it is his turn.</summary>
    private SpadesMove soundMove(int seat)
    {
        List<Card> hand = model.playerCards(seat).cards();
        if (status.gameStatus != CardStatus.WAIT_FOR_MOVE || hand.Count == 0)
        {
            // Outside of card play, or with an empty hand, a bid is sent: 0 stays 0, 1 becomes a
            // blind nil, and 2 to 9 are halved to bids of 1 to 4.
            return new SpadesBidMove(seat, random.Next(10) switch { 0 => 0, 1 => SpadesModel.BLIND_NIL, var bid => bid / 2 });
        }
        List<Card> valid = SpadesGameUtil.validMoves(hand, model.bottomCards().cards(), status);
        // A valid card must exist here, as an empty list has no element to pick. Only the first
        // three super cards are drawn, one of them empty, so about one card in twelve carries one.
        // Whether the seat is on turn isn't looked at.
        return new SpadesDropCardMove(seat, valid[random.Next(valid.Count)].hash) { superCard = random.Next(8) == 0 ? superCards[random.Next(3)] : "" };
    }

    private Move wildMove(int person)
    {
        // Half of the time the cards come from his own hand if he has any; otherwise from the
        // whole deck, so that he may name a card that somebody else holds.
        List<Card> cards = model.playerCards(person).cards() is { Count: > 0 } hand && random.Next(2) == 0 ? hand : model.cardSet().cards();
        Move move = random.Next(9) switch
        {
            0 => new SpadesBreakTheSpadesMove(),
            1 or 2 => new SpadesBidMove { bid = bids[random.Next(bids.Length)] },
            3 => new SpadesHandsMove { hands = [new SpadesHand()] },
            4 => new SpadesRoundsMove(),
            5 => random.Next(2) == 0 ? new DealCardsMove() : new FinishGameMove(),
            _ => new SpadesDropCardMove { card = cards[random.Next(cards.Count)].hash, superCard = superCards[random.Next(superCards.Length)] },
        };
        move.gameId = table.model.id;
        if (move is SpadesMove played)
        {
            (played.place, played.cardsTaker) = (random.Next(5) == 0 ? random.Next(-2, 6) : person, random.Next(-2, 6));
        }
        return move;
    }

    private string damaged(string text)
    {
        // Four of five texts stay as they are. In the others a character is put in before the
        // chosen place or replaces the one there: "S14" with a colon at 1 becomes "S:14" or "S:4".
        int at = random.Next(text.Length);
        return random.Next(5) > 0 ? text : text[..at] + DAMAGE[random.Next(DAMAGE.Length)] + text[(at + random.Next(2))..];
    }

    // ---- what must hold ----

    private void check(List<(int receiver, Message message)> heard)
    {
        // Counting both all cards and the distinct ones catches a lost card as well as a doubled
        // one, even when one of each would leave the total at 52.
        List<Card> all = [.. model.allCardBoxes().SelectMany(box => box.cards())];
        require(all.Count == CARDS && all.Distinct().Count() == CARDS, "a card is missing or there twice");
        foreach ((int receiver, Message message) in heard)
        {
            string text = server.serializer.encode(message);
            foreach (Match card in cardTexts().Matches(text))
            {
                // Hands are compared as they are now, after the move was handled: a card just
                // played has left its hand and may be named to everybody.
                bool isHidden = Enumerable.Range(0, SEATS).Any(seat =>
                    seat != receiver && model.playerCards(seat).cards().Exists(held => held.hash == card.Value));
                require(!isHidden, $"seat {receiver} was told of {card.Value} in {text}");
            }
            // Seat 0 has a person at each table. Following one receiver counts a move once,
            // although others hear of it too.
            if (receiver == 0)
            {
                follow(message);
            }
        }
    }

    private void follow(Message message)
    {
        // Refusals are counted by their code, cards with a booster by the booster, and everything
        // else by its type.
        string happened = message is ResultMessage refusal ? "refused with " + refusal.code
            : message is SpadesDropCardMove { superCard.Length: > 0 } super ? super.superCard : message.GetType().Name;
        seen[happened] = seen.GetValueOrDefault(happened) + 1;
        // The score returns null as long as the message agrees with its own count, and otherwise a
        // text that says what is wrong.
        string? mistake = score.see(message);
        require(mistake == null, mistake ?? "");
        if (message is FinishGameMove)
        {
            int sides = score.points.Length;
            // Only as many entries are compared as the separate score has sides; the table's lists
            // may be longer.
            require(result.totalPoints.Take(sides).SequenceEqual(score.points) && result.lastGamePoints.Take(sides).SequenceEqual(score.lastPoints)
                && result.currentRound.totalBags.Take(sides).SequenceEqual(score.bags),
                $"it should be {string.Join(',', score.points)} with {string.Join(',', score.bags)} bags");
        }
    }

    private void require(bool holds, string otherwise)
    {
        if (!holds)
        {
            throw new InvalidOperationException(
                $"{otherwise}; {server.serializer.serializersPool.serializeObject(status)}, {people} people, last text: {lastText}");
        }
    }

    /// <summary>
    /// Finds card names in an encoded message. No letter or digit may stand before the suit, so
    /// "S14" is found in ":S14" but not in "AS14", and the digits are taken as far as they go,
    /// which keeps H1 apart from H10.
    /// </summary>
    [GeneratedRegex("(?<![A-Za-z0-9])[CSHD][0-9]+")]
    private static partial Regex cardTexts();
}
