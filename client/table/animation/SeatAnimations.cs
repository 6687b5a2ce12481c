/*
 * Places the other seats' hands, the plates and the turn marker round a table, and plays the pulse
 * and shield effects. handPose and platePose both build on around, so a seat's hand and plate stay
 * in line, and reorganizePlaces moves them there through the scheduler, which counts them as
 * movement. Marker, pulse and shields run on Tweens directly, so the scheduler does not wait for
 * them. clientModel.status must be set before seats are laid out or the marker walks.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>How hands, plates and the marker of the turn stand around one table, seen from the own seat.</summary>
public class SeatAnimations(GuiModel guiModel, AnimationScheduler scheduler)
{
    private const float RADIUS = 30;
    private const float HAND_ELEVATION = 11;
    private const float TILT = 80;
    private const float TILT_WATCHING = 65;
    private const float MARKER_FORWARD = 4;

    // hands at a full table: smaller, lower, and away from the neighbour's picture, by the degrees that the seat is turned
    private const float CROWDED_SCALE = 0.8f;
    private const float CROWDED_LOWER = 1.5f;
    private const float CROWDED_ASIDE = 1 / 30f;

    private const float PULSE_SCALE = 1.4f;
    private const float PULSE_SECONDS = 0.1f;
    private const float HIT_SECONDS = 0.05f;
    private const float HIT_SCALE = 0.85f;
    private const float SHIELD_SIZE = 0.6f;
    private const float SHORTEST_SHIELD_SECONDS = 0.3f;

    private static readonly Vector3 SHIELD_POSITION = new(0, -1, 0);

    private readonly ClientModel clientModel = guiModel.clientModel;

    /// <summary>Turns all seats towards the own one.</summary>
    public void reorganizePlaces(float duration)
    {
        int own = clientModel.ownSeatOnPlace();
        for (int seat = 0; seat < clientModel.status!.numPlayers; seat++)
        {
            // The own seat gets -1, so its plate is not turned or shifted towards a viewer; a
            // watcher's own is negative too, and then no seat is.
            int turnTo = seat == own ? -1 : own;
            if (!guiModel.isOwnSeat(seat))
            {
                SceneObject hand = guiModel.playerCards(seat).root;
                bool partner = own >= 0 && isOpenPartner(own, seat);
                scheduler.tweenTo(hand, handPose(seat, turnTo, partner), duration);
                // Must follow tweenTo, which cancels a pulse that would go on changing this scale.
                // A partner's open hand in portrait at a crowded table gets 1.3 * 0.8 = 1.04.
                hand.localScale = new Vector3((partner ? guiModel.isPortrait ? 1.3f : 1.2f : 1) * (guiModel.isCrowded ? CROWDED_SCALE : 1));
            }
            scheduler.tweenTo(guiModel.playerInfos[seat].root, platePose(seat, turnTo), duration);
            guiModel.playerInfos[seat].turnToPlayer(seat == own, guiModel.isPortrait, guiModel.defaultCameraAngle);
        }
    }

    public Pose handPose(int seat, int turnTo, bool partner)
    {
        (float angle, float facing, float outward) = around(seat, turnTo);
        // Each move or turn works in the frame left by those before, so their order matters. A
        // facing of 78.75 turns the hand by 45 degrees and, when crowded, shifts it 2.6 aside. A
        // partner's hand stands half a turn from the others.
        return Pose.ORIGIN.turn(Vector3.UnitY, angle)
            .move(outward + (partner ? 1 : 0), HAND_ELEVATION + (partner && guiModel.isPortrait ? 2 : 0) - (guiModel.isCrowded ? CROWDED_LOWER : 0), 0)
            .turn(Vector3.UnitY, turnTo >= 0 ? facing / 1.75f : 0)
            .move(0, 0, guiModel.isCrowded ? facing * CROWDED_ASIDE : 0)
            .turn(Vector3.UnitY, partner ? -90 : 90)
            .turn(Vector3.UnitX, turnTo < 0 ? TILT_WATCHING : TILT);
    }

    public Pose platePose(int seat, int turnTo)
    {
        (float angle, float facing, float outward) = around(seat, turnTo);
        // The turn by facing / 1.75 must match handPose, or plate and hand drift apart.
        return Pose.ORIGIN.turn(Vector3.UnitY, angle).move(outward, 0.1f, 0)
            .turn(Vector3.UnitY, turnTo >= 0 ? facing / 1.75f : 0).turn(Vector3.UnitY, -90);
    }

    /// <summary>The marker walks from seat to seat in the direction of play.</summary>
    public void movePlayerOnTurnIndicator(int toPlace, float secondsPerSeat)
    {
        int at = guiModel.currentPlayerOnTurn;
        if (at == toPlace)
        {
            // it stands there or is on its way
            return;
        }
        SceneObject marker = guiModel.playerOnTurnIndicator;
        // Ends a walk still under way; the scale is set back because the first appearance may be
        // cut off while it grows.
        Tweens.cancel(marker);
        marker.localScale = Vector3.One;
        // Set before the marker arrives, so that a repeated call for this seat leaves the walk
        // alone.
        guiModel.currentPlayerOnTurn = toPlace;
        if (at < 0)
        {
            // the first of a game finds it where he sits
            putMarker(toPlace);
            marker.localScale = Vector3.Zero;
            Tweens.scale(marker, Vector3.One, secondsPerSeat).ease(Ease.outQuad);
            return;
        }
        marker.setParent(guiModel.table);
        Sequence walk = Tweens.sequence(marker);
        int seats = clientModel.status!.numPlayers;
        // Ends after one round even if toPlace is never met; the last putMarker sets the marker
        // there all the same.
        for (int step = 0; at != toPlace && step < seats; step++)
        {
            // Adding seats keeps the remainder from going negative: of 4 seats, direction -1 leads
            // from 0 to 3.
            at = (at + clientModel.status.direction + seats) % seats;
            SceneObject plate = guiModel.playerInfos[at].root;
            // The plate is read when the step runs, so the marker finds seats that were turned
            // meanwhile.
            walk.call(() => marker.rotation = plate.rotation).then(() => Tweens.move(marker, plate.position + plate.forward * MARKER_FORWARD, secondsPerSeat).ease(Ease.inOutSine));
        }
        walk.call(() => putMarker(toPlace));
    }

    /// <summary>It goes along when the seats are turned.</summary>
    private void putMarker(int seat)
    {
        SceneObject marker = guiModel.playerOnTurnIndicator;
        marker.setParent(guiModel.playerInfos[seat].root, keepWorldPose: false);
        (marker.localPosition, marker.localRotation) = (Vector3.UnitZ * MARKER_FORWARD, Quaternion.Identity);
    }

    /// <summary>Draws the eyes to a hand that has one card left.</summary>
    public void pulseHand(int seat)
    {
        SceneObject hand = guiModel.playerCards(seat).root;
        // Relative to the present scale, so a crowded hand of 0.8 swells to 1.12.
        Tweens.scale(hand, hand.localScale * PULSE_SCALE, PULSE_SECONDS).pingPong(4);
    }

    /// <summary>The shield of another seat stops cards.</summary>
    public void shieldFromCards(int numCards, int seat, float duration)
    {
        GuiCardBox hand = guiModel.playerCards(seat);
        SceneObject shield = hand.shield!;
        shield.setActive(true);
        shield.localScale = Vector3.Zero;
        // Growing takes what the hits leave of the duration: 3 cards in 1 second leave 0.7, then
        // come three hits of 0.1.
        Sequence sequence = Tweens.sequence(shield)
            .then(() => Tweens.scale(shield, new Vector3(SHIELD_SIZE), duration - 2 * HIT_SECONDS * numCards).ease(Ease.spring));
        for (int i = 0; i < numCards; i++)
        {
            sequence.then(() => Tweens.moveLocal(shield, SHIELD_POSITION - Vector3.UnitZ, HIT_SECONDS))
                .then(() => Tweens.moveLocal(shield, SHIELD_POSITION, HIT_SECONDS))
                .call(() => guiModel.helper.audioManager.playSound(hand, "shield"));
        }
        sequence.call(() => shield.setActive(false));
    }

    /// <summary>The own shield, shown over the table.</summary>
    public void shieldOwnCards(int numCards, int seat, float duration)
    {
        SceneObject holder = EngineUtil.findInMenu("shield");
        SceneObject image = EngineUtil.findObject(holder, "shield_image");
        holder.setActive(true);
        // An earlier showing would otherwise hide the holder in the middle of this one.
        Tweens.cancel(image);
        image.localScale = Vector3.Zero;
        // Used twice, for growing and for the rest before hiding: 4 cards in 2 seconds give 0.8 +
        // 0.4 + 0.8. The lower limit may make it outlast the duration.
        float pause = Math.Max(SHORTEST_SHIELD_SECONDS, (duration - 2 * HIT_SECONDS * numCards) / 2);
        Sequence sequence = Tweens.sequence(image).then(() => Tweens.scale(image, Vector3.One, pause).ease(Ease.spring));
        for (int i = 0; i < numCards; i++)
        {
            sequence.then(() => Tweens.scale(image, new Vector3(HIT_SCALE), HIT_SECONDS).pingPong(2))
                .call(() => guiModel.helper.audioManager.playSound(guiModel.playerCards(seat), "shield"));
        }
        sequence.wait(pause).call(() => holder.setActive(false));
    }

    private bool isOpenPartner(int own, int seat) =>
        guiModel.arePartnersOpen && clientModel.status!.result.findTeam(own) == clientModel.status.result.findTeam(seat);

    /// <summary>The seat's angle, how far it turns towards the viewer, and its distance from the middle.</summary>
    private (float angle, float facing, float outward) around(int seat, int turnTo)
    {
        float angle = guiModel.getPlayerAngle(seat);
        float viewer = turnTo < 0 ? 0 : guiModel.getPlayerAngle(turnTo);
        if (turnTo >= 0)
        {
            float difference = viewer - angle;
            // Spreads seats away from the viewer, his neighbours most, the one opposite not at
            // all: with the viewer at 0, 90 becomes 101.25. Beyond a difference of 180 the bracket
            // is negative, so 270 becomes 258.75, the mirror image.
            angle += (180 - Math.Abs(difference)) * (difference < 0 ? 0.125f : -0.125f);
        }
        // Is 0 straight opposite the viewer and grows to either side: 101.25 gives 78.75, and
        // 258.75 gives -78.75.
        float facing = (viewer - angle + 360) % 360 - 180;
        // With an orientationRatio below 1 this is negative and draws the seats at the sides
        // inwards; the one opposite, with facing 0, keeps its distance.
        float narrow = turnTo >= 0 && guiModel.isPortrait ? (1 - guiModel.orientationRatio) * -3 : 0;
        // Each player above four adds 2: six sit at 34 before the portrait correction.
        return (angle, facing, RADIUS + Math.Abs(facing) / 30 * narrow + Math.Max(clientModel.status!.numPlayers - 4, 0) * 2);
    }
}
