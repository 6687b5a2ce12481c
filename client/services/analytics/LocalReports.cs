/*
 * Collects events and exceptions as lines of JSON in a queue and appends them to two files. add
 * puts a line into the queue and has the background executor run write, which empties the queue
 * through take and passes each line to append. The lock collecting guards the queue and is held
 * only briefly, so adding a line needn't wait for the disk; the lock writing lets one thread at a
 * time touch the files and the failing flag.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.RegularExpressions;
using core;

namespace client;

/// <summary>
/// Events and exceptions as files on this machine, one JSON object a line; nothing leaves it. A full file becomes the older
/// one of two, so neither ever takes much room.
/// </summary>
public sealed partial class LocalReports(string folder, BackgroundThreadExecutor backgroundThreadExecutor, Timer timer) : AnalyticsService
{
    public const string EVENTS = "events.jsonl";
    public const string CRASHES = "crashes.jsonl";
    public const string OLDER = ".older";

    private const int LARGEST_FILE = 512 * 1024;
    private const int LONGEST_TEXT = 8 * 1024;

    private static readonly Logger logger = new("LocalReports");
    private static readonly JsonSerializerOptions READABLE = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly string HOME = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    private readonly Lock writing = new();
    private readonly Lock collecting = new();
    private readonly Queue<(string file, string line)> waiting = [];
    private bool failing;

    /// <summary>An empty folder name stands for a program that keeps nothing.</summary>
    public void checkDependencies(Action<string> answer)
    {
        if (folder.Length == 0)
        {
            answer("no folder for reports");
            return;
        }
        // The program is about to end, so the crashing thread writes the line itself instead of
        // leaving it to the background. Lines that were still waiting are written before it.
        AppDomain.CurrentDomain.UnhandledException += (_, crash) =>
        {
            add(CRASHES, describe((Exception)crash.ExceptionObject));
            write();
        };
        answer(AnalyticsService.AVAILABLE);
    }

    public void logEvent(string name, IReadOnlyList<(string name, object value)> parameters)
    {
        var content = new OrderedDictionary<string, object> { ["event"] = name };
        foreach ((string parameter, object value) in parameters)
        {
            content[parameter] = value;
        }
        add(EVENTS, content);
    }

    public void logException(Exception exception) => add(CRASHES, describe(exception));

    /// <summary>A private id becomes the public one, and the player's folder a "~".</summary>
    public static string withoutSecrets(string text)
    {
        text = privateId().Replace(text, "$1");
        // Replace throws on an empty string, and a home folder of "/" would turn each slash into
        // "~".
        return HOME.Length > 1 ? text.Replace(HOME, "~") : text;
    }

    private OrderedDictionary<string, object> describe(Exception exception)
    {
        // Ids are replaced before the text is cut, because one cut in half at the limit would no
        // longer match the pattern.
        string text = withoutSecrets(exception.ToString());
        return new() { ["exception"] = text[..Math.Min(text.Length, LONGEST_TEXT)] };
    }

    private void add(string file, OrderedDictionary<string, object> content)
    {
        // Insert throws when the key exists, so no event parameter may be called "time".
        content.Insert(0, "time", DateTimeOffset.FromUnixTimeMilliseconds(timer.millis()).ToString("O"));
        string line = JsonSerializer.Serialize(content, READABLE);
        bool isFirst;
        lock (collecting)
        {
            // Only a line that finds the queue empty starts a write; later ones are picked up by
            // that same write, which goes on until take finds nothing.
            isFirst = waiting.Count == 0;
            waiting.Enqueue((file, line));
        }
        if (isFirst)
        {
            backgroundThreadExecutor.execute(write);
        }
    }

    private void write()
    {
        lock (writing)
        {
            while (take() is { } next)
            {
                try
                {
                    append(Path.Combine(folder, next.file), next.line);
                    failing = false;
                }
                catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
                {
                    // Logged once for a row of failures, which ends with the next line that can be
                    // written. The failed line has already left the queue and isn't tried again.
                    if (!failing)
                    {
                        logger.i($"reports can't be written: {exception.Message}");
                    }
                    failing = true;
                }
            }
        }
    }

    private (string file, string line)? take()
    {
        lock (collecting)
        {
            return waiting.TryDequeue(out (string, string) next) ? next : null;
        }
    }

    private void append(string path, string line)
    {
        Directory.CreateDirectory(folder);
        // Checked before the new line is added, so a file may pass 524,288 bytes by its last line.
        if (new FileInfo(path) is { Exists: true, Length: > LARGEST_FILE })
        {
            File.Move(path, path + OLDER, overwrite: true);
        }
        File.AppendAllText(path, line + "\n");
    }

    [GeneratedRegex("([0-9a-f]{8})(-[0-9a-f]{4}){3}-[0-9a-f]{12}", RegexOptions.IgnoreCase)]
    private static partial Regex privateId();
}
