using core;

namespace zorvane;

public class ZorvaneStatus : CardStatus
{
    public const int ZORVANE_STATUS_TYPE = 1403;

    /// <summary>The next grid is still to be laid out.</summary>
    public const int WAIT_TRANSFER_TABLE_CARDS = 10;

    public ZorvaneStatus() => type = ZORVANE_STATUS_TYPE;

    public ZorvaneStatus(CardModelResult result) : base(result) => type = ZORVANE_STATUS_TYPE;

    /// <summary>The grid being played; only the server has it.</summary>
    public ZorvaneState? state { get; set; }

    /// <summary>What others learn of the progress.</summary>
    public int lastPlayedPlace { get; set; } = -1;

    public void updateStatus() => lastPlayedPlace = state!.lastPlayedPlace();

    protected override bool isKnown(int gameStatus) => gameStatus == WAIT_TRANSFER_TABLE_CARDS || base.isKnown(gameStatus);

    /// <summary>The grid of a running game is not stored, so the table begins anew.</summary>
    public override void import(CardStatus status)
    {
        base.import(status);
        lastPlayedPlace = ((ZorvaneStatus)status).lastPlayedPlace;
        gameStatus = isGameActiveAndPlaying() ? NOT_STARTED : gameStatus;
    }
}

public class ZorvaneStatusSerializer(SerializersPool pool) : RecordSerializer<ZorvaneStatus>(ZorvaneStatus.ZORVANE_STATUS_TYPE, pool,
    new Fields<ZorvaneStatus>().wrapped(CardStatus.CARD_STATUS_TYPE).number(s => s.lastPlayedPlace, (s, v) => s.lastPlayedPlace = v));
