namespace core;

/// <summary>A task fulfilled at the table: a daily mission or one level of a quest.</summary>
public class LocalMission : Serializable
{
    public const int TYPE = 819;
    public const string DAILY_PREFIX = "daily_mission_";

    /// <summary>
    /// Held by whoever changes or writes a mission of a server: several threads do. One for all, since a message may carry
    /// many. It is taken last: whoever holds it must not wait for a table.
    /// </summary>
    public static readonly Lock LOCKER = new();

    private readonly MissionObjectiveProcessorPool missionObjectiveProcessorPool;

    /// <summary>For those who only look at it.</summary>
    public LocalMission() : this(new MissionObjectiveProcessorPool()) { }

    public LocalMission(MissionObjectiveProcessorPool missionObjectiveProcessorPool)
    {
        type = TYPE;
        this.missionObjectiveProcessorPool = missionObjectiveProcessorPool;
    }

    public MissionGeneralInfo generalInfo { get; set; } = null!;
    public MissionGameInfo gameInfo { get; set; } = null!;
    public MissionConstraints missionConstraints { get; set; } = null!;

    /// <summary>All must be completed.</summary>
    public List<MissionObjective> objectives { get; set; } = [];

    /// <summary>Avatars of the computer players, in the order of their seats.</summary>
    public List<string> opponents { get; set; } = [];

    public List<string> teammates { get; set; } = [];

    /// <summary>The cards of successive games, where they are given.</summary>
    public List<MissionInitialState> initialState { get; set; } = [];

    /// <summary>The store knows how far it is.</summary>
    internal bool isSaved { get; set; }

    /// <summary>Won since it was saved: that must not wait.</summary>
    internal bool isNewlyWon { get; set; }

    /// <summary>A level of a quest, not a mission of the day.</summary>
    public bool isQuest() =>
        generalInfo.questId.Length > 0 && !generalInfo.questId.StartsWith(DAILY_PREFIX, StringComparison.Ordinal);

    /// <summary>Some game here counts for every objective.</summary>
    public bool hasKnownObjectives() =>
        objectives.TrueForAll(objective => missionObjectiveProcessorPool.findByObjectiveType(objective.objectiveType) != null);

    public bool completed(bool isSecondTry) => objectives.TrueForAll(objective => objective.completed(isSecondTry));

    /// <summary>It is won, but the player has not had everything that it brings.</summary>
    public bool isOwed() => generalInfo.isStartedOnce && (completed(isSecondTry: false) || completed(isSecondTry: true))
        && generalInfo is { rewardGiven: false } or { treasure.claimed: false };

    /// <summary>Whether more attempts could still help.</summary>
    public bool allowsExtension(bool secondTry) => objectives.TrueForAll(objective => missionConstraints.isMatchAttempts()
        ? objective.allowsExtendMatch(secondTry)
        : objective.allowsExtendMoves(secondTry));

    /// <summary>The coins to pay for a level: a completed one is free.</summary>
    public int missionEntry() => completed(isSecondTry: false) ? 0 : generalInfo.entryFee;

    /// <summary>How far one try got, for the player's account.</summary>
    public MissionScoreMsg createMissionScoreMdg(bool isSecondTry) => new()
    {
        missionId = generalInfo.questId, numPlayers = gameInfo.numPlayers,
        moveAttempts = isSecondTry ? missionConstraints.secondTryMoveAttempts : missionConstraints.moveAttempts,
        matchAttempts = isSecondTry ? missionConstraints.secondTryMatchAttempts : missionConstraints.matchAttempts,
        objectives = [.. objectives.Select(objective => new MissionObjectiveScoreMsg
        {
            objectiveType = objective.objectiveType, points = isSecondTry ? objective.secondTryPoints : objective.points,
        })],
    };

    /// <summary>Makes the rules of the table such that every objective can be reached.</summary>
    public void filterSettings(CardSettings settings)
    {
        foreach (MissionObjective objective in objectives)
        {
            missionObjectiveProcessorPool.findByObjectiveType(objective.objectiveType)?.filterSettings(settings);
        }
    }

    /// <summary>A try begins anew.</summary>
    public void clearPoints(bool isSecondTry)
    {
        isSaved = false;
        missionConstraints.clearPoints(isSecondTry);
        objectives.ForEach(objective => objective.clearPoints(isSecondTry));
    }

    /// <summary>The second try counts from now on.</summary>
    public void acceptSecondTry()
    {
        isSaved = false;
        missionConstraints.acceptSecondTry();
        objectives.ForEach(objective => objective.acceptSecondTry());
    }

    /// <summary>Counts an accepted move of the table: as an attempt, and for each objective.</summary>
    public MissionProcessingResult processMove(CardServerGameModel serverGameModel, Move move)
    {
        isSaved = false;
        bool isSecondTry = serverGameModel.missionSecondTry;
        bool wasWon = completed(isSecondTry);
        if (serverGameModel.isMoveAttempt(move))
        {
            missionConstraints.increaseMoveAttempts(isSecondTry);
        }
        if (move is FinishGameMove)
        {
            missionConstraints.increaseMatchAttempts(isSecondTry);
        }
        // all that is still open must want the end
        bool finishGame = true;
        foreach (MissionObjective objective in objectives)
        {
            MissionProcessingResult result = missionObjectiveProcessorPool.processObjective(objective, serverGameModel, move);
            finishGame &= result.finishGame || objective.completed(isSecondTry);
        }
        bool isWon = completed(isSecondTry);
        isNewlyWon |= isWon && !wasWon;
        return new MissionProcessingResult { finishGame = finishGame && !isWon };
    }
}

/// <summary>The missions it reads count with these processors.</summary>
public class LocalMissionSerializer(SerializersPool pool, MissionObjectiveProcessorPool processors)
    : RecordSerializer<LocalMission>(LocalMission.TYPE, pool, new Fields<LocalMission>()
        .record(l => l.generalInfo, (l, v) => l.generalInfo = v)
        .record(l => l.gameInfo, (l, v) => l.gameInfo = v)
        .record(l => l.missionConstraints, (l, v) => l.missionConstraints = v)
        .records(l => l.objectives, '|')
        .texts(l => l.opponents, optional: true)
        .texts(l => l.teammates, optional: true)
        .records(l => l.initialState, '|', optional: true))
{
    public override Serializable newObj() => new LocalMission(processors);
}
