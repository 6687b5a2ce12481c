using System.Numerics;
using engine;

namespace client;

/// <summary>Moves slowly around a table of the remote server at which the player has no seat, but looks on.</summary>
public class GameCameraRotater(MainCamera mainCamera, CameraAnimations cameraAnimations, ActiveGame activeGame, MenuManager menuManager)
    : FixedTickListener
{
    private const float DEGREES_PER_TICK = 0.15f;
    private const float FULL_TURN = 360;

    /// <summary>From farther away the camera would come into the trees: it swings this many degrees to both sides.</summary>
    private const float SWING = 45;

    /// <summary>The part of the way out of the trees that is left each tick shrinks by one in so many.</summary>
    private const float STEPS_BACK = 10;

    private static readonly (float angle, float distance) UPRIGHT = (25, 125);
    private static readonly (float angle, float distance) LYING = (20, 75);

    /// <summary>Of the window, seen from there.</summary>
    private const float TABLE_HEIGHT = 0.4f;

    private float turn = DEGREES_PER_TICK;

    public void fixedTick()
    {
        if (activeGame is not { clientModel: { isOffline: false, active: true, userHasLeft: false }, seatOnPlace: < 0, guiModel: { } shown }
            || menuManager.view is not { area: { } view })
        {
            return;
        }
        cameraAnimations.deactivate();
        (float angle, float distance) = shown.isPortrait ? UPRIGHT : LYING;
        Vector2 aside = view.toScreen(view.size / 2) - new Vector2(Screen.width, Screen.height) / 2;
        // the table fits into what the menu leaves free, and what lies on it is seen as well from there
        distance *= MathF.Max(1, MathF.Max(Canvas.size.X / view.width, TABLE_HEIGHT * Canvas.size.Y / view.height));
        angle += MathF.Atan(aside.Y * Camera.main!.unitsPerPixel(1)) * 180 / MathF.PI;
        (angle, distance) = (CameraAnimations.diff(mainCamera.angle, angle), CameraAnimations.diff(mainCamera.distance, distance));
        mainCamera.setLimits(angle, angle, distance, distance);
        mainCamera.set(angle, nextTurn(shown), distance, CameraAnimations.diff(mainCamera.lookAt, shown.table.position),
            CameraAnimations.diff(mainCamera.aside, aside));
    }

    private float nextTurn(GuiModel shown)
    {
        float turned = MathF.IEEERemainder(mainCamera.playerAngle - shown.freeSide, FULL_TURN);
        float back = 0;
        if ((shown.isPortrait || mainCamera.distance > LYING.distance) && Math.Abs(turned) > SWING)
        {
            turn = -Math.Sign(turned) * DEGREES_PER_TICK;
            // coming from another table it may start among the trees
            back = (Math.Sign(turned) * SWING - turned) / STEPS_BACK;
        }
        return (mainCamera.playerAngle + turn + back + FULL_TURN) % FULL_TURN;
    }
}
