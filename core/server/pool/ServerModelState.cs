/*
 * Carries a table's own data between the export and import of its model, while the serializer
 * below names each property to write and read. A property missing from that list would not survive
 * a restart.
 */
namespace core;

/// <summary>What is stored of a table besides its cards.</summary>
public class ServerModelState : Serializable
{
    /// <summary>
    /// GamesPersister recognises these records in a damaged store by their beginning, "43[", so
    /// stored tables depend on this number.
    /// </summary>
    public const int TYPE = 43;

    public ServerModelState() => type = TYPE;

    public bool finishedWithTotalWinner { get; set; }
    public string name { get; set; } = "";
    public float computerSkill { get; set; } = 1;
    public long prevMovesExpiration { get; set; }
    public Dictionary<int, string> movesOnPlace { get; } = [];
    public Dictionary<int, string> playerMoves { get; } = [];
    public List<ComputerPlayer> computerPlayers { get; } = [];
}

/// <summary>
/// Players are parted by '|', since ';' already parts the tables in ServerState and GamesPersister
/// splits the stored text there.
/// </summary>
public class ServerModelStateSerializer(SerializersPool pool)
    : RecordSerializer<ServerModelState>(ServerModelState.TYPE, pool, new Fields<ServerModelState>()
        .flag(s => s.finishedWithTotalWinner, (s, v) => s.finishedWithTotalWinner = v)
        .text(s => s.name, (s, v) => s.name = v)
        .real(s => s.computerSkill, (s, v) => s.computerSkill = v)
        .longNumber(s => s.prevMovesExpiration, (s, v) => s.prevMovesExpiration = v)
        .map(s => s.movesOnPlace)
        .map(s => s.playerMoves)
        .records(s => s.computerPlayers, '|'));
