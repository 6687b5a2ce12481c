namespace core;

/// <summary>Makes and ends missions and their tables, and brings players there.</summary>
public class MissionProcessorHelper(ServerGames serverGames, MissionPool missionPool, MissionsFactory missionsFactory)
{
    /// <summary>Who presses "play" at midnight still gets his mission.</summary>
    private const long LATE_MS = 60000;

    private static readonly ServerGameLifecycleParams tableLife = new(autoStart: true, infinite: false, singlePlayer: true);

    // taken before any other lock, so that no game gets two sets for a day
    private readonly Lock dailySet = new();

    // ---- missions of a day ----

    /// <summary>Makes the missions of a new day. Whoever still plays one of the last day may finish it.</summary>
    public void renewDailyMissions(List<string> gameTypes, long now)
    {
        lock (dailySet)
        {
            if (!missionsFactory.hasCreators(gameTypes))
            {
                return;
            }
            List<LocalMission> old = dailyMissions(gameTypes).FindAll(mission => !mission.generalInfo.lasts(now));
            replace(old.FindAll(mission => !isStillWanted(mission, now)),
                old.Count == dailyMissions(gameTypes).Count ? missionsFactory.createMissions(gameTypes) : []);
        }
    }

    /// <summary>
    /// The old ones end with their tables; nobody ever sees only some of the new ones. Also gives those that still owe the player
    /// something.
    /// </summary>
    public List<LocalMission> replaceDailyMissions(List<string> gameTypes)
    {
        lock (dailySet)
        {
            List<LocalMission> missions = missionsFactory.createMissions(gameTypes);
            ILookup<bool, LocalMission> old = dailyMissions(gameTypes).ToLookup(mission => mission.isOwed());
            replace([.. old[false]], missions);
            // their road is gone, such as that to a closed chest; what they brought is not
            foreach (LocalMission owed in old[true])
            {
                owed.generalInfo.validUntil = 0;
            }
            return [.. missions, .. old[true]];
        }
    }

    private void replace(List<LocalMission> old, List<LocalMission> missions)
    {
        lock (LocalMission.LOCKER)
        {
            // in this order: with the id of an old one, a new mission would pass for paid
            missions.ForEach(missionPool.addMission);
            old.ForEach(missionPool.removeMission);
        }
        old.SelectMany(tablesOf).ToList().ForEach(destroyGame);
    }

    private bool isStillWanted(LocalMission mission, long now)
    {
        long late = now - mission.generalInfo.validUntil;
        return mission.isOwed() || late is >= 0 and < LATE_MS
            || (late < Timer.DAY_MS && tablesOf(mission).Exists(table => table.whileLocked(() => table.model.users.size() > 0)));
    }

    private List<LocalMission> dailyMissions(List<string> gameTypes) =>
        missionPool.allMissions().FindAll(mission => !mission.isQuest() && gameTypes.Contains(mission.gameInfo.gameType));

    // ---- tables ----

    /// <summary>A second try always gets a table of its own.</summary>
    public void joinGameForMission(LocalMission mission, int senderId, bool secondTry)
    {
        CardServerGame table = tableFor(mission, senderId, secondTry);
        lock (LocalMission.LOCKER)
        {
            mission.clearPoints(secondTry);
            mission.generalInfo.isStartedOnce = true;
        }
        while (!table.whileLocked(() => joinGame(table, mission, senderId)))
        {
            table = tableFor(mission, senderId, secondTry);
        }
    }

    private CardServerGame tableFor(LocalMission mission, int senderId, bool secondTry) =>
        (secondTry ? null : tablesOf(mission).Find(table => hasPlaceFor(senderId, table))) ?? createGameForMission(mission, secondTry);

    /// <summary>The better second try counts, and goes on counting at its table.</summary>
    public void acceptSecondTryProgressForUser(LocalMission mission)
    {
        lock (LocalMission.LOCKER)
        {
            if (!mission.completed(isSecondTry: true))
            {
                // told twice, it would take away what the first time gave
                return;
            }
            mission.acceptSecondTry();
            // its stars can depend on it
            if (mission.missionConstraints is { secondTryTimeCompleted: > 0 and var seconds } constraints)
            {
                constraints.completedIn(seconds, isSecondTry: false);
            }
        }
        tablesOf(mission).ForEach(table => table.whileLocked(() => table.model.missionSecondTry = false));
    }

    /// <summary>Forgets the tables that have ended.</summary>
    public void checkGamesInMission(LocalMission mission)
    {
        List<int> left = [.. tablesOf(mission).Select(table => table.model.id)];
        lock (LocalMission.LOCKER)
        {
            mission.gameInfo.games.RemoveAll(id => !left.Contains(id));
        }
    }

    private List<CardServerGame> tablesOf(LocalMission mission)
    {
        List<int> ids;
        lock (LocalMission.LOCKER)
        {
            ids = [.. mission.gameInfo.games];
        }
        return [.. ids.Select(serverGames.findGame).OfType<CardServerGame>().Where(table => !table.model.pendingDestruction)];
    }

    private void destroyGame(CardServerGame table) => table.whileLocked(() =>
    {
        foreach (GameUser user in table.model.users.findAllUsers())
        {
            serverGames.processMessage(new LeaveMove(table.model.id), user.id());
        }
        table.model.pendingDestruction = true;
    });

    private CardServerGame createGameForMission(LocalMission mission, bool secondTry)
    {
        MissionGameInfo info = mission.gameInfo;
        CardServerGame table = serverGames.createFixedGame(
            info.gameType, TableNames.MISSION, info.numPlayers, tableLife, info.additionalInfo)
            ?? throw new InvalidOperationException($"there is no table for the mission {mission.generalInfo.questId}");
        table.whileLocked(() =>
        {
            table.model.mission = mission;
            table.model.missionSecondTry = secondTry;
            table.model.computerSkill = info.computerSkill;
            table.model.game.missionInitialStates = mission.initialState;
        });
        lock (LocalMission.LOCKER)
        {
            info.games.Add(table.model.id);
        }
        return table;
    }

    private static bool hasPlaceFor(int user, CardServerGame table) =>
        table.whileLocked(() => table.model.users.findUser(user) == null && table.model.game.model.freePlaces() > 0);

    /// <summary>False when the table, still empty, has ended meanwhile: on a busy machine it may wait long for its player.</summary>
    private bool joinGame(CardServerGame table, LocalMission mission, int senderId)
    {
        CardServerGameModel model = table.model;
        if (serverGames.findGame(model.id) != table)
        {
            return false;
        }
        int seat = Enumerable.Range(0, model.numPlayers()).First(model.game.model.players.isComputer);
        var teammates = new Queue<string>(mission.teammates);
        var opponents = new Queue<string>(mission.opponents);
        foreach (int other in Enumerable.Range(0, model.numPlayers()).Where(other => other != seat))
        {
            if ((model.game.model.sameTeam(seat, other) ? teammates : opponents).TryDequeue(out string? avatar))
            {
                List<ComputerPlayer> players = model.users.computerPlayers;
                players[other] = ComputerPlayer.computerPlayerByAvatar(avatar) ?? players[other];
            }
        }
        serverGames.processMessage(new JoinMove { gameId = model.id }, senderId);
        serverGames.processMessage(new SeatOnPlaceMove { gameId = model.id, place = seat }, senderId);
        return true;
    }
}
