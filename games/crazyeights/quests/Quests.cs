/*
 * Turns short lines of text into the quest levels of both games and finds out by simulated play
 * how hard they are. Plan makes one Design of each line, and build() turns that into a
 * LocalMission; "make" checks the missions and writes them, while other modes hand the plan to
 * Measure. Measure gives each level a World, a server with a virtual clock, which plays it many
 * times while other levels run in parallel. The Try records that come back end up as a line of
 * statistics or as a proposed limit.
 */
#:project ../../../core/core.csproj
#:property PublishAot=false

// Makes the quests and measures how hard they are; run it in the folder of the project:
//   dotnet run games/crazyeights/quests/Quests.cs make          writes the file that the game reads
//   dotnet run games/crazyeights/quests/Quests.cs measure 400   plays every level so many times and writes a line for each, with
//                                      the wins of players who never, half of the time and always think of the objectives
//   dotnet run games/crazyeights/quests/Quests.cs tune 400      proposes the limit that brings each level to the tries it should take
using System.Globalization;
using core;
using crazy2vs2;
using crazyeights;
using Timer = core.Timer;

// The plan writes fractions with a point, as in skill:0.6, and float.Parse would misread them
// under a culture that uses a comma.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
int times = args.Length > 1 ? int.Parse(args[1]) : 300;
// Further arguments narrow the run to quests or single level ids.
string[] only = args.Length > 2 ? args[2..] : [];
var plan = new Plan();
switch (args.FirstOrDefault())
{
    case "make":
        plan.write("games/crazyeights/resources/configs/crazy_eights-quests.txt");
        break;
    // Catches a missing argument too, as var also matches null; only "tune" proposes limits,
    // anything else measures.
    case var mode:
        Measure.levels(plan, times, tune: mode == "tune", only);
        break;
}

/// <summary>One level in short: table, limit (m moves, g games), objectives, and "key:value" for rivals, hands and skill.</summary>
record Design(string quest, int number, string text)
{
    /// <summary>
    /// The position is the number of the kind, to which build() adds 100 or 200, so the order must
    /// stay. The blank at 1 holds the place of the colour names, which are looked up in COLORS.
    /// </summary>
    static readonly string[] KINDS = ["win", "", "color", "reverse", "skip", "points", "wild", "draw", "exact", "under", "calm"];
    static readonly Dictionary<string, string> COLORS = new() { ["red"] = "R", ["blue"] = "B", ["green"] = "G", ["yellow"] = "Y" };
    static readonly Dictionary<string, string> RIVALS = new() { ["King"] = "character_10", ["Queen"] = "character_11", ["Jack"] = "character_12" };

    public string id => quest + number;

    /// <summary>Tries that the level should take: up and down, harder from treasure to treasure.</summary>
    public double wanted()
    {
        // The curve runs from first to last and climbs mostly at the end because of the power 2.5;
        // the wave then makes levels easier or harder in a cycle of five. Number 10 of the fifth
        // quest: 2.1 + 1.9 * 0.201 = 2.48, and with wave 0.65 it becomes 1 + 1.48 * 0.65 = 1.96.
        // The first and last level skip the wave and hit the ends of the curve exactly.
        int q = Array.IndexOf(QuestWriter.QUESTS, quest);
        double[] first = [1.03, 1.5, 1.7, 1.9, 2.1], last = [2.1, 2.5, 3.0, 3.5, 4.0], wave = [0.65, 0.9, 1.05, 0.8, 1.3];
        double rise = number / 19.0, level = first[q] + (last[q] - first[q]) * Math.Pow(rise, 2.5);
        return number is 0 or 19 ? level : Math.Max(1.02, 1 + (level - 1) * wave[number % 5]);
    }

    public LocalMission build()
    {
        // The order of the first two words is fixed, table and limit; the rest may come in any
        // order. "2v2" means teams and doubles its first digit to 4 players.
        string[] words = text.Split(' ');
        bool teams = words[0].Contains('v');
        var level = new LocalMission
        {
            gameInfo = new()
            {
                gameType = teams ? Crazy2vs2ModelConfig.TYPE : CrazyEightsModelConfig.TYPE,
                numPlayers = (teams ? 2 : 1) * (words[0][0] - '0'), computerSkill = text.Contains("cards:") ? 0.35f : 0.5f,
            },
            missionConstraints = new(),
        };
        // "17m" gives 17 moves and 0 games, "2g" gives 0 moves and 2 games. The zero matters:
        // play() tells the two sorts of limit apart by whether maxMatchAttempts is above 0.
        int limit = int.Parse(words[1][..^1]);
        (level.missionConstraints.maxMoveAttempts, level.missionConstraints.maxMatchAttempts) = words[1][^1] == 'm' ? (limit, 0) : (0, limit);
        foreach (string word in words[2..])
        {
            if (word.Split(':') is [var key, var value])
            {
                switch (key)
                {
                    case "vs":
                        level.opponents = [.. value.Split(',').Select(name => RIVALS[name])];
                        break;
                    case "skill":
                        level.gameInfo.computerSkill = float.Parse(value);
                        break;
                    case "cards":
                        // the first card, then the person's hand; everybody else draws from the rest, shuffled once and for all
                        string[] given = [.. value.Split(',').Select(card => "0" + card)];
                        // Both decks hold 112 cards; the given ones come from deck 0 and are taken
                        // out, so no card exists twice. Eight given cards leave 104.
                        string[] rest = [.. from deck in "01" from suit in CrazyEightsCard.STRING_COLORS
                            from card in Enumerable.Range(1, CrazyEightsCard.WILD_COLOR_NUMBER) select $"{deck}{suit}{card}"];
                        rest = [.. rest.Except(given)];
                        // Seeded with the level number, so every build of this level gets the same
                        // order and its difficulty can be measured. Moving a level to another
                        // number changes its cards.
                        new Random(number).Shuffle(rest);
                        level.initialState = [new MissionInitialState { cardBoxes = [box(rest), box(given[..1]), box(given[1..])] }];
                        break;
                    case "hands":
                        // One start for each game the limit allows, so "3g" gets three; a level
                        // limited by moves gets four.
                        level.initialState = [.. Enumerable.Range(0, words[1][^1] == 'm' ? 4 : limit)
                            .Select(_ => new MissionInitialState { numCardsPerPlayer = [.. value.Split(',').Select(int.Parse)] })];
                        break;
                }
                continue;
            }
            // Splits "red3" into the name "red" and the count 3.
            string name = word.TrimEnd([.. "0123456789"]);
            int count = int.Parse(word[name.Length..]);
            MissionObjective objective = name switch
            {
                "exact" => new MissionMatchPointsObjective { targetMatchPoints = count },
                "under" or "calm" => new MissionLessThanObjective(),
                _ when COLORS.TryGetValue(name, out string? color) => new MissionColorObjective { color = color },
                _ => new MissionObjective(),
            };
            int kind = COLORS.ContainsKey(name) ? 1 : Array.IndexOf(KINDS, name);
            // the teams lack the exact one
            objective.objectiveType = teams ? 200 + (kind > 8 ? kind - 1 : kind) : 100 + kind;
            // For "exact" the count is already in targetMatchPoints, so "exact2" asks for one
            // success with the target 2.
            objective.targetPoints = name == "exact" ? 1 : count;
            level.objectives.Add(objective);
        }
        ClientCardBox box(string[] cards) => new("", cards);

        // Difficulty, reward and treasure follow from the wanted tries, not from measured ones.
        // Wanted 2.5 gives difficulty 0.55 and reward 5 * 4 = 20. Every fifth level has a
        // treasure: number 19 of the fifth quest holds 20 + 30 + 40 = 90 coins.
        double hard = wanted();
        int part = Array.IndexOf(QuestWriter.QUESTS, quest);
        level.generalInfo = new()
        {
            questId = id, difficulty = MathF.Round((float)Math.Min(1, (hard - 1) / 3 + 0.05), 2), reward = 5 * (int)(1.5 + hard),
            treasure = number % 5 == 4 ? new MissionTreasure { coins = 20 + 2 * (number - 4) + 10 * part } : null,
        };
        return level;
    }
}

class Plan
{
    // twenty a quest
    const string LEVELS = """
2 17m red3 cards:R4,R2,R6,R9,B5,G7,Y3,B8
3 10m reverse2 cards:G6,G10,Y10,Y4,R2,B7,G3,R8
3 8m skip2 cards:B3,B12,R12,R5,G2,Y8,B6,G9
2 3m draw4 cards:Y7,Y11,G11,G4,R3,B9,Y2,R6
2 3m wild2 cards:R8,B14,Y13,R5,G3,B2,Y9,G6
2 1g win1
2 15m color4
3 22m blue3 calm6
3 2g points60
2 1g win1 blue3 vs:King
4 15m skip3
2 27m green4
3 2g win1
2 17m color4 draw4
2v2 1g win1 calm8
2 24m yellow3 calm5
3 14m reverse1 skip2
2 1g win1 calm8
3 18m red3 color4
3 1g win1 calm9 vs:Queen
4 13m color4
2 1g win1 hands:8,7 skill:0.4
3 21m green3 calm5
2v2 4m draw6
3 2g points60 vs:Jack
5 19m red3
3 3g exact2 hands:5,5,5
4 2g win1
2 21m yellow3 color5
2v2 1g win1 draw8 vs:Jack
3 17m wild2 blue2
2 14m draw6 calm5
2v2 13m color10
3 1g win1 skip1
2 1g win1 red3 calm10
5 3g win1
3 23m green4 calm5
2 1g win1 hands:7,7 skill:1
4 17m blue3 color4
3 2g win1 calm8 vs:King
2 1g win1 hands:5,5 skill:0.6
3 16m color5
4 18m yellow3 calm5
2 2g points50
3v3 10m color12
2 28m red4 reverse1
3 2g win1 hands:5,5,5 skill:0.7
3 20m blue3 calm4
2v2 9m skip4 green3
2 3g win2 hands:7,7 skill:0.9
4 14m color4 draw4
2 3g exact3 hands:5,5
2 25m red5
2v2 1g win1 hands:9,7,9,7 skill:0.6
3 20m yellow4 color5 skip1
2 1g win1 wild1 hands:8,7 skill:0.7
5 15m green3 calm4
3 1g win1 hands:6,5,5 skill:0.6
2 16m blue3 calm4 draw2
3 2g win1 calm12 vs:King,Jack
3 11m draw6 calm5
2 1g win1 hands:9,7
4 16m red3 color4
2v2 1g points80
2 1g win1 calm7
3 18m color6
3 19m yellow3 calm4
6 3g win1 hands:5,5,5,5,5,5
3 17m green3 draw4 wild1
2 3g win2 calm16 hands:6,6
2v2 13m blue5 color7
4 17m red3 calm4
2 1g win1 hands:13,7 skill:0.6
3 6m wild2 calm4
3 2g win1 red4 hands:6,6,6 vs:Jack,Queen
2 20m color7
2v2 10m red5 calm8
4 2g win1 hands:8,5,5,5
2 15m yellow3 calm4 skip2
2 1g win1 calm7 vs:King
3 21m blue4 color5
2 2g win1 calm10 vs:Queen
4 17m green3 calm4
2v2 1g win1 blue4 calm14
3 1g win1 calm8
2 26m red4 calm6
3 2g win1 hands:10,7,7 skill:0.6
2 21m yellow4 color5 draw2
3v3 1g win1 calm8
2 3g win2 hands:5,5 vs:Jack
4 17m color5 reverse1
2v2 1g points70 vs:King
2 20m blue3 calm3 skip1
2v2 15m green6 color8
3 2g win1 calm7 vs:Queen
5 14m red3 calm5
2 1g win1 hands:12,7 skill:0.7
3 20m yellow4 color6
2 23m green3 calm3 draw4
4 2g win1 calm12 hands:5,5,5,5 vs:King,Queen,Jack
""";

    /// <summary>
    /// The place of a line decides its quest and number, and with them its id, wanted tries and
    /// shuffle. A line put in or taken out shifts all that follow, so replace lines rather than
    /// insert them.
    /// </summary>
    public List<Design> levels { get; } =
        [.. LEVELS.Split('\n').Select((line, i) => new Design(QuestWriter.QUESTS[i / QuestWriter.LEVELS], i % QuestWriter.LEVELS, line))];

    public void write(string file)
    {
        LocalMission[] all = [.. levels.Select(level => level.build())];
        // Checks neighbours before anything is written, across the border of two quests as well.
        // Only kinds count, not colours or amounts: red3 next to blue4 is refused, red3 next to
        // "blue3 calm4" is accepted.
        foreach ((LocalMission one, LocalMission next) in all.Zip(all.Skip(1)))
        {
            if (kinds(one).SetEquals(kinds(next)))
            {
                throw new FormatException($"{one.generalInfo.questId} and its neighbour ask the same");
            }
        }
        QuestWriter.write(new CrazyEightsRules(), file, (quest, number) => all[quest * QuestWriter.LEVELS + number]);

        HashSet<string> kinds(LocalMission level) => [.. level.objectives.Select(o => $"{CrazyEightsObjective.kindOf(o.objectiveType)}")];
    }
}

/// <summary>
/// The attempts are counted in the unit of the level's limit, moves or games, and the seconds are
/// those of the virtual clock.
/// </summary>
record Try(bool won, int attempts, int games, double seconds);

/// <summary>A server with one person, whose clock jumps to whatever is due next.</summary>
class World : Timer, MessageSender
{
    /// <summary>
    /// Time a person is taken to need for a move; it costs no real time but goes into the minutes
    /// that Measure reports.
    /// </summary>
    const int THINKING_MS = 2500;
    const int ME = 0;

    readonly GlobalUsers users = new();
    readonly GamePool pool;
    readonly MissionPool missions = new();
    readonly ServerMissions server;
    readonly LocalMission mission;
    readonly double aim;
    readonly Config config = ConfigReader.parse(File.ReadAllText("resources/configs/local_server.json"));
    /// <summary>
    /// Virtual time in milliseconds. Only step() changes it, and never backwards; the server reads
    /// it through millis() and localMills().
    /// </summary>
    long now = 1_700_000_000_000;

    /// <param name="aim">How often the person thinks of the objectives; else he plays as a computer of middling skill.</param>
    public World(Design design, int levelsPassed, double aim)
    {
        this.aim = aim;
        var serializer = new Serializer(new SerializersPool());
        var factory = new MissionsFactory(this);
        // Comes before the mission's round trip through the serializer below, which works with the
        // same pool.
        LocalServerInitializer.initialize([new CrazyEightsRules()], serializer.serializersPool, factory);
        var creators = new Dictionary<string, ServerGameCreator>
        {
            [CrazyEightsModelConfig.TYPE] = new CrazyEightsServerGameCreator(new CrazyEightsModelConfig(), users, this, config, this),
            [Crazy2vs2ModelConfig.TYPE] = new CrazyEightsServerGameCreator(new Crazy2vs2ModelConfig(), users, this, config, this),
        };
        pool = new GamePool(creators, 10);
        var games = new ServerGames(pool, config, this, users);
        server = new ServerMissions(this, missions, new MissionProcessorHelper(games, missions, factory), null!, null!, this);
        // read as the program reads it, so that it counts
        mission = serializer.decode<LocalMission>(serializer.encode(design.build()))!;
        // From here on this decoded mission is the one shared with the server, so play() can read
        // its counters directly.
        missions.addMission(mission);
        users.addUser(ME);
        // The person starts with the record of somebody who has passed the earlier levels: with 2
        // levels passed he has 2 missions and 7 won games of this type.
        string type = mission.gameInfo.gameType;
        (users.findUser(ME)!.gamesWon, users.findUser(ME)!.missionsPassed) =
            ([new StatisticsWins(type, 5 + levelsPassed)], [new StatisticsWins(type, levelsPassed)]);
    }

    public override long millis() => now;
    public override long localMills() => now;
    /// <summary>
    /// Nobody listens: play() and step() look at the table and the mission instead of at messages.
    /// </summary>
    public void sendMessage(Message message, int commId) { }
    public void sendMessage(Message message, List<int> commIds) { }

    /// <summary>One try: won when all is completed, lost when the limit is reached or a "fewer than" is broken.</summary>
    public Try play(bool limited, int most)
    {
        long began = now;
        // Joining adds the id of the table to the mission's games, so the last id is the one to
        // play.
        server.processMessage(new JoinGameForMissionMsg { missionId = mission.generalInfo.missionId }, ME);
        CardServerGame table = pool.game(mission.gameInfo.games[^1])!;
        MissionConstraints limits = mission.missionConstraints;
        bool byGames = limits.maxMatchAttempts > 0;
        // A function and not a value, because the counters move on while the loop runs.
        int used() => byGames ? limits.matchAttempts : limits.moveAttempts;
        // Without the level's own limit the try goes on up to "most" moves or games, which lets
        // Measure judge many limits from the same tries.
        int max = limited ? byGames ? limits.maxMatchAttempts : limits.maxMoveAttempts : most;
        bool won = false, lost = false;
        while (!won && !lost)
        {
            step(table);
            // Winning is looked at first, so a level completed with the very last move allowed is
            // won. A "fewer than" objective counts as completed until it is broken, which is why
            // an incomplete one ends the try at once.
            won = mission.completed(false);
            lost = !won && (used() >= max || mission.objectives.Exists(objective =>
                objective is MissionLessThanObjective && !objective.completed(false)));
        }
        // Clears the table, the list of games and the person's seat, so that the same World can
        // play its next try.
        pool.remove(table);
        mission.gameInfo.games.Clear();
        users.findUser(ME)!.leftGame(table.model.id);
        // a game that still runs counts too
        int games = limits.matchAttempts + (table.model.status().isGameActiveAndPlaying() ? 1 : 0);
        return new(won, byGames ? games : used(), games, (now - began) / 1000.0);
    }

    void step(CardServerGame table)
    {
        CardStatus status = table.model.status();
        // The person is the only user at the table; a seat on turn without a user belongs to the
        // computer.
        bool mine = status.waitingForMove() && table.model.users.findUserBySeatingPlace(status.playerOnTurn) != null;
        long pause = mine ? THINKING_MS : status.gameStatus switch
        {
            CardStatus.WAIT_DEALING => 200,
            CrazyEightsStatus.WAIT_TRANSFER_FRIST_CARD => config.serverGameConfig.waitTransferFirstFourCards,
            CardStatus.WAIT_FOR_FINISH => config.serverGameConfig.waitForFinish,
            CardStatus.NOT_STARTED or CardStatus.FINISHED => config.serverGameConfig.waitFixedGameRestart,
            _ => 750,
        };
        // Jumps just past the moment when the next thing is due: a last move that expired at 1000
        // and a pause of 750 give 1751. The extra millisecond gets over a limit that must be
        // exceeded.
        now = Math.Max(now, table.model.movesPlayed.prevMoveExpiredAt() + pause + 1);
        if (!mine)
        {
            table.checkForStatus();
            return;
        }
        // The move must carry the table id and the seat, which choose() leaves out.
        CrazyEightsMove move = choose((CrazyEightsGame)table.model.game, status.playerOnTurn);
        (move.gameId, move.place) = (table.model.id, status.playerOnTurn);
        table.processMove(move, ME);
    }

    CrazyEightsMove choose(CrazyEightsGame game, int seat)
    {
        CrazyEightsModel model = game.crazyEightsModel();
        CrazyEightsStatus status = model.crazyEightsStatus();
        List<CrazyEightsCard> hand = CrazyEightsGameUtil.cardsOf(model.playerCards(seat));
        List<CrazyEightsCard> valid = CrazyEightsGameUtil.validDrops(model);
        // NextDouble() lies from 0 up to but not including 1, so aim 0 always plays as the
        // computer and aim 1 always thinks of the objectives if a card can be dropped. Without a
        // valid card the computer's choice is needed in any case.
        if (valid.Count == 0 || Random.Shared.NextDouble() >= aim)
        {
            return ComputerMoves.computerPlayMove(seat, hand, CrazyEightsGameUtil.findTeamMatesCards(model, seat), status.bottomCard,
                status.currentColor, status.gameStatus, 0.5f, status.stackedCards, false)!;
        }
        // A wild card is tried with all four colours. With blue current, a colour change wanted
        // and four reds in hand, the red 7 scores 1 + 0.3 + 0.14 = 1.44 and the wild 14 naming red
        // 1 + 0.4 + 0.28 - 0.5 = 1.18, so the wild card is saved.
        return (from card in valid
                from color in card.isWild ? CrazyEightsCard.STRING_COLORS : [card.suit]
                let keeps = hand.Count(own => own != card && !own.isWild && own.suit == color)
                let value = mission.objectives.Sum(objective => worth(objective, card, color, color != status.currentColor))
                orderby value + 0.1 * keeps + 0.02 * card.number - (card.isWild ? 0.5 : 0) descending
                select new CrazyEightsDropCardMove { card = card.hash, nextColor = color }).First();
    }

    static double worth(MissionObjective objective, CrazyEightsCard card, string color, bool changes)
    {
        ObjectiveKind? kind = CrazyEightsObjective.kindOf(objective.objectiveType);
        // Must come before the test for completed objectives: this one counts as completed as long
        // as it holds, and would otherwise never hold back a colour change.
        if (kind == ObjectiveKind.ChangeColorLessThan)
        {
            return changes ? -2 : 0;
        }
        bool attacks = CrazyEightsCard.isStackingCard(card.hash);
        // A completed objective no longer pulls. A wild card naming the wanted colour gets 0.4,
        // since it does not count itself but prepares for cards that do; an exact number of
        // changes turns from 1 to -2 once it is reached.
        return objective.completed(false) ? 0 : kind switch
        {
            ObjectiveKind.ColorCards when objective is MissionColorObjective { color: var wanted } =>
                card.isWild ? color == wanted ? 0.4 : 0 : card.suit == wanted ? 1 : 0,
            ObjectiveKind.ChangeColor => changes ? 1 : 0,
            ObjectiveKind.ChangeDirection => card.number == CrazyEightsCard.REVERSE_NUMBER ? 1 : 0,
            ObjectiveKind.Skip => attacks || card.number == CrazyEightsCard.SKIP_NUMBER ? 1 : 0,
            ObjectiveKind.WildCards => card.isWild ? 2 : 0,
            ObjectiveKind.AttackCards => attacks ? 2 : 0,
            ObjectiveKind.ChangeColorExact when objective is MissionMatchPointsObjective exact =>
                changes ? exact.matchPoints < exact.targetMatchPoints ? 1 : -2 : 0,
            _ => 0,
        };
    }
}

static class Measure
{
    const double MIDDLING = 0.5;
    static readonly ParallelOptions THREADS = new() { MaxDegreeOfParallelism = 4 };

    public static void levels(Plan plan, int times, bool tune, string[] only)
    {
        // Each parallel run writes only at its own index, so the arrays need no lock.
        var lines = new string[plan.levels.Count];
        var (tries, minutes) = (new double[lines.Length], new double[lines.Length]);
        Parallel.For(0, lines.Length, THREADS, i =>
        {
            Design level = plan.levels[i];
            // A level left out keeps a null line and 0 tries, by which the output below skips it.
            if (only.Length > 0 && !only.Contains(level.id) && !only.Contains(level.quest))
            {
                return;
            }
            // Counts only earlier levels of the same game, with teams or without, because wins are
            // kept by game type.
            int passed = plan.levels.Take(i).Count(before => before.text.Contains('v') == level.text.Contains('v'));
            var world = new World(level, passed, MIDDLING);
            bool byGames = level.text.Split(' ')[1][^1] == 'g';
            List<Try> all = [.. Enumerable.Range(0, times).Select(_ => world.play(!tune, byGames ? 6 : 60))];
            double share = all.Count(t => t.won) / (double)times;
            // A share of 0.4 means 2.5 tries on average; the floor of 0.01 caps a level that was
            // never won at 100.
            tries[i] = 1 / Math.Max(share, 0.01);
            minutes[i] = all.Average(t => t.seconds) / 60 * tries[i];
            if (!tune)
            {
                // The three percentages stand for aim 0, 0.5 and 1, each played in a World of its
                // own.
                lines[i] = $"{level.id,-18}{wins(0),5:P0}{share,5:P0}{wins(1),5:P0} {tries[i],5:F2} tries (wanted {level.wanted():F2}) {all.Average(t => t.games),4:F1} games "
                    + $"{minutes[i],5:F1} min  {level.text}";
                return;
            }
            // the shortest of those that fit nearly as well as the best one
            int best = Enumerable.Range(1, byGames ? 3 : 60).MinBy(limit => Math.Round(20 * Math.Abs(Math.Log(Math.Max(0.01, chance(limit)) * level.wanted()))));
            // Only the limit is replaced, so "17m" may become "12m". The result can go back into
            // LEVELS, but without the padding and the part from # on, which build() would try to
            // read as objectives.
            string[] words = level.text.Split(' ');
            words[1] = best + words[1][^1..];
            lines[i] = $"{string.Join(' ', words),-50}# {level.id} {1 / Math.Max(0.01, chance(best)):F2} of {level.wanted():F2}"
                + (byGames ? " by games " + string.Join(' ', Enumerable.Range(1, 5).Select(g => $"{chance(g):F2}")) : "");

            double wins(double aim)
            {
                var other = new World(level, passed, aim);
                return Enumerable.Range(0, times).Count(_ => other.play(true, 0).won) / (double)times;
            }

            // One set of tries serves all limits, as each try knows after how many attempts it was
            // won. The limit above is chosen by the rounded distance to the wanted tries: with 2.0
            // wanted, chances of 0.49 and 0.50 both round to 0, since 20 * |ln 0.98| is 0.40, and
            // MinBy keeps the first, shorter limit.
            double chance(int limit) => all.Count(t => t.won && t.attempts <= limit) / (double)times;
        });
        // Printed after the parallel part, so the lines keep the order of the plan.
        foreach (string line in lines.Where(line => line != null))
        {
            Console.WriteLine(line);
        }
        foreach (var quest in plan.levels.Select((level, i) => (level, tries: tries[i], minutes: minutes[i])).Where(l => l.tries > 0).GroupBy(l => l.level.quest))
        {
            Console.WriteLine($"{quest.Key}: {quest.Average(l => l.tries):F2} tries, first {quest.First().tries:F2}, "
                + $"last {quest.Last().tries:F2}, hardest {quest.Max(l => l.tries):F2}, {quest.Sum(l => l.minutes):F0} minutes");
        }
    }
}
