using core;

namespace client;

/// <summary>What won missions and chests are worth, and who has had it. Main thread only.</summary>
public class LocalMissionRewards(
    ClientLocalMissionPool localMissionPool, CoinManager coinManager, ClientSender sender, KeyValueStore store, Timer timer)
{
    private const int DAILY_COINS = 10;
    private const int TREASURE_COINS = 50;
    private const int UNKNOWN_LEVEL_COINS = 10;
    private const string TREASURE = "daily_missions_treasure";

    /// <summary>The mission of a day with the chest.</summary>
    private static readonly string LAST_OF_DAY = LocalMission.DAILY_PREFIX + 7;

    private readonly Dictionary<string, int> dailyMissionPricing =
        Enumerable.Range(0, 8).ToDictionary(number => LocalMission.DAILY_PREFIX + number, _ => DAILY_COINS);

    private int dailyMissionTreasureReward = TREASURE_COINS;

    /// <summary>What a list doesn't price keeps its price.</summary>
    public void updatePricing(PricingManager pricing)
    {
        foreach (string mission in dailyMissionPricing.Keys)
        {
            dailyMissionPricing[mission] = pricing.find<ItemPricing>(mission)?.rewardValue ?? dailyMissionPricing[mission];
        }
        dailyMissionTreasureReward = pricing.find<ItemPricing>(TREASURE)?.rewardValue ?? dailyMissionTreasureReward;
    }

    public int dailyMissionRewardCoins(string missionId) => dailyMissionPricing[missionId];
    public int dailyMissionsTreasureCoins() => dailyMissionTreasureReward;

    /// <summary>0 when the player has had them.</summary>
    public int checkNumCoinsForQuest(int passedMissionId) => localMissionPool.findMission(passedMissionId) switch
    {
        null => UNKNOWN_LEVEL_COINS,
        { generalInfo.rewardGiven: true } => 0,
        var level => level.generalInfo.reward,
    };

    /// <summary>The chest of the day is worth what the price list says.</summary>
    public void fillTreasure(LocalMission mission)
    {
        if (mission.generalInfo is { treasure: { } treasure, questId: var id } && id == LAST_OF_DAY)
        {
            treasure.coins = dailyMissionTreasureReward;
        }
    }

    /// <summary>News that were on their way while the player took something don't know of it yet.</summary>
    public void remember(LocalMission news)
    {
        if (localMissionPool.findMission(news.generalInfo.missionId)?.generalInfo is { } known)
        {
            news.generalInfo.rewardGiven |= known.rewardGiven;
            news.generalInfo.treasure?.claimed |= known.treasure?.claimed == true;
        }
    }

    /// <summary>Nobody can go back to the missions of another day.</summary>
    public bool isOver(LocalMission mission) => !mission.isQuest() && !mission.generalInfo.lasts(timer.localMills());

    /// <summary>
    /// The coins of a won mission are the player's from now on, whatever happens to the program: they are credited with the
    /// next coins that fly, and when he leaves the table. So are those of its chest, if the day is over on whose road it stood.
    /// Gives how many: 0 when he has had them.
    /// </summary>
    public int claim(LocalMission mission)
    {
        MissionGeneralInfo info = mission.generalInfo;
        int coins = 0;
        if (!info.rewardGiven)
        {
            coins = mission.isQuest() ? checkNumCoinsForQuest(info.missionId) : dailyMissionRewardCoins(info.questId);
            info.rewardGiven = true;
            tellServer(new ClaimRewardMissionMsg { missionId = info.missionId });
        }
        if (info.treasure is { claimed: false } chest && isOver(mission))
        {
            coins += chest.coins;
            claimTreasure(mission);
        }
        coinManager.owe(coins);
        return coins;
    }

    /// <summary>The chest beside a mission is empty from now on; whoever hands out its coins says so.</summary>
    public void claimTreasure(LocalMission mission)
    {
        mission.generalInfo.treasure?.claimed = true;
        tellServer(new ClaimTreasureMissionMsg { missionId = mission.generalInfo.missionId });
    }

    /// <summary>The coins are saved together with the server's knowledge of them.</summary>
    private void tellServer(MissionMsg claim)
    {
        store.writeWith(MissionPersistence.STORAGE_KEY);
        sender.sendMessage(claim, ClientSender.LOCAL_SERVER);
    }
}
