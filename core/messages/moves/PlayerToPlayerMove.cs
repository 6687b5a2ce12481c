namespace core;

/// <summary>One seat does something to another.</summary>
public class PlayerToPlayerMove : Move
{
    public const int TYPE = 47;
    public const int KICK_ACTION = 0;
    public const int GIVE_PRESENT_ACTION = 2;
    public const int GIFT_ACTION = 3;

    private static volatile bool sentCocktail;

    public PlayerToPlayerMove() => type = TYPE;

    /// <summary>Some user of this process gave a present, so computer players may give one back.</summary>
    public static bool userSentCocktail
    {
        get => sentCocktail;
        set => sentCocktail = value;
    }

    public int action { get; set; }

    /// <summary>The acting seat.</summary>
    public int player1 { get; set; }

    /// <summary>The seat it happens to.</summary>
    public int player2 { get; set; }
    public string? present { get; set; }

    public override bool isImmediate() => true;
}

public class PlayerToPlayerMoveSerializer(SerializersPool pool) : RecordSerializer<PlayerToPlayerMove>(PlayerToPlayerMove.TYPE, pool,
    new Fields<PlayerToPlayerMove>().wrapped(Move.MOVE_TYPE)
        .number(m => m.action, (m, v) => m.action = v)
        .number(m => m.player1, (m, v) => m.player1 = v)
        .number(m => m.player2, (m, v) => m.player2 = v)
        .text(m => m.present, (m, v) => m.present = v, optional: true));
