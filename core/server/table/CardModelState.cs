namespace core;

/// <summary>
/// A table's cards, status and shields as they are stored. Never sent: it shows every card. A game may extend it; no
/// field may hold a ";", which stands between two tables.
/// </summary>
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
        .record(s => s.status, (s, v) => s.status = v)
        .record(s => s.bottomCards, (s, v) => s.bottomCards = v)
        .record(s => s.dealCards, (s, v) => s.dealCards = v)
        .records(s => s.playerCards, '|')
        .records(s => s.playerShields, '|')
        .records(s => s.takenCards, '|')
        .number(s => s.drawnConsecutiveCards, (s, v) => s.drawnConsecutiveCards = v));
