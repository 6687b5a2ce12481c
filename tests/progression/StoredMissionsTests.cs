/*
 * Checks that missions and quests survive a restart, damaged text and new versions of the quests.
 * Most tests work on a QuietServer: they feed it encoded text through its store or its
 * QuestManager and then look at the missions it holds. A restart is a second server that gets the
 * stored text of the first. One test plays over the wire instead, with a new QuickServer on the
 * same store for each round. Damage must cost only the mission or quest it touches, and the rest
 * has to stay usable.
 */
using core;
using crazy2vs2;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>What stays of missions and quests over a restart, and over new versions of the quests.</summary>
public class StoredMissionsTests
{
    /// <summary>
    /// The one gap takes the objectives, several of them divided by "|"; filled with an empty text
    /// it gives a level without any.
    /// </summary>
    private const string LEVEL = "819[815[-1:sea1:0:0.1:0::0:20:0]:816[crazy_eights:2::0.6:]:818[0:3:0:0:0:0:0:0:0:0]:{0}:::]";

    private readonly QuietServer server = new();

    private List<LocalMission> all => server.missions.allMissions();

    /// <summary>One game to win, within three.</summary>
    [Fact]
    public void aStoredMissionIsPlayedOn()
    {
        server.store.setString(MissionPersistence.STORAGE_KEY, string.Format(LEVEL, "817[100:0:0:1]") + '\n');
        bool completed = false;
        // Each round is a new server on the same store, so the mission can be completed only if
        // its progress outlives the restart.
        while (!completed)
        {
            using var quick = new QuickServer(server.store);
            using var client = new WireClient(quick.component);
            // Exactly one mission each time: a restart must neither lose it nor store it twice.
            LocalMission stored = Assert.Single(client.ask<FindLocalMissionsMsg>(new FindLocalMissionsMsg { questPrefix = "sea" }).missions);
            var player = new WirePlayer(client, new JoinGameForMissionMsg { missionId = stored.generalInfo.missionId });
            LocalMission played = player.playUntil<LocalMissionUpdateMsg>(update => update.mission!.missionConstraints.matchAttempts > 0).mission!;
            Assert.InRange(played.missionConstraints.moveAttempts, 1, 1000);
            completed = played.completed(isSecondTry: false);
        }
        // A last start without any play shows that the win itself was stored and not just
        // reported.
        using var last = new QuickServer(server.store);
        using var asking = new WireClient(last.component);
        Assert.True(asking.ask<FindLocalMissionsMsg>(new FindLocalMissionsMsg { questPrefix = "sea" }).missions[0].completed(isSecondTry: false));
    }

    [Theory]
    [InlineData("819[815[", "819[8x5[")]
    [InlineData("819[", "827[")]
    [InlineData("816[", "817[")]
    [InlineData("]", "")]
    [InlineData("]", "]]")]
    [InlineData(":]", ":")]
    [InlineData("crazy_", "lazy_")]
    [InlineData("::1:", "9::1:")]
    [InlineData(":", "")]
    public void aDamagedMissionTakesNoOtherWithIt(string sound, string damaged)
    {
        server.missionsManager.check();
        // Put in before storing, so that the empty list after loading shows that a game does not
        // come back with its mission.
        all[0].gameInfo.games.Add(0);
        persistence(server).persist(true);
        string[] lines = server.store.getString(MissionPersistence.STORAGE_KEY).Split('\n');
        // Only the first place in the third line is changed, so "]" with nothing in its stead
        // removes a single bracket. The sound text must occur in that line, or the ranges below
        // would throw.
        int spot = lines[2].IndexOf(sound, StringComparison.Ordinal);
        lines[2] = lines[2][..spot] + damaged + lines[2][(spot + sound.Length)..];

        var restarted = new QuietServer();
        // as an earlier version has left them
        restarted.store.setString(MissionPersistence.OLD_STORAGE_KEY, string.Join('\n', lines));
        persistence(restarted).loadMissionsOnStart();
        // Compares ids and quests in order, so the missions around the damaged one must keep their
        // numbers and places.
        Assert.Equal(idsOf(all).Where((_, line) => line != 2), idsOf(restarted.missions.allMissions()));
        // One damaged line is reported once, however many of its parts are unreadable.
        Assert.Single(restarted.failures.fetchExceptions());
        Assert.Empty(restarted.missions.allMissions()[0].gameInfo.games);

        LocalMission another = server.serializer.decode<LocalMission>(string.Format(LEVEL, ""))!;
        restarted.missions.addMission(another);
        // Eight were stored, one was lost and one is added: the list still takes new missions
        // after the damage.
        Assert.Equal(8, restarted.missions.allMissions().Count);
    }

    /// <summary>Whoever knows that the old ones have paid must not think so of the new ones.</summary>
    [Fact]
    public void missionsThatTakeThePlaceOfStoredOnesHaveIdsOfTheirOwn()
    {
        server.missionsManager.check();
        persistence(server).persist(true);
        var restarted = new QuietServer();
        restarted.store.setString(MissionPersistence.STORAGE_KEY, server.store.getString(MissionPersistence.STORAGE_KEY));
        persistence(restarted).loadMissionsOnStart();
        List<LocalMission> news = restarted.ask<FindLocalMissionsMsg>(new RequestNewDailyMissionsMsg { gameTypes = ["crazy_eights", "crazy_2vs2"] }, 0)[0].message.missions;
        Assert.Equal(8, news.Count);
        // Compares only the mission ids; the quest ids may well be the same.
        Assert.Empty(idsOf(all).Select(id => id.Item1).Intersect(idsOf(news).Select(id => id.Item1)));
    }

    [Fact]
    public void aNewDesignOfALevelKeepsHowFarThePlayerIs()
    {
        load("817[100:0:0:2]|817[102:0:0:9]|817[104:0:0:5]");
        LocalMission level = Assert.Single(all);
        // One point each, so that a kept objective can be told from a new one, which starts at 0.
        level.objectives.ForEach(objective => objective.points = 1);
        level.missionConstraints.matchAttempts = 2;
        // The new design lowers the target of 100 from 2 to 1, drops 102 and 104 and brings in
        // 101.
        load("817[100:0:0:1]|820[0[101:0:0:4]:R]");
        // The level is changed in place: whoever holds the mission sees the new objectives.
        Assert.Same(level, Assert.Single(all));
        Assert.Equal([(100, 1, 1), (101, 0, 4)],
            level.objectives.Select(objective => (objective.objectiveType, objective.points, objective.targetPoints)));
        Assert.Equal(2, level.missionConstraints.matchAttempts);
    }

    [Fact]
    public void anUnreadableTextOfQuestsChangesNothing()
    {
        load("817[100:0:0:2]");
        Assert.Throws<FormatException>(() => server.quests.newQuestConfigLoaded("<html>", reload: true));
        // Reads the stored quests again: version 1 is still there, so the unreadable text was not
        // stored over it.
        server.quests.initialize("crazy_eights");
        Assert.Equal((false, true), (server.quests.needsUpdate("1"), server.quests.needsUpdate("2")));
        // Now the stored text itself is unreadable, and the start ends with an empty list instead
        // of an exception.
        server.store.setString(QuestManager.STORAGE_KEY, "<html>");
        server.quests.initialize("crazy_eights");
        Assert.Empty(server.quests.questConfig!.quests);
    }

    /// <summary>An objective that nobody counts, another game, a missing level, coins for nothing, too many players.</summary>
    [Theory]
    [InlineData("::0:20:", "::-900:20:")]
    [InlineData(":20:0]", ":600000000:0]")]
    [InlineData("[crazy_eights:2:", "[crazy_eights:99:")]
    [InlineData("817[100:", "817[77:")]
    [InlineData("[crazy_eights:", "[chess:")]
    [InlineData(":sky1:", ":sky3:")]
    public void aQuestThatCannotBePlayedTakesNoOtherWithIt(string sound, string foreign)
    {
        string levels = string.Join(';', new[] { "sky0", "sky1" }.Select(id => string.Format(LEVEL, "817[100:0:0:1]").Replace("sea1", id)));
        // Only the part from the last semicolon on is changed, so the first level stays sound.
        // With "sky3" in place of "sky1" the quest has a gap in its numbers.
        string text = levels[..levels.LastIndexOf(';')] + levels[levels.LastIndexOf(';')..].Replace(sound, foreign);
        server.quests.newQuestConfigLoaded(
            $"828[1:sky,sea:827[sky:sky:1:{text}::0]~827[sea:sea:2:{string.Format(LEVEL, "817[100:0:0:1]")}::0]]", reload: true);
        server.missionsManager.checkOnMainThread();
        // One bad level removes the whole quest, from the order as well, while the other quest
        // still gets its mission.
        Assert.Equal(["sea"], server.quests.questConfig!.order);
        Assert.Equal("sea1", Assert.Single(all).generalInfo.questId);
        // Such a quest is left out quietly: no failure is recorded for it.
        Assert.Empty(server.failures.fetchExceptions());
    }

    /// <summary>The file that comes with the program, cut or changed at some place.</summary>
    [Theory]
    [InlineData("", "", 5)]
    [InlineData("city3:", "city3", 4)]
    [InlineData("818[11:", "818[x:", 4)]
    [InlineData("828[", "<html>", 5)]
    [InlineData("]", "", 4)]
    public void aDamagedFileLeavesTheQuestsThatAreWhole(string sound, string damaged, int left)
    {
        string text = new app.ResourceTexts().load("configs/crazy_eights-quests")!;
        // An empty sound text is found at 0 and replaces nothing, so the first row reads the file
        // as it is, with all five quests.
        int spot = text.IndexOf(sound, StringComparison.Ordinal);
        text = text[..spot] + damaged + text[(spot + sound.Length)..];
        QuestConfig config = start(text);
        Assert.Equal((left, left), (config.quests.Count, config.order.Count));
        // Twenty levels to a quest: a damaged one goes as a whole and leaves none of its levels
        // behind.
        Assert.Equal(20 * left, all.Count);
    }

    [Theory]
    [InlineData("")]
    [InlineData("<html>")]
    [InlineData("1600[1:]")]
    public void aFileOfSomethingElseLeavesTheGameWithoutQuests(string text) => Assert.Empty(start(text).quests);

    /// <summary>
    /// Sea is loaded with one level. The same count is no news, a second level is, and so is an
    /// unknown quest, even without levels.
    /// </summary>
    [Theory]
    [InlineData("sea", 1, "")]
    [InlineData("sea", 2, "intro_quest quest_list_sea")]
    [InlineData("sky", 0, "intro_quest quest_list_sky")]
    public void tellsWhichQuestsAreNew(string name, int levels, string expected)
    {
        load("817[100:0:0:2]");
        string text = string.Join(';', Enumerable.Repeat(string.Format(LEVEL, ""), levels));
        // Sorted, so that the test does not depend on the order in which the names are given.
        Assert.Equal(expected, string.Join(' ', server.quests.checkNewContent($"828[2::827[{name}:sea:1:{text}::0]]").Order()));
    }

    /// <summary>The quests of a program that comes with this text.</summary>
    private QuestConfig start(string text)
    {
        // Shares missions and store with the server, so the levels it loads can be counted through
        // all.
        var quests = new QuestManager(server.serializer, server.missions, server.store, new OneText(text), Editions.CRAZY_EIGHTS.rules);
        quests.initialize("crazy_eights");
        quests.loadMissions();
        return quests.questConfig!;
    }

    private void load(string objectives)
    {
        server.quests.newQuestConfigLoaded($"828[1::827[sea:sea:1:{string.Format(LEVEL, objectives)}::0]]", reload: true);
        server.missionsManager.checkOnMainThread();
        // A second check must change nothing; callers still expect a single mission after it.
        server.missionsManager.checkOnMainThread();
        Assert.Empty(server.failures.fetchExceptions());
    }

    /// <summary>
    /// Makes a new persistence for each call; what lasts between calls is in the server's missions
    /// and store.
    /// </summary>
    private static MissionPersistence persistence(QuietServer server) =>
        new(server.missions, server.serializer, server.store, [new CrazyEightsModelConfig(), new Crazy2vs2ModelConfig()], server.failures);

    private static IEnumerable<(int, string)> idsOf(List<LocalMission> missions) =>
        missions.Select(mission => (mission.generalInfo.missionId, mission.generalInfo.questId));

    /// <summary>
    /// Gives the same text whatever name is asked for, and so takes the place of the file that
    /// comes with the program.
    /// </summary>
    private class OneText(string text) : TextResources
    {
        public string? load(string name) => text;
    }
}
