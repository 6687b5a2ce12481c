using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using app;
using client;
using Xunit;

namespace tests;

/// <summary>Compares the keys that stand in the program's sources with those that have texts.</summary>
public partial class TextKeysTests
{
    private static readonly string SOURCES = string.Join('\n', sources().Select(File.ReadAllText));

    private static readonly HashSet<string> ENGLISH =
        [.. DefaultLocalization.parse(new ResourceTexts().load("languages/" + LanguageKeeper.ENGLISH)!).Keys];

    [Fact]
    public void everyKeyInTheSourcesHasAText()
    {
        HashSet<string> topics = [.. ENGLISH.Select(topic)];
        string[] wanted = [.. key().Matches(SOURCES).Select(match => match.Value).Where(text => topics.Contains(topic(text)))];
        Assert.True(wanted.Length > 50);
        Assert.Equal([], wanted.Except(ENGLISH));
    }

    [Fact]
    public void everyTextIsUsed()
    {
        string[] begun = [.. beginning().Matches(SOURCES).Select(match => match.Value)];
        Assert.Equal([], ENGLISH.Where(text => !isQuoted(text)
            && !(isQuoted(topic(text) + ".") && isQuoted(text[(topic(text).Length + 1)..]))
            && !Array.Exists(begun, text.StartsWith)));
    }

    private static bool isQuoted(string text) => SOURCES.Contains($"\"{text}\"");

    private static string topic(string key) => key[..key.IndexOf('.')];

    private static IEnumerable<string> sources([CallerFilePath] string here = "") =>
        new[] { "client", "games", "progression" }
            .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(here, "..", "..", "..", folder), "*.cs", SearchOption.AllDirectories))
            .Where(file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"));

    [GeneratedRegex("""(?<=")[a-z0-9_]+(\.[a-z0-9_]+)+(?=")""")]
    private static partial Regex key();

    /// <summary>As in $"game_menu.{teams}".</summary>
    [GeneratedRegex("""(?<=\$")[a-z0-9_]+\.[a-z0-9_.]*(?=\{)""")]
    private static partial Regex beginning();
}
