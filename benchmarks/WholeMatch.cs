/*
 * Plays one match between computer players and prints a line for each game and a summary at the
 * end. The times at the table come from the table's own clock, counted from the start of the
 * match, while the stopwatch tells how long the program really took.
 */
using System.Diagnostics;
using core;
using crazy2vs2;
using crazyeights;
using tests;

/// <summary>Shows a match between computer players, at the pace of a real table but without the waiting.</summary>
public static class WholeMatch
{
    private static readonly CardModelConfig[] games = [new CrazyEightsModelConfig(), new Crazy2vs2ModelConfig()];

    public static void play(string gameType, int seats)
    {
        if (Array.Find(games, game => game.gameType() == gameType && game.isNumberOfPlayersValid(seats)) is not { } config)
        {
            Console.WriteLine($"nobody can play '{gameType}' with {seats} seats");
            return;
        }
        var table = new ComputerTable(config, seats);
        CardModelResult result = table.status.result;
        long begin = table.time.now;
        var stopwatch = Stopwatch.StartNew();
        int played = 0;
        while (!result.hasTotalWinner())
        {
            // The two waits frame one game: until it is being played, then until it no longer is.
            // Without the first, the second would return at once between games and count one game
            // twice.
            table.passUntil(() => table.status.isGameActiveAndPlaying());
            table.passUntil(() => !table.status.isGameActiveAndPlaying());
            played++;
            Console.WriteLine($"{atTable()}  game {played}: team {result.findLastGameTeamWinner()} wins, "
                + $"points {string.Join(' ', Enumerable.Range(0, result.numTeams()).Select(result.teamTotalPoints))}");
        }
        Console.WriteLine($"team {result.teamOnPosition(0)} wins the match of {played} games: "
            + $"{atTable()} at the table, {stopwatch.ElapsedMilliseconds} ms here");

        string atTable() => TimeSpan.FromMilliseconds(table.time.now - begin).ToString(@"h\:mm\:ss");
    }
}
