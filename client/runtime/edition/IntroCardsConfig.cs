using core;

namespace client;

/// <summary>Which cards the first menu shows, and in which order: the edition's own lists until a download brings others.</summary>
public class IntroCardsConfig(KeyValueStore store, GameConfig edition, InQueue inQueue) : ConfigListener
{
    private const char LISTS = '|';
    private const char NAMES = ',';

    private static readonly string[] MISSIONS = ["daily", "quest"];
    private static readonly string[] ONLINE = [.. Section.ALL.Where(section => section.needsServer).Select(section => section.card)];

    private readonly CachedStorageItem<string> cachedInfoConfig =
        new(store, "intro_config", "", text => text.Length == 0 || text.Split(LISTS) is [var landscape, var portraitOffline, _]
            && offersAGame(edition, landscape) && offersAGame(edition, portraitOffline));

    /// <summary>Whatever else the cards of a list lead to, one of them lets everybody play, also without a server.</summary>
    public static bool offersAGame(GameConfig edition, string list) =>
        $"{edition.introConfig.landscape},{edition.introConfig.portraitOffline}".Split(NAMES).Except(ONLINE).Intersect(list.Split(NAMES)).Any();

    public void configChanged(ClientConfig config)
    {
        if (updateConfig(config))
        {
            inQueue.post(GameMovesProcedureMessage.updateMenus());
        }
    }

    /// <summary>True when the cards are other ones than before.</summary>
    public bool updateConfig(ClientConfig clientConfig) =>
        clientConfig.introConfig is { } introConfig && updateIntroConfig(introConfig);

    /// <param name="hasServer">Without one there are no cards that need it.</param>
    public IntroLists introCardsLists(bool hasServer)
    {
        string[][] lists = [.. joinedLists().Select(list => list.Split(NAMES))];
        if (!hasServer)
        {
            lists = [.. lists.Select(list => list.Except(ONLINE).ToArray())];
        }
        else if (cachedInfoConfig.value.Length == 0)
        {
            string[] quickGame = [.. lists[0].Except(MISSIONS)];
            lists = [["daily", "quest", ONLINE[0], .. quickGame, .. ONLINE[1..]], lists[1], ONLINE];
        }
        return new IntroLists(lists[0], lists[1], lists[2]);
    }

    /// <summary>Otherwise the list of quests has it.</summary>
    public bool isRacePresentInCards(bool hasServer) => introCardsLists(hasServer) is var lists
        && new[] { lists.landscape, lists.portraitOffline, lists.portraitOnline }.Any(list => list.Contains("race"));

    /// <summary>A list that the download leaves out stays what it was.</summary>
    private bool updateIntroConfig(IntroConfig introConfig)
    {
        string[] own = joinedLists();
        string joined = string.Join(LISTS,
            introConfig.landscape ?? own[0], introConfig.portraitOffline ?? own[1], introConfig.portraitOnline ?? own[2]);
        if (joined == string.Join(LISTS, own))
        {
            return false;
        }
        cachedInfoConfig.value = joined;
        return true;
    }

    /// <summary>The built-in ones are not stored, so that the next version can bring other cards.</summary>
    private string[] joinedLists() => cachedInfoConfig.value.Length > 0
        ? cachedInfoConfig.value.Split(LISTS)
        : [edition.introConfig.landscape ?? "", edition.introConfig.portraitOffline ?? "", edition.introConfig.portraitOnline ?? ""];
}

public record IntroLists(string[] landscape, string[] portraitOffline, string[] portraitOnline);
