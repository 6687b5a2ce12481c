/*
 * Measures one tick of Tweens.advance under a steady load. The setup gives 2000 cards under one
 * parent a tween each, and the cleanup clears the scene.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using engine;

public class TweensBenchmark : Reference
{
    private const int RUNNING = 2000;
    private const float TICK_SECONDS = 0.02f;

    [GlobalSetup]
    public void start()
    {
        var parent = new SceneObject("table");
        for (int i = 0; i < RUNNING; i++)
        {
            // With int.MaxValue repeats the tweens outlast the many measured calls.
            Tweens.moveLocal(new SceneObject("card", parent), Vector3.One, 1).pingPong(int.MaxValue);
        }
    }

    [GlobalCleanup]
    public void end() => Scene.clear();

    [Benchmark]
    [Budget(milliseconds: 0.3, bytes: 0)]
    public void advanceTweens() => Tweens.advance(TICK_SECONDS);
}
