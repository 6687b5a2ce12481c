/*
 * Tests that the Store keeps values across reopening, killed processes, damaged files, folders
 * that can't be used and full disks. Each test works in a temporary folder of its own and mostly
 * reopens the store to see what was really written. Tests marked Explicit are run by others in a
 * second process, which learns the folder from an environment variable. The log sink is replaced
 * meanwhile, so that `warnings` shows what the player's log would have said.
 */
using System.Diagnostics;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class StoreTests : IDisposable
{
    private const string FOLDER_VARIABLE = "STORE_TEST_FOLDER";
    private const string PROGRESS = "progress";

    /// <summary>Each takes longer than a write.</summary>
    private const int LOOKS = 10;

    private readonly string folder = Directory.CreateTempSubdirectory("store-test-").FullName;
    private readonly Action<LogLevel, string> realSink = Log.sink;
    private readonly List<string> warnings = [];

    public StoreTests() => Log.sink = (_, line) => warnings.Add(line);

    /// <summary>
    /// The tests dispose their stores before this runs, so no store still writes when the folder
    /// goes.
    /// </summary>
    public void Dispose()
    {
        Log.sink = realSink;
        Directory.Delete(folder, true);
    }

    [Fact]
    public void everyTypeComesBackAndAnotherTypeCountsAsMissing()
    {
        using (var store = new Store(folder))
        {
            store.setString("text", "Zoë\n'; DROP TABLE entries; --");
            store.setInt("number", int.MinValue);
            store.setFloat("share", 0.4f);
            store.setInt("gone", 1);
            // Writes "gone" before it is deleted, so that the deletion has to remove a saved value
            // and not just a waiting one.
            store.flush();
            store.deleteKey("gone");
        }
        using var again = new Store(folder);
        Assert.Equal("Zoë\n'; DROP TABLE entries; --", again.getString("text"));
        Assert.Equal((int.MinValue, 0.4f), (again.getInt("number"), again.getFloat("share")));
        // "text" holds a string and "number" an int; asked for as the other type, they give the
        // default that was passed.
        Assert.Equal((7, "none", false), (again.getInt("text", 7), again.getString("number", "none"), again.hasKey("gone")));
        Assert.Empty(warnings);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(700)]
    [InlineData(2500)]
    public void aKilledProcessLosesNothingItFlushed(int killedAfter)
    {
        // Starts this test program again with only `writeUntilKilled`, as a process can't survive
        // its own kill to check the result.
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "tests"),
            ["-method", $"*.{nameof(writeUntilKilled)}", "-explicit", "only"])
        {
            RedirectStandardOutput = true, Environment = { [FOLDER_VARIABLE] = folder },
        };
        var progress = new FileInfo(Path.Combine(folder, PROGRESS));
        using Process writer = Process.Start(start)!;
        Wait.until(() => readLength(progress) >= killedAfter);
        writer.Kill();
        writer.WaitForExit();

        using var store = new Store(folder);
        // A byte of progress follows each save, so n bytes promise the keys 0 to n - 1. The key in
        // work at the kill may be there or not and isn't checked. The default of -1 tells a
        // missing key from the value 0.
        for (int i = 0; i < readLength(progress); i++)
        {
            Assert.Equal(i, store.getInt($"key {i}", -1));
        }
        Assert.Empty(warnings);
    }

    /// <summary>Runs in a process of its own; the length of a file tells how many writes were flushed.</summary>
    [Fact(Explicit = true)]
    public void writeUntilKilled()
    {
        string target = Environment.GetEnvironmentVariable(FOLDER_VARIABLE)!;
        using FileStream progress = File.OpenWrite(Path.Combine(target, PROGRESS));
        using var store = new Store(target);
        for (int i = 0; i < 10_000; i++)
        {
            store.setInt($"key {i}", i);
            store.save();
            progress.WriteByte(1);
            // Hands the byte to the system, where it outlives the kill; in the stream's buffer it
            // would be lost.
            progress.Flush();
        }
        // Keeps the process from closing the store in an orderly way before the kill comes.
        Thread.Sleep(Timeout.Infinite);
    }

    /// <summary>A kill comes at any moment: what others can read is what it would leave.</summary>
    [Fact]
    public void whatBelongsTogetherIsSavedTogether()
    {
        // The long wait keeps the store from giving up and saving one half while the test is still
        // looking.
        using var store = new Store(folder) { longestWait = Wait.LONGEST };
        store.setInt("coins", 70);
        store.save();
        Action buy = () =>
        {
            store.setInt("coins", 20);
            store.flush();
            // Still within the frame: although flushed, the 20 coins must not be readable before
            // the purchase that belongs to them.
            Assert.All(Enumerable.Range(0, LOOKS), _ => Assert.Equal((70, 0), savedPurchase()));
            store.setInt("bought", 1);
        };
        Application.frame.add(buy);
        Application.advance(0);
        // The event is static and would call `buy` again in later tests.
        Application.frame.remove(buy);
        Wait.until(() => savedPurchase() == (20, 1));

        // the second half comes from another thread
        store.writeWith("bought");
        store.setInt("coins", 10);
        store.flush();
        // `writeWith` holds the coins back until "bought" is set, even outside a frame.
        Assert.Equal((20, 1), savedPurchase());
        store.setInt("bought", 2);
        store.flush();
        Wait.until(() => savedPurchase() == (10, 2));
    }

    /// <summary>
    /// Here "bought" never comes; with the usual `longestWait` the coins must be written alone in
    /// the end.
    /// </summary>
    [Fact]
    public void whatWaitsInVainForItsOtherHalfIsSaved()
    {
        using var store = new Store(folder);
        store.writeWith("bought");
        store.setInt("coins", 5);
        Wait.until(() => savedPurchase() == (5, 0));
    }

    /// <summary>
    /// The first page leads to all others; without a length the file ends there; the last number tells how many of the 2000 values
    /// may be lost.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(17, 1, 0)]
    [InlineData(105, 3000, 0)]
    [InlineData(20_000, 4096, 800)]
    [InlineData(20_480, 1, 400)]
    [InlineData(0, int.MaxValue, 2000)]
    [InlineData(20_480, 0, 1300)]
    public void ofADamagedFileAllIsSavedThatCanBeRead(int damagedFrom, int length, int mayBeLost)
    {
        string file = Path.Combine(folder, "store.db");
        using (var store = new Store(folder))
        {
            for (int i = 0; i < 2000; i++)
            {
                store.setInt($"key {i}", i);
            }
        }
        // Length 0 cuts the file off at `damagedFrom`; otherwise it keeps its full length and a
        // part is overwritten. The minimum below lets int.MaxValue stand for everything up to the
        // end.
        byte[] bytes = File.ReadAllBytes(file)[..(length == 0 ? damagedFrom : ^0)];
        bytes.AsSpan(damagedFrom, Math.Min(length, bytes.Length - damagedFrom)).Fill(0xAB);
        File.WriteAllBytes(file, bytes);

        using (var store = new Store(folder))
        {
            int lost = Enumerable.Range(0, 2000).Count(i => store.getInt($"key {i}", -1) != i);
            Assert.InRange(lost, 0, mayBeLost);
            store.setInt("new", 1);
            // The number of rescued values must match what can be read; "new" doesn't count, as it
            // came later.
            Assert.Equal((true, 2000 - lost), (store.isSaving, store.numRescued));
        }
        Assert.Single(warnings);
        // The damaged file is put aside byte for byte before a new one takes its place.
        Assert.Equal(bytes, File.ReadAllBytes(Directory.GetFiles(folder, "damaged-*store.db").Single()));
        using var again = new Store(folder);
        // Nothing had to be rescued this time, which is null and not 0.
        Assert.Equal((1, null), (again.getInt("new"), again.numRescued));
    }

    [Fact]
    public void whereNothingCanBeSavedTheGameSeesWhatWasSavedAndSaysSoOnce()
    {
        using var first = new Store(folder);
        first.setInt("coins", 70);
        first.save();
        // The first store still holds the folder, so the second one can read but not save, and its
        // 0 coins must not reach the first.
        using (var second = new Store(folder))
        {
            Assert.Equal((70, false, "in_use"), (second.getInt("coins"), second.isSaving, second.savingProblem));
            second.setInt("coins", 0);
        }
        // A folder can't be made below a file, so this store lives in memory only.
        using (var nowhere = new Store(Path.Combine(folder, "store.db", "below a file")))
        {
            nowhere.setInt("coins", 5);
            Assert.Equal(5, nowhere.getInt("coins"));
        }
        // One warning for each of the two stores that can't save.
        Assert.Equal(2, warnings.Count);
        Assert.Equal(70, first.getInt("coins"));
    }

    /// <summary>What stands where the store belongs.</summary>
    [Theory]
    [InlineData("store.db/")]
    [InlineData("store.db/inside/")]
    [InlineData("in-use/")]
    public void aFolderInItsPlaceKeepsNobodyFromPlaying(string obstacle)
    {
        // Puts a folder where the store needs a file; with "inside" it isn't even empty.
        Directory.CreateDirectory(Path.Combine(folder, obstacle));
        using (var store = new Store(folder))
        {
            store.setInt("coins", 5);
            store.save();
            Assert.Equal((5, false, "no_access"), (store.getInt("coins"), store.isSaving, store.savingProblem));
        }
        Assert.Single(warnings);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void onAFullDiskTheGameGoesOn(bool wasThereRoomBefore)
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }
        if (wasThereRoomBefore)
        {
            using var store = new Store(folder);
            store.setInt("coins", 70);
        }
        // no file may become longer than this; the runtime's own would, too
        OwnProcess.run($"trap '' XFSZ; ulimit -f {(wasThereRoomBefore ? 64 : 1)};", nameof(playOnAFullDisk),
            (FOLDER_VARIABLE, folder), ("DOTNET_EnableWriteXorExecute", "0"));
        using var after = new Store(folder);
        // The 71 coins of the other process never reached the disk, so the 70 from before remain,
        // or 0 if there was no store.
        Assert.Equal((wasThereRoomBefore ? 70 : 0, true), (after.getInt("coins"), after.isSaving));
    }

    /// <summary>Runs in a process of its own.</summary>
    [Fact(Explicit = true)]
    public void playOnAFullDisk()
    {
        using var store = new Store(Environment.GetEnvironmentVariable(FOLDER_VARIABLE)!);
        int saved = store.getInt("coins");
        store.setString("long", new string('x', 200_000));
        store.setInt("coins", saved + 1);
        store.save();
        // The second failure must not add a second warning.
        store.save();
        Assert.Equal((saved + 1, false), (store.getInt("coins"), store.isSaving));
        Assert.Single(warnings);
    }

    /// <summary>
    /// Opens a second store on the folder, which sees what is saved and not what the writer still
    /// holds in memory. Opening a store in use gives a warning, so tests that call this can't count
    /// warnings.
    /// </summary>
    private (int coins, int bought) savedPurchase()
    {
        using var reader = new Store(folder);
        return (reader.getInt("coins"), reader.getInt("bought"));
    }

    private static long readLength(FileInfo file)
    {
        // FileInfo remembers the length from its last look. Before the writer has made the file,
        // the length counts as 0.
        file.Refresh();
        return file.Exists ? file.Length : 0;
    }
}
