using core;

namespace client;

/// <summary>The texts of reminders. All languages share one file, in which each key begins with the language's code.</summary>
public class NotificationLocalization : DefaultLocalization
{
    public NotificationLocalization(LanguageKeeper languageKeeper, TextResources resources) : base(languageKeeper) =>
        reload(resources.load("configs/notifications_translations") ?? "");

    /// <summary>Adds and replaces; what the content doesn't name stays. False when it has no text. Main thread only.</summary>
    public bool reload(string content)
    {
        bool hasText = false;
        foreach ((string key, string text) in parse(content))
        {
            int dot = key.IndexOf('.');
            if (text.Length > 0 && dot > 0 && translators.TryGetValue(key[..dot], out Dictionary<string, string>? texts))
            {
                texts[key[(dot + 1)..]] = text;
                hasText = true;
            }
        }
        return hasText;
    }
}
