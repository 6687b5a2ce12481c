/*
 * Measures how long the mixer takes to fill one block while ten looping voices play. The voices
 * are added once in the setup and stay for all calls.
 */
using BenchmarkDotNet.Attributes;
using engine;

public class MixerBenchmark : Reference
{
    private const int BLOCK_FRAMES = 441;

    private readonly Mixer mixer = new();
    /// <summary>
    /// Two values for each frame, 882 in all, reused so that the benchmark itself allocates
    /// nothing.
    /// </summary>
    private readonly float[] block = new float[2 * BLOCK_FRAMES];

    [GlobalSetup]
    public void start()
    {
        short[] samples = new short[2 * Mixer.FRAMES_PER_SECOND];
        for (int i = 0; i < 10; i++)
        {
            var source = new SceneObject("source").add(new SoundSource());
            // All voices read the same array of silence; looping keeps them from running out.
            mixer.startLoop(new Voice(source, new SoundClip($"{i}"), samples) { loops = true });
        }
    }

    [GlobalCleanup]
    public void end() => Scene.clear();

    /// <summary>Ten milliseconds of two pieces of music and eight effects.</summary>
    [Benchmark]
    [Budget(milliseconds: 0.2, bytes: 0)]
    public void mixTenSounds() => mixer.fill(block);
}
