using System.Numerics;
using engine;

namespace client;

/// <summary>What the pets of one table do at other seats for their players. An errand waits for the ones before it.</summary>
public class PetErrands(GuiModel guiModel)
{
    private const float RUN_SECONDS = 1.2f;

    /// <summary>A run across the middle leaps over what lies there.</summary>
    private const float LEAP_HEIGHT = 8;
    private const float MIDDLE_RADIUS = 15;

    private const float KICK_PAUSE = 0.35f;

    /// <summary>Until the next pet may come to a seat without one: two would stand in each other, and shake it out of its place.</summary>
    private const float KICKED_SECONDS = 2.6f;
    private const float BESIDE_PET = 6;
    private const float BESIDE_PLATE = 3;
    private const float SHAKE_SECONDS = 0.15f;
    private static readonly Vector3 SHAKE = new(-3, 3, 0);

    private const float PICK_UP_SECONDS = 0.3f;
    private const float JOY_SECONDS = 3;

    /// <summary>From the start of a delivery until the pet is home again.</summary>
    private const float DELIVERY_SECONDS = 4.9f;

    private static readonly Vector3 ON_ARMS = new(0, 0.2f, 0.5f);
    private static readonly Vector3 BEHIND_BOX = new(0, 0, 4);
    private static readonly Vector3 DOORSTEP = new(0, 0, 17);

    /// <summary>Beside the pile, which the player wants to see.</summary>
    private static readonly Vector3 OWN_DOORSTEP = new(-13, 0, 9);
    private static readonly Vector3 OWN_DOORSTEP_PORTRAIT = new(-19, 0, 8);

    /// <summary>Runs over and kicks twice. False when the seat has no pet to send.</summary>
    public bool kick(int from, int to)
    {
        GuiPlayerInfo kicker = guiModel.playerInfos[from];
        GuiPlayerInfo kicked = guiModel.playerInfos[to];
        if (!kicker.hasAnimal)
        {
            return false;
        }
        (GuiAnimal pet, GuiAnimal? victim) = (kicker.animal!, kicked.hasAnimal ? kicked.animal : null);
        float wait = Math.Max(pet.busySeconds, victim?.busySeconds ?? kicked.freeAt - (float)Application.seconds);
        kicked.freeAt = (float)Application.seconds + wait + KICKED_SECONDS;
        SceneObject target = victim?.root ?? kicked.root;
        Vector3 beside = GuiAnimal.DEFAULT_POSITION + new Vector3(victim != null ? BESIDE_PET : BESIDE_PLATE, 0, 0);

        Sequence errand = Tweens.sequence(pet.root).wait(wait).then(() => run(pet.root, kicked.root.toWorld(beside)))
            .call(() => pet.root.lookAt(target.position));
        for (int i = 0; i < 2; i++)
        {
            errand.wait(KICK_PAUSE).call(() =>
            {
                if (victim == null)
                {
                    shake(kicked.root);
                }
                guiModel.helper.audioManager.playSound(guiModel.playerCards(to), "ouch");
            }).wait(KICK_PAUSE);
        }
        goHome(errand.wait(0.3f), kicker);

        pet.showErrand("Run", wait, 1.2f);
        pet.showErrand("Kick", wait + 1.2f, 0.7f);
        pet.showErrand("Kick", wait + 2, 0.6f);
        pet.showErrand("Run", wait + 2.9f, 1.2f);
        victim?.showErrand("Damage", wait + 1.3f, 0.6f);
        victim?.showErrand("Damage", wait + 2.1f, 0.5f);
        return true;
    }

    /// <summary>Carries a present over, or lets it fly when the seat has no pet. Gives the seconds until it has been seen.</summary>
    public float givePresent(int from, int to, TimedItem item)
    {
        GuiPlayerInfo giver = guiModel.playerInfos[from];
        GuiPlayerInfo receiver = guiModel.playerInfos[to];
        Vector3 doorstep = !guiModel.isOwnSeat(to) ? DOORSTEP : guiModel.isPortrait ? OWN_DOORSTEP_PORTRAIT : OWN_DOORSTEP;
        var box = new GiftBox(item, receiver.root, doorstep);
        if (!giver.hasAnimal)
        {
            return box.fly(giver.root.position);
        }
        GuiAnimal pet = giver.animal!;
        float wait = pet.busySeconds;
        Sequence errand = Tweens.sequence(pet.root).wait(wait)
            .call(() => box.putOn(pet.root, ON_ARMS)).wait(PICK_UP_SECONDS)
            .then(() => run(pet.root, receiver.root.toWorld(doorstep + BEHIND_BOX)))
            .call(() =>
            {
                pet.root.lookAt(receiver.root.position);
                box.putDown();
            }).wait(2.2f);
        goHome(errand, giver);

        pet.showErrand("Pick Up", wait, 0.3f);
        pet.showErrand("Carry Move", wait + 0.3f, 1.2f);
        pet.showErrand("Throw", wait + 1.5f, 0.7f);
        pet.showErrand("Run", wait + 3.7f, 1.2f);
        receiver.animal?.show("Success", JOY_SECONDS, wait + 3);
        return wait + DELIVERY_SECONDS;
    }

    private void goHome(Sequence errand, GuiPlayerInfo owner)
    {
        SceneObject pet = owner.animal!.root;
        errand.then(() => run(pet, owner.root.toWorld(owner.petHome.position))).call(() => owner.petHome.applyTo(pet));
    }

    private Tween run(SceneObject pet, Vector3 to)
    {
        Vector3 from = pet.position;
        Vector3 half = (from + to) / 2;
        half.Y += LEAP_HEIGHT * Math.Max(0, 1 - Vector3.Distance(half, guiModel.table.position) / MIDDLE_RADIUS);
        pet.lookAt(to);
        return Tweens.followLocal(pet, [.. new[] { from, from, half, to, to }.Select(pet.parent!.toLocal)], RUN_SECONDS);
    }

    private static void shake(SceneObject plate) => Tweens.moveLocal(
        plate, plate.localPosition + Vector3.Transform(SHAKE, plate.localRotation), SHAKE_SECONDS).pingPong(2);
}
