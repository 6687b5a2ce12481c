/*
 * Finds out by simulation how hard each quest is, then writes the quests. For each design a World
 * plays the same mission many times, and tasksOf turns the results into tasks: targets, a number
 * of deals, and the tries a person needs on average. All tasks are ready before QuestWriter.write
 * runs, which is given level to make a mission for a part and number. The function level picks the
 * task nearest to the wanted difficulty and remembers it in the shared list used, so its choice
 * depends on the calls before it. Asked turns a design into a mission for both the simulation and
 * the result.
 */
#:project ../../../core/core.csproj
#:property PublishAot=false

// Makes the quests; run it in the folder of the project:
//   dotnet run games/spades/quests/Quests.cs
// What a level asks for follows from thousands of deals that a middling player plays here, at a table as the game makes it.
using System.Globalization;
using core;
using spades;
using Timer = core.Timer;

// Numbers in the printed lines get a point as decimal mark, whatever the language of the machine.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

// What is asked for, and who sits opposite. In how many deals follows from how hard it shall be.
string[] designs =
[
    "tricks", "avoid", "suit:S", "suit:H", "team-break", "team-tricks", "round", "team-suit:D", "team-suit:S", "team-avoid", "team-points",
    "exact:3", "team-exact:6", "points", "solo-round", "break", "tricks suit:C", "team-points team-break", "team-tricks team-suit:H", "round team-points",
    "tricks vs:character_11", "round vs:character_10", "team-points vs:character_12", "team-tricks vs:character_10",
];
// so many levels pass before a design comes again
const int pause = 14;
// Also the scale for the targets: the largest share, 0.95, looks up index 950 of the 1000 sorted
// results, so the index stays in range.
const int plays = 1000;
const int mostDeals = 3;
const int leastPoints = 20;

// the first levels teach one thing each, before any is hard
Task[] lessons = [new("team-tricks", 1, [4], 1), new("round", 3, [1], 1), new("avoid", 1, [6], 1), new("team-break", 3, [1], 1)];
var tasks = new Task[designs.Length][];
// Each design has a World of its own and writes only its own slot, so the threads share no table.
// The spread runs the lazy tasksOf to its end here, inside the parallel loop.
Parallel.For(0, designs.Length, i => tasks[i] = [.. tasksOf(designs[i])]);
var used = new List<Task>();

QuestWriter.write(new SpadesRules(), "games/spades/resources/configs/spades-quests.txt", level);

// The wanted tries grow with part and number. Part 1, number 4 gives 1.1 + 0.35 + 0.16 = 1.61,
// times 1.25 is about 2.01; part 0, number 5 gives 1.3 times 0.8 = 1.04, which is raised to 1.05.
LocalMission level(int part, int number)
{
    // every fifth has a treasure and is hard, the next is easier
    double wanted = Math.Max(1.05, (1.1 + 0.35 * part + 0.04 * number) * (number % 5) switch { 4 => 1.25, 0 => 0.8, _ => 1 });
    // The logarithm compares by ratio: a task twice as hard as wanted is as far off as one half as
    // hard. Neighbouring levels also differ in the first word of their designs, so "round" does
    // not follow "round team-points".
    Task task = part == 0 && number < lessons.Length ? lessons[number] : tasks.SelectMany(all => all)
        .Where(task => !used.TakeLast(pause).Any(before => before.design == task.design))
        .Where(task => used.LastOrDefault()?.design.Split(' ')[0] != task.design.Split(' ')[0])
        .MinBy(task => Math.Abs(Math.Log(task.tries / wanted)))!;
    // Lessons are noted too, so their designs also rest before they are picked again.
    used.Add(task);
    string name = QuestWriter.QUESTS[part] + number;
    Console.WriteLine($"{name}: {task.design} {string.Join(',', task.targets)} in {task.deals}, {task.tries:0.0} tries of {wanted:0.0}");
    LocalMission mission = Asked.mission(task.design, task.targets);
    mission.missionConstraints.maxMatchAttempts = task.deals;
    // A task of 1.6 tries gets difficulty 0.6 / 3 + 0.05 = 0.25 and reward 5 * 3 = 15, as the cast
    // cuts 3.1 down to 3. Difficulty stops at 1, from 3.85 tries on. The treasure of part 1,
    // number 9 is 20 + 10 + 10 = 40 coins.
    mission.generalInfo = new()
    {
        questId = name, difficulty = MathF.Round((float)Math.Min(1, (task.tries - 1) / 3 + 0.05), 2), reward = 5 * (int)(1.5 + task.tries),
        treasure = number % 5 == 4 ? new MissionTreasure { coins = 20 + 2 * (number - 4) + 10 * part } : null,
    };
    return mission;
}

// How often a person must try for what can be asked in a design.
IEnumerable<Task> tasksOf(string design)
{
    // by play, deal and objective: what was reached by then
    var world = new World(design);
    // A "vs:" word must stand last in a design: asked[i] is matched with objective i, and
    // opponents have no objective.
    string[] asked = design.Split(' ');
    int[][][] reached = [.. Enumerable.Range(0, plays).Select(_ => world.play(mostDeals))];
    foreach (int deals in Enumerable.Range(1, mostDeals))
    {
        int[][] ends = [.. reached.Select(play => play[deals - 1])];
        // A share of 0.5 takes the result at index 500 of the sorted plays, so at least half of
        // them reach that target, unless the lower limit raises it.
        foreach (double share in Enumerable.Range(1, 19).Select(step => step * 0.05))
        {
            // each objective as hard as the other
            int[] targets = [.. Enumerable.Range(0, ends[0].Length).Select(i => Math.Max(
                asked[i].EndsWith("points") ? leastPoints : 1, ends.Select(end => end[i]).Order().ElementAt((int)(share * plays))))];
            // A play counts only if it meets all targets at once, so two objectives together are
            // won less often than either alone.
            int won = ends.Count(end => end.Zip(targets).All(one => one.First >= one.Second));
            // Tasks won in a tenth of the plays or fewer are dropped, so tries stays below 10.
            // With 400 wins of 1000 it is 2.5.
            if (won > plays / 10)
            {
                yield return new(design, deals, targets, plays / (double)won);
            }
        }
    }
}

/// <summary>
/// The targets follow the order of the objectives in the design. The tries are measured, except in
/// the lessons, where they are set by hand.
/// </summary>
record Task(string design, int deals, int[] targets, double tries);

static class Asked
{
    /// <summary>
    /// Words and targets are paired in order, and surplus targets are ignored. One "points" or
    /// "solo-round" makes the whole game solo.
    /// </summary>
    public static LocalMission mission(string design, int[] targets)
    {
        string[] words = design.Split(' ');
        string[] asked = [.. words.Where(word => !word.StartsWith("vs:"))];
        return new LocalMission
        {
            gameInfo = new()
            {
                gameType = SpadesModelConfig.TYPE, numPlayers = SpadesModelConfig.SEATS, computerSkill = 0.5f,
                additionalInfo = asked.Any(word => word is "points" or "solo-round") ? SpadesModelConfig.SOLO : "",
            },
            missionConstraints = new(),
            opponents = [.. words.Where(word => word.StartsWith("vs:")).Select(word => word[3..])],
            objectives = [.. asked.Zip(targets).Select(one => objective(one.First.Split(':'), one.Second))],
        };
    }

    private static MissionObjective objective(string[] word, int target)
    {
        // The exact case must come before the general one with two words, or "exact:3" would be
        // read as a suit. Its 3 goes into targetMatchPoints, while the target goes into
        // targetPoints as for the others.
        MissionObjective objective = word switch
        {
            ["exact" or "team-exact", var tricks] => new MissionMatchPointsObjective { targetMatchPoints = int.Parse(tricks) },
            [_, var suit] => new MissionColorObjective { color = suit },
            _ => new MissionObjective(),
        };
        (objective.objectiveType, objective.targetPoints) = (word[0] switch
        {
            "tricks" => SpadesObjectives.WIN_HANDS,
            "avoid" => SpadesObjectives.AVOID_WINNING_HANDS,
            "suit" => SpadesObjectives.TAKE_SUIT,
            "break" => SpadesObjectives.BREAK_THE_SPADES,
            "exact" => SpadesObjectives.WIN_EXACT_HANDS,
            "points" => SpadesObjectives.COLLECT_POINTS,
            "solo-round" => SpadesObjectives.WIN_ROUND,
            "round" => SpadesObjectives.TEAM_WIN_ROUND,
            "team-tricks" => SpadesObjectives.TEAM_WIN_HANDS,
            "team-avoid" => SpadesObjectives.TEAM_AVOID_WIN_HANDS,
            "team-suit" => SpadesObjectives.TEAM_TAKE_SUIT,
            "team-break" => SpadesObjectives.TEAM_BREAK_THE_SPADES,
            "team-exact" => SpadesObjectives.TEAM_WIN_EXACT_HANDS,
            "team-points" => SpadesObjectives.TEAM_COLLECT_POINTS,
            var unknown => throw new FormatException(unknown),
        }, target);
        return objective;
    }
}

/// <summary>A server with one person, whose clock jumps to whatever is due next.</summary>
class World : Timer, MessageSender
{
    const int ME = 0;
    const int ENOUGH_WINS = 60;
    /// <summary>
    /// The target of both objectives while playing. What was reached is compared with real targets
    /// only later, in tasksOf.
    /// </summary>
    const int FAR = 10000;
    const int LONG_MS = 20000;

    readonly GlobalUsers users = new();
    readonly GamePool tables;
    readonly MissionProcessorHelper helper;
    readonly LocalMission mission;
    /// <summary>
    /// Set anew by each play; step must not run before that.
    /// </summary>
    CardServerGame table = null!;
    long now = 1_700_000_000_000;

    public World(string design)
    {
        var pool = new SerializersPool();
        var factory = new MissionsFactory(this);
        var missions = new MissionPool();
        var rules = new SpadesRules();
        LocalServerInitializer.initialize([rules], pool, factory);
        Config config = ConfigReader.parse(File.ReadAllText("resources/configs/local_server.json"));
        ServerGameCreator creator = rules.creatorOf(rules.gameTypes[0], users, this, config, this);
        tables = new GamePool(new Dictionary<string, ServerGameCreator> { [SpadesModelConfig.TYPE] = creator }, 1);
        var serializer = new Serializer(pool);
        // Two targets are enough, as no design has more than two objectives.
        LocalMission asked = Asked.mission(design, [FAR, FAR]);
        asked.generalInfo = new() { questId = "level0" };
        // read as the program reads it, so that it counts
        mission = serializer.decode<LocalMission>(serializer.encode(asked))!;
        missions.addMission(mission);
        // The user must exist before his wins are set below, since findUser looks him up.
        users.addUser(ME);
        StatisticsWins[] successes = [new(SpadesModelConfig.TYPE, ENOUGH_WINS)];
        (users.findUser(ME)!.gamesWon, users.findUser(ME)!.missionsPassed) = ([.. successes], [.. successes]);
        helper = new MissionProcessorHelper(new ServerGames(tables, config, this, users), missions, factory);
    }

    /// <summary>
    /// Time stands still between steps; only step moves it on.
    /// </summary>
    public override long millis() => now;
    public override long localMills() => now;
    /// <summary>
    /// Messages are dropped, because play and step read the table and the mission directly.
    /// </summary>
    public void sendMessage(Message message, int commId) { }
    public void sendMessage(Message message, List<int> commIds) { }

    /// <summary>What each objective has reached after each deal.</summary>
    public int[][] play(int deals)
    {
        // The mission object is used again for each play; joining must come first, as the table is
        // looked up by the game id that stands in the mission afterwards.
        helper.joinGameForMission(mission, ME, secondTry: false);
        table = tables.game(mission.gameInfo.games[0])!;
        // The spread plays all deals right here, before the table is removed below. Each row is a
        // copy of the points, which go on changing in later deals.
        int[][] reached = [.. Enumerable.Range(1, deals).Select(deal =>
        {
            while (mission.missionConstraints.matchAttempts < deal)
            {
                step();
            }
            return mission.objectives.Select(objective => objective.points).ToArray();
        })];
        // Undoes the joining. Without clearing the list, games[0] would still name the old table
        // in the next play.
        tables.remove(table);
        users.findUser(ME)!.leftGame(table.model.id);
        mission.gameInfo.games.Clear();
        return reached;
    }

    void step()
    {
        // The jump comes before the check, so that what the table has waited for can fall due.
        now += LONG_MS;
        SpadesModel model = ((SpadesGame)table.model.game).spadesModel();
        int seat = model.status.playerOnTurn;
        // The table itself deals with pauses and computers; only a person's turn goes on to the
        // moves below.
        if (!model.status.waitingForMove() || model.players.isComputer(seat))
        {
            table.checkForStatus();
            return;
        }
        List<Card> hand = model.playerCards(seat).cards();
        SpadesMove move = model.status.gameStatus == SpadesStatus.WAIT_FOR_BID
            ? new SpadesBidMove(seat, ComputerBids.makeBestBid(hand, SpadesModelUtil.TRUMP, superSkill: false))
            : new SpadesDropCardMove(seat, choose(model, hand).hash);
        move.gameId = table.model.id;
        table.processMove(move, ME);
    }

    /// <summary>The person thinks in half of his turns.</summary>
    Card choose(SpadesModel model, List<Card> hand)
    {
        List<Card> trick = model.bottomCards().cards();
        SpadesStatus status = model.spadesStatus();
        // Weakest first and spades last, the reverse of ComputerSeat.valid. So valid[0] is the
        // cheapest card, and a search from the end finds the dearest.
        List<Card> valid = [.. SpadesGameUtil.validMoves(hand, trick, status)
            .OrderBy(card => card.suit == SpadesModelUtil.TRUMP).ThenBy(SpadesModelUtil.strength)];
        if (Random.Shared.Next(2) == 0)
        {
            return valid[Random.Shared.Next(valid.Count)];
        }
        bool breaks = mission.objectives.Exists(objective => objective.objectiveType
            is SpadesObjectives.BREAK_THE_SPADES or SpadesObjectives.TEAM_BREAK_THE_SPADES);
        // Find takes the first spade in the sorted list, which is the weakest.
        if (breaks && !status.canThrowTrump && valid.Find(card => card.suit == SpadesModelUtil.TRUMP) is { } first)
        {
            return first;
        }
        // With an exact target the person tries to win until matchPoints reaches it, and from then
        // on avoids: for "exact:3", from 3 on.
        bool avoids = mission.objectives.Exists(objective => objective.objectiveType
            is SpadesObjectives.AVOID_WINNING_HANDS or SpadesObjectives.TEAM_AVOID_WIN_HANDS
            || (objective is MissionMatchPointsObjective exact && exact.matchPoints >= exact.targetMatchPoints));
        List<Card> winning = valid.FindAll(card => SpadesGameUtil.canWinTheBottomCards(card, trick, status));
        if (trick.Count == 0)
        {
            return avoids ? valid[0] : valid.MaxBy(SpadesModelUtil.strength)!;
        }
        // Who avoids gets rid of the highest card that still loses, or plays the cheapest if all
        // would win. Who wants the trick but cannot win it also plays the cheapest.
        if (avoids || winning.Count == 0)
        {
            return avoids && valid.FindLast(card => !winning.Contains(card)) is { } highest ? highest : valid[0];
        }
        // With the jack and the ace of hearts both winning, the last seat takes the trick with the
        // jack, while an earlier seat plays the ace, as others can still beat the jack.
        bool isLast = trick.Count == SpadesModelConfig.SEATS - 1;
        return isLast ? winning[0] : winning.FindLast(card => card.suit == winning[0].suit)!;
    }
}
