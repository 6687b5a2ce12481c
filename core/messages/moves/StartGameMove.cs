namespace core;

/// <summary>A new game starts.</summary>
public class StartGameMove : ClearBoxesMove
{
    public const int TYPE = 15;

    public StartGameMove() => type = TYPE;

    public StartGameMove(int gameId) : this() => this.gameId = gameId;

    /// <summary>The deck from which it will be dealt, where the players may know it.</summary>
    public List<string> dealCards { get; set; } = [];

    public override long clientDuration() => 3300;
}

public class StartGameMoveSerializer(SerializersPool pool) : RecordSerializer<StartGameMove>(StartGameMove.TYPE, pool,
    new Fields<StartGameMove>().inline(ClearBoxesMove.CLEAR_BOXES_MOVE_TYPE)
        .cards(m => m.dealCards));
