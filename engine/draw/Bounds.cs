using System.Numerics;

namespace engine;

/// <summary>How much room an object takes with all that is shown below it.</summary>
public static class Bounds
{
    /// <summary>A ball around all shapes that are ready; without any, a tiny one at the object.</summary>
    public static (Vector3 middle, float radius) of(SceneObject thing)
    {
        var low = new Vector3(float.PositiveInfinity);
        var high = new Vector3(float.NegativeInfinity);
        include(thing, ref low, ref high);
        return low.X > high.X ? (thing.position, 1) : ((low + high) / 2, Vector3.Distance(low, high) / 2);
    }

    private static void include(SceneObject thing, ref Vector3 low, ref Vector3 high)
    {
        if (!thing.activeSelf)
        {
            return;
        }
        foreach (Component component in thing.componentSpan)
        {
            if (component is MeshRenderer { enabled: true, mesh.built: { } mesh })
            {
                for (int corner = 0; corner < 8; corner++)
                {
                    Vector3 place = thing.toWorld(new Vector3(
                        (corner & 1) == 0 ? mesh.low.X : mesh.high.X,
                        (corner & 2) == 0 ? mesh.low.Y : mesh.high.Y,
                        (corner & 4) == 0 ? mesh.low.Z : mesh.high.Z));
                    (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
                }
            }
        }
        foreach (SceneObject child in thing.childSpan)
        {
            include(child, ref low, ref high);
        }
    }
}
