using System.Globalization;
using core;
using engine;

namespace client;

/// <summary>The ten languages and the one in use: the player's choice, else the machine's, else English.</summary>
public class LanguageKeeper
{
    public const string ENGLISH = "en";

    /// <summary>Our codes with the cultures they stand for; two of them are not the usual ones.</summary>
    public static readonly (string code, string culture)[] SUPPORTED_LANGUAGES =
    [
        ("en", "en"), ("de", "de"), ("fr", "fr"), ("it", "it"), ("es", "es"), ("pt", "pt"), ("kr", "ko"), ("jp", "ja"),
        ("ar", "ar"), ("ru", "ru"),
    ];

    private static readonly Logger logger = new("LanguageKeeper");

    private readonly CachedStorageItem<string> languageItem;
    private string current;

    public LanguageKeeper(KeyValueStore store)
    {
        languageItem = new(store, "language", "", lang => lang.Length == 0 || isSupported(lang));
        current = languageItem.value.Length > 0 ? languageItem.value : deviceLanguage();
        TextDirection.language = culture();
    }

    public string langStr() => current;

    /// <summary>The culture's code, by which texts are shaped and dates are named.</summary>
    public string culture() => Array.Find(SUPPORTED_LANGUAGES, language => language.code == current).culture;

    public void setLanguage(string lang)
    {
        if (!isSupported(lang))
        {
            logger.w($"language {lang} not supported");
            return;
        }
        current = languageItem.value = lang;
        TextDirection.language = culture();
    }

    public static bool isSupported(string lang) => Array.Exists(SUPPORTED_LANGUAGES, language => language.code == lang);

    /// <summary>The code of the language that the machine speaks, if it is one of ours, else of English.</summary>
    public static string deviceLanguage()
    {
        string device = CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;
        return Array.Find(SUPPORTED_LANGUAGES, language => language.culture == device).code ?? ENGLISH;
    }
}
