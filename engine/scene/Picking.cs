/*
 * Turns a screen point into a ray from the camera and walks the scene tree for the closest
 * triangle it meets. One distance limit and one best object are handed by reference through the
 * whole walk, so each hit shortens the reach for what follows. For each touchable mesh the ray is
 * taken into the object's own space, where a cheap test against a sphere comes before the test of
 * the triangles.
 */
using System.Numerics;

namespace engine;

/// <summary>Finds what lies under a point of the screen.</summary>
public static class Picking
{
    private readonly record struct Ray(Vector3 start, Vector3 direction);

    /// <summary>The nearest shown object with an enabled collider along the ray from the camera, or null.</summary>
    public static SceneObject? pick(Camera camera, Vector2 screenPoint, float distance = 2000)
    {
        Vector3 start = camera.owner.position;
        Vector3 through = camera.screenToWorld(new Vector3(screenPoint, 1));
        // A unit direction makes the reached values world distances, comparable with the limit.
        var ray = new Ray(start, Vector3.Normalize(through - start));
        SceneObject? nearest = null;
        foreach (SceneObject root in Scene.roots)
        {
            search(root, ray, ref distance, ref nearest);
        }
        return nearest;
    }

    private static void search(SceneObject at, in Ray ray, ref float distance, ref SceneObject? nearest)
    {
        // Leaves out everything below as well, so a collider needs only its own enabled flag
        // checked later.
        if (!at.activeSelf || at.area != null)
        {
            return;
        }
        foreach (Component component in at.componentSpan)
        {
            // A mesh that isn't built yet can't be hit. At equal distance the object visited later
            // wins.
            if (component is Collider { enabled: true, mesh.built: { } mesh } && hit(mesh, at, ray) is { } reached && reached <= distance)
            {
                (distance, nearest) = (reached, at);
            }
        }
        foreach (SceneObject child in at.childSpan)
        {
            search(child, ray, ref distance, ref nearest);
        }
    }

    /// <summary>How far away the ray meets a side of the mesh that can be seen from its start.</summary>
    private static float? hit(BuiltMesh mesh, SceneObject at, in Ray ray)
    {
        // Fails when a scale is 0, for example: nothing to hit.
        if (!Matrix4x4.Invert(at.worldMatrix, out Matrix4x4 toLocal))
        {
            return null;
        }
        // not made a unit long again, so that distances stay those of the world
        var local = new Ray(Vector3.Transform(ray.start, toLocal), Vector3.TransformNormal(ray.direction, toLocal));
        if (passesBy(mesh, local))
        {
            return null;
        }
        float? nearest = null;
        for (int index = 0; index < mesh.triangles.Length; index += 3)
        {
            Vector3 corner = mesh.corners[mesh.triangles[index]];
            Vector3 one = mesh.corners[mesh.triangles[index + 1]] - corner;
            Vector3 other = mesh.corners[mesh.triangles[index + 2]] - corner;
            // Comparing with null gives false, so the first hit is always taken.
            if (hit(corner, one, other, local) is { } reached && !(reached > nearest))
            {
                nearest = reached;
            }
        }
        return nearest;
    }

    private static bool passesBy(BuiltMesh mesh, in Ray ray)
    {
        // The direction isn't of unit length here: at scale 2 it is 0.5 long, hence the division
        // by its square.
        float along = Vector3.Dot(mesh.middle - ray.start, ray.direction) / ray.direction.LengthSquared();
        return Vector3.Distance(ray.start + ray.direction * along, mesh.middle) > mesh.radius * 1.001f;
    }

    private static float? hit(Vector3 corner, Vector3 one, Vector3 other, in Ray ray)
    {
        Vector3 across = Vector3.Cross(ray.direction, other);
        float facing = Vector3.Dot(one, across);
        // Zero is a ray parallel to the triangle, which would divide by zero below; negative is
        // its back.
        if (facing <= 0)
        {
            return null;
        }
        Vector3 fromCorner = ray.start - corner;
        float alongOne = Vector3.Dot(fromCorner, across) / facing;
        Vector3 turned = Vector3.Cross(fromCorner, one);
        float alongOther = Vector3.Dot(ray.direction, turned) / facing;
        float reached = Vector3.Dot(other, turned) / facing;
        // With corner (0,0,0), one (0,1,0), other (1,0,0) and a ray from (0.25,0.25,-5) along z,
        // facing is 1, both shares are 0.25 and reached is 5. A negative reached lies behind the
        // start.
        return alongOne >= 0 && alongOther >= 0 && alongOne + alongOther <= 1 && reached >= 0 ? reached : null;
    }
}
