/*
 * Measures one tick of the client's services while nothing happens. The setup builds the stage,
 * the store and the services, registers the message types and initializes the menus before the
 * other services. The benchmark then calls the two ticking services directly, without advancing
 * the application.
 */
using BenchmarkDotNet.Attributes;
using client;
using core;
using engine;
using Microsoft.Extensions.DependencyInjection;

public class ServicesBenchmark : Reference
{
    /// <summary>
    /// Each instance gets a new folder, so saved values of earlier runs can't influence the result.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("services-benchmark-").FullName;
    private app.SavedValues store = null!;
    private UpdateScript updateScript = null!;
    private AnalyticsBackend analyticsBackend = null!;

    [GlobalSetup]
    public void start()
    {
        Stage.build();
        store = new app.SavedValues(folder);
        ServiceProvider services = ClientComponent.build(tests.Editions.CRAZY_EIGHTS, store, new app.ResourceTexts());
        MessageTypesInitializer.registerMessages(services.GetRequiredService<SerializersPool>());
        services.GetRequiredService<MenuManager>().initialize();
        services.GetRequiredService<ServicesInitializer>().initialize();
        (updateScript, analyticsBackend) = (services.GetRequiredService<UpdateScript>(), services.GetRequiredService<AnalyticsBackend>());
    }

    [GlobalCleanup]
    public void stop()
    {
        // The store works in the folder, so it is disposed before the folder is deleted.
        store.Dispose();
        Scene.clear();
        Directory.Delete(folder, true);
    }

    /// <summary>All services together while nothing happens.</summary>
    [Benchmark]
    [Budget(milliseconds: 0.1)]
    public void idleTick()
    {
        updateScript.fixedTick();
        analyticsBackend.check();
    }
}
