using System.Diagnostics;
using client;
using core;
using engine;
using Microsoft.Extensions.DependencyInjection;

namespace app;

/// <summary>
/// The real client without a server, for people who draw and measure it: what a server would tell, it is told here.
/// </summary>
public static class ShownClient
{
    private const double LONGEST_SECONDS = 100;

    /// <summary>In the time that is shown.</summary>
    private const double LONGEST_FRAME_SECONDS = 0.2;

    /// <summary>Steps may be planned for so long after the last movement.</summary>
    private const double STILL_SECONDS = 1.2;

    private static ServiceProvider? services;

    /// <summary>How many times as fast a state is brought up. Who draws nothing can be quicker.</summary>
    public static double settlingSpeed { get; set; } = 10;

    public static IServiceProvider parts => services!;

    public static T get<T>() where T : notnull => services!.GetRequiredService<T>();
    public static IEnumerable<T> getAll<T>() => services!.GetServices<T>();

    public static void start(GameConfigs games, KeyValueStore store)
    {
        Stage.build();
        services = ClientComponent.build(games, store, new ResourceTexts(), new ShownTime(), addPatientConnection);
        get<ServerComponent>().questManager().initialize(games.mainGame);
        // the first place is that of the server inside the program, who tells nothing here
        get<ConnectionPool>().newConnection(LocalCommChannel.pair().Item1);
        var client = get<Client>();
        client.start();
        Application.fixedTick.add(client.fixedTick);
        Application.quitting.add(client.pause);
        // what an edition offers is told by its published configuration, which is read beside everything else
        settle(() => get<SettingsStorage>().lastDownloadedConfig.Length > 0);
    }

    /// <summary>Nothing of a road or a table stays behind the next menu.</summary>
    public static void goHome()
    {
        get<MenuManager>().activate("intro");
        settle(longest: 0.1);
    }

    public static void tell(Message message) => get<ClientGames>().process(message, 0);

    /// <summary>Until what was told is shown and nothing moves any more.</summary>
    public static void settle(Func<bool>? isThere = null, double longest = LONGEST_SECONDS)
    {
        double speed = Application.speed;
        Application.speed = Speed.factor = settlingSpeed;
        double begin = Application.seconds;
        long last = Stopwatch.GetTimestamp();
        for (double movedAt = begin; Application.seconds < Math.Min(begin + longest, movedAt + STILL_SECONDS);)
        {
            Thread.Sleep(1);
            double passed = Stopwatch.GetElapsedTime(last).TotalSeconds;
            last = Stopwatch.GetTimestamp();
            // after a slow frame nothing may seem to have stood still
            Application.advance(Math.Min(passed, LONGEST_FRAME_SECONDS / settlingSpeed));
            bool isStill = isThere?.Invoke() != false && Tweens.count == 0 && !get<ClientGames>().isBehind;
            movedAt = isStill ? movedAt : Application.seconds;
        }
        Application.speed = Speed.factor = speed;
    }

    /// <summary>No time passes for the connection to a server elsewhere: nobody gives up one that never says a word.</summary>
    private static void addPatientConnection(IServiceCollection services)
    {
        var time = new StandingTime();
        services.AddSingleton(client => ActivatorUtilities.CreateInstance<ConnectionPool>(client, time));
        services.AddSingleton(client => ActivatorUtilities.CreateInstance<OnlineConnectionTracker>(client, time));
        services.AddSingleton(client => ActivatorUtilities.CreateInstance<OnlineConnectionManager>(client, time));
    }

    private class StandingTime : core.Timer
    {
        public override long millis() => 0;
        public override long steadyMillis() => 0;
        public override long localMills() => 0;
    }

    /// <summary>Passes with the frames, so that messages and boosters don't age when their speed changes.</summary>
    private class ShownTime : core.Timer
    {
        private readonly long begin = new core.Timer().millis();
        private readonly long localBegin = new core.Timer().localMills();

        public override long millis() => begin + (long)(Application.seconds * 1000);
        public override long steadyMillis() => millis();
        public override long localMills() => localBegin + (long)(Application.seconds * 1000);
    }
}
