/*
 * Turns the command line into one object with everything the program was asked for, or throws a
 * FormatException whose message can be shown as it is. The table SWITCHES drives both the reading
 * and the help: parse looks up each argument there and lets the entry's own action store the
 * value, while list prints the same entries. Arguments that are no switch are tried as a link,
 * then as the name of a game. Values that depend on several arguments are settled after the last
 * one has been read, so the order on the command line doesn't matter for them.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace app;

/// <summary>What the program was asked for on its command line.</summary>
public sealed partial class Options
{
    /// <summary>To be shown: every menu.</summary>
    public const string ALL = "all";

    /// <summary>
    /// The highest speed that is still accepted.
    /// </summary>
    private const double FASTEST = 1000;

    /// <summary>
    /// An empty value marks a switch that stands alone; its action is then handed the switch's own
    /// name and ignores it. The table has to stand above HELP, because static fields are set in the
    /// order of the text and HELP already lists these entries.
    /// </summary>
    private static readonly (string name, string value, string meaning, Action<Options, string> read)[] SWITCHES =
    [
        ("--show", "NAME", "show only this menu, table, picture or model; a wrong name lists them", (options, name) => options.show = name),
        ("--picture", "FILE", "draw one picture into a PNG file and end; for '--show all' a folder", (options, file) => options.picture = Path.GetFullPath(file)),
        ("--size", "WxH", "size of the window in pixels, for example 1080x1920", (options, size) => options.size = parseSize(size)),
        ("--language", "CODE", "en, de, fr, it, es, pt, kr, jp, ar or ru", (options, code) => options.language = code),
        ("--speed", "N", "run all clocks N times as fast", (options, speed) => options.speed = parseSpeed(speed)),
        ("--headless", "", "run without a window", (options, _) => options.headless = true),
        ("--data", "FOLDER", "keep everything that is saved in this folder", (options, folder) => options.data = Path.GetFullPath(folder)),
        ("--autoplay", "", "play by itself", (options, _) => options.autoplay = true),
        ("--help", "", "tell what there is", (options, _) => options.help = true),
    ];

    public static readonly string HELP = $"""
        Card games against the computer.

            {(OperatingSystem.IsWindows() ? "dotnet run --project app -c Release --" : "./play")} [GAME] [SWITCHES]

        GAME is {string.Join(", ", Games.names)}; without one it is the first.
        SWITCHES are:
        {list()}
        """;

    /// <summary>The game that this run is about.</summary>
    public string game { get; private set; } = Games.names.First();

    public string? show { get; private set; }
    public string? picture { get; private set; }
    public (int width, int height)? size { get; private set; }
    public string? language { get; private set; }
    public double speed { get; private set; } = 1;
    public bool headless { get; private set; }
    /// <summary>
    /// Empty only until parse has read all arguments; from then on it names a folder.
    /// </summary>
    public string data { get; private set; } = "";

    /// <summary>Something is shown with a made-up player, because nobody named a folder with a real one.</summary>
    public bool showsSample { get; private set; }

    public bool autoplay { get; private set; }

    /// <summary>Nobody wants to play: <see cref="HELP"/> is all.</summary>
    public bool help { get; private set; }

    /// <summary>The link that started the program.</summary>
    public string link { get; private set; } = "";

    /// <exception cref="FormatException">Says what is wrong and which switches there are.</exception>
    public static Options parse(IReadOnlyList<string> arguments)
    {
        var options = new Options();
        for (int i = 0; i < arguments.Count; i++)
        {
            string name = arguments[i];
            // -1 when it is no switch. The cases below count on their order: link, game, unknown
            // game, unknown switch.
            int found = Array.FindIndex(SWITCHES, known => known.name == name);
            // A link needs a scheme, as in "abc:xyz", so the plain name of a game is not taken for
            // one.
            if (found < 0 && !name.StartsWith('-') && Uri.IsWellFormedUriString(name, UriKind.Absolute))
            {
                options.link = name;
                continue;
            }
            if (found < 0 && Games.names.Contains(name))
            {
                options.game = name;
                continue;
            }
            if (found < 0 && !name.StartsWith('-'))
            {
                throw new FormatException($"There is no game '{name}'. There are: {string.Join(", ", Games.names)}");
            }
            if (found < 0)
            {
                throw new FormatException($"'{name}' is unknown. There are:\n{list()}");
            }
            (_, string value, string meaning, Action<Options, string> read) = SWITCHES[found];
            // Moves on to the value only if the switch wants one. With "--size" as the last
            // argument, i becomes equal to the count and the complaint follows instead of a read
            // beyond the end.
            if (value != "" && ++i == arguments.Count)
            {
                throw new FormatException($"{name} needs a value: {meaning}");
            }
            read(options, arguments[i]);
        }
        // Has to come before the next line, which fills in the default folder; after that nobody
        // could tell whether one had been named.
        options.showsSample = options.show != null && options.data.Length == 0;
        options.data = options.data.Length > 0 ? options.data : defaultFolder(options.game);
        return options switch
        {
            { headless: true, picture: not null } => throw new FormatException("--picture needs a window, so it can't go with --headless"),
            { show: ALL, picture: null } => throw new FormatException("--show all needs --picture FOLDER"),
            _ => options,
        };
    }

    /// <summary>
    /// Pads switch and value to 18 characters so that the meanings stand in one column. A longer
    /// pair would push its meaning to the right.
    /// </summary>
    private static string list() =>
        string.Join('\n', SWITCHES.Select(known => $"  {known.name + " " + known.value,-18} {known.meaning}"));

    private static (int, int) parseSize(string text)
    {
        // The pattern lets through at most four digits a side, so the numbers below can't
        // overflow: "1080x1920" becomes (1080, 1920).
        Match match = sizePattern().Match(text);
        return match.Success
            ? (int.Parse(match.Groups[1].Value), int.Parse(match.Groups[2].Value))
            : throw new FormatException($"'{text}' is no size; write for example 1080x1920");
    }

    /// <summary>
    /// Reads a point as the decimal sign whatever the language of the machine. Zero, negative
    /// numbers and NaN fail the range, 1000 itself passes.
    /// </summary>
    private static double parseSpeed(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out double speed) && speed is > 0 and <= FASTEST
            ? speed
            : throw new FormatException($"'{text}' is no speed; write a number up to {FASTEST}");

    /// <summary>
    /// One folder for each game; "some_game" becomes "some-game". DoNotVerify gives the path even
    /// if the system's folder isn't there yet, where the default would give an empty string.
    /// </summary>
    private static string defaultFolder(string game) => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        game.Replace('_', '-'));

    /// <summary>
    /// Two to four digits on each side without a leading zero, so from 10 to 9999.
    /// </summary>
    [GeneratedRegex("^([1-9][0-9]{1,3})x([1-9][0-9]{1,3})$")]
    private static partial Regex sizePattern();
}
