/*
 * Tests how events and exceptions are held back until the analytics service is ready, and how
 * LocalReports writes them to files. The first test uses ForcedAnalytics, which becomes available
 * when the test calls its stored answer. The others write to a temporary folder through a
 * background executor, so they poll the files with lines until the expected text is there.
 */
using System.Text.Json;
using client;
using Microsoft.Extensions.DependencyInjection;
using Xunit;

namespace tests;

public sealed class AnalyticsTests : IDisposable
{
    private const string PRIVATE_ID = "c7da30ea-7d0f-4436-b30b-0bf6d077c3c1";

    private readonly string folder = Directory.CreateTempSubdirectory("reports-test-").FullName;
    private readonly BackgroundThreadExecutor executor = new();
    private readonly ManualTime time = new();

    public void Dispose()
    {
        // The executor's jobs write into the folder, so it is stopped before the folder is
        // deleted.
        executor.stop();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void whatHappensBeforeTheServiceIsReadyArrivesLaterInItsOrder()
    {
        var service = new ForcedAnalytics();
        using var client = new ClientServices(replace: services => services.AddSingleton<AnalyticsService>(service));
        var backend = client.get<AnalyticsBackend>();
        var analytics = client.get<Analytics>();
        backend.initialize();

        // With the two events below, 1202 are waiting. The queue keeps the newest 1000, so the
        // first 202 of these are lost.
        for (int i = 0; i < 1200; i++)
        {
            analytics.logGenericEvent("too_old");
        }
        analytics.logCoinsEarned("present_box", 25, null);
        // Raises the balance between two events. They must report 250 and 260 coins, which shows
        // that the balance is read when an event is logged and not when it is sent.
        client.get<CoinManager>().grant(10);
        analytics.logEmoji(6, null);
        for (int i = 0; i < 1200; i++)
        {
            backend.reportException(new InvalidOperationException($"{i}"));
        }
        // The service has not answered yet, so this check must not deliver anything.
        backend.check();
        Assert.Empty(service.events);

        service.answer!(AnalyticsService.AVAILABLE);
        backend.check();
        analytics.logGenericEvent("notification", ("name", "strike"), ("coins", "none"));

        // The 1000 kept events plus the notification, which arrives without another check because
        // the service is ready by then.
        Assert.Equal(1001, service.events.Count);
        // 998 old events come first, which leaves the three that matter at 0, 1 and 2.
        service.events.RemoveRange(0, 998);
        Assert.Equal(["coins_earned", "emoji", "notification"], service.events.Select(each => each.name));
        Dictionary<string, object> earned = service.events[0].parameters;
        Assert.Equal(("25", 25L, "", "", "250"), (earned["amount"], earned["value"], earned["type"], earned["kind"], earned["coins"]));
        Assert.Equal(("", "260"), (service.events[1].parameters["name"], service.events[1].parameters["coins"]));
        // A "coins" value given by the caller is not replaced by the balance.
        Assert.Equal("none", service.events[2].parameters["coins"]);
        // Of the exceptions 0 to 1199 the newest 1000 remain, so the first one delivered is "200".
        Assert.Equal((1000, "200"), (service.exceptions.Count, service.exceptions[0].Message));

        // The limit also counts exceptions already delivered: after 1000 of them another one is
        // not passed on.
        backend.reportException(new InvalidOperationException("again"));
        backend.check();
        Assert.Equal(1000, service.exceptions.Count);
    }

    [Fact]
    public void everyLineIsAnObjectWithoutSecrets()
    {
        LocalReports reports = open();
        // The quotes and the line break must be escaped, or the event would not stay one line that
        // parses as JSON.
        reports.logEvent("emoji", [("name", "\"like\"\n"), ("value", 3L)]);
        reports.logException(new FormatException($"21[{PRIVATE_ID}] in {Environment.GetFolderPath(Environment.SpecialFolder.UserProfile)}/x"));
        Wait.until(() => lines(LocalReports.CRASHES).Length > 0 && lines(LocalReports.EVENTS).Length > 0);

        JsonElement happened = JsonDocument.Parse(Assert.Single(lines(LocalReports.EVENTS))).RootElement;
        Assert.Equal(("emoji", "\"like\"\n", 3),
            (happened.GetProperty("event").GetString(), happened.GetProperty("name").GetString(), happened.GetProperty("value").GetInt32()));
        JsonElement crash = JsonDocument.Parse(Assert.Single(lines(LocalReports.CRASHES))).RootElement;
        // Just the first eight characters of the identifier remain, and the user's home folder is
        // shortened to a tilde.
        Assert.Contains("21[c7da30ea] in ~/x", crash.GetProperty("exception").GetString());
    }

    [Fact]
    public void theFilesNeverGrowWithoutEnd()
    {
        LocalReports reports = open();
        // 30 events of 100,000 characters make 3 million, over twice the allowed total, so older
        // ones have to go.
        string text = new('x', 100_000);
        for (int i = 0; i < 30; i++)
        {
            reports.logEvent($"{i}", [("text", text)]);
        }
        // The last event must be in the file before the sizes are added up, or the sum could be
        // taken too early.
        Wait.until(() => lines(LocalReports.EVENTS).Any(line => line.Contains("\"event\":\"29\"")));
        Assert.True(new DirectoryInfo(folder).EnumerateFiles().Sum(file => file.Length) < 1_400_000);
    }

    private LocalReports open()
    {
        executor.start();
        var reports = new LocalReports(folder, executor, time);
        string? status = null;
        // The answer has to come during the call, since status is compared right after it.
        reports.checkDependencies(answer => status = answer);
        Assert.Equal(AnalyticsService.AVAILABLE, status);
        return reports;
    }

    private string[] lines(string file)
    {
        try
        {
            return File.ReadAllLines(Path.Combine(folder, file));
        }
        catch (IOException)
        {
            return []; // not there yet, or being replaced
        }
    }

    private sealed class ForcedAnalytics : AnalyticsService
    {
        /// <summary>
        /// Null until the backend has asked, so initialize must run before a test calls it.
        /// </summary>
        public Action<string>? answer { get; private set; }
        public List<(string name, Dictionary<string, object> parameters)> events { get; } = [];
        public List<Exception> exceptions { get; } = [];

        public void checkDependencies(Action<string> answer) => this.answer = answer;
        /// <summary>
        /// ToDictionary throws on a repeated name, so an event carrying the same parameter twice
        /// would not pass unnoticed.
        /// </summary>
        public void logEvent(string name, IReadOnlyList<(string name, object value)> parameters) =>
            events.Add((name, parameters.ToDictionary(each => each.name, each => each.value)));
        public void logException(Exception exception) => exceptions.Add(exception);
    }
}
