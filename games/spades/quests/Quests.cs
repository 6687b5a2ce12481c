#:project ../../../core/core.csproj
#:property PublishAot=false

// Makes the quests; run it in the folder of the project:
//   dotnet run games/spades/quests/Quests.cs
using System.Globalization;
using core;
using spades;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

// An objective, and how much of it a middling player reaches in one deal.
(int type, double perDeal)[] objectives =
[
    (SpadesObjectives.TEAM_WIN_HANDS, 6.5), (SpadesObjectives.AVOID_WINNING_HANDS, 9.7), (SpadesObjectives.TAKE_SUIT, 3.2),
    (SpadesObjectives.TEAM_BREAK_THE_SPADES, 0.5), (SpadesObjectives.WIN_HANDS, 3.2), (SpadesObjectives.TEAM_WIN_ROUND, 0.5),
    (SpadesObjectives.TEAM_TAKE_SUIT, 6.5), (SpadesObjectives.TEAM_AVOID_WIN_HANDS, 6.5), (SpadesObjectives.TEAM_COLLECT_POINTS, 45),
];
const int mostDeals = 3;

QuestWriter.write(new SpadesRules(), "games/spades/resources/configs/spades-quests.txt", level);

// Neighbours never ask the same; what they ask for grows from an easy half to a little more than usual.
LocalMission level(int part, int number)
{
    int index = part * QuestWriter.LEVELS + number;
    (int type, double perDeal) = objectives[index * 2 % objectives.Length];
    double hard = Math.Min(1, part * 0.15 + number * 0.4 / QuestWriter.LEVELS);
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
            questId = QuestWriter.QUESTS[part] + number, difficulty = MathF.Round((float)hard, 2), reward = 5 * (int)(2 + 3 * hard),
            treasure = number % 5 == 4 ? new MissionTreasure { coins = 20 + 2 * (number - 4) + 10 * part } : null,
        },
    };
}
