#:project ../../../core/core.csproj
#:property PublishAot=false

// Makes the quests; run it in the folder of the project:
//   dotnet run games/spades/quests/Quests.cs
using System.Globalization;
using core;
using spades;
using Timer = core.Timer;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
string[] quests = ["pirate", "city", "racing_city", "racing_desert", "racing_mountain"];

// An objective, and how much of it a middling player reaches in one deal.
(int type, double perDeal)[] objectives =
[
    (SpadesObjectives.TEAM_WIN_HANDS, 6.5), (SpadesObjectives.AVOID_WINNING_HANDS, 9.7), (SpadesObjectives.TAKE_SUIT, 3.2),
    (SpadesObjectives.TEAM_BREAK_THE_SPADES, 0.5), (SpadesObjectives.WIN_HANDS, 3.2), (SpadesObjectives.TEAM_WIN_ROUND, 0.5),
    (SpadesObjectives.TEAM_TAKE_SUIT, 6.5), (SpadesObjectives.TEAM_AVOID_WIN_HANDS, 6.5), (SpadesObjectives.TEAM_COLLECT_POINTS, 45),
];
const int levels = 20;
const int mostDeals = 3;

var config = new QuestConfig { configVersion = "1", order = [.. quests] };
for (int part = 0; part < quests.Length; part++)
{
    config.quests.Add(new Quest
    {
        name = quests[part], prefab = quests[part], number = part + 1, dependsOn = part > 0 ? quests[part - 1] : "",
        coinsToUnlock = part > 0 ? 100 + 50 * part : 0, missions = [.. Enumerable.Range(0, levels).Select(number => level(part, number))],
    });
}
var serializer = new Serializer(new SerializersPool());
LocalServerInitializer.initialize([new SpadesRules()], serializer.serializersPool, new MissionsFactory(new Timer()));
string text = serializer.encode(config);
if (serializer.encode(serializer.decode<QuestConfig>(text)!) != text)
{
    throw new FormatException("the text changes when it is read and written");
}
File.WriteAllText("games/spades/resources/configs/spades-quests.txt", text);

// Neighbours never ask the same; what they ask for grows from an easy half to a little more than usual.
LocalMission level(int part, int number)
{
    int index = part * levels + number;
    (int type, double perDeal) = objectives[index * 2 % objectives.Length];
    double hard = Math.Min(1, part * 0.15 + number * 0.4 / levels);
    int deals = perDeal < 1 ? mostDeals : 1 + index % mostDeals;
    string[] suits = SpadesModelUtil.SUITS;
    bool hasSuit = type is SpadesObjectives.TAKE_SUIT or SpadesObjectives.TEAM_TAKE_SUIT;
    MissionObjective objective = hasSuit ? new MissionColorObjective { color = suits[index % suits.Length] } : new MissionObjective();
    objective.objectiveType = type;
    objective.targetPoints = Math.Max(1, (int)(perDeal * deals * (0.5 + 0.6 * hard)));
    return new LocalMission
    {
        gameInfo = new() { gameType = SpadesModelConfig.TYPE, numPlayers = SpadesModelConfig.SEATS, computerSkill = 0.5f },
        missionConstraints = new() { maxMatchAttempts = deals },
        objectives = { objective },
        generalInfo = new()
        {
            questId = quests[part] + number, difficulty = MathF.Round((float)hard, 2), reward = 5 * (int)(2 + 3 * hard),
            treasure = number % 5 == 4 ? new MissionTreasure { coins = 20 + 2 * (number - 4) + 10 * part } : null,
        },
    };
}
