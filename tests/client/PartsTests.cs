/*
 * Checks with bare service collections that a part registered once is found as the same object
 * under its own type and its watcher interface, and as a listener under its key.
 */
using client;
using Microsoft.Extensions.DependencyInjection;
using Xunit;

namespace tests;

public class PartsTests
{
    [Fact]
    public void aPartIsHeardWhereverItsInterfacesSaySo()
    {
        ServiceProvider client = new ServiceCollection().part<TickingWatcher>("watcher").BuildServiceProvider();
        TickingWatcher part = client.GetRequiredService<TickingWatcher>();
        Assert.Same(part, client.GetRequiredService<TableWatcher>());
        Assert.Equal(new Listener("watcher", part), client.GetRequiredService<Listener>());
    }

    /// <summary>
    /// Registering a listening part without a key must throw and name the type.
    /// </summary>
    [Fact]
    public void nobodyForgetsToSayUnderWhichKeyAPartIsCalled() =>
        Assert.Contains(nameof(TickingWatcher), Assert.Throws<InvalidOperationException>(() => new ServiceCollection().part<TickingWatcher>()).Message);

    private class TickingWatcher : TableWatcher, FixedTickListener
    {
        public void fixedTick() { }
    }
}
