using System.Numerics;
using engine;

namespace client;

/// <summary>Large faces that pop up at a seat and say with a sound how its player feels.</summary>
public class EmojisService(GuiModel guiModel)
{
    private const float SCALE = 10;
    private const float POP_SECONDS = 0.2f;
    private const float SHOWN_SECONDS = 4.3f;
    private const float PET_SECONDS = 2;

    /// <summary>Three decibels below one's own.</summary>
    private const float OTHERS_LOUDNESS = 0.71f;

    private static readonly Vector3 START = new(0, 6, 4);
    private static readonly Vector3 END = new(0, 9, 9);

    /// <summary>Beside the pile, which the player wants to see.</summary>
    private static readonly Vector3 OWN_END = new(-11, 7, 11);

    /// <summary>By code: what sounds, and when, and how the pet feels with its player. The faces move to the sounds.</summary>
    private static readonly (string sound, string pet, float[] seconds)[] FEELINGS =
    [
        ("like", "Success", [0.8f, 2.5f]), ("love", "Success", [0.5f, 2.5f]), ("haha", "Talk", [0.1f, 1.5f, 3]),
        ("wow", "Idle 2", [0.5f, 3]), ("sad", "Failure", [0.5f, 3]), ("angry", "Damage", [2.2f]),
    ];

    public void playEmoji(int code, int place)
    {
        if (code < 0 || code >= FEELINGS.Length)
        {
            return;
        }
        SceneObject plate = guiModel.playerInfos[place].root;
        SceneObject emoji = Resources.blueprint($"emoji/emoji_{code}");
        emoji.setParent(guiModel.table, keepWorldPose: false);
        emoji.position = plate.toWorld(START);
        emoji.rotation = Camera.main!.owner.rotation * Euler.about(Vector3.UnitY, 180);
        emoji.localScale = Vector3.Zero;
        Tweens.move(emoji, plate.toWorld(guiModel.isOwnSeat(place) ? OWN_END : END), POP_SECONDS);
        Tweens.sequence(emoji).then(() => Tweens.scale(emoji, new Vector3(SCALE), POP_SECONDS)).wait(SHOWN_SECONDS)
            .then(() => Tweens.scale(emoji, Vector3.Zero, POP_SECONDS)).call(emoji.destroy);
        play("pop");
        (string sound, string pet, float[] seconds) = FEELINGS[code];
        guiModel.playerInfos[place].animal?.show(pet, PET_SECONDS, seconds[0]);
        foreach (float second in seconds)
        {
            Tweens.delayedCall(second, () => play(sound), emoji);
        }

        void play(string name) => guiModel.helper.audioManager.playSound(guiModel.playerCards(place), name, guiModel.isOwnSeat(place) ? 1 : OTHERS_LOUDNESS);
    }
}
