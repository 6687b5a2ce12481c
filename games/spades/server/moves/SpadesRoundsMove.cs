using core;

namespace spades;

/// <summary>The score sheet of the match, for somebody who has just come to the table.</summary>
public class SpadesRoundsMove : PlayerMove
{
    public const int TYPE = 309;

    public SpadesRoundsMove() => type = TYPE;

    public List<SpadesRoundResult> rounds { get; set; } = [];
}

public class SpadesRoundsMoveSerializer(SerializersPool pool) : RecordSerializer<SpadesRoundsMove>(SpadesRoundsMove.TYPE, pool,
    new Fields<SpadesRoundsMove>().wrapped(PlayerMove.PLAYER_MOVE_TYPE).records(m => m.rounds, ';'));
