/*
 * Simulates games of seat 0 against seat 1, measures how often each possible target is reached,
 * and writes quests whose expected number of tries rises from part to part. Each design is
 * expanded by tasksOf into tasks with concrete targets, using batches of games that gamesOf plays
 * once and keeps in played. QuestWriter then calls level, which picks the task nearest to the
 * wanted difficulty and records it in used, so the result depends on the order of the calls. The
 * tables and caches above must be filled before the tasks are built.
 */
#:project ../../../core/core.csproj
#:property PublishAot=false

// Makes the quests; run it in the folder of the project:
//   dotnet run games/septica/quests/Quests.cs
// What a level asks for follows from thousands of games that a middling player plays here against a middling computer.
using System.Globalization;
using core;
using septica;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

// A limit (m moves, g games), what must be reached within it, and who sits opposite.
string[] designs =
[
    "1g win", "2g win", "3g win", "1g win hands", "1g win vs:character_11", "2g win vs:character_10", "1g points", "2g points", "3g points",
    "1g points vs:character_12", "1g hands points", "2g hands points", "7m hands", "8m hands", "10m hands", "12m hands", "14m hands", "2g hands",
    "10m hands vs:character_10", "1g avoid", "2g avoid", "1g avoid vs:character_11", "4g draw", "5g draw",
];
// so many levels pass before a design comes again
const int pause = 14;
// Words of a design that are missing here are dropped without an error, so a new word needs its
// entry.
var kinds = new Dictionary<string, ObjectiveKind>
{
    ["points"] = ObjectiveKind.WinPoints, ["win"] = ObjectiveKind.WinGames, ["draw"] = ObjectiveKind.PlayDraw,
    ["avoid"] = ObjectiveKind.AvoidWinningPoints, ["hands"] = ObjectiveKind.TakeHands,
};
const int plays = 3000;
// Equals the largest game limit among the designs, 5g; with a larger limit, reached would still
// count only five games.
const int mostGames = 5;
var played = new Dictionary<(bool givesAway, float rival), Deal[][]>();

// the first levels teach the rules, one each, before any is hard
Task[] lessons = [lesson(ObjectiveKind.TakeHands, 4), lesson(ObjectiveKind.WinPoints, 3), lesson(ObjectiveKind.AvoidWinningPoints, 3), lesson(ObjectiveKind.WinGames, 1)];
// The simulations run here, since the list is filled at once.
List<Task> tasks = [.. designs.SelectMany(tasksOf)];
var used = new List<Task>();

QuestWriter.write(new SepticaRules(), "games/septica/resources/configs/septica-quests.txt", level);

LocalMission level(int part, int number)
{
    // every fifth has a treasure and is hard, the next is easier
    double wanted = Math.Max(1.05, (1.1 + 0.35 * part + 0.04 * number) * (number % 5) switch { 4 => 1.25, 0 => 0.8, _ => 1 });
    // The logarithm compares ratios: for 4 wanted tries, 2 and 8 are equally far off. The same
    // kinds may not follow each other directly, even from different designs.
    Task task = part == 0 && number < lessons.Length ? lessons[number] : tasks.Where(task => !used.TakeLast(pause).Any(before => before.design == task.design) && used.LastOrDefault()?.asked.SequenceEqual(task.asked) != true)
        .MinBy(task => Math.Abs(Math.Log(task.tries / wanted)))!;
    used.Add(task);
    Console.WriteLine($"{QuestWriter.QUESTS[part]}{number}: {task.design} {string.Join(',', task.targets)}, {task.tries:0.0} tries of {wanted:0.0}");
    // 2.5 tries give a difficulty of 1.5 / 3 + 0.05 = 0.55 and a reward of 5 * 4 = 20; from 3.85
    // tries on the difficulty stays at 1.
    return new LocalMission
    {
        gameInfo = new() { gameType = SepticaModelConfig.TYPE, numPlayers = SepticaStatus.SEATS, computerSkill = 0.5f },
        missionConstraints = task.byGames ? new() { maxMatchAttempts = task.limit } : new() { maxMoveAttempts = task.limit },
        opponents = task.rival == null ? [] : [task.rival],
        objectives = [.. task.asked.Zip(task.targets).Select(one => new MissionObjective
        {
            objectiveType = SepticaObjective.ALL.First(row => row.kind == one.First).type, targetPoints = one.Second,
        })],
        generalInfo = new()
        {
            questId = QuestWriter.QUESTS[part] + number, difficulty = MathF.Round((float)Math.Min(1, (task.tries - 1) / 3 + 0.05), 2), reward = 5 * (int)(1.5 + task.tries),
            treasure = number % 5 == 4 ? new MissionTreasure { coins = 20 + 2 * (number - 4) + 10 * part } : null,
        },
    };
}

Task lesson(ObjectiveKind kind, int target) => new("lesson", 3, true, null, [kind], [target], 1);

// What can be asked for in a design, and how often a person must try for it.
IEnumerable<Task> tasksOf(string design)
{
    // "7m hands" gives limit 7 counted in moves; "1g win vs:character_11" gives one game and the
    // rival character_11, who plays with skill 1 instead of 0.5.
    string[] words = design.Split(' ');
    int limit = int.Parse(words[0][..^1]);
    bool byGames = words[0][^1] == 'g';
    string? rival = words[^1].StartsWith("vs:") ? words[^1][3..] : null;
    ObjectiveKind[] asked = [.. words.Where(kinds.ContainsKey).Select(word => kinds[word])];
    Deal[][] games = gamesOf(asked.Contains(ObjectiveKind.AvoidWinningPoints), rival == null ? 0.5f : 1);
    // Targets that no simulated run reached are left out, which also keeps the division from
    // meeting zero. 1500 of 3000 runs make 2 tries.
    return from targets in targetsOf(asked, limit)
           let won = games.Count(deals => asked.Zip(targets).All(one => reached(deals, one.First, limit, byGames) >= one.Second))
           where won > 0
           select new Task(design, limit, byGames, rival, asked, targets, games.Length / (double)won);
}

// Combines the targets of the kinds asked for: two kinds with 25 values each (3 to 27) give 625
// sets. For wins and draws a limit of 3 games allows 1 or 2, and a limit of 5 allows 1 to 3.
IEnumerable<int[]> targetsOf(ObjectiveKind[] asked, int limit) => asked.Aggregate<ObjectiveKind, IEnumerable<int[]>>([[]], (sets, kind) =>
    from set in sets
    from target in kind is ObjectiveKind.WinGames or ObjectiveKind.PlayDraw ? Enumerable.Range(1, (limit + 1) / 2) : Enumerable.Range(3, 25)
    select (int[])[.. set, target]);

// A move limit looks at the first game only and is cut to its length, so 7 moves read entry 6.
// With 8 points in a game, 4 is a draw and more than 4 a win.
int reached(Deal[] deals, ObjectiveKind kind, int limit, bool byGames) => kind switch
{
    ObjectiveKind.TakeHands => byGames ? deals.Take(limit).Sum(deal => deal.handsAfterMove[^1]) : deals[0].handsAfterMove[Math.Min(limit, deals[0].handsAfterMove.Count) - 1],
    ObjectiveKind.WinPoints => deals.Take(limit).Sum(deal => deal.points),
    ObjectiveKind.AvoidWinningPoints => deals.Take(limit).Sum(deal => SepticaModelUtil.POINTS - deal.points),
    ObjectiveKind.PlayDraw => deals.Take(limit).Count(deal => deal.points == 4),
    _ => deals.Take(limit).Count(deal => deal.points > 4),
};

Deal[][] gamesOf(bool givesAway, float rival)
{
    if (!played.TryGetValue((givesAway, rival), out Deal[][]? games))
    {
        // The arrays fix the results; a lazy sequence would play new games each time it is
        // counted.
        played[(givesAway, rival)] = games = [.. Enumerable.Range(0, plays)
            .Select(_ => Enumerable.Range(0, mostGames).Select(_ => play(givesAway, rival)).ToArray())];
    }
    return games;
}

// The person thinks in half of his turns: of winning, or of giving cards away.
Deal play(bool givesAway, float rival)
{
    SepticaGame game = new SepticaServerGameCreator(new SepticaModelConfig(), null!, null!, null!, null!).createGame();
    var deal = new Deal();
    var status = (SepticaStatus)game.model.status;
    // Must come before startGame, which moves the turn on from this seat; the random choice varies
    // who opens.
    status.playerOnTurn = Random.Shared.Next(SepticaStatus.SEATS);
    game.startGame(new StartGameMove());
    game.dealCards();
    int hands = 0;
    while (status.gameStatus == CardStatus.WAIT_FOR_MOVE)
    {
        int seat = status.playerOnTurn;
        List<Card> hand = game.model.playerCards(seat).cards(), trick = game.model.bottomCards().cards();
        bool thinks = seat == 0 && Random.Shared.Next(2) == 0;
        // With an empty trick there is nothing to give away, so a thinking person leads with skill
        // 1 even then.
        SepticaMove move = thinks && givesAway && trick.Count > 0
            ? giveAway(hand, trick)
            : ComputerMoves.computerPlayMove(seat, hand, trick, seat == 1 ? rival : thinks ? 1 : 0.5f);
        SepticaResultMessage answer = move is SepticaDropCardMove drop ? game.dropCard(drop) : game.doNotPlay((SepticaDoNotPlayMove)move);
        hands += answer.moveCardsToTakenBox == 0 ? 1 : 0;
        if (seat == 0)
        {
            // One entry per own turn, passes included. If seat 0 leads and the answer loses, the
            // entry 0 becomes 1 after seat 1 has played. While seat 1 opens the game, there is no
            // entry to change yet.
            deal.handsAfterMove.Add(hands);
        }
        else if (deal.handsAfterMove.Count > 0)
        {
            // the answer to the last card belongs to it
            deal.handsAfterMove[^1] = hands;
        }
    }
    // Fills lastGamePoints, so the points can be read only after it.
    game.endGame(true);
    deal.points = status.result.lastGamePoints[0];
    return deal;
}

// Passes where that is allowed; otherwise cards that don't cut come first, and among them those
// with points. On a led S9, the hand C7, H10, D8 gives H10.
static SepticaMove giveAway(List<Card> hand, List<Card> trick) => SepticaGameUtil.canDoNotPlay(trick.Count)
    ? new SepticaDoNotPlayMove()
    : new SepticaDropCardMove { card = hand.OrderBy(card => SepticaGameUtil.cuts(card, trick[0])).ThenByDescending(SepticaModelUtil.cardPoints).First().hash };

/// <summary>
/// byGames decides whether the limit becomes one of matches or of moves; tries is the number of
/// runs divided by the successful ones.
/// </summary>
record Task(string design, int limit, bool byGames, string? rival, ObjectiveKind[] asked, int[] targets, double tries);

/// <summary>How a game went for the person.</summary>
class Deal
{
    public int points;
    public List<int> handsAfterMove = [];
}
