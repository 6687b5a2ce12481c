using core;

namespace client;

/// <summary>All menu texts: those of every edition, and what the game that is played adds or says differently.</summary>
public class GlobalLocalization : DefaultLocalization
{
    public GlobalLocalization(LanguageKeeper languageKeeper, TextResources resources, GameConfig edition) : base(languageKeeper)
    {
        foreach (string language in translators.Keys)
        {
            translators[language] = parse(resources.load("languages/" + language)
                ?? throw new FileNotFoundException($"the texts of the language '{language}' are missing"));
            foreach ((string key, string text) in parse(resources.load($"languages/{edition.mainGame}/{language}") ?? ""))
            {
                translators[language][key] = text;
            }
        }
    }
}
