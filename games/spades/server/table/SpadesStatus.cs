using core;

namespace spades;

/// <summary>The state of play: besides the turn, whether spades may be led and which cards of the trick are super cards.</summary>
public class SpadesStatus : CardStatus
{
    public const int SPADES_STATUS_TYPE = 306;
    public const int WAIT_FOR_BID = 10;

    /// <summary>Dealt, but the bidding is not open yet.</summary>
    public const int WAIT_AFTER_DEAL = 11;

    public SpadesStatus() => type = SPADES_STATUS_TYPE;

    public SpadesStatus(SpadesModelResult result) : base(result)
    {
        type = SPADES_STATUS_TYPE;
        changeNumPlayers(SpadesModelConfig.SEATS);
    }

    public string trumpSuit { get; set; } = SpadesModelUtil.TRUMP;

    /// <summary>Spades are broken.</summary>
    public bool canThrowTrump { get; set; }

    /// <summary>
    /// The place within the trick of the card played as super ace, or -1. It stays after the last card, until the next trick
    /// has its first one.
    /// </summary>
    public int superAceThrownBy { get; set; } = -1;

    /// <inheritdoc cref="superAceThrownBy"/>
    public int superTwoThrownBy { get; set; } = -1;

    public SpadesModelResult spadesResult() => (SpadesModelResult)result;

    public override bool waitingForMove() => base.waitingForMove() || gameStatus == WAIT_FOR_BID;

    public override bool isPlayable() => base.isPlayable() && result is SpadesModelResult
        && numPlayers == SpadesModelConfig.SEATS && trumpSuit == SpadesModelUtil.TRUMP;

    protected override bool isKnown(int gameStatus) => base.isKnown(gameStatus) || gameStatus is WAIT_FOR_BID or WAIT_AFTER_DEAL;

    public override void import(CardStatus status)
    {
        base.import(status);
        if (status is SpadesStatus other)
        {
            (trumpSuit, canThrowTrump) = (other.trumpSuit, other.canThrowTrump);
            (superAceThrownBy, superTwoThrownBy) = (other.superAceThrownBy, other.superTwoThrownBy);
        }
    }
}

public class SpadesStatusSerializer(SerializersPool pool) : RecordSerializer<SpadesStatus>(
    SpadesStatus.SPADES_STATUS_TYPE, pool, new Fields<SpadesStatus>()
        .wrapped(CardStatus.CARD_STATUS_TYPE)
        .flag(s => s.canThrowTrump, (s, v) => s.canThrowTrump = v)
        .text(s => s.trumpSuit, (s, v) => s.trumpSuit = v)
        .number(s => s.superAceThrownBy, (s, v) => s.superAceThrownBy = v)
        .number(s => s.superTwoThrownBy, (s, v) => s.superTwoThrownBy = v));
