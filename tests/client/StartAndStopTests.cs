/*
 * Runs the whole program through RunningApp and checks what starting, closing, pausing and early
 * input do to it. A MemoryStore given to several runs in turn plays the disk between them, and the
 * end of a using block closes the window. Links are set in the static Application.launchUrl before
 * the program is made and cleared in a finally block, so that no later test follows them. The test
 * of the workers compares the process's threads by name with a fixed table.
 */
using client;
using core;
using crazyeights;
using engine;
using Xunit;

namespace tests;

[Collection("client")]
public class StartAndStopTests
{
    private const string TABLES = GamesPersister.STORAGE_KEY;

    /// <summary>Of client and server together; Linux keeps the first 15 letters of a thread's name.</summary>
    private static readonly Dictionary<string, int> WORKERS = new()
    {
        ["writer-0"] = 2, ["writer-1"] = 2, ["reader-0"] = 2, ["reader-1"] = 2, ["ping-0"] = 2, ["looper-0"] = 1,
        ["dispatcher-0"] = 1, ["client-checker-"] = 1, ["background-thre"] = 4, ["online-connecti"] = 1,
    };

    [Fact]
    public void closingTheWindowAtAnyMomentOfTheSplashKeepsTheTables()
    {
        var store = new MemoryStore();
        // The first run ends before the store is read, so what it writes on closing is included.
        using (var first = new RunningApp(store))
        {
            first.waitFor(() => first.isOpen);
        }
        string before = store.getString(TABLES);
        Assert.Contains("CRAZY_2VS2", before);
        // Closes after 0 to 11 frames. Each run starts from what the one before has left, so
        // tables lost at any of these moments show up in that very round.
        for (int frames = 0; frames < 12; frames++)
        {
            // At twice the speed instead of the usual 30, less time passes from frame to frame,
            // and the closings lie closer together.
            using (var next = new RunningApp(store, timesAsFast: 2))
            {
                for (int i = 0; i < frames; i++)
                {
                    next.frame();
                }
            }
            Assert.Equal(tablesIn(before), tablesIn(store.getString(TABLES)));
        }
    }

    [Fact]
    public void whoComesByALinkAgreesOnce()
    {
        Application.launchUrl = "cards://open?openQuest";
        try
        {
            using var app = new RunningApp(new MemoryStore());
            app.waitFor(() => app.isOpen);
            // The terms come before the menu that the link asks for; agreeing to them must lead on
            // to the quests without a second press.
            Assert.Equal("terms_of_service", app.get<MenuManager>()!.activeMenu);
            OfflinePlayer.press("terms_of_service_menu", "button_agree");
            // the coins of the day may lie over it
            app.waitFor(() => app.get<MenuManager>()!.primaryMenu == "quest_list");
        }
        finally
        {
            Application.launchUrl = "";
        }
    }

    /// <summary>He came for something else; the lessons wait on the start screen.</summary>
    [Fact]
    public void aLinkLeadsABeginnerPastTheTutorial()
    {
        Application.launchUrl = "cards://open?openQuest";
        try
        {
            var store = new MemoryStore();
            // Agreed to beforehand in the same store, so that the terms do not stand between the
            // link and its menu.
            new TermsOfServiceManager(store).accept();
            using var app = new RunningApp(store, mainGame: "spades");
            app.waitFor(() => OfflinePlayer.menu("quest_list_menu").activeSelf);
            Assert.Equal("quest_list", app.get<MenuManager>()!.activeMenu);

            // The lessons were passed over, not lost: opening the start screen brings them up, and
            // cancelling them leads on to the daily coins.
            app.get<InQueue>()!.post(GameMovesProcedureMessage.openMenu("intro"));
            app.waitFor(() => OfflinePlayer.menu("tutorial_menu").activeSelf);
            OfflinePlayer.press("tutorial_menu", "cancel_button");
            app.waitFor(() => app.get<MenuManager>()!.activeMenu == "daily_free_coins_menu");
        }
        finally
        {
            Application.launchUrl = "";
        }
    }

    [Fact]
    public void whoseGameCantBeSavedIsToldSoAndPlaysOn()
    {
        // quicker, the words would be gone before a busy machine has built the menus
        using var app = new RunningApp(new FullStore(), timesAsFast: 2);
        app.waitFor(() => app.isOpen);
        Label[] texts = [.. EngineUtil.findInMenu("ui_messages").children.Where(message => message.activeSelf).Select(message => message.getBelow<Label>()!)];
        // Two texts are joined by a space, and the key of the second ends in the savingProblem of
        // the store.
        Assert.Contains(texts, text => text.text == $"{Loc.t("message.nothing_saved")} {Loc.t("message.not_saved.disk_full")}");
        Assert.Contains(texts, text => text.text == Loc.t("message.game_rescued", 12, 250));
    }

    /// <summary>Before the table is on the list, or just as it comes onto it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void whoPlaysBeforeHeHasJoinedHisTableFindsAGameThere(bool isListed)
    {
        using var app = new RunningApp(new MemoryStore());
        app.waitFor(() => app.isOpen);
        // Made directly on the server, so the client does not know the table until the next list
        // arrives.
        app.get<ServerComponent>()!.server().serverGames.createFixedGame(CrazyEightsModelConfig.TYPE, "new", 2, ServerGameLifecycleParams.LOCAL);
        var press = new SinglePlayerConnectProcedureMessage(CrazyEightsModelConfig.TYPE, "new");
        int lists = 0;
        // Added before the refresh is asked for, or the first list could be missed. In the listed
        // case the press goes out from within that first update; the counter keeps later updates
        // from pressing again.
        app.get<ServerGameInfos>()!.updated.add(_ =>
        {
            if (isListed && lists++ == 0)
            {
                app.get<InQueue>()!.post(press);
            }
        });
        // In the other case the press is queued before the list is even requested.
        if (!isListed)
        {
            app.get<InQueue>()!.post(press);
        }
        app.get<ServerGameInfos>()!.checkAndSendRefresh(ClientSender.LOCAL_SERVER);
        app.waitFor(() => app.get<ActiveGame>() is { clientModel.name: "new", isActiveAndPlaying: true, guiModel.startGameTimer.muted: false });
    }

    [Fact]
    public void nothingAsksForTheInternetBeforeTheOwnServerIsConnected()
    {
        using var app = new RunningApp(new MemoryStore());
        app.waitFor(() => app.get<MainThreadExecutor>() != null);
        // Null means that the tick has not run yet, so the wait below can end on false as well as
        // on true.
        bool? isOwnServerConnected = null;
        app.get<MainThreadExecutor>()!.executeFixedTick(() => isOwnServerConnected = app.get<ConnectionPool>()!.connection(0) != null);
        app.waitFor(() => isOwnServerConnected != null);
        Assert.True(isOwnServerConnected);
    }

    [Fact]
    public void pausingAtAnyMomentLeavesEveryWorkerOnce()
    {
        // Threads are read from /proc, which other systems do not have in this form.
        if (!OperatingSystem.IsLinux())
        {
            return;
        }
        // Threads that run before the program starts belong to others; they are subtracted at each
        // count.
        string[] others = threads();
        using var app = new RunningApp(new MemoryStore());
        app.waitFor(() =>
        {
            // Two pauses and one resume in each round: a repeated pause must not need a second
            // resume, and no round may leave a worker doubled or missing.
            minimise(true);
            minimise(true);
            minimise(false);
            return app.isOpen;
        });
        Assert.Equal(WORKERS, workersOnce(WORKERS, others));

        app.get<InQueue>()!.post(new SinglePlayerConnectProcedureMessage(CrazyEightsModelConfig.TYPE, "CRAZY_EIGHTS"));
        app.waitFor(() =>
        {
            // The same at a table, now with a frame between pause and resume, so that the program
            // also runs while it is paused.
            minimise(true);
            app.frame();
            minimise(false);
            return app.get<ActiveGame>()!.clientModel?.status?.waitingForMove() == true;
        });
        Assert.Equal(WORKERS, workersOnce(WORKERS, others));
        // Paused and not resumed, the program must have ended all its named workers.
        minimise(true);
        Assert.Empty(workersOnce([], others));
    }

    /// <summary>
    /// Naming KeyValueStore again makes these members answer calls through the interface; without
    /// it, such calls would not reach them. The 12 comes back in the message about rescued games.
    /// </summary>
    private sealed class FullStore : MemoryStore, KeyValueStore
    {
        public bool isSaving => false;
        public string savingProblem => "disk_full";
        public int? numRescued => 12;
    }

    private static void minimise(bool isMinimised) => Application.paused.invoke(isMinimised);

    /// <summary>
    /// Split gives one piece more than there are matches, so two tables yield 3. That is enough to
    /// compare two stores, but it is not the number of tables.
    /// </summary>
    private static int tablesIn(string stored) => stored.Split("CRAZY_").Length;

    /// <summary>The workers that run beside those of other tests, once they are the expected ones or have had enough time to become them.</summary>
    private static Dictionary<string, int> workersOnce(Dictionary<string, int> expected, string[] others)
    {
        Dictionary<string, int> found = [];
        // Threads start and end in their own time, so the count is repeated until it fits. When
        // time runs out, the last count is returned, and the caller's assertion shows the
        // difference.
        SpinWait.SpinUntil(() =>
        {
            Thread.Sleep(10);
            // Threads whose names are not in WORKERS are left out, so those of the runtime do not
            // disturb the count.
            found = threads().Except(others).Select(nameOf).Where(WORKERS.ContainsKey).CountBy(name => name).ToDictionary();
            // Equal sizes and a match for each found worker together mean that none is missing and
            // none is extra.
            return found.Count == expected.Count && found.All(worker => expected.GetValueOrDefault(worker.Key) == worker.Value);
        }, Wait.LONGEST);
        return found;
    }

    /// <summary>
    /// Linux keeps one directory here for each thread of the process, named by the thread's id.
    /// </summary>
    private static string[] threads() => Directory.GetDirectories("/proc/self/task");

    private static string nameOf(string thread)
    {
        try
        {
            // The file ends with a line break, which would keep the name from matching its key.
            return File.ReadAllText(Path.Combine(thread, "comm")).Trim();
        }
        catch (IOException)
        {
            // it has just ended
            return "";
        }
    }
}
