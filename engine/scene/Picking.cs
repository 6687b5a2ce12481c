using System.Numerics;

namespace engine;

/// <summary>Finds what lies under a point of the screen.</summary>
public static class Picking
{
    /// <summary>The nearest shown object with an enabled collider along the ray from the camera, or null.</summary>
    public static SceneObject? pick(Camera camera, Vector2 screenPoint, float distance = 2000) =>
        throw new NotImplementedException();
}
