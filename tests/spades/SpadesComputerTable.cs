using core;
using spades;

namespace tests;

/// <summary>A table of computers alone, without the pauses that people need.</summary>
public class SpadesComputerTable(string variant = "")
    : SpadesTable(people: 0, variant, new ServerGameLifecycleParams(autoStart: true, infinite: true, singlePlayer: false))
{
    private const int LONGEST_PAUSE_MS = 60000;
    private const int MOST_LOOKS = 10000;

    /// <summary>Contracts of the first skill, and how many of them were made.</summary>
    public int contracts { get; private set; }

    public int kept { get; private set; }

    /// <summary>Of the processor, whatever else the machine does.</summary>
    public double longestMoveMs { get; private set; }

    /// <summary>How many matches the first skill wins against the other, each pair with either in turn.</summary>
    public int contest(float one, float other, int matches)
    {
        int won = 0;
        for (int match = 0; match < matches; match++)
        {
            int side = match % 2;
            float[] skills = side == 0 ? [one, other] : [other, one];
            do
            {
                playDeal(skills);
                int bid = result.currentRound.bids.Where((_, seat) => seat % 2 == side).Sum(SpadesModelResult.getBidNum);
                contracts++;
                kept += result.currentRound.takes.Where((_, seat) => seat % 2 == side).Sum() >= bid ? 1 : 0;
            }
            while (!result.hasTotalWinner());
            won += result.isTotalWinner(side) ? 1 : 0;
        }
        return won;
    }

    /// <summary>Plays one deal at these skills by seat.</summary>
    public void playDeal(params float[] skills)
    {
        for (int look = 0; look < MOST_LOOKS; look++)
        {
            table.model.computerSkill = skills[Math.Max(0, status.playerOnTurn) % skills.Length];
            bool wasPlaying = status.isGameActiveAndPlaying();
            bool isMove = status.waitingForMove();
            TimeSpan start = Environment.CpuUsage.TotalTime;
            pass(LONGEST_PAUSE_MS);
            longestMoveMs = isMove ? Math.Max(longestMoveMs, (Environment.CpuUsage.TotalTime - start).TotalMilliseconds) : longestMoveMs;
            if (wasPlaying && !status.isGameActiveAndPlaying())
            {
                return;
            }
        }
        throw new TimeoutException($"the table stands still in status {status.gameStatus}, seat {status.playerOnTurn}");
    }
}
