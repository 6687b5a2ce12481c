/*
 * Turns published text into a Config by cleaning its JSON before decoding it. The tree is walked
 * beside the configuration in force: a value stays if its name has a check and passes it, and
 * otherwise gives way to the current value or disappears. Sections are entered and judged value by
 * value, with the same table of checks at every depth. The configuration in force is only read
 * here; merging the result is up to the caller.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using core;

namespace client;

/// <summary>
/// Reads a configuration that was published for players who have the program already. A slip of the publisher's must not reach
/// them: where a value makes no sense, the one in force stays, and the log names it.
/// </summary>
public class PublishedConfig(Config config, GameConfig edition)
{
    private const int LONGEST_NAMED = 100;
    private const int LARGEST_PORT = 65535;
    private const int LARGEST_WEIGHT = 10_000;
    private const int SHORTEST_BAKING_MS = 60_000;

    /// <summary>Their values are judged one by one.</summary>
    private static readonly string[] SECTIONS = ["clientConfig", "freeCoinsConfig", "introConfig"];

    private static readonly Logger logger = new("PublishedConfig");

    /// <summary>All that is ever taken from a download.</summary>
    private readonly Dictionary<string, Func<JsonNode, bool>> checks = new()
    {
        ["questVersion"] = of<string>(),
        ["pricingVersion"] = of<string>(),
        ["notificationsVersion"] = of<string>(),
        ["requestReviewEnabled"] = of<bool>(),
        ["notificationsEnabled"] = of<bool>(),
        ["serversConfig"] = of<List<ServerConnectionConfig?>>(servers => servers.Count < 2 || servers[1] is { } server
            && (server.address == "" || Uri.CheckHostName(server.address) != UriHostNameType.Unknown && server.port is > 0 and <= LARGEST_PORT)),
        ["connectivityConfig"] = of<ConnectivityConfig>(check => !check.enabled
            || Uri.TryCreate(check.url, UriKind.Absolute, out Uri? url) && url.Scheme.StartsWith(Uri.UriSchemeHttp) && check.statusCode > 0),
        ["adConfig"] = of<AdConfig>(ads => areSound(ads, config.clientConfig.adConfig)),
        ["energyStrategy"] = of<EnergyStrategy>(strategy => areSound(strategy, isSound)),
        ["presentBoxCoinsReward"] = of<int>(isReward),
        ["presentBoxCoinsBaking"] = of<int>(millis => millis is -1 or 0 or >= SHORTEST_BAKING_MS),
        ["quickGameReward"] = of<int>(isReward),
        ["dailyCoinsEnabled"] = of<int>(),
        ["dailyCoinsFirstDays"] = of<string>(areRewards),
        ["dailyCoinsWeeks"] = of<string>(areRewards),
        ["landscape"] = of<string>(cards => IntroCardsConfig.offersAGame(edition, cards)),
        ["portraitOffline"] = of<string>(cards => IntroCardsConfig.offersAGame(edition, cards)),
        ["portraitOnline"] = of<string>(),
    };

    /// <exception cref="JsonException">The text is no configuration at all.</exception>
    public Config read(string text)
    {
        JsonObject published = ConfigReader.parse<JsonObject>(text);
        // Serialized anew at each call, so the fallbacks are the values in force now and not those
        // at the start.
        keepWhatIsSound(published, JsonSerializer.SerializeToNode(config)!.AsObject());
        return ConfigReader.parse<Config>(published.ToJsonString());
    }

    /// <summary>
    /// Changes part in place. Example: presentBoxCoinsBaking of 30000 lies between 0 and the
    /// minimum of 60000 and fails, so with 120000 in force the result holds 120000 and the log
    /// names the 30000.
    /// </summary>
    private void keepWhatIsSound(JsonObject part, JsonObject inForce)
    {
        // The loop removes and adds entries, which would break an enumeration of the object
        // itself, so it runs over a copy.
        foreach ((string name, JsonNode? value) in part.ToArray())
        {
            bool isSection = SECTIONS.Contains(name);
            if (isSection && value is JsonObject section)
            {
                // If the section isn't in force there is nothing to fall back on, and its bad
                // values are just removed.
                keepWhatIsSound(section, inForce[name] as JsonObject ?? []);
                continue;
            }
            Func<JsonNode, bool>? check = checks.GetValueOrDefault(name);
            if (value != null && check?.Invoke(value) == true)
            {
                continue;
            }
            // Names without a check and null values are replaced silently; the log is for values
            // that were meant to count. A section that is no object, such as a number, is logged
            // as well.
            if (value != null && (isSection || check != null))
            {
                string text = value.ToJsonString();
                logger.w($"the downloaded '{name}' makes no sense, so the one in force stays: {text[..Math.Min(text.Length, LONGEST_NAMED)]}");
            }
            part.Remove(name);
            if (inForce[name] is { } own)
            {
                // A JSON node can have only one parent, so the value must be cloned before it is
                // put into the other tree.
                part[name] = own.DeepClone();
            }
        }
    }

    /// <summary>It can be read as that type, and passes the check.</summary>
    private static Func<JsonNode, bool> of<T>(Func<T, bool>? check = null) => node =>
    {
        try
        {
            // Text that can't be read as T ends as false, so one wrong value costs only itself and
            // not the whole download.
            T value = ConfigReader.parse<T>(node.ToJsonString());
            return check == null || check(value);
        }
        catch (JsonException)
        {
            return false;
        }
    };

    /// <summary>
    /// Here -1 passes without asking ItemPricing; the lists in areRewards have no such exception.
    /// </summary>
    private static bool isReward(int coins) => coins == -1 || ItemPricing.isSound(coins);

    /// <summary>
    /// One bad entry rejects the whole list: "10,x,20" fails, and so does "10,,20", because an
    /// empty entry is no number.
    /// </summary>
    private static bool areRewards(string list) => list.Split(',').All(text =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int coins) && ItemPricing.isSound(coins));

    /// <summary>Names and weights belong together, so they are judged as they would be after the merge.</summary>
    private static bool areSound(AdConfig ads, AdConfig? own) =>
        areNetworks(ads.interstitialNetworks ?? own?.interstitialNetworks, ads.interstitialDistribution ?? own?.interstitialDistribution)
        && areNetworks(ads.rewardsNetworks ?? own?.rewardsNetworks, ads.rewardsDistribution ?? own?.rewardsDistribution)
        && areSound(ads.interstitialStrategyConfig, pause => pause.interval is >= 0 and <= Timer.YEAR_MS);

    /// <summary>
    /// Names and weights that can't be parsed together count as unsound instead of stopping the
    /// read. Each weight must lie between 0 and 10000, both included.
    /// </summary>
    private static bool areNetworks(string? names, string? weights)
    {
        try
        {
            return NetworkDistribution.parse(names, weights).All(network => network.distribution is >= 0 and <= LARGEST_WEIGHT);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            return false;
        }
    }

    /// <summary>
    /// No strategy at all is fine, and missing windows count as an empty list. The default window
    /// is judged along with the others; if it is missing, a new T stands in and must pass too. A
    /// null among the windows fails the whole strategy.
    /// </summary>
    private static bool areSound<T>(WindowedConfig<T>? strategy, Func<T, bool> check) where T : ConfigWindow, new() =>
        strategy == null || (strategy.configs ?? []).Append(strategy.defaultConfig ?? new T()).All(window => window != null && check(window));

    /// <summary>Without rest nobody would ever be fresh again.</summary>
    private static bool isSound(EnergyConfig rates) => rates.buildPerMinute is > 0 and <= EnergyManager.FULL
        && new[]
        {
            rates.quickGameConsumption, rates.withFriendsConsumption, rates.multiplayerConsumption, rates.duelConsumption,
            rates.dailyMissionConsumption, rates.questConsumption, rates.tournamentConsumption, rates.raceConsumption,
            rates.duelJoin, rates.dailyMissionJoin, rates.questJoin, rates.raceJoin, rates.tournamentJoin,
        }.All(points => points is >= 0 and <= EnergyManager.FULL);
}
