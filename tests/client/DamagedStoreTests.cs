using System.Text.RegularExpressions;
using client;
using core;
using crazyeights;
using engine;
using Xunit;

namespace tests;

/// <summary>Whatever happened to the player's stored values, he gets to his table.</summary>
[Collection("client")]
public sealed partial class DamagedStoreTests : IDisposable
{
    private const string SAVED_TABLES = "persised_games_key";

    /// <summary>Whoever reads them takes any other type for an empty text.</summary>
    private static readonly string[] UNTYPED =
        [SAVED_TABLES, "local_missions_key", "daily_missions_key", "spending_stats_times", "spending_stats_amounts", "running_duel"];

    /// <summary>They read what is unlocked.</summary>
    private static readonly string[] PICKERS = ["change_avatar", "change_frame", "change_animal", "change_background"];

    private static readonly string[] BELONGINGS = ["coins_count_key", "user_name", "volume"];

    private readonly LogSink? realSink = Logger.sink;
    private readonly Action<LogLevel, string> realEngineSink = Log.sink;
    private readonly AskedStore known = new();

    public DamagedStoreTests()
    {
        Log.sink = (_, _) => { };
        known.setInt("coins_count_key", 777);
        known.setString("user_name", "Ann");
        known.setFloat("volume", 0.5f);
        start(known);
        // the test's player opens his table himself
        known.deleteKey(SAVED_TABLES);
    }

    public void Dispose() => (Logger.sink, Log.sink) = (realSink, realEngineSink);

    [Fact]
    public void noSingleValueCanKeepThePlayerFromHisTable()
    {
        Assert.True(known.senseless.Count > 100);
        // of things that are stored alike one stands for all
        foreach ((string key, object damage) in known.senseless.DistinctBy(entry => alike().Replace(entry.Key, "")))
        {
            var store = new MemoryStore();
            foreach ((string other, object value) in known.content.values)
            {
                store.values[other] = value;
            }
            store.values[key] = damage;

            string[] log = start(store);

            Assert.True(log.Count(line => line.Contains($"'{key}'")) <= 1, key);
            Assert.All(BELONGINGS.Where(other => other != key), other => Assert.Equal(known.content.values[other], store.values[other]));
        }
    }

    [Fact]
    public void allValuesTogetherCanNeither()
    {
        var senseless = new MemoryStore();
        var mistyped = new MemoryStore();
        foreach ((string key, object damage) in known.senseless)
        {
            senseless.values[key] = damage;
            mistyped.values[key] = damage is string ? 7 : AskedStore.SENSELESS_TEXT;
        }
        start(senseless);
        string[] log = start(mistyped);
        Assert.All(known.senseless.Keys.Except(UNTYPED), key => Assert.Single(log, line => line.Contains($"'{key}'")));
    }

    /// <summary>Gives what was logged until the player sits at his table and has seen what he can choose.</summary>
    private static string[] start(KeyValueStore store)
    {
        var log = new LogLines();
        Logger.sink = log;
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2, store);
        Array.ForEach(PICKERS, player.open);
        // otherwise it is read only when another player happens to give a present
        player.get<ShieldService>().check();
        return [.. log.lines];
    }

    [GeneratedRegex("(?<=_unlocked_).*|[0-9]+")]
    private static partial Regex alike();
}
