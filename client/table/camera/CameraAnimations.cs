using System.Numerics;
using engine;

namespace client;

/// <summary>Leads the camera to a table, quickly from afar and gently at the end.</summary>
public class CameraAnimations(MainCamera mainCamera) : UpdateListener
{
    private const float FAR = 100;
    private const float ARRIVED = 0.5f;
    private const float STEPS_PER_SECOND = Application.FRAMES_PER_SECOND;

    private (float angle, float playerAngle, float distance, Vector3 lookAt) target;
    private bool active;
    private float unspent;

    /// <summary>To the view from a seat; more seats are seen from farther away.</summary>
    public void setTarget(float angle, float ratio, float playerAngle, int numPlayers, Vector3 lookAt)
    {
        setTarget(angle, playerAngle, (ratio > 1 ? 150 : 95) / ratio + Math.Max(numPlayers - 4, 0) * 5, lookAt);
    }

    public void setTarget(float angle, float playerAngle, float distance, Vector3 lookAt)
    {
        target = (angle, playerAngle, distance, lookAt);
        mainCamera.setLimits(angle - 10, angle + 10, distance - 15, distance + 10);
        active = true;
        if (Vector3.Distance(mainCamera.lookAt, lookAt) > FAR)
        {
            // the way from the menus, a road or another table leads through trees and over the open sea
            mainCamera.set(angle, playerAngle, distance - 15, lookAt);
        }
    }

    /// <summary>Leaves the camera where it is.</summary>
    public void deactivate() => active = false;

    public void update()
    {
        // the same pace whatever the frame rate
        for (unspent += Application.frameSeconds * STEPS_PER_SECOND; active && unspent >= 1; unspent--)
        {
            step();
        }
        unspent = Math.Min(unspent, 1);
    }

    public static float diff(float actual, float target)
    {
        float distance = Math.Abs(actual - target);
        return distance < ARRIVED ? target : actual + (target - actual) / (distance > FAR ? 1.2f : 10);
    }

    public static Vector3 diff(Vector3 actual, Vector3 target) =>
        new(diff(actual.X, target.X), diff(actual.Y, target.Y), diff(actual.Z, target.Z));

    public static Vector2 diff(Vector2 actual, Vector2 target) => new(diff(actual.X, target.X), diff(actual.Y, target.Y));

    private void step()
    {
        var next = (
            angle: diff(mainCamera.angle, target.angle), playerAngle: diff(mainCamera.playerAngle, target.playerAngle),
            distance: diff(mainCamera.distance, target.distance),
            lookAt: diff(mainCamera.lookAt, target.lookAt));
        Vector2 aside = diff(mainCamera.aside, Vector2.Zero);
        mainCamera.set(next.angle, next.playerAngle, next.distance, next.lookAt, aside);
        active = next != target || aside != Vector2.Zero;
    }
}
