/*
 * Turns what happens in the game into named events with text parameters and hands them to the
 * backend. The parameters are built in layers: basicParameters describes the player and the
 * program, defaultParameters adds the table's type and kind, and gameParameters adds the number of
 * players and the orientation. Each log method takes the layer it needs and puts its own entries
 * on top. Starts and ends of games arrive through started and finished, while callers such as
 * BoosterPayment and CoinPayment report the rest.
 */
using System.Globalization;
using core;

namespace client;

/// <summary>Names the events and says what goes along with each.</summary>
public class Analytics(
    OrientationManager orientationManager, AnalyticsBackend backend, CoinManager coinManager, LanguageKeeper languageKeeper,
    UserInfoStorage userInfoStorage, SpendingStats spendingStats, ActiveGame activeGame, GameConfig edition) : TableWatcher
{
    /// <summary>
    /// The position is the emoji's code, the number at the end of a booster id such as "emoji_2". A
    /// new one belongs at the end, because moving one would change the name under which its code is
    /// reported.
    /// </summary>
    private static readonly string[] EMOJIS = ["like", "heart", "haha", "wow", "sad", "angry"];

    private readonly GameVersion version = GameVersion.from(edition.version());

    public void started(ClientModel table) => logStartGame(table);

    public void finished(FinishedGame game)
    {
        // A start is logged for every table but an end only for a watched one, so there can be
        // more starts than ends.
        if (game.isWatched)
        {
            logFinishGame(game.table);
        }
    }

    public void logStartGame(ClientModel model) => backend.logEvent("start_game", gameParameters(model));
    public void logFinishGame(ClientModel model) => backend.logEvent("finish_game", gameParameters(model));

    /// <param name="amount">The coins paid for it.</param>
    public void logLevelStart(string level, int amount, ClientModel model) => logLevel("level_start", level, amount, model);

    /// <param name="amount">The coins won with it.</param>
    public void logLevelUp(string level, int amount, ClientModel model) => logLevel("level_up", level, amount, model);

    /// <param name="amount">The coins paid for it.</param>
    public void logDuelStart(string club, int amount, ClientModel model) => logLevel("duel_start", club, amount, model);

    /// <param name="amount">The coins won with it.</param>
    public void logDuelWin(string club, int amount, ClientModel model) => logLevel("duel_win", club, amount, model);

    /// <summary>
    /// No coins are reported for races, so the amount is 0; race level 3 goes out as level
    /// "race_3".
    /// </summary>
    public void logRaceStart(ClientModel model) => logLevel("race_start", "race_" + model.raceLevelNum, 0, model);

    /// <summary>Also for a level that was lost.</summary>
    public void logRaceWin(ClientModel model) => logLevel("race_win", "race_" + model.raceLevelNum, 0, model);

    public void logExtraItem(string itemName, ClientModel? model) =>
        backend.logEvent("items", new(defaultParameters(model)) { ["name"] = itemName });

    /// <summary>
    /// Code 2 gives "haha"; a code outside the list, such as 6 or -1, gives an empty name instead
    /// of an exception.
    /// </summary>
    public void logEmoji(int code, ClientModel? model) =>
        backend.logEvent("emoji", new(defaultParameters(model)) { ["name"] = EMOJIS.ElementAtOrDefault(code) ?? "" });

    public void logCoinsSpent(string item, int amount, ClientModel? model) =>
        backend.logEvent("coins_spent", new(defaultParameters(model)) { ["item"] = item, ["amount"] = text(amount) });

    public void logCoinsEarned(string place, int amount, ClientModel? model) =>
        backend.logEvent("coins_earned", new(defaultParameters(model)) { ["place"] = place, ["amount"] = text(amount) });

    public void logDisplayAd(string network, string adType)
    {
        OrderedDictionary<string, string> parameters = basicParameters();
        (parameters["network"], parameters["adType"], parameters["orientation"]) = (network, adType, orientation());
        // Without a current table "kind" is left out here, whereas defaultParameters sends it
        // empty.
        if (activeGame.clientModel is { } model)
        {
            parameters["kind"] = kind(model);
        }
        backend.logEvent("ad", parameters);
    }

    /// <param name="extra">Wins over what every event carries.</param>
    public void logGenericEvent(string name, params IEnumerable<(string name, string value)> extra)
    {
        OrderedDictionary<string, string> parameters = basicParameters();
        // The indexer replaces a value that is already there instead of throwing, so of two extras
        // with the same name the last one wins.
        foreach ((string key, string value) in extra)
        {
            parameters[key] = value;
        }
        backend.logEvent(name, parameters);
    }

    /// <summary>How the table came about.</summary>
    public static string kind(ClientModel model) => model.purpose.name;

    public string orientation() => orientationManager.orientation().isPortrait ? "portrait" : "landscape";

    private void logLevel(string name, string level, int amount, ClientModel model) =>
        backend.logEvent(name, new(gameParameters(model)) { ["level"] = level, ["amount"] = text(amount) });

    /// <summary>
    /// All but the version is read afresh for each event: "coins" is the balance at the time of
    /// logging, so a purchase logged after paying shows what is left. Spending is rounded to a
    /// whole number, halves to the even one: 2.5 becomes 2 and 3.5 becomes 4.
    /// </summary>
    private OrderedDictionary<string, string> basicParameters() => new()
    {
        ["market"] = version.market,
        ["language"] = languageKeeper.langStr(),
        ["spendingValue"] = text((int)MathF.Round(spendingStats.totalSpending())),
        ["coins"] = text(coinManager.numCoins()),
        ["client_id"] = userInfoStorage.publicUUID,
        ["version"] = version.version(),
    };

    /// <summary>
    /// Both keys are present even without a table, then with empty values.
    /// </summary>
    private OrderedDictionary<string, string> defaultParameters(ClientModel? model)
    {
        OrderedDictionary<string, string> parameters = basicParameters();
        parameters["type"] = model?.gameType ?? "";
        parameters["kind"] = model == null ? "" : kind(model);
        return parameters;
    }

    /// <summary>
    /// A table that has no status is reported with 0 players.
    /// </summary>
    private OrderedDictionary<string, string> gameParameters(ClientModel model)
    {
        OrderedDictionary<string, string> parameters = defaultParameters(model);
        parameters["num_players"] = text(model.status?.numPlayers ?? 0);
        parameters["orientation"] = orientation();
        return parameters;
    }

    private static string text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
