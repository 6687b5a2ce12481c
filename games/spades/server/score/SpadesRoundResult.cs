using core;

namespace spades;

/// <summary>The score sheet of one deal, by seat or by team; two teams use the first two entries.</summary>
public class SpadesRoundResult : Serializable
{
    public const int TYPE = 304;

    public SpadesRoundResult() => type = TYPE;

    /// <summary>From 1 within the match; -1 until the deal starts.</summary>
    public int roundNum { get; set; } = -1;

    /// <summary>By seat: tricks, 0 for nil, <see cref="SpadesModel.BLIND_NIL"/> or <see cref="SpadesModel.NOT_BIDDED"/>.</summary>
    public int[] bids { get; } = new int[SpadesModelConfig.SEATS];

    /// <summary>By seat.</summary>
    public int[] takes { get; } = new int[SpadesModelConfig.SEATS];

    /// <summary>By team: tricks over the bid.</summary>
    public int[] bags { get; } = new int[SpadesModelConfig.SEATS];

    /// <summary>By seat: what nil and blind nil brought or cost.</summary>
    public int[] bonus { get; } = new int[SpadesModelConfig.SEATS];

    /// <summary>By team, without the penalty for bags.</summary>
    public int[] roundPoints { get; } = new int[SpadesModelConfig.SEATS];

    /// <summary>By team: 0 or negative.</summary>
    public int[] bagsPenalty { get; } = new int[SpadesModelConfig.SEATS];

    /// <summary>By team: what the next deal starts with.</summary>
    public int[] totalBags { get; } = new int[SpadesModelConfig.SEATS];

    /// <summary>By team: the match after this deal.</summary>
    public int[] totalPoints { get; } = new int[SpadesModelConfig.SEATS];
}

public class SpadesRoundResultSerializer(SerializersPool pool) : RecordSerializer<SpadesRoundResult>(
    SpadesRoundResult.TYPE, pool, columns.Aggregate(
        new Fields<SpadesRoundResult>().number(r => r.roundNum, (r, v) => r.roundNum = v),
        (fields, column) => fields.numberArray(column, (r, v) => copy(v, column(r)))))
{
    private static readonly Func<SpadesRoundResult, int[]>[] columns =
    [
        r => r.bids, r => r.takes, r => r.bags, r => r.bonus, r => r.roundPoints, r => r.totalBags, r => r.bagsPenalty, r => r.totalPoints,
    ];

    private static void copy(int[] read, int[] column)
    {
        if (read.Length > column.Length)
        {
            throw new FormatException($"a deal of {read.Length} seats");
        }
        read.CopyTo(column);
    }
}
