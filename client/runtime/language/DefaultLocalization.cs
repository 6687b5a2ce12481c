/*
 * Looks a key up in one dictionary per supported language, which subclasses fill from texts read
 * by parse. A lookup falls through up to three languages, and each miss logs a warning before the
 * next is tried.
 */
using core;

namespace client;

/// <summary>Texts by key in all languages.</summary>
public abstract class DefaultLocalization(LanguageKeeper languageKeeper)
{
    private static readonly Logger logger = new("Translator");

    /// <summary>By the language's code.</summary>
    protected Dictionary<string, Dictionary<string, string>> translators { get; } =
        LanguageKeeper.SUPPORTED_LANGUAGES.ToDictionary(language => language.code, _ => new Dictionary<string, string>());

    /// <summary>The text in the language in use, else in the machine's, else in English; the key itself when nobody has written it.</summary>
    public string t(string key, params object?[] placeholders) =>
        tryLanguage(languageKeeper.langStr(), key, placeholders)
        ?? tryLanguage(LanguageKeeper.deviceLanguage(), key, placeholders)
        ?? tryLanguage(LanguageKeeper.ENGLISH, key, placeholders)
        ?? key;

    /// <summary>
    /// Splits at the first colon, so "a.b: 10:30" gives key "a.b" and text "10:30". Lines without a
    /// key or beginning with '#' are skipped, and a repeated key keeps its last text.
    /// </summary>
    public static Dictionary<string, string> parse(string content)
    {
        var texts = new Dictionary<string, string>();
        foreach (string line in content.Split('\n'))
        {
            int colon = line.IndexOf(':');
            if (colon > 0 && line[0] != '#')
            {
                // Trimming comes last, so it also drops a carriage return and line breaks written
                // as \n at either end.
                texts[line[..colon]] = line[(colon + 1)..].Replace("\\n", "\n").Trim();
            }
        }
        return texts;
    }

    private string? tryLanguage(string language, string key, object?[] placeholders)
    {
        if (!translators[language].TryGetValue(key, out string? text))
        {
            logger.w($"unknown key {key} for language {language}");
            return null;
        }
        for (int i = 0; i < placeholders.Length; i++)
        {
            // Numbers are formatted the same in every language: 1.5 stays "1.5".
            text = text.Replace($"{{{i}}}", FormattableString.Invariant($"{placeholders[i]}"));
        }
        return text;
    }
}
