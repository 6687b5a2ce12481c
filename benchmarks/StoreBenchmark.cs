/*
 * Measures saving one number in a Store on a new temporary folder, once with save and once with
 * flush. The store stays open for all calls and is disposed before its folder is deleted.
 */
using BenchmarkDotNet.Attributes;
using engine;

public class StoreBenchmark : Reference
{
    private readonly string folder = Directory.CreateTempSubdirectory("store-benchmark-").FullName;
    private Store store = null!;
    private int value;

    [GlobalSetup]
    public void open() => store = new Store(folder);

    [GlobalCleanup]
    public void close()
    {
        store.Dispose();
        Directory.Delete(folder, true);
    }

    /// <summary>Comes back when the disk has it.</summary>
    [Benchmark]
    [Budget(milliseconds: 1)]
    public void writeDurably()
    {
        // The number grows with each call, so there is a changed value to save.
        store.setInt("coins", value++);
        store.save();
    }

    /// <summary>What a frame pays for saving.</summary>
    [Benchmark]
    [Budget(milliseconds: 0.02)]
    public void setAndFlush()
    {
        store.setInt("coins", value++);
        store.flush();
    }
}
