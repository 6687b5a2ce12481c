using System.Numerics;
using engine;

namespace client;

/// <summary>A road in the world, beside everything else, with as many stands as it has levels.</summary>
public class Road
{
    private const int MOST_STANDS = 150;

    public Road(string prefab, Vector3 place)
    {
        scene = Resources.blueprint(prefab);
        scene.position += place;
        numStands = Enumerable.Range(0, MOST_STANDS).TakeWhile(number => scene.find("point" + number) != null).Count();
        // those of the road before
        Resources.releaseUnused();
    }

    public SceneObject scene { get; }
    public int numStands { get; }

    /// <summary>Nothing of it is still being made, and the player sees it.</summary>
    public bool isShown => SceneView.prepare(scene) && SceneView.isWhole;

    /// <summary>No others, and no chests yet.</summary>
    public void showStands(int first, int count)
    {
        for (int number = 0; number < numStands; number++)
        {
            EngineUtil.findObject(scene, "point" + number).setActive(number >= first && number < first + count);
            scene.find("chest" + number)?.setActive(false);
        }
    }

    public RoadStand stand(int number) => new(EngineUtil.findObject(scene, "point" + number));

    public void turnOnLight(Color sky)
    {
        EngineUtil.findObject(scene, "light").setActive(true);
        Camera.main!.clearColor = sky;
    }

    public void turnOffLight() => EngineUtil.findObject(scene, "light").setActive(false);

    public void destroy() => scene.destroy();
}
