/*
 * Reads the program's sources as plain text and looks for text keys in quotes. One test asks that
 * each key found has a text, the other that each text is used somewhere. Shared texts may be used
 * by the shared sources or by any game, while a game's own texts must be used by that game or the
 * shared sources.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using app;
using client;
using Xunit;

namespace tests;

/// <summary>Compares the keys that stand in the program's sources with those that have texts: its own and those of each game.</summary>
public partial class TextKeysTests
{
    /// <summary>
    /// Static fields are set in the order they are written, and those below read ROOT, so it has to
    /// stay first.
    /// </summary>
    private static readonly string ROOT = root();
    private static readonly string SHARED_SOURCES = sources("client") + sources("progression");

    private static readonly HashSet<string> SHARED_TEXTS = texts(new ResourceTexts().load("languages/" + LanguageKeeper.ENGLISH)!);

    private static readonly (string sources, HashSet<string> texts)[] GAMES =
    [
        .. Directory.EnumerateDirectories(Path.Combine(ROOT, "games")).Select(folder => (sources(folder),
            texts(read(Directory.EnumerateFiles(folder, LanguageKeeper.ENGLISH + ".txt", SearchOption.AllDirectories))))),
    ];

    [Fact]
    public void everyKeyInTheSourcesHasAText()
    {
        // Without any texts all keys are missing. More than 50 must turn up, or a wrong folder or
        // pattern would let the next lines pass with nothing checked.
        Assert.True(missing(SHARED_SOURCES, []).Length > 50);
        Assert.Equal([], missing(SHARED_SOURCES, SHARED_TEXTS));
        Assert.All(GAMES, game => Assert.Equal([], missing(game.sources, [.. SHARED_TEXTS, .. game.texts])));
    }

    [Fact]
    public void everyTextIsUsed()
    {
        Assert.Equal([], unused(SHARED_TEXTS, SHARED_SOURCES + string.Concat(GAMES.Select(game => game.sources))));
        // a game may also say differently what every edition says
        Assert.All(GAMES, game => Assert.Equal([], unused(game.texts, SHARED_SOURCES + game.sources)));
    }

    private static string[] missing(string sources, HashSet<string> texts)
    {
        HashSet<string> topics = [.. SHARED_TEXTS.Select(topic)];
        // Other quoted strings with dots, such as file names, look like keys too. Only those whose
        // first part is the topic of a shared text are kept.
        return [.. key().Matches(sources).Select(match => match.Value).Where(text => topics.Contains(topic(text))).Except(texts)];
    }

    private static IEnumerable<string> unused(HashSet<string> texts, string sources)
    {
        string[] begun = [.. beginning().Matches(sources).Select(match => match.Value)];
        bool isQuoted(string text) => sources.Contains($"\"{text}\"");
        // A text counts as used in three ways: "common.stay" is quoted whole, "common." and "stay"
        // are both quoted, or an interpolated string begins with its first part.
        return texts.Where(text => !isQuoted(text)
            && !(isQuoted(topic(text) + ".") && isQuoted(text[(topic(text).Length + 1)..]))
            && !Array.Exists(begun, text.StartsWith));
    }

    /// <summary>
    /// The key must contain a dot; without one the range would throw.
    /// </summary>
    private static string topic(string key) => key[..key.IndexOf('.')];

    private static HashSet<string> texts(string content) => [.. DefaultLocalization.parse(content).Keys];

    /// <summary>
    /// Games pass a full path, which Path.Combine returns unchanged. Generated sources under obj
    /// are left out.
    /// </summary>
    private static string sources(string folder) => read(Directory.EnumerateFiles(Path.Combine(ROOT, folder), "*.cs", SearchOption.AllDirectories)
        .Where(file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}")));

    private static string read(IEnumerable<string> files) => string.Join('\n', files.Select(File.ReadAllText));

    /// <summary>
    /// The compiler fills in the path of this source. The three steps up drop the file name,
    /// "languages" and "tests", so the sources must still lie where they were compiled.
    /// </summary>
    private static string root([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(here, "..", "..", ".."));

    /// <summary>
    /// The quotes are only looked at and not part of the match; a key has lower-case parts and at
    /// least one dot.
    /// </summary>
    [GeneratedRegex("""(?<=")[a-z0-9_]+(\.[a-z0-9_]+)+(?=")""")]
    private static partial Regex key();

    /// <summary>As in $"game_menu.{teams}".</summary>
    [GeneratedRegex("""(?<=\$")[a-z0-9_]+\.[a-z0-9_.]*(?=\{)""")]
    private static partial Regex beginning();
}
