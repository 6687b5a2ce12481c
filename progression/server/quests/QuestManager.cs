namespace core;

/// <summary>The quests of the main game: as they come with the program, or newer ones that were downloaded.</summary>
public class QuestManager(
    Serializer serializer, MissionPool missionPool, KeyValueStore store, TextResources? texts, IReadOnlyList<GameRules> games)
{
    public const string STORAGE_KEY = "saved_quest_config";

    /// <summary>Nobody gets further at a table.</summary>
    private const int MOST_POINTS = 10_000;

    private static readonly Logger logger = new("QuestManager");

    private string gameType = "";
    private string lastWarning = "";
    private QuestConfig? loaded;

    /// <summary>Replaced as a whole; null until the game has been named.</summary>
    public QuestConfig? questConfig { get; private set; }

    public void initialize(string gameType)
    {
        this.gameType = gameType;
        load();
    }

    public bool needsUpdate(string? version) => version != null && version != questConfig?.configVersion;

    /// <summary>Keeps a downloaded text; without a reload it counts from the next start on. An unreadable one changes nothing.</summary>
    public void newQuestConfigLoaded(string data, bool reload)
    {
        QuestConfig config = read(data);
        store.setString(STORAGE_KEY, data);
        store.flush();
        if (reload)
        {
            questConfig = config;
        }
    }

    /// <summary>Marks of what a downloaded text adds to the quests of now.</summary>
    public ISet<string> checkNewContent(string newData)
    {
        var marks = new HashSet<string>();
        foreach (Quest quest in read(newData).quests)
        {
            if (quest.missions.Count > (questConfig?.findQuestByName(quest.name)?.missions.Count ?? -1))
            {
                marks.UnionWith(["intro_quest", "quest_list_" + quest.name]);
            }
        }
        return marks;
    }

    /// <summary>Brings the levels of a new configuration into the pool. One that fails keeps no other out; the last failure is thrown.</summary>
    public void loadMissions()
    {
        if (questConfig is not { } config || config == loaded)
        {
            return;
        }
        loaded = config;
        Exception? failure = null;
        foreach (LocalMission level in config.quests.SelectMany(quest => quest.missions))
        {
            try
            {
                adaptMission(level);
            }
            catch (Exception exception)
            {
                failure = exception;
            }
        }
        if (failure != null)
        {
            throw new InvalidOperationException("a level of a quest can't be used", failure);
        }
    }

    private void load()
    {
        string stored = store.getString(STORAGE_KEY);
        try
        {
            questConfig = stored.Length > 0 ? read(stored) : builtIn();
        }
        catch (FormatException exception)
        {
            logger.w($"the downloaded quests can't be used: {exception.Message}");
            questConfig = builtIn();
        }
    }

    /// <summary>Without quests the game still has everything else.</summary>
    private QuestConfig builtIn()
    {
        string name = $"configs/{gameType}-quests";
        try
        {
            return texts?.load(name) is { } text ? read(text, mayBeDamaged: true) : new QuestConfig();
        }
        catch (FormatException exception)
        {
            logger.w($"there are no quests, because '{name}' can't be used: {exception.Message}");
            return new QuestConfig();
        }
    }

    /// <param name="mayBeDamaged">There is no other text: what can be read of it is better than nothing.</param>
    private QuestConfig read(string text, bool mayBeDamaged = false)
    {
        QuestConfig config;
        try
        {
            config = serializer.decode<QuestConfig>(text.Trim()) ?? throw new FormatException("it holds no quests");
        }
        catch (FormatException) when (mayBeDamaged)
        {
            config = readOneByOne(text.Trim());
        }
        // a road must not end at a level that nobody can play
        Quest[] odd = [.. config.quests.Where(quest => !isPlayable(quest))];
        if (odd.Length > 0 && odd.Length == config.quests.Count)
        {
            throw new FormatException("none of its quests can be played in this game");
        }
        if (odd.Length > 0)
        {
            warn($"quests that can't be played in this game stay as they were made, or are left out: {string.Join(", ", odd.Select(quest => quest.name))}");
            QuestConfig own = mayBeDamaged ? new QuestConfig() : builtIn();
            config.quests = [.. config.quests.Select(quest => odd.Contains(quest) ? own.findQuestByName(quest.name) : quest).OfType<Quest>()];
        }
        config.order = [.. config.order.Union(config.quests.Select(quest => quest.name)).Where(name => config.findQuestByName(name) != null)];
        foreach (Quest quest in config.quests.Where(quest => MissionGeneralInfo.sceneryIn(quest.prefab) != quest.prefab))
        {
            // a road through nowhere would have no levels
            warn($"the quest '{quest.name}' has an unknown scenery: {quest.prefab}");
            quest.prefab = MissionGeneralInfo.sceneryIn(quest.name) ?? quest.prefab;
        }
        return config;
    }

    /// <summary>The same text is read twice: for what is new in it, and to be used.</summary>
    private void warn(string line)
    {
        if (line != lastWarning)
        {
            logger.w(line);
        }
        lastWarning = line;
    }

    /// <summary>One that can't be read takes no other with it.</summary>
    private QuestConfig readOneByOne(string text)
    {
        if (text.Split(':', 3) is not [var version, var order, var quests])
        {
            throw new FormatException("it holds no quests");
        }
        var config = new QuestConfig { configVersion = version[(version.IndexOf('[') + 1)..], order = [.. order.Split(',')] };
        foreach (string quest in quests.TrimEnd(']').Split('~'))
        {
            try
            {
                config.quests.Add(serializer.decode<Quest>(quest.EndsWith(']') ? quest : quest + "]") ?? throw new FormatException("it is no quest"));
            }
            catch (FormatException exception)
            {
                logger.w($"the quest {quest[(quest.IndexOf('[') + 1)..].Split(':')[0]} can't be read and is left out: {exception.Message}");
            }
        }
        return config;
    }

    private bool isPlayable(Quest quest)
    {
        List<LocalMission> levels = quest.missions;
        return ItemPricing.isSound(quest.coinsToUnlock) && quest.dependsOn != quest.name
            && levels.TrueForAll(level => level.hasKnownObjectives() && level.objectives.TrueForAll(objective => objective.isPlayable())
                && isOfThisGame(level.gameInfo)
                && level.generalInfo.questPrefix == quest.name
                && areSound(level))
            && levels.Zip(levels.Skip(1)).All(pair =>
                pair.First.generalInfo.questOrderNumber + 1 >= pair.Second.generalInfo.questOrderNumber);
    }

    /// <summary>Missions of other games would have no table, or nobody who shows them.</summary>
    private bool isOfThisGame(MissionGameInfo table) =>
        games.Any(game => game.gameTypes.Any(own => own.gameType() == table.gameType && own.isNumberOfPlayersValid(table.numPlayers))
            && (gameType.Length == 0 || game.gameTypes.Any(own => own.gameType() == gameType)));

    /// <summary>Coins and limits of a level: a slip in them would cost the player a fortune, or give him one.</summary>
    private static bool areSound(LocalMission level)
    {
        (MissionGeneralInfo general, MissionConstraints limits) = (level.generalInfo, level.missionConstraints);
        return ItemPricing.isSound(general.entryFee) && ItemPricing.isSound(general.reward) && ItemPricing.isSound(general.treasure?.coins ?? 0)
            && limits is { maxMoveAttempts: >= 0, maxMatchAttempts: >= 0, timeLimit: >= 0 }
            && level.objectives.TrueForAll(objective => objective.targetPoints is > 0 and <= MOST_POINTS)
            && level.gameInfo.computerSkill is >= 0 and <= 1;
    }

    /// <summary>A level that is known already takes over what was designed anew, and keeps how far the player is.</summary>
    private void adaptMission(LocalMission predefined)
    {
        lock (LocalMission.LOCKER)
        {
            if (missionPool.missionByQuestId(predefined.generalInfo.questId) is not { } level)
            {
                missionPool.addMission(predefined);
                return;
            }
            (MissionGeneralInfo general, MissionGeneralInfo newGeneral) = (level.generalInfo, predefined.generalInfo);
            (general.entryFee, general.reward) = (newGeneral.entryFee, newGeneral.reward);
            if (newGeneral.treasure is { } treasure)
            {
                general.treasure = new MissionTreasure { claimed = general.treasure?.claimed ?? treasure.claimed, coins = treasure.coins };
            }
            (level.gameInfo.gameType, level.gameInfo.numPlayers) = (predefined.gameInfo.gameType, predefined.gameInfo.numPlayers);
            (MissionConstraints limits, MissionConstraints newLimits) = (level.missionConstraints, predefined.missionConstraints);
            (limits.maxMatchAttempts, limits.maxMoveAttempts, limits.timeLimit) =
                (newLimits.maxMatchAttempts, newLimits.maxMoveAttempts, newLimits.timeLimit);
            // a new list, since tables walk the old one
            level.objectives = [.. predefined.objectives.Select((objective, i) =>
                withProgressOf(level.objectives.ElementAtOrDefault(i), objective))];
            (level.opponents, level.teammates, level.initialState) =
                (predefined.opponents, predefined.teammates, predefined.initialState);
        }
    }

    private static MissionObjective withProgressOf(MissionObjective? old, MissionObjective predefined)
    {
        if (old?.objectiveType == predefined.objectiveType && old.type == predefined.type)
        {
            (predefined.points, predefined.secondTryPoints) = (old.points, old.secondTryPoints);
            (predefined as MissionMatchPointsObjective)?.matchPoints = ((MissionMatchPointsObjective)old).matchPoints;
        }
        return predefined;
    }
}
