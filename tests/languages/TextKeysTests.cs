using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using app;
using client;
using Xunit;

namespace tests;

/// <summary>Compares the keys that stand in the program's sources with those that have texts.</summary>
public partial class TextKeysTests
{
    private static readonly HashSet<string> ENGLISH =
        [.. DefaultLocalization.parse(new ResourceTexts().load("languages/" + LanguageKeeper.ENGLISH)!).Keys];

    /// <summary>All texts between quotes.</summary>
    private static readonly HashSet<string> LITERALS = [.. sources().SelectMany(file => literal().Matches(File.ReadAllText(file)))
        .Select(match => match.Groups[1].Value)];

    [Fact]
    public void everyKeyInTheSourcesHasAText()
    {
        HashSet<string> topics = [.. ENGLISH.Select(topic)];
        string[] wanted = [.. LITERALS.Where(text => key().IsMatch(text) && topics.Contains(topic(text)))];
        Assert.True(wanted.Length > 50);
        Assert.Empty(wanted.Except(ENGLISH));
    }

    private static string topic(string key) => key[..key.IndexOf('.')];

    private static IEnumerable<string> sources([CallerFilePath] string here = "") =>
        new[] { "client", "games", "progression" }
            .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(here, "..", "..", "..", folder), "*.cs", SearchOption.AllDirectories))
            .Where(file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"));

    [GeneratedRegex("\"([^\"\n]*)\"")]
    private static partial Regex literal();

    [GeneratedRegex(@"^[a-z0-9_]+(\.[a-z0-9_]+)+$")]
    private static partial Regex key();
}
