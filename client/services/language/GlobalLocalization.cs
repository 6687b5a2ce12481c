/*
 * Fills the translators that the base class has set up: the constructor loads one text resource
 * per language and parses it, and a missing resource ends the construction.
 */
using core;

namespace client;

/// <summary>All menu texts.</summary>
public class GlobalLocalization : DefaultLocalization
{
    public GlobalLocalization(LanguageKeeper languageKeeper, TextResources resources) : base(languageKeeper)
    {
        foreach (string language in translators.Keys)
        {
            translators[language] = parse(resources.load("languages/" + language)
                ?? throw new FileNotFoundException($"the texts of the language '{language}' are missing"));
        }
    }
}
