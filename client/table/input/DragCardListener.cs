/*
 * Follows one press on a card from touch to release and posts a drop message if it counts as a
 * play. update runs the steps in order: processTouchDown picks the card up, later frames move it
 * with the pointer, and processTouchUp plays it or sends it home. The held card and its home
 * position are shared by these steps; letGo ends a press early when input or the permission to
 * play is withdrawn.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>Plays a card of the own hand: dragged upwards, or tapped twice. On a card that lies on the table one tap is enough.</summary>
public class DragCardListener(
    InQueue inQueue, InGameMenu inGameMenu, ClickedObject clicked, UserActions userActions, GameConfig edition) : UpdateListener
{
    private const float PLAYED_ABOVE = 100;
    private const float DOUBLE_TAP_SECONDS = 0.5f;
    private const float LONGEST_TAP_SECONDS = 0.5f;
    private const float TAP = 20;
    private const float BACK_SECONDS = 0.2f;

    /// <summary>A played card that nobody took by then, because the turn is over, goes back, too.</summary>
    private const float UNTAKEN_SECONDS = 1;

    private CardDragScript? held;
    /// <summary>
    /// From the pointer's place in the world to the card's, so that the card doesn't jump to the
    /// pointer when gripped.
    /// </summary>
    private Vector3 grip;
    private float depth;
    private Vector2 pressedAt;
    private double pressedSince;
    /// <summary>
    /// Local position at the press, where an unplayed card returns.
    /// </summary>
    private Vector3 home;
    private string lastCard = "";
    private double lastRelease;

    public void update()
    {
        if (!inGameMenu.availableForInput)
        {
            letGo();
            return;
        }
        if (Pointer.pressed)
        {
            processTouchDown();
        }
        if (held == null)
        {
            return;
        }
        if (Pointer.released)
        {
            CardDragScript card = held;
            // Cleared before the release is handled, so that a later letGo can't pull back a card
            // just played.
            held = null;
            processTouchUp(card);
        }
        else if (held.droppable && !held.owner.isDestroyed)
        {
            if (held.isTapped)
            {
                return;
            }
            held.owner.position = Camera.main!.screenToWorld(new Vector3(Pointer.position, depth)) + grip;
        }
        else
        {
            // The card was destroyed or may no longer be played, for example because the turn
            // ended during the drag.
            letGo();
        }
    }

    private void processTouchDown()
    {
        // The pick hits a child; the script sits on its parent.
        if (clicked.find()?.parent?.get<CardDragScript>() is not { } card)
        {
            return;
        }
        if (!card.droppable)
        {
            inQueue.post(new UiMessage(Loc.t("message.illegal_move")));
            return;
        }
        pressedSince = Application.playerSeconds;
        if (card.isTapped)
        {
            (held, home) = (card, card.owner.localPosition);
            return;
        }
        // Stops a slide home that would fight the drag, and the delayed calls bound to this card.
        Tweens.cancel(card.owner);
        (held, pressedAt, home) = (card, Pointer.position, card.owner.localPosition);
        depth = Camera.main!.worldToScreen(card.owner.position).Z;
        grip = card.owner.position - Camera.main.screenToWorld(new Vector3(Pointer.position, depth));
    }

    private void processTouchUp(CardDragScript card)
    {
        double now = Application.playerSeconds;
        if (card.isTapped)
        {
            // A press of half a second or longer on a card of the table does nothing.
            if (card.droppable && now - pressedSince < LONGEST_TAP_SECONDS)
            {
                play(card);
            }
            return;
        }
        // Measured from release to release and compared before both fields are overwritten: the
        // same card at 10.0 and 10.3 seconds is a double tap, at 10.0 and 10.6 it isn't.
        bool doubleTap = card.card == lastCard && now - lastRelease < DOUBLE_TAP_SECONDS;
        (lastCard, lastRelease) = (card.card, now);
        // The threshold is in canvas units: at 2 pixels per unit the card must go up more than 200
        // pixels.
        if (card.droppable && (doubleTap || Pointer.position.Y - pressedAt.Y > PLAYED_ABOVE * Canvas.pixelsPerUnit))
        {
            play(card);
            // Copied, because the next press overwrites home before the delayed call runs.
            Vector3 place = home;
            Tweens.delayedCall(UNTAKEN_SECONDS, () => Tweens.moveLocal(card.owner, place, BACK_SECONDS), card.owner);
        }
        else
        {
            Tweens.moveLocal(card.owner, home, BACK_SECONDS);
            if (!doubleTap && Vector2.Distance(Pointer.position, pressedAt) < TAP * Canvas.pixelsPerUnit)
            {
                // Waits until a second tap could no longer make it a double one.
                Tweens.delayedCall(DOUBLE_TAP_SECONDS, () => explain(card, now), card.owner);
            }
        }
    }

    private void play(CardDragScript card)
    {
        inQueue.post(GameMovesProcedureMessage.dropCard(card.card));
        userActions.userTakenAction(edition.mainGame + "_drop_card");
    }

    /// <summary>Who taps a card once and waits doesn't know yet how it is played.</summary>
    private void explain(CardDragScript card, double tappedAt)
    {
        // The exact comparison holds only if no other card of the hand was released since this
        // tap.
        if (card.droppable && lastRelease == tappedAt && held == null)
        {
            inQueue.post(new UiMessage(Loc.t("message.how_to_play_card")));
        }
    }

    private void letGo()
    {
        // A card that hasn't moved, such as one lying on the table, needs no way back.
        if (held is { owner.isDestroyed: false } && held.owner.localPosition != home)
        {
            Tweens.moveLocal(held.owner, home, BACK_SECONDS);
        }
        held = null;
    }
}
