using System.Numerics;
using engine;

namespace client;

/// <summary>Circles slowly around a table of the remote server at which the player has no seat any more, but still looks on.</summary>
public class GameCameraRotater(MainCamera mainCamera, CameraAnimations cameraAnimations, ActiveGame activeGame, MenuManager menuManager)
    : FixedTickListener
{
    private const float DEGREES_PER_TICK = 0.15f;
    private const float FULL_TURN = 360;
    private static readonly (float angle, float distance) UPRIGHT = (25, 125);
    private static readonly (float angle, float distance) LYING = (20, 75);

    public void fixedTick()
    {
        if (activeGame is not { clientModel: { isOffline: false, active: true, userHasLeft: false }, seatOnPlace: < 0, guiModel: { } shown }
            || menuManager.primaryMenu != "in_game")
        {
            return;
        }
        cameraAnimations.deactivate();
        (float angle, float distance) = shown.isPortrait ? UPRIGHT : LYING;
        Vector3 center = shown.table.position;
        (angle, distance) = (CameraAnimations.diff(mainCamera.angle, angle), CameraAnimations.diff(mainCamera.distance, distance));
        mainCamera.setLimits(angle, angle, distance, distance);
        mainCamera.set(angle, (mainCamera.playerAngle + DEGREES_PER_TICK) % FULL_TURN, distance, new Vector3(
            CameraAnimations.diff(mainCamera.lookAt.X, center.X), CameraAnimations.diff(mainCamera.lookAt.Y, center.Y),
            CameraAnimations.diff(mainCamera.lookAt.Z, center.Z)));
    }
}
