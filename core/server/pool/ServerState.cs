namespace core;

/// <summary>All tables of a local server as they are stored; entry i of both lists is the same table.</summary>
public class ServerState : Serializable
{
    public const int TYPE = 40;

    public ServerState() => type = TYPE;

    public List<ServerModelState> serverModels { get; } = [];
    public List<CardModelState> cardModels { get; } = [];
}

public class ServerStateSerializer(SerializersPool pool) : RecordSerializer<ServerState>(ServerState.TYPE, pool,
    new Fields<ServerState>().records(s => s.serverModels, ';').records(s => s.cardModels, ';'));
