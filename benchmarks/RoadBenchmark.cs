using app;
using BenchmarkDotNet.Attributes;
using client;

/// <summary>Needs a screen. Thirty frames a second also without a graphics card.</summary>
public class RoadBenchmark : Reference
{
    /// <summary>As a finger does that crosses the window in a second.</summary>
    private const float STEP = 30;

    private QuestController road = null!;
    private QuestCameraController camera = null!;
    private float step = STEP;

    [GlobalSetup(Target = nameof(drag))]
    public void open()
    {
        TableFrames.open(() => ShownRoad.show("road_racing_city_6_1", tests.Editions.CRAZY_EIGHTS, new tests.MemoryStore()));
        (road, camera) = (ShownClient.get<QuestController>(), ShownClient.get<QuestCameraController>());
        // the first time, every part of the road must reach the graphics card
        do
        {
            drag();
        }
        while (camera.currentDistance < camera.maxDistance);
    }

    /// <summary>A whole frame of the road with the most things, there and back over its 20 levels.</summary>
    [Benchmark]
    [Budget(milliseconds: 33)]
    public void drag()
    {
        step = camera.currentDistance <= 0 ? STEP : camera.currentDistance >= camera.maxDistance ? -STEP : step;
        road.addCameraDistance(step);
        TableFrames.showFrame();
    }
}
