using core;

namespace spades;

/// <summary>A stored table, with its score sheet and the tricks of the running deal.</summary>
public class SpadesModelState : CardModelState
{
    public const int TYPE = 310;

    public SpadesModelState() => type = TYPE;

    public List<SpadesRoundResult> rounds { get; } = [];
    public List<SpadesHand> hands { get; } = [];
}

public class SpadesModelStateSerializer(SerializersPool pool) : RecordSerializer<SpadesModelState>(
    SpadesModelState.TYPE, pool, new Fields<SpadesModelState>()
        .wrapped(CardModelState.CARD_MODEL_STATE_TYPE)
        .records(s => s.rounds, '|')
        .records(s => s.hands, '|'));
