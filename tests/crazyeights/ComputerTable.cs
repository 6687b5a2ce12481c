using core;
using crazyeights;

namespace tests;

/// <summary>A table of computers alone, without the pauses that people need.</summary>
public class ComputerTable(CardModelConfig gameType, int seats)
    : TestTable(gameType, seats, people: 0, new ServerGameLifecycleParams(autoStart: true, infinite: true, singlePlayer: false))
{
    private const int LONGEST_PAUSE_MS = 60000;
    private const int MOST_LOOKS = 100000;

    /// <summary>How many games the first skill wins against the other, each on either seat in turn.</summary>
    public static int contest(float one, float other, int games)
    {
        var table = new ComputerTable(new CrazyEightsModelConfig(), 2);
        return Enumerable.Range(0, games).Count(game => game % 2 == 0
            ? table.playGame(one, other) == 0
            : table.playGame(other, one) == 1);
    }

    /// <summary>Plays one game at these skills by seat, and tells which team won.</summary>
    public int playGame(params float[] skills)
    {
        for (int look = 0; look < MOST_LOOKS; look++)
        {
            table.model.computerSkill = skills[Math.Max(0, status.playerOnTurn) % skills.Length];
            bool wasPlaying = status.isGameActiveAndPlaying();
            pass(LONGEST_PAUSE_MS);
            if (wasPlaying && !status.isGameActiveAndPlaying())
            {
                return status.result.findLastGameTeamWinner();
            }
        }
        throw new TimeoutException($"the table stands still in status {status.gameStatus}, seat {status.playerOnTurn}");
    }

    /// <summary>Nobody listens, but as on a server every message is written.</summary>
    public override void sendMessage(Message message, List<int> commIds) => types.serializeObject(message);
}
