/*
 * Checks how player values, settings and rules are read from a store that is empty, holds unfit
 * values or was filled by an earlier object. The constructor puts a fresh LogLines in place of the
 * global Logger.sink, and Dispose puts the former sink back, so that other tests log as before.
 * Storage objects are built over the test's own MemoryStore, in places twice, so that the second
 * shows what the first one saved. The log then tells how many values were refused.
 */
using client;
using core;
using Xunit;

namespace tests;

/// <summary>Runs alone, since it reads the one log.</summary>
[Collection("scene")]
public sealed class StoredValuesTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so this still catches the sink from
    /// before the swap.
    /// </summary>
    private readonly LogSink? realSink = Logger.sink;
    private readonly LogLines log = new();
    private readonly MemoryStore store = new();

    public StoredValuesTests() => Logger.sink = log;

    public void Dispose() => Logger.sink = realSink;

    [Fact]
    public void aNewPlayerHasTheUsualValuesAndAnIdThatStays()
    {
        var first = new UserInfoStorage(store, new BuildSettings(), Editions.CRAZY_EIGHTS.mainGameConfig);
        // Built over the same store, like a second start: its id can equal the first one's only if
        // that was saved.
        var again = new UserInfoStorage(store, new BuildSettings(), Editions.CRAZY_EIGHTS.mainGameConfig);
        var settings = new SettingsStorage(store, Editions.CRAZY_EIGHTS.mainGameConfig);

        Assert.Equal(("Player", "default", "1", "", true, 0.4f),
            (again.userName, again.avatar, again.frame, again.animal, again.computerSkillAuto, again.computerSkill));
        Assert.Equal((first.uuid, first.uuid[..8]), (again.uuid, again.publicUUID));
        Assert.Equal((true, true, 0.25f, -1), (settings.sound, settings.music, settings.volume, settings.numPlayers("crazy_2vs2")));
        var rules = new CoreSettingsStorage(store, Editions.CRAZY_EIGHTS.mainGameConfig);
        Assert.Equal((10, true, 375), (rules.moveTimeout, rules.spyingEnabled, new RatingStorage(store).onlineRating));
        var ownRules = new CrazyEightsSettingsStorage(store, rules);
        Assert.Equal((false, false, true), (ownRules.stackCards, ownRules.drawCardsUntilAvailable, ownRules.boostersEnabled));
        // A value that is merely absent takes its default silently; log lines are for values that
        // are there but unfit.
        Assert.Empty(log.lines);
    }

    [Fact]
    public void theFirstStartIsRememberedForGood()
    {
        var time = new ManualTime();
        long first = time.now;
        new Lifecycle(store, time).started();
        // Were the first opening written again at the second start, it would now be 5 later and
        // differ from first.
        time.now += 5;
        var later = new Lifecycle(store, time);
        later.started();
        Assert.Equal((first, engine.Application.version), (later.firstOpen, later.firstInstalledVersion));
    }

    /// <summary>
    /// The defaults are 7, 8, 0.5, true and "usual". A long is expected as text, so the number 12
    /// gives way to 8 while the text "-12" is read as -12. An empty text is a value like any other
    /// and stays.
    /// </summary>
    [Theory]
    [InlineData("number", "a text", 7)]
    [InlineData("number", 3.5f, 7)]
    [InlineData("number", -1, 7)] // refused by its owner
    [InlineData("number", 5, 5)]
    [InlineData("long", "12x", 8L)]
    [InlineData("long", 12, 8L)]
    [InlineData("long", "-12", -12L)]
    [InlineData("share", float.PositiveInfinity, 0.5f)]
    [InlineData("share", 0.25f, 0.25f)]
    [InlineData("flag", "true", true)]
    [InlineData("flag", 2, false)]
    [InlineData("text", 1, "usual")]
    [InlineData("text", "", "")]
    public void onlyADamagedValueGivesWayAndSaysSoOnce(string key, object stored, object read)
    {
        store.values[key] = stored;
        // The arms have no common type, so each result is boxed as its own type, and a long 8
        // matches 8L but not 7 or 8 as an int.
        object value = key switch
        {
            "number" => new CachedStorageItem<int>(store, key, 7, number => number >= 0).value,
            "long" => new CachedStorageItem<long>(store, key, 8).value,
            "share" => new CachedStorageItem<float>(store, key, 0.5f).value,
            "flag" => new CachedStorageItem<bool>(store, key, true).value,
            _ => new CachedStorageItem<string>(store, key, "usual").value,
        };
        Assert.Equal(read, value);
        // Damage is inferred from reading a default, so a new row must not store a sound value
        // that equals the default of its key.
        bool isDamaged = read is 7 or 8L or 0.5f or true or "usual";
        Assert.Equal(isDamaged ? 1 : 0, log.lines.Count(line => line.Contains($"'{key}'")));
    }

    [Fact]
    public void whatWouldBreakTheRecordsThatCarryAPlayerIsNotBelieved()
    {
        store.setString("user_uuid", "no id");
        store.setString("user_name", "a:b[");
        store.setString("avatar", "x|y");
        store.setString("animal", "Lion");

        var player = new UserInfoStorage(store, new BuildSettings(), Editions.CRAZY_EIGHTS.mainGameConfig);

        Assert.Equal(("Player", "default", "Lion"), (player.userName, player.avatar, player.animal));
        // The replacement id has to be written back, or the next start would make up another one.
        Assert.Equal(player.uuid, store.getString("user_uuid"));
        Assert.Equal(3, log.lines.Count);
    }

    [Fact]
    public void feedbackSaysWhichProgramWroteItButNotThePrivateId()
    {
        var player = new UserInfoStorage(store, new BuildSettings { supportMail = "help@cards.example" }, Editions.CRAZY_EIGHTS.mainGameConfig);
        // Decoded, the body is an empty line, a line with one space, then the version and the id;
        // %0D%0A is a line break. Only the short public id may appear here.
        Assert.Equal($"mailto:help@cards.example?subject=Crazy%20Eights&body=%0D%0A%20%0D%0Aversion:%20ce_googleplay_1.0.0%0D%0Auser%20id:%20{player.publicUUID}",
            player.mailToLinkWithMeta);
        Assert.Null(new UserInfoStorage(store, new BuildSettings(), Editions.CRAZY_EIGHTS.mainGameConfig).mailToLinkWithMeta);
    }
}
