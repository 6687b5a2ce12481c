namespace core;

/// <summary>A table's cards, status and shields as they are stored. Never sent: it shows every card.</summary>
public class CardModelState : Serializable
{
    public const int CARD_MODEL_STATE_TYPE = 42;

    public CardModelState() => type = CARD_MODEL_STATE_TYPE;

    public string gameType { get; set; } = "";
    public CardStatus status { get; set; } = null!;
    public ClientCardBox dealCards { get; set; } = null!;
    public ClientCardBox bottomCards { get; set; } = null!;
    public List<ClientCardBox> playerCards { get; } = [];
    public List<Shield> playerShields { get; } = [];
    public List<ClientCardBox> takenCards { get; } = [];
    public int drawnConsecutiveCards { get; set; }
}

public class CardModelStateSerializer(SerializersPool pool)
    : RecordSerializer<CardModelState>(CardModelState.CARD_MODEL_STATE_TYPE, pool, new Fields<CardModelState>()
        .text(s => s.gameType, (s, v) => s.gameType = v)
        .record(s => s.status, (s, v) => s.status = v ?? throw missing("status"))
        .record(s => s.bottomCards, (s, v) => s.bottomCards = v ?? throw missing("pile"))
        .record(s => s.dealCards, (s, v) => s.dealCards = v ?? throw missing("stock"))
        .records(s => s.playerCards, '|')
        .records(s => s.playerShields, '|')
        .records(s => s.takenCards, '|')
        .number(s => s.drawnConsecutiveCards, (s, v) => s.drawnConsecutiveCards = v))
{
    private static FormatException missing(string what) => new($"a stored table without its {what}");
}
