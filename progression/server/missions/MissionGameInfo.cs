/*
 * Describes the table that a mission needs and lists those playing it. MissionPersistence checks
 * gameType and numPlayers when it loads a mission, then empties games.
 */
namespace core;

/// <summary>The table at which a mission is played.</summary>
public class MissionGameInfo : Serializable
{
    public const int TYPE = 816;

    public MissionGameInfo() => type = TYPE;

    public string gameType { get; set; } = "";
    public int numPlayers { get; set; }

    /// <summary>Ids of the tables that play it now.</summary>
    public List<int> games { get; set; } = [];

    public float computerSkill { get; set; } = 1;
    public string additionalInfo { get; set; } = "";
}

/// <summary>
/// Unlike the other fields, games is given without a setter, so reading has to fill the list that
/// the new object already holds.
/// </summary>
public class MissionGameInfoSerializer(SerializersPool pool)
    : RecordSerializer<MissionGameInfo>(MissionGameInfo.TYPE, pool, new Fields<MissionGameInfo>()
        .text(m => m.gameType, (m, v) => m.gameType = v)
        .number(m => m.numPlayers, (m, v) => m.numPlayers = v)
        .numbers(m => m.games)
        .real(m => m.computerSkill, (m, v) => m.computerSkill = v, optional: true)
        .text(m => m.additionalInfo, (m, v) => m.additionalInfo = v, optional: true));
