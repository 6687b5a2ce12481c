/*
 * Turns a number from 0 to 2 into a coloured box with a digit that swells, settles and beeps. Each
 * step is one call of display, so the caller sets the pace and ends with hide. The constructor
 * leaves root inactive, and nothing shows before the first display.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>Counts 3, 2, 1 before the cards are dealt.</summary>
public class GuiStartGameTimer : AudioCapable
{
    private const float STEP_SECONDS = 0.1f;
    private static readonly Vector3 SCALE = new(1.5f);
    private static readonly Vector3 SCALE_UP = new(2);
    private static readonly string[] materials = ["select_color_red", "select_color_blue", "select_color_yellow"];

    private readonly AudioManager audioManager;
    private readonly SceneObject box;

    public GuiStartGameTimer(AudioManager audioManager)
    {
        this.audioManager = audioManager;
        box = EngineUtil.findObject(root, "box");
        audioSource = box.add(new SoundSource());
        root.setActive(false);
    }

    public SceneObject root { get; } = Resources.blueprint("table/start_game_timer");
    public bool muted { get; set; } = true;
    public SoundSource? audioSource { get; }

    /// <summary>Shows one more than the given number.</summary>
    public void display(int num)
    {
        root.setActive(true);
        // num is the index itself, so it must lie between 0 and 2: 2 gives the third material and
        // the digit 3, and a number outside throws.
        box.get<MeshRenderer>()!.material.mainTexture = Resources.texture("table/color_material/" + materials[num]);
        for (int i = 0; i < 4; i++)
        {
            EngineUtil.findObject(root, "num_" + i).get<SceneText>()!.text = FormattableString.Invariant($"{num + 1}");
        }
        Tweens.scale(root, SCALE_UP, STEP_SECONDS).onComplete(() =>
        {
            Tweens.scale(root, SCALE, STEP_SECONDS).ease(Ease.inQuad);
            audioManager.playSound(this, "timer_beep");
        });
    }

    /// <summary>
    /// root is switched off only when the shrinking has ended; the next display switches it on
    /// again.
    /// </summary>
    public void hide() => Tweens.scale(root, Vector3.Zero, STEP_SECONDS).onComplete(() => root.setActive(false));
}
