using System.Globalization;
using spades;

namespace client;

/// <summary>How tricks and bids are written wherever they are shown.</summary>
public static class SpadesBidText
{
    private const string BLIND_NIL = "00";

    /// <summary>The tricks a seat has taken, and its bid; empty until it has bid.</summary>
    public static string takesAndBid(this SpadesRoundResult round, int seat) => round.bids[seat] switch
    {
        SpadesModel.NOT_BIDDED => "",
        SpadesModel.BLIND_NIL => of(round.takes[seat], BLIND_NIL),
        var bid => of(round.takes[seat], bid.ToString(CultureInfo.InvariantCulture)),
    };

    /// <summary>The same for all seats of a team together; empty until all of them have bid.</summary>
    public static string takesAndBid(this SpadesRoundResult round, IReadOnlyList<int> seats) =>
        seats.Any(seat => round.bids[seat] == SpadesModel.NOT_BIDDED)
            ? ""
            : of(seats.Sum(seat => round.takes[seat]), seats.Sum(seat => SpadesModelResult.getBidNum(round.bids[seat])).ToString(CultureInfo.InvariantCulture));

    private static string of(int takes, string bid) => FormattableString.Invariant($"{takes} / {bid}");
}
