using System.Numerics;
using engine;

namespace client;

/// <summary>Large faces that pop up at a seat and say with a sound how its player feels.</summary>
public class EmojisService(GuiModel guiModel)
{
    private const float SCALE = 10;
    private const float POP_SECONDS = 0.2f;
    private const float SHOWN_SECONDS = 4.3f;
    private static readonly Vector3 START = new(0, 6, 4);
    private static readonly Vector3 END = new(0, 9, 9);

    /// <summary>Beside the pile, which the player wants to see.</summary>
    private static readonly Vector3 OWN_END = new(-11, 4, 8);

    /// <summary>By code: what sounds, and when. The faces move to it.</summary>
    private static readonly (string sound, float[] seconds)[] VOICES =
    [
        ("like", [0.8f, 2.5f]), ("love", [0.5f, 2.5f]), ("haha", [0.1f, 1.5f, 3]), ("wow", [0.5f, 3]), ("sad", [0.5f, 3]), ("angry", [2.2f]),
    ];

    public void playEmoji(int code, int place)
    {
        if (code < 0 || code >= VOICES.Length)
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
        foreach (float second in VOICES[code].seconds)
        {
            Tweens.delayedCall(second, () => play(VOICES[code].sound), emoji);
        }

        void play(string sound) => guiModel.services.audioManager.playSound(guiModel.playerCards(place), sound);
    }
}
