namespace core;

/// <summary>The cards with which one game of a mission begins, by seat.</summary>
public class MissionInitialState : Serializable
{
    public const int TYPE = 838;

    public MissionInitialState() => type = TYPE;

    public List<ClientCardBox> cardBoxes { get; set; } = [];
    public List<int> numCardsPerPlayer { get; set; } = [];
}

public class MissionInitialStateSerializer(SerializersPool pool)
    : RecordSerializer<MissionInitialState>(MissionInitialState.TYPE, pool, new Fields<MissionInitialState>()
        .records(m => m.cardBoxes, '^')
        .numbers(m => m.numCardsPerPlayer));
