/*
 * Runs the built program as a separate process and judges it by exit code, output, pictures and
 * stored values. Most tests go through run, which waits for the end and collects both streams;
 * begin hands out a running process for tests that read along or stop it themselves. Each test has
 * its own data folder, so no stored value passes from one to another.
 */
using System.Diagnostics;
using app;
using core;
using SkiaSharp;
using Xunit;

namespace tests;

/// <summary>Starts the program itself, as a player does. Needs a screen; a virtual one will do.</summary>
public sealed class ProgramTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("program-test-").FullName;

    /// <summary>
    /// Runs after each test, when the processes that used the folder should have ended.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData("settings_menu", 640, 360)]
    [InlineData("table_8_30", 360, 640)]
    [InlineData("menu/missions/icons/collect_points", 360, 360)]
    public void drawsAPictureThatShowsSomething(string name, int width, int height)
    {
        string file = Path.Combine(folder, "picture.png");
        (int code, string errors) = run("--show", name, "--size", $"{width}x{height}", "--picture", file);
        Assert.True(code == 0, errors);
        using SKBitmap picture = SKBitmap.Decode(file);
        Assert.Equal((width, height), (picture.Width, picture.Height));
        // An empty picture would have one colour; 100 different ones show that something was
        // drawn.
        Assert.InRange(picture.Pixels.Distinct().Count(), 100, int.MaxValue);
    }

    [Fact]
    public void anUnknownMenuIsAnsweredWithTheNamesThereAre()
    {
        (int code, string answer) = run("--headless", "--show", "score_men");
        // The mistyped name must end the program with 2, and the answer must offer the near one.
        Assert.Equal(2, code);
        Assert.Contains("score_menu", answer);
    }

    [Fact]
    public void aLogThatCannotBeWrittenStopsNothing()
    {
        // /dev/full fails each write as if the disk were full. With exec the program takes the
        // place of bash, so the exit code is its own; 2 is the usual answer to the unknown menu,
        // which shows that the failed writes changed nothing.
        if (OperatingSystem.IsLinux())
        {
            using Process program = Process.Start("bash", ["-c", "exec \"$0\" \"$@\" >/dev/full 2>/dev/null",
                Path.Combine(AppContext.BaseDirectory, "app"), "--data", folder, "--headless", "--show", "score_men"]);
            program.WaitForExit();
            Assert.Equal(2, program.ExitCode);
        }
    }

    [Fact]
    public void helpIsNoMistake()
    {
        using Process program = begin("--help");
        // Read to its end before waiting, since a program blocked on a full pipe would never exit.
        string help = program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        Assert.Equal(0, program.ExitCode);
        Assert.Contains("spades", help);
        Assert.Contains("--picture FILE", help);
    }

    [Fact]
    public void withoutAScreenItSaysSoInOneLine()
    {
        // Both variables are emptied for the child only, so this works on a machine with a screen
        // too.
        if (OperatingSystem.IsLinux())
        {
            (int code, string errors) = run(start => (start.Environment["DISPLAY"], start.Environment["WAYLAND_DISPLAY"]) = ("", ""));
            Assert.Equal(1, code);
            // As the code isn't 0, run appends the normal output, so this also demands that
            // nothing was printed there.
            Assert.Equal("There is no screen to play on: neither DISPLAY nor WAYLAND_DISPLAY is set.", errors.Trim());
        }
    }

    [Fact]
    public void withoutTheGraphicsItNeedsItSaysSoInOneLine()
    {
        if (OperatingSystem.IsLinux())
        {
            (int code, string errors) = run(start => start.Environment["MESA_GL_VERSION_OVERRIDE"] = "2.1");
            Assert.Equal(1, code);
            // Single fails on a second line, such as a stack trace.
            Assert.StartsWith("The window can't be opened: the graphics driver", Assert.Single(errors.Trim().Split('\n')));
        }
    }

    [Fact]
    public void startsFiveTimesInARowAndKeepsWhatIsStored()
    {
        if (OperatingSystem.IsWindows())
        {
            // there a program without a window can't be asked to end
            return;
        }
        // Closed before the first start, so that the program finds the value on disk.
        using (var store = new SavedValues(folder))
        {
            store.setInt("coins_count_key", 77);
        }
        for (int start = 0; start < 5; start++)
        {
            // A clean end means code 0 and not a word on the error stream.
            Assert.Equal((0, ""), startAndStop());
            // Opened anew in each round and closed at its end, before the next start uses the same
            // folder.
            using var store = new SavedValues(folder);
            Assert.Equal(77, store.getInt("coins_count_key"));
            Assert.Contains("CRAZY_EIGHTS", store.getString(GamesPersister.STORAGE_KEY));
            Assert.Contains("CRAZY_2VS2", store.getString(GamesPersister.STORAGE_KEY));
        }
    }

    /// <summary>Ends the program as soon as it has joined its tables.</summary>
    private (int code, string errors) startAndStop()
    {
        using Process program = begin("--headless", "--speed", "20");
        // Read in the background, so that a full error pipe can't stop the program while its
        // output is followed.
        Task<string> errors = program.StandardError.ReadToEndAsync();
        // Counts lines with "Joined" until there are two. A null line means that the output has
        // ended too early, and the errors then tell why.
        for (int joined = 0; joined < 2;)
        {
            string line = program.StandardOutput.ReadLine() ?? throw new InvalidOperationException("it ended by itself: " + errors.Result);
            joined += line.Contains("Joined") ? 1 : 0;
        }
        // TERM asks the program to end, which leaves it the chance to store its values; a kill
        // would not.
        Process.Start("kill", ["-TERM", $"{program.Id}"]).WaitForExit();
        // Takes what is still printed while it ends, so that it can't hang on a full pipe.
        program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        return (program.ExitCode, errors.Result);
    }

    private Process begin(params string[] arguments) => Process.Start(
        new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "app"), ["--data", folder, .. arguments])
        {
            RedirectStandardError = true, RedirectStandardOutput = true,
        })!;

    /// <summary>
    /// Adds the arguments after --data and its folder, one by one, so that none needs quoting.
    /// </summary>
    private (int code, string errors) run(params string[] arguments) => run(start =>
    {
        foreach (string argument in arguments)
        {
            start.ArgumentList.Add(argument);
        }
    });

    private (int code, string errors) run(Action<ProcessStartInfo> prepare)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "app"), ["--data", folder])
        {
            // there a minus is no hyphen, which must not matter
            RedirectStandardError = true, RedirectStandardOutput = true, Environment = { ["LC_ALL"] = "sv_SE.UTF-8" },
        };
        prepare(start);
        using Process program = Process.Start(start)!;
        // Both streams are read at once and before the wait, or a long text in either could block
        // the program.
        Task<string> output = program.StandardOutput.ReadToEndAsync();
        Task<string> errors = program.StandardError.ReadToEndAsync();
        // A program that hangs is killed, so that the test run goes on.
        if (!program.WaitForExit(Wait.LONGEST))
        {
            program.Kill();
        }
        // On failure the normal output is added, for the tests to search and to show.
        return (program.ExitCode, errors.Result + (program.ExitCode == 0 ? "" : output.Result));
    }
}
