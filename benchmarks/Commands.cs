/*
 * Finds the command that the given words name, runs it and turns its result into an exit code: 0
 * when it is content, 1 when it returns false, 2 when no command fits and the list is printed.
 * Measurements that give no verdict are wrapped by done and count as content; the others return
 * their own.
 */
using tests;

/// <summary>What is measured or played by name; everything else is a benchmark.</summary>
public static class Commands
{
    /// <summary>
    /// The entries read words[1] and words[2] unchecked, because isMeant has already compared the
    /// number of words. A new entry must therefore name in its usage one word for each that it
    /// reads. A count that is no number makes int.Parse throw.
    /// </summary>
    private static readonly Command[] ALL =
    [
        new("frames", "how long the frames of a full table take", _ => done(TableFrames.measure)),
        new("release", "how long a card stays in the hand after the player has let go of it", _ => done(CardRelease.measure)),
        new("menus", "what more menus add to the start", _ => MoreMenus.measure()),
        new("return", "how long the player waits for his road after a level", _ => RoadReturn.measure()),
        new("burst", "the worst frame while many messages arrive at once", _ => MessageBurst.measure()),
        new("idle", "what connections cost while nothing happens", _ => done(IdleWorkers.measure)),
        new("matches COUNT", "the memory that matches of the whole client leave behind", words => done(() => ClientMatches.measureMemory(int.Parse(words[1])))),
        new("memory GAMES", "the memory that games of the server leave behind", words => done(() => CrazyEightsGames.measureMemory(int.Parse(words[1])))),
        new("zorvane POSITIONS", "whether hints of Zorvane are quick and right", words => ZorvaneHints.measure(int.Parse(words[1]))),
        new("match TYPE SEATS", "a match between computer players", words => done(() => WholeMatch.play(words[1], int.Parse(words[2])))),
        new("skill GAMES", "how often a good computer player beats a bad one", words => done(() =>
            Console.WriteLine($"skill 0.9 won {ComputerTable.contest(0.9f, 0.2f, int.Parse(words[1]))} of {words[1]} games against 0.2"))),
        new("spades-skill MATCHES", "the same in Spades", words => done(() => compareInSpades(int.Parse(words[1])))),
        new("wild GAMES", "what happens in Crazy Eights when players do anything", words => seen(WildTable.playMatches, words, WildTable.seen)),
        new("spades DEALS", "the same in Spades", words => seen(WildSpadesTable.playDeals, words, WildSpadesTable.seen)),
        new("septica GAMES", "the same in Septica", words => seen(WildSepticaTable.playGames, words, WildSepticaTable.seen)),
        new("tablanet GAMES", "the same in Tablanet", words => seen(TablanetTable.playGames, words, TablanetTable.seen)),
    ];

    /// <param name="usage">Its name and what must follow it.</param>
    /// <param name="run">Gets all words; false when a budget was missed.</param>
    private record Command(string usage, string tells, Func<string[], bool> run)
    {
        /// <summary>
        /// Only the first word is compared, the rest of the usage just counts: "match TYPE SEATS"
        /// fits any three words that begin with "match". Without words FirstOrDefault gives null,
        /// which fits nothing.
        /// </summary>
        public bool isMeant(string[] words) => usage.Split(' ') is var expected && expected[0] == words.FirstOrDefault() && expected.Length == words.Length;
    }

    /// <summary>The program's exit code.</summary>
    public static int run(string[] words)
    {
        if (Array.Find(ALL, command => command.isMeant(words)) is { } meant)
        {
            return meant.run(words) ? 0 : 1;
        }
        // Names are padded to 22 columns, and a longer usage would push its description out of
        // line. The two spaces in the separator repeat the indent that the first command gets from
        // the text itself.
        Console.Error.WriteLine($"""
            There are:
              {string.Join("\n  ", ALL.Select(command => $"{command.usage,-22}{command.tells}"))}
              --filter '*'          all benchmarks with their budgets, or those with such a name
            """);
        return 2;
    }

    /// <summary>
    /// An exception is not caught here, so it does not become a result.
    /// </summary>
    private static bool done(Action measure)
    {
        measure();
        return true;
    }

    /// <summary>
    /// The dictionary is handed over before play runs and printed after it, so play must fill this
    /// same object and not put a new one in its place.
    /// </summary>
    private static bool seen(Action<int> play, string[] words, SortedDictionary<string, int> seen) => done(() =>
    {
        play(int.Parse(words[1]));
        Console.WriteLine(string.Join("\n", seen));
    });

    private static void compareInSpades(int matches)
    {
        var table = new SpadesComputerTable();
        // The contest runs while the first part of the text is built, so the bids and the longest
        // move are read after it. Moving them in front would print the values from before the
        // matches.
        Console.WriteLine($"skill 0.9 won {table.contest(0.9f, 0.2f, matches)} of {matches} matches against 0.2 and kept "
            + $"{table.kept} of {table.contracts} bids; the longest move took {table.longestMoveMs:0.0} ms");
    }
}
