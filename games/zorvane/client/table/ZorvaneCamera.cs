using System.Numerics;
using engine;

namespace client;

/// <summary>Finds the place from which the board is seen as large as buttons and messages leave room.</summary>
public static class ZorvaneCamera
{
    /// <summary>Steeper than at other tables: the far rows stay large.</summary>
    public const float ANGLE = 42;

    private const float PLAYER_ANGLE = 90;
    private const float NEAREST = 46;
    private const float FARTHEST = 200;
    private const float STEP = 0.7f;
    private const float CLOSE_ENOUGH = 0.002f;

    /// <summary>What the board may cover, as shares of the screen from its bottom left corner.</summary>
    private readonly record struct Room(float left, float right, float bottom, float top);

    private static readonly Room UPRIGHT = new(0.03f, 0.97f, 0.03f, 0.755f);
    private static readonly Room LYING = new(0.26f, 0.905f, 0.025f, 0.89f);

    public static void lookAt(GuiProcessorHelper services, Vector3[] corners, bool isPortrait)
    {
        MainCamera camera = services.mainCamera;
        var before = (camera.angle, camera.playerAngle, camera.distance, camera.lookAt);
        (float distance, Vector3 middle) = find(camera, corners, isPortrait ? UPRIGHT : LYING, isPortrait);
        camera.set(before.angle, before.playerAngle, before.distance, before.lookAt);
        services.cameraAnimations.setTarget(ANGLE, PLAYER_ANGLE, distance, middle);
        camera.lateFrame();
    }

    /// <summary>Tries one distance after the other with the camera itself.</summary>
    private static (float distance, Vector3 middle) find(MainCamera camera, Vector3[] corners, Room room, bool isPortrait)
    {
        SceneObject eye = Camera.main!.owner;
        Vector3 middle = corners.Aggregate((one, other) => one + other) / corners.Length;
        camera.setLimits(ANGLE, ANGLE, NEAREST, FARTHEST);
        for (float distance = NEAREST; distance < FARTHEST; distance += STEP)
        {
            camera.set(ANGLE, PLAYER_ANGLE, distance, middle);
            camera.lateFrame();
            Vector2[] seen = [.. corners.Select(Camera.main.worldToScreen).Select(at => new Vector2(at.X / Screen.width, at.Y / Screen.height))];
            (float low, float high) = (seen.Min(at => at.Y), seen.Max(at => at.Y));
            (float from, float to) = (seen.Min(at => at.X), seen.Max(at => at.X));
            float up = (low + high - room.bottom - room.top) / 2;
            // in the middle if it can be
            float aside = isPortrait ? (from + to - 1) / 2 : to > room.right ? to - room.right : from < room.left ? from - room.left : 0;
            if (high - low <= room.top - room.bottom && to - from <= room.right - room.left && MathF.Abs(up) + MathF.Abs(aside) < CLOSE_ENOUGH)
            {
                return (distance, middle);
            }
            float unit = Camera.main.unitsPerPixel(distance);
            middle += eye.up * (up * unit * Screen.height) + eye.right * (aside * unit * Screen.width);
        }
        return (FARTHEST, middle);
    }
}
