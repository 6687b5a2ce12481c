using System.Diagnostics;
using engine;

namespace app;

/// <summary>
/// Plays by itself with real input events. It wins a level of a road or plays a match to its end, in turn; between them it
/// tries out whatever can be pressed, the least tried first, until nothing is new any more.
/// </summary>
public sealed class Autoplay(Random chance)
{
    private const double PAUSE_SECONDS = 0.5;

    /// <summary>So long it takes a played card to lie on the pile.</summary>
    private const double CARD_SECONDS = 2;

    /// <summary>After this many presses without anything new it has seen enough.</summary>
    private const int CURIOSITY = 40;

    /// <summary>Longer than seven others need for their moves.</summary>
    private const double LONGEST_WAIT_SECONDS = 180;

    /// <summary>In fast time others may still be waiting for their turn on a busy machine; only what never comes uses this up.</summary>
    private static readonly TimeSpan LONGEST_REAL_WAIT = TimeSpan.FromMinutes(3);

    /// <summary>What leads to the start screen, by the beginnings of the names; the first that is there is pressed.</summary>
    private static readonly string[] WAY_HOME =
        ["q_", "quick_game", "back_home", "home_button", "back_button", "button_home", "button_cancel", "next_button", "button_"];

    /// <summary>What leads to the start of a level, in the same manner.</summary>
    private static readonly string[] WAY_TO_ROAD =
        ["back_home", "home_button", "button_play", "card", "quest", "daily", "back_button", "button_"];

    /// <summary>What leads through a match, in the same manner.</summary>
    private static readonly string[] WAY_TO_WIN =
        [
            "q_", "quick_game", "color_", "see_cards_button", "bid_3", Playable.ADVISED_CARD, "magic_move", Playable.CARD, "undo", "pass_button",
            "draw_card_button", Playable.SHORTER_MATCH, "start_game", "resume", "retry_button", "button_play", "button_",
        ];

    private const string ROAD_LEVEL = "card";

    private static readonly string[] RESULTS = ["daily_mission_completed_menu", "quest_finished_menu"];

    /// <summary>After so many tries a way has led to no match and no level: it goes round in a circle.</summary>
    private const int CIRCLES = 5;

    private readonly Dictionary<string, int> presses = [];

    /// <summary>By their paths, since the last match or level.</summary>
    private readonly Dictionary<string, int> tries = [];
    private readonly Dictionary<string, int> pressesOfKind = [];
    private int curiosity = CURIOSITY;

    /// <summary>
    /// Not before it has seen a match, or won a level where there are only roads: until then it spends no coins on anything
    /// else, since it may need hints.
    /// </summary>
    private bool triesOut;
    private bool hasMatches;
    private bool isInMatch;
    private bool isWalking = true;
    private bool resultSeen;
    private bool podiumSeen;
    private int matches;
    private Playable? last;

    /// <summary>The names of what the player can't pay for in this match.</summary>
    private readonly HashSet<string> tooDear = [];
    private double nextAt;
    private double lastPress;
    private long lastRealPress = Stopwatch.GetTimestamp();

    public void start()
    {
        Links.opener = link => Log.info($"autoplay does not open {link}");
        OwnProgram.starter = game => Log.info($"autoplay does not start {game}");
        Application.frame.add(playOn);
    }

    public void stop() => Application.frame.remove(playOn);

    private void playOn()
    {
        if (Input.isPlaying || Application.seconds < nextAt)
        {
            return;
        }
        nextAt = Application.seconds + PAUSE_SECONDS;
        watchMatch();
        Playable[] things = Playable.all();
        if (choose(things) is { } chosen)
        {
            press(chosen);
        }
        else if (Application.seconds > lastPress + LONGEST_WAIT_SECONDS && Stopwatch.GetElapsedTime(lastRealPress) > LONGEST_REAL_WAIT)
        {
            Log.error($"nothing can be played any more; there are {string.Join(", ", things.Select(thing => thing.path))}");
            (lastPress, lastRealPress, curiosity, isInMatch) = (Application.seconds, Stopwatch.GetTimestamp(), CURIOSITY, false);
        }
    }

    private void watchMatch()
    {
        bool isOver = Scene.findRoot("menu")?.find("game_over")?.activeInHierarchy == true;
        if (isOver && !podiumSeen)
        {
            matches++;
            triesOut = true;
            Log.info($"autoplay has seen the end of match {matches}");
            (curiosity, isInMatch, isWalking) = (CURIOSITY, false, true);
            tries.Clear();
        }
        podiumSeen = isOver;
        bool isWon = RESULTS.Any(result => Scene.findRoot("menu")?.find(result) is { activeSelf: true } menu
            && menu.find("success_back")?.activeSelf == true);
        if (isWon && !resultSeen)
        {
            Log.info("autoplay has won a level");
            triesOut |= !hasMatches;
            (curiosity, isInMatch, isWalking) = (CURIOSITY, false, false);
            tries.Clear();
        }
        resultSeen = isWon;
    }

    private Playable? choose(Playable[] things)
    {
        // some levels begin without a word
        isInMatch |= last?.name == ROAD_LEVEL && things.Any(thing => thing.isAtTable);
        if (last?.path.Contains("/in_game_buttons/") == true && things.Any(thing => thing.path.Contains("/store_menu/")))
        {
            tooDear.Add(last.name);
        }
        if (last is { name: "button_play" } start && start.path.Contains("/start_mission/") && things.Any(thing => thing.path == start.path))
        {
            // there are no coins for another try; a match costs none
            (isInMatch, isWalking) = (false, false);
        }
        // an edition without quick games has only its roads
        hasMatches |= things.Any(thing => thing.name == "quick_game_button");
        isWalking |= !hasMatches && things.Any(thing => thing.path.Contains("/intro/"));
        if (curiosity > 0 && triesOut)
        {
            return leastPressed(things);
        }
        foreach (string name in isInMatch ? WAY_TO_WIN : isWalking ? WAY_TO_ROAD : WAY_HOME)
        {
            // of two that are equal the first, so that short matches come before long ones
            if (things.Where(thing => thing.name.StartsWith(name) && !tooDear.Contains(thing.name) && !isDone(thing) && !isCircle(thing)).MinBy(thing => presses.GetValueOrDefault(thing.path)) is { } next)
            {
                if (!isInMatch)
                {
                    tooDear.Clear();
                }
                isInMatch |= name is "q_" or "quick_game" || next.path.EndsWith("/start_mission/buttons/button_play");
                tries[next.path] = tries.GetValueOrDefault(next.path) + 1;
                return next;
            }
        }
        if (things.Any(thing => thing.isAtTable))
        {
            return null;
        }
        tries.Clear();
        return leastPressed(things);
    }

    /// <summary>All later matches at the same table are shorter, too.</summary>
    private bool isDone(Playable thing) => thing.name == Playable.SHORTER_MATCH && presses.ContainsKey(thing.path);

    private bool isCircle(Playable thing) => !isInMatch && tries.GetValueOrDefault(thing.path) >= CIRCLES;

    private Playable? leastPressed(IEnumerable<Playable> things) => things
        .OrderBy(thing => pressesOfKind.GetValueOrDefault(thing.kind))
        .ThenBy(thing => presses.GetValueOrDefault(thing.path))
        .ThenBy(_ => chance.Next())
        .FirstOrDefault();

    private void press(Playable thing)
    {
        Log.info($"autoplay: {thing.path}");
        curiosity = pressesOfKind.ContainsKey(thing.kind) ? Math.Max(0, curiosity - 1) : CURIOSITY;
        presses[thing.path] = presses.GetValueOrDefault(thing.path) + 1;
        pressesOfKind[thing.kind] = pressesOfKind.GetValueOrDefault(thing.kind) + 1;
        (lastPress, lastRealPress, last) = (Application.seconds, Stopwatch.GetTimestamp(), thing);
        nextAt = lastPress + (thing.name is Playable.CARD or Playable.ADVISED_CARD ? CARD_SECONDS : PAUSE_SECONDS);
        thing.play(chance);
    }
}
