/*
 * Compares the language files with each other: their form, their keys, their placeholders and the
 * headings of the terms. English is the measure for the other languages. Most tests run once for
 * each supported code and go through FOLDERS, whose entries are put straight in front of the code,
 * hence the slash at their end.
 */
using System.Text.RegularExpressions;
using app;
using client;
using Xunit;

namespace tests;

public partial class LanguagesTests
{
    /// <summary>The texts of every edition, and those that each game adds.</summary>
    private static readonly string[] FOLDERS = ["", .. Games.names.Select(game => game + "/")];

    public static TheoryData<string> codes => new(LanguageKeeper.SUPPORTED_LANGUAGES.Select(language => language.code));

    [Theory]
    [MemberData(nameof(codes))]
    public void everyLineIsATextOfItsOwn(string code) => Assert.All(FOLDERS, folder =>
    {
        // The check for blank lines comes first, as line[0] would fail on an empty one.
        string[] lines = [.. file(folder, code).Split('\n').Where(line => line.Trim().Length > 0 && line[0] != '#')];
        Assert.All(lines, line => Assert.Matches("^[A-Za-z0-9_.]+: \\S", line));
        // A key that stands twice would be one entry in the dictionary, so the counts would
        // differ.
        Assert.Equal(lines.Length, GlobalLocalization.parse(file(folder, code)).Count);
    });

    [Theory]
    [MemberData(nameof(codes))]
    public void everyLanguageSaysWhatEnglishSays(string code)
    {
        Assert.All(FOLDERS, folder =>
        {
            Dictionary<string, string> english = GlobalLocalization.parse(file(folder, LanguageKeeper.ENGLISH));
            Dictionary<string, string> texts = GlobalLocalization.parse(file(folder, code));
            Assert.Equal(english.Keys.Order(), texts.Keys.Order());
            // Placeholders are compared as sorted lists: a translation may change their order but
            // not drop, add or rename one.
            Assert.All(english, text => Assert.Equal(placeholders(text.Value), placeholders(texts[text.Key])));
        });
        // One true or false for each line, so the number of lines must agree as well.
        Assert.Equal(headings(LanguageKeeper.ENGLISH), headings(code));
    }

    /// <summary>Whoever reads what a button does must find it.</summary>
    [Theory]
    [MemberData(nameof(codes))]
    public void theRulesCallTheButtonByItsName(string code)
    {
        Dictionary<string, string> texts = GlobalLocalization.parse(file("septica/", code));
        // The name of the button must occur letter for letter, including its case.
        Assert.Contains(texts["common.stay"], texts["rules.stay"]);
    }

    /// <summary>A score, such as 4:4, has none.</summary>
    [Fact]
    public void frenchSignsStandApartAndOnTheSameLine()
    {
        string[] texts = [.. FOLDERS.SelectMany(folder => GlobalLocalization.parse(file(folder, "fr")).Values), file("credits/", "fr"), file("terms/", "fr")];
        // A sign needs a no-break space or a digit before it, and « a no-break space after it. The
        // digit is what lets 4:4 pass.
        Assert.All(texts, text => Assert.DoesNotMatch(@"[^\u00A0\d][:;!?»]|«[^\u00A0]", text));
    }

    /// <summary>
    /// A file that is not found counts as empty here, whereas headings fails on it.
    /// </summary>
    private static string file(string folder, string code) => new ResourceTexts().load("languages/" + folder + code) ?? "";

    /// <summary>Which lines of the terms are headings, so that a missing section shows.</summary>
    private static IEnumerable<bool> headings(string code) =>
        new ResourceTexts().load("languages/terms/" + code)!.Split('\n').Select(line => line.StartsWith("# "));

    private static IEnumerable<string> placeholders(string text) =>
        placeholder().Matches(text).Select(match => match.Value).Order();

    /// <summary>
    /// The closing brace is optional, so that a placeholder left open is also found and differs
    /// from the English one.
    /// </summary>
    [GeneratedRegex(@"\{[^}]*\}?")]
    private static partial Regex placeholder();
}
