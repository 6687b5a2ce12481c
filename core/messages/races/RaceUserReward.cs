/*
 * Ties coins to a race and to a full ranking entry, nested under its own type id: 50 coins in race
 * "r1" become "1513[r1:50:1504[...]]".
 */
namespace core;

/// <summary>What a user won in a race.</summary>
public class RaceUserReward : Serializable
{
    public const int TYPE = 1513;

    public RaceUserReward() => type = TYPE;

    public string raceId { get; set; } = "";
    public int coins { get; set; }
    public RaceUserRanking user { get; set; } = new();
}

public class RaceUserRewardSerializer(SerializersPool pool)
    : RecordSerializer<RaceUserReward>(RaceUserReward.TYPE, pool, new Fields<RaceUserReward>()
        .text(r => r.raceId, (r, v) => r.raceId = v)
        .number(r => r.coins, (r, v) => r.coins = v)
        .record(r => r.user, (r, v) => r.user = v));
