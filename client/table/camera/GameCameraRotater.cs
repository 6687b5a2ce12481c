using System.Numerics;
using engine;

namespace client;

/// <summary>Moves slowly around a table of the remote server at which the player has no seat any more, but still looks on.</summary>
public class GameCameraRotater(MainCamera mainCamera, CameraAnimations cameraAnimations, ActiveGame activeGame, MenuManager menuManager)
    : FixedTickListener
{
    private const float DEGREES_PER_TICK = 0.15f;
    private const float FULL_TURN = 360;

    /// <summary>Upright, the camera is so far away that it would come into the trees: it swings this many degrees to both sides.</summary>
    private const float SWING = 45;

    private static readonly (float angle, float distance) UPRIGHT = (25, 125);
    private static readonly (float angle, float distance) LYING = (20, 75);

    private float turn = DEGREES_PER_TICK;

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
        float aside = MathF.IEEERemainder(mainCamera.playerAngle - shown.freeSide, FULL_TURN);
        if (shown.isPortrait && Math.Abs(aside) > SWING)
        {
            turn = -Math.Sign(aside) * DEGREES_PER_TICK;
        }
        mainCamera.set(angle, (mainCamera.playerAngle + turn + FULL_TURN) % FULL_TURN, distance, new Vector3(
            CameraAnimations.diff(mainCamera.lookAt.X, center.X), CameraAnimations.diff(mainCamera.lookAt.Y, center.Y),
            CameraAnimations.diff(mainCamera.lookAt.Z, center.Z)));
    }
}
