/*
 * Keeps the wanted view as plain values and turns them into a position of the scene's camera at
 * most once a frame. set and move only store values and mark them dirty; lateFrame then clamps
 * them and places the eye. setForMenu bypasses this, placing the eye at once and clearing the
 * mark.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>The player's eye: a tilt, a turn and a distance around the point it looks at, within limits.</summary>
public class MainCamera : LateFrameListener
{
    private const float MENU_TILT = -10;

    private (float min, float max) angles = (10, 50);
    private (float min, float max) distances = (15, 230);
    private bool dirty = true;

    public float angle { get; private set; } = 35;
    public float playerAngle { get; private set; } = 30;
    public float distance { get; private set; } = 230;
    public Vector3 lookAt { get; private set; }

    /// <summary>Pixels from the window's middle to where the point is seen: a menu may cover the rest.</summary>
    public Vector2 aside { get; private set; }

    /// <summary>
    /// Values may lie outside the limits until lateFrame. Without newAside the point returns to the
    /// window's middle.
    /// </summary>
    public void set(float newAngle, float newPlayerAngle, float newDistance, Vector3 newLookAt, Vector2 newAside = default)
    {
        (angle, playerAngle, distance, lookAt, aside) = (newAngle, newPlayerAngle, newDistance, newLookAt, newAside);
        dirty = true;
    }

    public void move(float byDistance, float byAngle) => set(angle + byAngle, playerAngle, distance + byDistance, lookAt);

    /// <summary>
    /// Doesn't mark the view dirty: new limits take effect with the next set or move.
    /// </summary>
    public void setLimits(float minAngle, float maxAngle, float minDistance, float maxDistance) =>
        (angles, distances) = ((minAngle, maxAngle), (minDistance, maxDistance));

    /// <summary>Rests behind the menus.</summary>
    public void setForMenu()
    {
        SceneObject eye = Camera.main!.owner;
        (eye.localPosition, eye.localEuler) = (Vector3.Zero, new Vector3(MENU_TILT, 0, 0));
        (aside, dirty) = (default, false);
    }

    public void lateFrame()
    {
        if (!dirty)
        {
            return;
        }
        dirty = false;
        // Written back, so that the next move starts from the limit: 60 with a maximum of 50
        // becomes 50.
        angle = Math.Max(angles.min, Math.Min(angles.max, angle));
        distance = Math.Max(distances.min, Math.Min(distances.max, distance));
        SceneObject eye = Camera.main!.owner;
        (eye.localPosition, eye.localEuler) = (lookAt, new Vector3(0, playerAngle, 0));
        // Tilt before distance: the eye starts at the point and backs away along its tilted axis.
        eye.turn(Vector3.UnitX, -angle);
        eye.move(new Vector3(0, 0, distance));
        eye.lookAt(lookAt);
        // Comes after lookAt, which would otherwise turn the point back to the middle. The eye
        // slides left to show the point farther right.
        eye.move(new Vector3(-aside, 0) * Camera.main.unitsPerPixel(distance));
    }
}
