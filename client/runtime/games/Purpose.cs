using core;

namespace client;

/// <summary>What a table is played for: one row for everybody who treats such tables in a way of their own.</summary>
/// <param name="name">In statistics, and in what players have stored.</param>
/// <param name="energy">What a minute of play costs, and what coming to the table does.</param>
public record Purpose(string name, Func<EnergyConfig, (float perMinute, float toJoin)> energy)
{
    public const string SCORE_MENU = "score_menu";

    public static readonly Purpose QUICK_GAME = new("quick_play", rates => (rates.quickGameConsumption, 0)) { waitsForItsPlayer = true };

    /// <summary>A level of a quest.</summary>
    public static readonly Purpose QUEST = new("quest", rates => (rates.questConsumption, rates.questJoin))
    {
        isMission = true, wayOut = "quest_road",
    };

    public static readonly Purpose DAILY_MISSION = new("daily_mission", rates => (rates.dailyMissionConsumption, rates.dailyMissionJoin))
    {
        isMission = true, wayOut = "quest_road",
    };

    /// <summary>A level of a race.</summary>
    public static readonly Purpose RACE = new("race", rates => (rates.raceConsumption, rates.raceJoin))
    {
        wayOut = "race_road", resultMenu = "race_finished_menu",
    };

    public static readonly Purpose TOURNAMENT = new("tournament", rates => (rates.tournamentConsumption, rates.tournamentJoin)) { isMission = true };

    /// <summary>The players have paid for a prize; the server tells who wins it.</summary>
    public static readonly Purpose DUEL = new("duel", rates => (rates.duelConsumption, rates.duelJoin)) { resultMenu = null };

    /// <summary>A table that only those find who have its code. The name is misspelt, and so it stands in what players have stored.</summary>
    public static readonly Purpose WITH_FRIENDS = new("with_firends", rates => (rates.withFriendsConsumption, 0));

    public static readonly Purpose MULTIPLAYER = new("multiplayer", rates => (rates.multiplayerConsumption, 0));

    /// <summary>The table counts for a mission or a tournament, which goes on until it has a result.</summary>
    public bool isMission { get; private init; }

    /// <summary>The player finds the table as he left it; any other he leaves for good.</summary>
    public bool waitsForItsPlayer { get; private init; }

    /// <summary>The menu to which leaving a table of the program leads.</summary>
    public string wayOut { get; private init; } = "intro";

    /// <summary>Opens when the table has finished a game; null when somebody else shows how it went.</summary>
    public string? resultMenu { get; private init; } = SCORE_MENU;

    /// <param name="answer">To the player's own wish to join.</param>
    /// <param name="questId">Of the mission that a table of the program plays.</param>
    public static Purpose of(JoinMove answer, bool isOffline, string questId)
    {
        bool isNamed(string start) => answer.gameName?.StartsWith(start, StringComparison.Ordinal) == true;
        return (isOffline, isNamed(TableNames.MISSION)) switch
        {
            (true, true) => questId.StartsWith(LocalMission.DAILY_PREFIX, StringComparison.Ordinal) ? DAILY_MISSION : QUEST,
            (true, false) => isNamed(TableNames.RACE) ? RACE : QUICK_GAME,
            _ when answer.duelId >= 0 => DUEL,
            (false, true) => TOURNAMENT,
            _ => answer.code > 0 ? WITH_FRIENDS : MULTIPLAYER,
        };
    }
}
