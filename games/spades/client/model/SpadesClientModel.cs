using core;
using spades;

namespace client;

/// <summary>A table with its score sheet.</summary>
public class SpadesClientModel(int serverId, int gameId, string gameType) : ClientModel(serverId, gameId, gameType)
{
    private const int MORE_SECONDS_TO_BID = 5;

    /// <summary>The deals of the match, the running one last. Replaced and never changed: menus may be reading it.</summary>
    public IReadOnlyList<SpadesRoundResult> rounds { get; set; } = [];

    public SpadesRoundResult lastRound => rounds.LastOrDefault() ?? new SpadesRoundResult { roundNum = 1 };

    public override CardStatus? status
    {
        get => base.status;
        set
        {
            base.status = value;
            if (value?.result is SpadesModelResult { currentRound: var current })
            {
                int earlier = rounds.ToList().FindLastIndex(round => round.roundNum >= 0 && round.roundNum < current.roundNum) + 1;
                rounds = [.. rounds.Take(earlier), current];
            }
        }
    }

    public override int moveTimeout() =>
        base.moveTimeout() + (status?.gameStatus == SpadesStatus.WAIT_FOR_BID ? MORE_SECONDS_TO_BID : 0);
}
