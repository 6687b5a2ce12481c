/*
 * Plays whole matches with random people and computers to find rule breaches that single cases
 * miss. playMatches builds tables of changing size and repeats playGame until a match has a total
 * winner; each step sends a sound or a wild text from a random person and then checks the cards.
 * Moves travel as serialized text, so damage can strike anywhere in them. sendMessage overrides
 * the table's output and examines everything sent out, so a leak throws at the moment of sending.
 * What happened is counted in the static seen, shared by all tables.
 */
using System.Text.RegularExpressions;
using core;
using crazy2vs2;
using crazyeights;

namespace tests;

/// <summary>
/// A table whose people also send forbidden, late, repeated and damaged moves, and change the rules in mid-game.
/// After every step each card must be in one place, and whatever anybody was sent must be his to see.
/// </summary>
public partial class WildTable : TestTable
{
    /// <summary>
    /// A game that needs this many steps is taken for one that can no longer end.
    /// </summary>
    private const int MOST_STEPS = 50000;
    private const int MOST_PEOPLE = 4;
    private const int TEAM_SIZES = 3;
    private const int REMEMBERED_TEXTS = 50;
    /// <summary>
    /// Characters found in card names, numbers and lists, so a damaged text may still be readable
    /// and reach the table with wrong content.
    /// </summary>
    private const string DAMAGE = "0123456789:;,[]_bRGBYS-";

    /// <summary>
    /// The first TEAM_SIZES entries are for tables with teams, the rest for the ordinary game.
    /// Entries added at the front must keep to that split.
    /// </summary>
    private static readonly int[] sizes = [4, 6, 8, 2, 3, 4, 5, 6, 7, 8];
    /// <summary>
    /// The playable colours come first, because soundMove draws from the first four; the others are
    /// there to be refused.
    /// </summary>
    private static readonly string[] colors = [.. CrazyEightsCard.STRING_COLORS, "S", "", "X"];
    /// <summary>
    /// One card is the usual request, so it has four of the seven places.
    /// </summary>
    private static readonly int[] counts = [-1, 0, 1, 1, 1, 1, 5];

    private readonly Random random = Random.Shared;
    private readonly int people;
    private readonly List<string> sentTexts = [];

    public WildTable(CardModelConfig gameType, int seats, int people) : base(gameType, seats, people)
    {
        this.people = people;
        table.model.computerSkill = 0.35f + random.NextSingle() * 0.65f;
        foreach (int person in Enumerable.Range(0, people))
        {
            users.findUser(person)!.gamesWon = [new StatisticsWins(gameType.gameType(), random.Next(12))];
        }
        if (random.Next(3) == 0)
        {
            bool teams = gameType is Crazy2vs2ModelConfig;
            table.model.mission = anyMission(teams ? CrazyEightsObjective.CRAZY_2VS2 : CrazyEightsObjective.CRAZY_EIGHTS);
        }
        if (coin())
        {
            table.model.users.computerPlayers[seats - 1] = ComputerPlayer.computerPlayerByAvatar("character_10")!;
        }
    }

    /// <summary>How often what happened, to tell whether enough did.</summary>
    public static SortedDictionary<string, int> seen { get; } = [];

    /// <summary>Plays whole matches at tables of every size and both kinds until this many games have been played.</summary>
    public static void playMatches(int games)
    {
        // The loop counts games but stops between matches, so a match in progress is finished even
        // when that exceeds the number asked for.
        for (int match = 0, played = 0; played < games; match++)
        {
            int seats = sizes[match % sizes.Length];
            CardModelConfig gameType = match % sizes.Length < TEAM_SIZES ? new Crazy2vs2ModelConfig() : new CrazyEightsModelConfig();
            // From one person up to four, or fewer at a smaller table; the upper bound of Next is
            // exclusive, hence the + 1.
            var table = new WildTable(gameType, seats, people: Random.Shared.Next(1, Math.Min(seats, MOST_PEOPLE) + 1));
            do
            {
                table.playGame();
                played++;
            }
            while (!table.status.result.hasTotalWinner());
        }
    }

    private static LocalMission anyMission(CrazyEightsObjective[] rows)
    {
        var processors = new MissionObjectiveProcessorPool();
        CrazyEightsInitializer.registerMissions(processors, new MissionsFactory(new core.Timer()));
        // Colour cards and exact colour changes need the subclass with their extra field. The two
        // rows are drawn independently, so the same objective may occur twice.
        return new LocalMission(processors)
        {
            generalInfo = new MissionGeneralInfo(), gameInfo = new MissionGameInfo(), missionConstraints = new MissionConstraints(),
            objectives = [.. Random.Shared.GetItems(rows, 2).Select(row => row.kind switch
            {
                ObjectiveKind.ColorCards => new MissionColorObjective { color = "R", objectiveType = row.type, targetPoints = 3 },
                ObjectiveKind.ChangeColorExact => new MissionMatchPointsObjective { objectiveType = row.type, targetPoints = 1 },
                _ => new MissionObjective { objectiveType = row.type, targetPoints = Random.Shared.Next(1, 10) },
            })],
        };
    }

    private void playGame()
    {
        changeRules();
        table.processMove(new StartGameMove { gameId = table.model.id }, 0);
        // A copy, taken after the start move, so that the gain below covers this game alone.
        int[] totals = [.. status.result.totalPoints];
        for (int step = 0; status.gameStatus != CardStatus.FINISHED; step++)
        {
            require(step < MOST_STEPS, "the table stands still");
            // The person is drawn without regard to the turn, so many moves come from somebody who
            // is not on turn.
            int person = random.Next(people);
            if (random.Next(100) == 0)
            {
                changeRules();
            }
            send(person, random.Next(3) == 0 ? wildText(person) : types.serializeObject(soundMove(person)));
            // Checked after the send and again after pass, so a failure shows which of the two
            // lost or doubled a card.
            checkCards();
            pass();
            checkCards();
        }
        int[] gained = [.. status.result.totalPoints.Zip(totals, (now, before) => now - before)];
        require(status.result.findLastGameTeamWinner() >= 0, "nobody has won");
        // At most one total may grow, and by the highest score of the game. With last points of
        // 89, -77 and -12 the totals grow by 89, 0 and 0, and the three sum to zero.
        require(gained.Count(points => points > 0) <= 1 && gained.Sum() == status.result.lastGamePoints.Max(),
            "others than the winner gained points");
        require(status.result.lastGamePoints.Sum() == 0, "points came from nowhere");
    }

    /// <summary>Nobody may be told a card of another team's hand or of the stock.</summary>
    public override void sendMessage(Message message, List<int> commIds)
    {
        // The finished text is searched instead of single fields, so a card counts as told
        // wherever it stands in the message.
        string text = types.serializeObject(message);
        count(message);
        foreach (int receiver in commIds.Where(id => id != CardServerGameModel.GAME_SENDER_ID))
        {
            int seat = table.model.users.findUser(receiver)!.seatOnPlace;
            // A receiver may know the hands of his own team, his own among them, and the cards
            // already played.
            HashSet<string> open = [.. Enumerable.Range(0, status.numPlayers).Where(other => model.sameTeam(seat, other))
                .SelectMany(other => model.playerCards(other).cards()).Concat(model.bottomCards().cards()).Select(card => card.hash)];
            if (status.bottomCard is { } top)
            {
                // The status names the top card by itself, and that name is allowed even while the
                // pile does not hold it.
                open.Add(top.hash);
            }
            foreach (Match card in cardTexts().Matches(text))
            {
                require(open.Contains(card.Value), $"seat {seat} was told of {card.Value} in {text}");
            }
        }
    }

    private static void count(Message message)
    {
        // The drop of a booster comes before the general move, of which it is a special case; it
        // is counted by its card alone.
        string[] events = message switch
        {
            ResultMessage refusal => ["refused with " + refusal.code],
            CrazyEightsDropCardMove drop when CrazyEightsCard.isCardSuperWild(drop.card) => [drop.card],
            CrazyEightsMove move =>
            [
                move.GetType().Name, .. move.draws.Where(draw => draw.shield > 0).Select(_ => "shield"),
                .. move.addToDealBox.Take(1).Select(_ => "refill"), .. move.draws.Select(draw => "drawn " + draw.cards.Count),
            ],
            _ => [message.GetType().Name],
        };
        foreach (string each in events)
        {
            seen[each] = seen.GetValueOrDefault(each) + 1;
        }
    }

    private void send(int person, string text)
    {
        try
        {
            // A text that yields no move is skipped. Exceptions other than FormatException pass
            // through and end the run.
            if (types.deserializeObject<CrazyEightsMove>(text) is { } move)
            {
                table.processMove(move, person);
            }
        }
        catch (FormatException)
        {
            // a text that is no message never reaches a table
        }
    }

    private void changeRules()
    {
        CrazyEightsSettings rules = model.crazyEightsSettings();
        (rules.stackCards, rules.drawCardsUntilAvailable, rules.boostersEnabled) = (coin(), coin(), coin());
        // The shield of one random person gets 0 to 5 cards, so forced draws are stopped fully,
        // partly or not at all.
        Shield shield = model.players.player(random.Next(people)).shield;
        (shield.count, shield.shieldFromNormalWild, shield.shieldFromSuperWild) = (random.Next(6), coin(), coin());
    }

    /// <summary>What a sensible person would send when it is his turn.</summary>
    private CrazyEightsMove soundMove(int seat)
    {
        // For a seat that is not on turn no card is looked up, so it sends a draw or a pass, which
        // the table has to refuse.
        CrazyEightsCard? card = status.playerOnTurn == seat ? CrazyEightsGameUtil.validDrops(model).FirstOrDefault() : null;
        CrazyEightsMove move = card != null ? new CrazyEightsDropCardMove { card = card.hash, nextColor = colors[random.Next(4)] }
            : status.gameStatus == CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW ? new CrazyEightsPassMove()
            : new CrazyEightsDrawCardMove();
        (move.gameId, move.place) = (table.model.id, seat);
        return move;
    }

    private string wildText(int person)
    {
        if (sentTexts.Count > 0 && random.Next(5) == 0)
        {
            // The text may stem from another person or an earlier game of this table, which makes
            // it both late and sent under a different sender.
            return sentTexts[random.Next(sentTexts.Count)];
        }
        string text = types.serializeObject(wildMove(person));
        if (random.Next(5) == 0)
        {
            int at = random.Next(text.Length);
            // The new character replaces the old one or is put before it: 0B4 damaged at index 1
            // with 7 becomes 074 or 07B4. The index is below the length, so the second slice stays
            // in range.
            text = text[..at] + DAMAGE[random.Next(DAMAGE.Length)] + text[(at + random.Next(2))..];
        }
        sentTexts.Add(text);
        if (sentTexts.Count > REMEMBERED_TEXTS)
        {
            sentTexts.RemoveAt(0);
        }
        return text;
    }

    private CrazyEightsMove wildMove(int person)
    {
        List<Card> deck = model.cardSet().cards();
        List<Card> hand = model.playerCards(person).cards();
        // Half the time a card from the hand, which could be valid, otherwise any card of the
        // deck, perhaps one in somebody else's hand.
        string anyCard = coin() && hand.Count > 0 ? hand[random.Next(hand.Count)].hash : deck[random.Next(deck.Count)].hash;
        // Two of six cases drop that card. The booster names run from 1S13 to 1S17, so 1S15 and
        // 1S16 are mixed with names that are no boosters.
        CrazyEightsMove move = random.Next(6) switch
        {
            0 => new CrazyEightsPassMove(),
            1 => new CrazyEightsFirstCardMove(),
            2 => new CrazyEightsDrawCardMove { numCards = counts[random.Next(counts.Length)] },
            3 => new CrazyEightsDropCardMove { card = "1S" + random.Next(13, 18), nextColor = colors[random.Next(colors.Length)] },
            _ => new CrazyEightsDropCardMove { card = anyCard, nextColor = colors[random.Next(colors.Length)] },
        };
        (move.gameId, move.place) = (table.model.id, random.Next(5) == 0 ? random.Next(-2, 10) : person);
        // Each wild move also claims a draw that never happened; sendMessage notices if the table
        // passes on a card the receiver may not see.
        move.draws.Add(new CrazyEightsDraw { drawer = person, cards = { anyCard } });
        return move;
    }

    private void checkCards()
    {
        List<Card> all = [.. model.allCardBoxes().SelectMany(box => box.cards())];
        List<Card> boosters = all.FindAll(card => ((CrazyEightsCard)card).isSuperWild);
        // Boosters come from outside the card set and leave again, so they are left out of the
        // count, but they too may not be there twice.
        require(all.Count - boosters.Count == model.cardSet().cards().Count && all.Distinct().Count() == all.Count,
            "a card is missing or there twice");
        require(!boosters.Exists(booster => model.players.allCards().Contains(booster)), "a booster came into a hand");
    }

    private bool coin() => random.Next(2) == 0;

    private void require(bool holds, string otherwise)
    {
        if (!holds)
        {
            string boxes = string.Join(" ", model.allCardBoxes().Select(box => $"{box.name()}: {box.size()}"));
            // Rules, people and cards are random, so the text carries what is needed to understand
            // a failure: the status, the box sizes and the last three wild texts.
            throw new InvalidOperationException($"{otherwise}; {types.serializeObject(status)}, {people} people, {boxes}, "
                + $"last texts: {string.Join(" ", sentTexts.TakeLast(3))}");
        }
    }

    /// <summary>
    /// The lookbehind keeps a match from starting inside a longer word or number, and the digits
    /// are taken to the end, so 0B12 is not read as 0B1. A hidden card, sent as b, does not match.
    /// </summary>
    [GeneratedRegex("(?<![A-Za-z0-9])[01][YRGBS][0-9]+")]
    private static partial Regex cardTexts();
}
