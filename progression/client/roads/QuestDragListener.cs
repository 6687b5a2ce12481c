using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>Walks the road of missions with a finger or the mouse wheel; a tap opens a level or its chest.</summary>
public class QuestDragListener(QuestRoadMenu questRoadMenu, QuestController questController, ClickedObject clicked, Timer timer) : UpdateListener
{
    private const int TAP_MS = 500;

    /// <summary>Canvas units that a finger may slip while it taps.</summary>
    private const float TAP_DISTANCE = 16;

    private const float STEPS_PER_PIXEL = 3;
    private const float STEPS_PER_WHEEL_STEP = 160;

    private QuestCardScript? touched;
    private bool isMouseDown;
    private Vector2 pressedAt;
    private Vector2 currentPosition;
    private long timePressed;

    public void update()
    {
        if (!questRoadMenu.isOpen || questRoadMenu.isMenuBlockingDragProcedure())
        {
            (isMouseDown, touched) = (false, null);
            return;
        }
        if (Pointer.pressed && !Pointer.isOverMenu)
        {
            (isMouseDown, timePressed) = (true, timer.millis());
            pressedAt = currentPosition = Pointer.position;
            touched = clicked.find()?.get<QuestCardScript>() is { } card && canOpen(card) ? card : null;
        }
        if (isMouseDown && Pointer.position != currentPosition)
        {
            questController.addCameraDistance((currentPosition.Y - Pointer.position.Y) * STEPS_PER_PIXEL);
            currentPosition = Pointer.position;
        }
        if (isMouseDown && Pointer.released)
        {
            isMouseDown = false;
            release();
        }
        if (Pointer.takeWheel() is not 0 and var wheel)
        {
            questController.addCameraDistance(wheel * STEPS_PER_WHEEL_STEP);
        }
    }

    private static bool canOpen(QuestCardScript card) =>
        card.isChest ? card.status is { completed: true, treasureTaken: false } : card.status is { isLocked: false };

    private void release()
    {
        if (touched is { mission: { } mission, status: { } status } card && timer.millis() < timePressed + TAP_MS
            && Vector2.Distance(Pointer.position, pressedAt) <= TAP_DISTANCE * Canvas.pixelsPerUnit)
        {
            EngineUtil.playClickSound();
            if (card.isChest)
            {
                questRoadMenu.openChest(mission, card.owner);
            }
            else
            {
                questRoadMenu.activateStartMissionMenu(mission, status);
            }
        }
        touched = null;
    }
}
