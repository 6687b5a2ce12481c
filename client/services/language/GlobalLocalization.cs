using core;

namespace client;

/// <summary>All menu texts in all languages.</summary>
public class GlobalLocalization
{
    private static readonly Logger logger = new("GlobalLocalization");

    private readonly Dictionary<string, Dictionary<string, string>> translations;
    private readonly LanguageKeeper languageKeeper;

    public GlobalLocalization(LanguageKeeper languageKeeper, TextResources resources)
    {
        this.languageKeeper = languageKeeper;
        translations = LanguageKeeper.SUPPORTED_LANGUAGES.ToDictionary(language => language.code, language =>
            parse(resources.load("languages/" + language.code)
                ?? throw new FileNotFoundException($"the texts of the language '{language.code}' are missing")));
    }

    /// <summary>The text in the language in use, else in English; the key itself when nobody has written it.</summary>
    public string t(string key, params object?[] placeholders)
    {
        foreach (string language in new[] { languageKeeper.langStr(), LanguageKeeper.ENGLISH })
        {
            if (translations[language].TryGetValue(key, out string? text))
            {
                for (int i = 0; i < placeholders.Length; i++)
                {
                    text = text.Replace($"{{{i}}}", FormattableString.Invariant($"{placeholders[i]}"));
                }
                return text;
            }
            logger.w($"unknown key {key} for language {language}");
        }
        return key;
    }

    public static Dictionary<string, string> parse(string content)
    {
        var texts = new Dictionary<string, string>();
        foreach (string line in content.Split('\n'))
        {
            int colon = line.IndexOf(':');
            if (colon > 0 && line[0] != '#')
            {
                texts[line[..colon]] = line[(colon + 1)..].Replace("\\n", "\n").Trim();
            }
        }
        return texts;
    }
}
