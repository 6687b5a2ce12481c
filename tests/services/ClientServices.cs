using client;
using core;
using Microsoft.Extensions.DependencyInjection;

namespace tests;

/// <summary>The client's services as the program connects them, without its menus, its workers and a running server.</summary>
public sealed class ClientServices : IDisposable
{
    private readonly ServiceProvider services;
    private readonly string folder = Directory.CreateTempSubdirectory("services-test-").FullName;

    /// <param name="settings">The storage address is the test's own folder in any case.</param>
    public ClientServices(MemoryStore? store = null, BuildSettings? settings = null, Action<IServiceCollection>? replace = null)
    {
        this.store = store ?? new MemoryStore();
        time = new ManualTime();
        services = ClientComponent.build(Editions.CRAZY_EIGHTS, this.store, new app.ResourceTexts(), time, collection =>
        {
            collection.AddSingleton((settings ?? new BuildSettings()) with { storageAddress = folder });
            // the other tests may keep all shared threads busy for longer than the program would wait
            collection.AddSingleton(new RemoteFiles { longestWait = Wait.LONGEST });
            replace?.Invoke(collection);
        });
        MessageTypesInitializer.registerMessages(get<SerializersPool>());
    }

    public MemoryStore store { get; }
    public ManualTime time { get; }

    public T get<T>() where T : notnull => services.GetRequiredService<T>();

    /// <summary>What the client has asked of itself since the last look.</summary>
    public List<Message> posted()
    {
        List<Message> messages = [];
        while (get<InQueue>().take() is { } next)
        {
            messages.Add(next.msg);
        }
        return messages;
    }

    public void publish(string file, string content)
    {
        string path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, content);
    }

    /// <summary>Lets the background work end and its results come to the main thread.</summary>
    public void settle(Func<bool> condition)
    {
        get<BackgroundThreadExecutor>().start();
        Wait.until(() =>
        {
            get<MainThreadExecutor>().update();
            return condition();
        });
    }

    public void Dispose()
    {
        get<BackgroundThreadExecutor>().stop();
        Directory.Delete(folder, true);
    }
}
