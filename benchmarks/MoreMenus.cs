using System.Diagnostics;
using app;
using client;
using core;
using engine;
using Microsoft.Extensions.DependencyInjection;

/// <summary>
/// Starts the client as the program does, for the first time in this process, and then builds all its menus once more.
/// Budget: twice as many menus make the start at most 5 % longer, the splash's own time not counted.
/// </summary>
public static class MoreMenus
{
    private const double MOST_SHARE = 0.05;

    public static bool measure()
    {
        long begin = Stopwatch.GetTimestamp();
        Resources.source = Games.artOf("crazy_eights");
        Stage.build();
        ServiceProvider services = ClientComponent.build(tests.Editions.CRAZY_EIGHTS, new tests.MemoryStore(), new ResourceTexts());
        services.GetRequiredService<ServerComponent>().server().start();
        services.GetRequiredService<Client>().start();
        double start = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;

        Menu[] menus = [.. services.GetServices<Menu>()];
        Scene.findRoot("menu")!.name = "first_menus";
        begin = Stopwatch.GetTimestamp();
        MenuMarkup.load("menu");
        foreach (Menu menu in menus)
        {
            var copy = (Menu)ActivatorUtilities.CreateInstance(services, menu.GetType());
            copy.initialize();
            copy.setActive(false);
            copy.localize();
        }
        double more = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        Console.WriteLine($"the start takes {start:0} ms; {menus.Length} more menus add {more:0} ms, {more / start:P1}");
        return more <= start * MOST_SHARE;
    }
}
