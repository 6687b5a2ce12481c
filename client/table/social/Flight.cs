using System.Numerics;
using engine;

namespace client;

/// <summary>Lets something fly in an arc.</summary>
public static class Flight
{
    /// <param name="to">A local point.</param>
    public static Tween start(SceneObject thing, Vector3 to, float height, float seconds)
    {
        Vector3 from = thing.localPosition;
        return Tweens.value(0, 1, seconds, share =>
            thing.localPosition = Vector3.Lerp(from, to, share) + new Vector3(0, height * 4 * share * (1 - share), 0), thing);
    }
}
