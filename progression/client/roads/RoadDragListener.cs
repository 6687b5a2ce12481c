using System.Numerics;
using engine;

namespace client;

/// <summary>Walks a road with a finger or the mouse wheel; a tap opens what stands there.</summary>
/// <typeparam name="Card">On what can be touched of it.</typeparam>
public abstract class RoadDragListener<Card>(ClickedObject clicked) : UpdateListener where Card : Component
{
    private const float TAP_SECONDS = 0.5f;

    /// <summary>Canvas units that a finger may slip while it taps.</summary>
    private const float TAP_DISTANCE = 16;

    private const float STEPS_PER_PIXEL = 3;
    private const float STEPS_PER_WHEEL_STEP = 160;

    private Card? touched;
    private bool isMouseDown;
    private Vector2 pressedAt;
    private Vector2 currentPosition;
    private double timePressed;

    /// <summary>The road is open, and nothing lies over it.</summary>
    protected abstract bool isActive { get; }

    protected abstract bool canOpen(Card card);
    protected abstract void open(Card card);
    protected abstract void walk(float diff);

    public void update()
    {
        if (!isActive)
        {
            (isMouseDown, touched) = (false, null);
            return;
        }
        if (Pointer.pressed && !Pointer.isOverMenu)
        {
            (isMouseDown, timePressed) = (true, Application.playerSeconds);
            pressedAt = currentPosition = Pointer.position;
            touched = clicked.find()?.get<Card>() is { } card && canOpen(card) ? card : null;
        }
        if (isMouseDown && Pointer.position != currentPosition)
        {
            walk((currentPosition.Y - Pointer.position.Y) * STEPS_PER_PIXEL);
            currentPosition = Pointer.position;
        }
        if (isMouseDown && Pointer.released)
        {
            isMouseDown = false;
            release();
        }
        if (Pointer.takeWheel() is not 0 and var wheel)
        {
            walk(wheel * STEPS_PER_WHEEL_STEP);
        }
    }

    private void release()
    {
        if (touched is { } card && Application.playerSeconds < timePressed + TAP_SECONDS
            && Vector2.Distance(Pointer.position, pressedAt) <= TAP_DISTANCE * Canvas.pixelsPerUnit)
        {
            EngineUtil.playClickSound();
            open(card);
        }
        touched = null;
    }
}
