/*
 * Keeps the score of a match and works out the points of each deal. createNewRound opens a round,
 * setCurrentBid and increaseTakes fill it while the deal runs, and calculateResultOnFinish turns
 * bids and tricks into points. Bids, tricks and nil bonuses are indexed by seat, points and bags
 * by team; findTeam links the two, and in solo play a seat is its own team. The round stores the
 * running totals as well, from where the next one takes them over.
 */
using core;

namespace spades;

/// <summary>The score of a match. In pairs seats 0 and 2 play against 1 and 3, solo everybody for himself.</summary>
public class SpadesModelResult : CardModelResult
{
    public const int SPADES_RESULT_TYPE = 305;
    public const int STYLE_PAIRS = 0;
    public const int STYLE_SOLO = 1;


    // won without a trick, else lost
    public const int NIL_POINTS = 100;
    public const int BLIND_NIL_POINTS = 200;

    private const int POINTS_TO_WIN = 500;
    private const int TRICK_POINTS = 10;

    public SpadesModelResult() => type = SPADES_RESULT_TYPE;

    public SpadesRoundResult currentRound { get; set; } = new();

    /// <summary>So many bags cost <see cref="bagsPenaltyPoints"/>.</summary>
    public int numBagsForPenalty { get; set; } = 10;

    public int bagsPenaltyPoints { get; set; } = 100;
    public bool penalizeBags { get; set; } = true;
    public int gameStyle { get; set; } = STYLE_PAIRS;

    public override int defaultPointsToWin() => POINTS_TO_WIN;
    public override int findTeam(int player) => gameStyle == STYLE_SOLO ? player : player % 2;
    public override int teamSize() => gameStyle == STYLE_SOLO ? 1 : 2;
    public override int numTeams() => numPlayers / teamSize();

    /// <summary>With equal points in front the match goes on.</summary>
    public override bool hasTotalWinner() =>
        base.hasTotalWinner() && teamTotalPoints(teamOnPosition(0)) > teamTotalPoints(teamOnPosition(1));

    public bool isTotalWinner(int playerNum) => hasTotalWinner() && findTeam(playerNum) == teamOnPosition(0);

    /// <summary>Nobody wins a deal with as many points as others.</summary>
    public override int findLastGameTeamWinner()
    {
        int winner = base.findLastGameTeamWinner();
        // The winner can be negative, so it is tested before it serves as an index.
        bool isShared = Enumerable.Range(0, numTeams()).Any(team => team != winner && winner >= 0 && lastGamePoints[team] == lastGamePoints[winner]);
        return isShared ? -1 : winner;
    }

    public bool isLastGameWinner(int playerNum) => findTeam(playerNum) == findLastGameTeamWinner();

    // ---- the running deal ----

    public int getCurrentBid(int pos) => currentRound.bids[pos];
    public void setCurrentBid(int pos, int bid) => currentRound.bids[pos] = bid;
    public int getCurrentTakes(int pos) => currentRound.takes[pos];
    public void increaseTakes(int pos) => currentRound.takes[pos]++;

    /// <summary>The tricks that a bid promises.</summary>
    public static int getBidNum(int bid) => bid == SpadesModel.BLIND_NIL ? 0 : bid;

    /// <summary>A new deal takes over points and bags of the one before.</summary>
    public void createNewRound()
    {
        SpadesRoundResult last = currentRound;
        // A round without a number yet becomes the first one. Later deals get a new object with
        // copied totals, so the rows of earlier deals keep their values.
        if (last.roundNum < 0)
        {
            last.roundNum = 1;
        }
        else
        {
            currentRound = new SpadesRoundResult { roundNum = last.roundNum + 1 };
            last.totalBags.CopyTo(currentRound.totalBags);
            last.totalPoints.CopyTo(currentRound.totalPoints);
        }
        // The mark tells SpadesGame.bid who has still to bid, and lets calculateResultOnFinish
        // skip a deal in which a bid is missing.
        Array.Fill(currentRound.bids, SpadesModel.NOT_BIDDED);
    }

    /// <summary>A deal that was played without bids counts nothing.</summary>
    public void calculateResultOnFinish()
    {
        // This comes before the early return, so a deal without bids does not keep the points of
        // the one before.
        clearLastGamePoints();
        SpadesRoundResult round = currentRound;
        if (round.bids.Contains(SpadesModel.NOT_BIDDED))
        {
            return;
        }
        for (int seat = 0; seat < numPlayers; seat++)
        {
            round.bonus[seat] = nilBonus(round.bids[seat], round.takes[seat]);
            round.roundPoints[findTeam(seat)] += round.bonus[seat];
        }
        for (int team = 0; team < numTeams(); team++)
        {
            int bid = round.bids.Where((_, seat) => findTeam(seat) == team).Sum(getBidNum);
            // The tricks of a nil bidder count for the team too. Bids of 0 and 4 with 1 and 4
            // tricks give -100 for the failed nil, 40 for the bid and 1 for the bag, together -59.
            int takes = round.takes.Where((_, seat) => findTeam(seat) == team).Sum();
            round.bags[team] = Math.Max(0, takes - bid);
            // A bid of 5 with 3 tricks costs 50; with 7 tricks it brings 50 and 2 for the bags.
            round.roundPoints[team] += takes < bid ? -TRICK_POINTS * bid : TRICK_POINTS * bid + round.bags[team];
            // Sets the penalty that the next line adds, so it has to run first. The penalty stays
            // out of roundPoints.
            collectBags(team);
            lastGamePoints[team] = round.roundPoints[team] + round.bagsPenalty[team];
            totalPoints[team] = round.totalPoints[team] += lastGamePoints[team];
        }
    }

    private void collectBags(int team)
    {
        if (!penalizeBags)
        {
            return;
        }
        currentRound.totalBags[team] += currentRound.bags[team];
        // A deal brings one penalty at most, and the bags above the limit stay. With a limit of
        // 10, 8 bags and 3 new ones leave 1.
        if (currentRound.totalBags[team] >= numBagsForPenalty)
        {
            currentRound.totalBags[team] -= numBagsForPenalty;
            currentRound.bagsPenalty[team] = -bagsPenaltyPoints;
        }
    }

    private static int nilBonus(int bid, int takes)
    {
        int points = bid switch { 0 => NIL_POINTS, SpadesModel.BLIND_NIL => BLIND_NIL_POINTS, _ => 0 };
        // For a bid above 0 the points are 0, so both branches give 0; a nil bid of 0 with 2
        // tricks gives -100.
        return takes == 0 ? points : -points;
    }
}

public class SpadesModelResultSerializer(SerializersPool pool) : RecordSerializer<SpadesModelResult>(
    SpadesModelResult.SPADES_RESULT_TYPE, pool, new Fields<SpadesModelResult>()
        .wrapped(CardModelResult.CARD_RESULT_TYPE)
        .record(r => r.currentRound, (r, v) => r.currentRound = v)
        .number(r => r.numBagsForPenalty, (r, v) => r.numBagsForPenalty = v, optional: true)
        .number(r => r.bagsPenaltyPoints, (r, v) => r.bagsPenaltyPoints = v, optional: true)
        .flag(r => r.penalizeBags, (r, v) => r.penalizeBags = v, optional: true)
        .number(r => r.gameStyle, (r, v) => r.gameStyle = v, optional: true));
