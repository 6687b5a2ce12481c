/*
 * Keeps three lists of card names as one stored text, such as "a,b|c|d,e". updateConfig overwrites
 * it with what a ClientConfig brings, and introCardsLists splits it up again, after filling it
 * from the edition if it is empty.
 */
using core;

namespace client;

/// <summary>Which cards the first menu shows, and in which order.</summary>
public class IntroCardsConfig(KeyValueStore store, GameConfig edition)
{
    private const char LISTS = '|';
    private const char NAMES = ',';

    /// <summary>
    /// Empty means that nothing has been set yet. Otherwise there must be exactly three lists,
    /// because introCardsLists takes indexes 0 to 2 without looking.
    /// </summary>
    private readonly CachedStorageItem<string> cachedInfoConfig =
        new(store, "intro_config", "", text => text.Length == 0 || text.Split(LISTS).Length == 3);

    /// <summary>True when the cards are other ones than before.</summary>
    public bool updateConfig(ClientConfig clientConfig) =>
        clientConfig.introConfig is { } introConfig && updateIntroConfig(introConfig);

    public IntroLists introCardsLists()
    {
        if (cachedInfoConfig.value.Length == 0)
        {
            updateIntroConfig(edition.introConfig);
        }
        string[][] lists = [.. cachedInfoConfig.value.Split(LISTS).Select(list => list.Split(NAMES))];
        return new IntroLists(lists[0], lists[1], lists[2]);
    }

    private bool updateIntroConfig(IntroConfig introConfig)
    {
        string joined = string.Join(LISTS, introConfig.landscape, introConfig.portraitOffline, introConfig.portraitOnline);
        // Equal text spares the write and lets updateConfig report false. The same cards in
        // another order count as a change.
        if (joined == cachedInfoConfig.value)
        {
            return false;
        }
        cachedInfoConfig.value = joined;
        return true;
    }
}

public record IntroLists(string[] landscape, string[] portraitOffline, string[] portraitOnline);
