using core;

namespace client;

/// <summary>What the player pays to begin a level.</summary>
public class MissionEntry(PricingManager pricingManager, GameConfigs games)
{
    private const int RESTART_COINS = 10;

    /// <summary>Levels cost what they say until they are won; the first try at a mission of the day is free.</summary>
    public int coinsFor(LocalMission mission) => games.typeOf(mission.gameInfo.gameType)?.startsAtOnce() == true ? 0
        : mission.isQuest() ? mission.missionEntry()
        : mission.generalInfo.isStartedOnce ? pricingManager.coins("daily_mission_restart_fee", RESTART_COINS) : 0;
}
