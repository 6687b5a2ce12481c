using System.Globalization;
using core;

namespace client;

/// <summary>How many games of each kind were finished on each of the last 30 days.</summary>
public class UserPlayedGames(Timer timer, KeyValueStore store, UserConversionEvents userConversionEvents) : TableWatcher
{
    private const string KEY = "_played_games_key";
    private const int DAYS = 30;
    private const int RECENT_DAYS = 15;

    /// <summary>More than this many lately, and the player is a regular.</summary>
    private const int REGULAR_GAMES = 25;

    public void finished(FinishedGame game)
    {
        if (game.isWatched)
        {
            gamePlayed(Analytics.kind(game.table));
        }
    }

    /// <summary>Has finished so many games of a kind lately.</summary>
    public bool isUserAddictedTo(string kind, int games) => read(kind + KEY).games.Take(RECENT_DAYS).Sum() >= games;

    /// <summary>The kind is the one of <see cref="Analytics.kind"/>.</summary>
    public void gamePlayed(string kind)
    {
        string key = kind + KEY;
        (int today, int[] games) = read(key);
        games[0]++;
        store.setString(key, string.Join(',', [today, .. games]));
        if (games.Take(RECENT_DAYS).Sum() > REGULAR_GAMES)
        {
            userConversionEvents.triggerEvent(kind + "_player");
        }
    }

    private (int today, int[] games) read(string key)
    {
        int today = (int)(timer.millis() / Timer.DAY_MS);
        return (today, store.read(key, text => parse(text, today)) ?? new int[DAYS]);
    }

    /// <summary>The day of the first count, then the counts of that day and those before it, moved on to today.</summary>
    private static int[] parse(string text, int today)
    {
        int[] numbers = [.. text.Split(',').Select(number => int.Parse(number, CultureInfo.InvariantCulture))];
        int passed = Math.Clamp(today - numbers[0], 0, DAYS);
        return [.. new int[passed], .. numbers[1..(DAYS + 1 - passed)]];
    }
}
