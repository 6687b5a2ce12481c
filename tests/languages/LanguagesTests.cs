using System.Text.RegularExpressions;
using app;
using client;
using Xunit;

namespace tests;

public partial class LanguagesTests
{
    private static readonly Dictionary<string, string> ENGLISH = GlobalLocalization.parse(file(LanguageKeeper.ENGLISH));

    public static TheoryData<string> codes => new(LanguageKeeper.SUPPORTED_LANGUAGES.Select(language => language.code));

    [Theory]
    [MemberData(nameof(codes))]
    public void everyLineIsATextOfItsOwn(string code)
    {
        string[] lines = [.. file(code).Split('\n').Where(line => line.Trim().Length > 0 && line[0] != '#')];
        Assert.All(lines, line => Assert.Matches("^[a-z0-9_.]+: \\S", line));
        Assert.Equal(lines.Length, GlobalLocalization.parse(file(code)).Count);
    }

    [Theory]
    [MemberData(nameof(codes))]
    public void everyLanguageSaysWhatEnglishSays(string code)
    {
        Dictionary<string, string> texts = GlobalLocalization.parse(file(code));
        Assert.Equal(ENGLISH.Keys.Order(), texts.Keys.Order());
        Assert.All(ENGLISH, english => Assert.Equal(placeholders(english.Value), placeholders(texts[english.Key])));
        Assert.Equal(headings(LanguageKeeper.ENGLISH), headings(code));
    }

    private static string file(string code) => new ResourceTexts().load("languages/" + code)!;

    /// <summary>Which lines of the terms are headings, so that a missing section shows.</summary>
    private static IEnumerable<bool> headings(string code) =>
        new ResourceTexts().load("languages/terms/" + code)!.Split('\n').Select(line => line.StartsWith("# "));

    private static IEnumerable<string> placeholders(string text) =>
        placeholder().Matches(text).Select(match => match.Value).Order();

    [GeneratedRegex(@"\{[^}]*\}?")]
    private static partial Regex placeholder();
}
