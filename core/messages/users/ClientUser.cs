/*
 * Holds what is told about a user and the order in which it travels. The record goes inside
 * others, such as the rows of a tournament ranking, and serves as PlayerInfo wherever a table
 * shows somebody. Its wins are lists of StatisticsWins records.
 */
namespace core;

/// <summary>A user as the others see him.</summary>
public class ClientUser : Serializable, PlayerInfo
{
    public const int TYPE = 26;

    public ClientUser() => type = TYPE;

    public int id { get; set; } = -1;

    /// <summary>Lasts over all servers and days.</summary>
    public string uuid { get; set; } = "";

    public string? name { get; set; }
    public int rating { get; set; }
    public string imageId { get; set; } = "";
    public string frame { get; set; } = "1";
    public string animal { get; set; } = "";
    public string version { get; set; } = "";

    /// <summary>How well the computer should play, from 0 to 1; negative for no wish.</summary>
    public float requestedComputerSkill { get; set; } = -1;

    public List<StatisticsWins> gamesWon { get; set; } = [];
    public List<StatisticsWins> missionsPassed { get; set; } = [];
    /// <summary>
    /// Starts at -1, so a user whose seat was not set differs from one with seat 0.
    /// </summary>
    public int seatOnPlace { get; set; } = -1;
    public bool isOperator { get; set; }
    public bool isComputer { get; set; }
}

/// <summary>
/// The name is changed by Escaping.withoutDelimiters on writing only; reading takes the text as it
/// comes. unused("0") holds a place between gamesWon and version, and without it the later fields
/// would shift. The lists of wins are separated by "|", while the rankings that contain users
/// separate their rows by ";".
/// </summary>
public class ClientUserSerializer(SerializersPool pool) : RecordSerializer<ClientUser>(ClientUser.TYPE, pool,
    new Fields<ClientUser>()
        .number(u => u.id, (u, v) => u.id = v)
        .text(u => Escaping.withoutDelimiters(u.name), (u, v) => u.name = v)
        .escaped(u => u.imageId, (u, v) => u.imageId = v)
        .number(u => u.rating, (u, v) => u.rating = v)
        .flag(u => u.isComputer, (u, v) => u.isComputer = v)
        .flag(u => u.isOperator, (u, v) => u.isOperator = v)
        .number(u => u.seatOnPlace, (u, v) => u.seatOnPlace = v)
        .real(u => u.requestedComputerSkill, (u, v) => u.requestedComputerSkill = v)
        .records(u => u.gamesWon, '|')
        .unused("0")
        .text(u => u.version, (u, v) => u.version = v, optional: true)
        .text(u => u.frame, (u, v) => u.frame = v, optional: true)
        .text(u => u.animal, (u, v) => u.animal = v, optional: true)
        .text(u => u.uuid, (u, v) => u.uuid = v, optional: true)
        .records(u => u.missionsPassed, '|', optional: true));
