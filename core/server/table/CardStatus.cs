namespace core;

/// <summary>Whose turn it is and in which phase a table is. Games add phases of their own from 10 up.</summary>
public class CardStatus : Serializable
{
    public const int CARD_STATUS_TYPE = 23;

    public const int NOT_STARTED = 0;
    public const int FINISHED = 1;
    public const int WAIT_DEALING = 2;
    public const int WAIT_FOR_MOVE = 3;
    public const int WAIT_FOR_FINISH = 4;

    /// <summary>For the reader of texts, who fills everything in.</summary>
    public CardStatus() : this(null!) { }

    public CardStatus(CardModelResult result)
    {
        type = CARD_STATUS_TYPE;
        this.result = result;
    }

    public CardModelResult result { get; set; }
    public int playerOnTurn { get; set; } = -1;
    public int firstPlayerInGame { get; set; } = -1;
    public int numPlayers { get; set; } = 2;
    public int gameStatus { get; set; } = NOT_STARTED;

    /// <summary>1 clockwise, -1 the other way, in games that can turn.</summary>
    public int direction { get; set; } = 1;

    public virtual void changeNumPlayers(int numPlayers)
    {
        result?.changeNumPlayers(numPlayers);
        this.numPlayers = numPlayers;
    }

    public bool isGameActiveAndPlaying() => gameStatus is not (FINISHED or NOT_STARTED);

    public virtual bool waitingForMove() => gameStatus == WAIT_FOR_MOVE;

    /// <summary>Whether a table could go on from here: what was stored may be damaged.</summary>
    public virtual bool isPlayable() => isKnown(gameStatus) && result.numPlayers == numPlayers
        && playerOnTurn < numPlayers && playerOnTurn >= (waitingForMove() ? 0 : -1);

    protected virtual bool isKnown(int gameStatus) => gameStatus is >= NOT_STARTED and <= WAIT_FOR_FINISH;

    /// <summary>Takes over the values; both then share one result.</summary>
    public virtual void import(CardStatus status) => (playerOnTurn, firstPlayerInGame, numPlayers, gameStatus, result) =
        (status.playerOnTurn, status.firstPlayerInGame, status.numPlayers, status.gameStatus, status.result);
}

public class CardStatusSerializer(SerializersPool pool) : RecordSerializer<CardStatus>(CardStatus.CARD_STATUS_TYPE, pool,
    new Fields<CardStatus>()
        .record(s => s.result, (s, v) => s.result = v)
        // a changed number of seats would clear the points just read, so it is only stored
        .seats(s => s.numPlayers, (s, v) => s.numPlayers = v)
        .number(s => s.playerOnTurn, (s, v) => s.playerOnTurn = v)
        .number(s => s.firstPlayerInGame, (s, v) => s.firstPlayerInGame = v)
        .number(s => s.gameStatus, (s, v) => s.gameStatus = v));
