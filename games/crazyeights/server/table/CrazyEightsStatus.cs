using core;

namespace crazyeights;

/// <summary>The state of play: direction, the colour and card to follow, and what a stack of draw cards has grown to.</summary>
public class CrazyEightsStatus : CardStatus
{
    public const int CRAZY_EIGHTS_STATUS_TYPE = 106;

    /// <summary>Dealt, but the first card of the pile is not turned up yet.</summary>
    public const int WAIT_TRANSFER_FRIST_CARD = 10;

    /// <summary>Who is on turn has drawn and may play or pass.</summary>
    public const int WAIT_FOR_MOVE_AFTER_DRAW = 11;

    public CrazyEightsStatus() => type = CRAZY_EIGHTS_STATUS_TYPE;

    public CrazyEightsStatus(CrazyEightsModelResult result) : base(result)
    {
        type = CRAZY_EIGHTS_STATUS_TYPE;
        changeNumPlayers(4);
        currentColor = CrazyEightsCard.STRING_COLORS[0];
    }

    public string? prevColor { get; set; }
    public string? currentColor { get; set; }
    public CrazyEightsCard? bottomCard { get; set; }

    /// <summary>Cards that the next player must draw unless he can answer.</summary>
    public int stackedCards { get; set; }

    /// <summary>The points of each seat's hand.</summary>
    public List<int> cardsCount { get; private set; } = [];

    public override void changeNumPlayers(int numPlayers)
    {
        base.changeNumPlayers(numPlayers);
        cardsCount = [.. new int[numPlayers]];
    }

    public override bool waitingForMove() => base.waitingForMove() || gameStatus == WAIT_FOR_MOVE_AFTER_DRAW;

    public override bool isPlayable() => base.isPlayable() && direction is 1 or -1
        && (!waitingForMove() || (bottomCard != null && currentColor != null));

    protected override bool isKnown(int gameStatus) =>
        base.isKnown(gameStatus) || gameStatus is WAIT_TRANSFER_FRIST_CARD or WAIT_FOR_MOVE_AFTER_DRAW;

    public override void import(CardStatus status)
    {
        base.import(status);
        if (status is CrazyEightsStatus other)
        {
            (direction, prevColor, currentColor) = (other.direction, other.prevColor, other.currentColor);
            (bottomCard, stackedCards) = (other.bottomCard, other.stackedCards);
        }
    }
}

public class CrazyEightsStatusSerializer(SerializersPool pool)
    : RecordSerializer<CrazyEightsStatus>(CrazyEightsStatus.CRAZY_EIGHTS_STATUS_TYPE, pool, new Fields<CrazyEightsStatus>()
        .inline(CardStatus.CARD_STATUS_TYPE)
        .number(s => s.direction, (s, v) => s.direction = v)
        .text(s => s.prevColor, (s, v) => s.prevColor = v.Length > 0 ? v : null)
        .text(s => s.currentColor, (s, v) => s.currentColor = v.Length > 0 ? v : null)
        .text(s => s.bottomCard?.hash, (s, v) => s.bottomCard = v.Length > 0 ? card(v) : null)
        .number(s => s.stackedCards, (s, v) => s.stackedCards = v)
        .numbers(s => s.cardsCount, optional: true))
{
    private static CrazyEightsCard card(string text) =>
        CrazyEightsCard.parse(text) ?? throw new FormatException($"'{text}' is no card");

    protected override void completed(CrazyEightsStatus record)
    {
        if (record.cardsCount.Count == 0)
        {
            record.cardsCount.AddRange(new int[record.numPlayers]);
        }
    }
}
