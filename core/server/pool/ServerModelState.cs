namespace core;

/// <summary>What is stored of a table besides its cards.</summary>
public class ServerModelState : Serializable
{
    public const int TYPE = 43;

    public ServerModelState() => type = TYPE;

    public bool finishedWithTotalWinner { get; set; }
    public string name { get; set; } = "";
    public float computerSkill { get; set; } = 1;
    public long prevMovesExpiration { get; set; }
    public Dictionary<int, string> movesOnPlace { get; private set; } = [];
    public Dictionary<int, string> playerMoves { get; private set; } = [];
    public List<ComputerPlayer> computerPlayers { get; } = [];

    internal static Fields<ServerModelState> fields => new Fields<ServerModelState>()
        .flag(s => s.finishedWithTotalWinner, (s, v) => s.finishedWithTotalWinner = v)
        .text(s => s.name, (s, v) => s.name = v)
        .real(s => s.computerSkill, (s, v) => s.computerSkill = v)
        .longNumber(s => s.prevMovesExpiration, (s, v) => s.prevMovesExpiration = v)
        .custom((output, s) => output.append(SerializationUtil.serializeIntToStringMap(s.movesOnPlace)),
            (s, text) => s.movesOnPlace = SerializationUtil.deserializeIntToStringMap(text))
        .custom((output, s) => output.append(SerializationUtil.serializeIntToStringMap(s.playerMoves)),
            (s, text) => s.playerMoves = SerializationUtil.deserializeIntToStringMap(text))
        .records(s => s.computerPlayers, '|');
}

public class ServerModelStateSerializer(SerializersPool pool)
    : RecordSerializer<ServerModelState>(ServerModelState.TYPE, pool, ServerModelState.fields);
