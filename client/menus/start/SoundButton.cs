/*
 * Treats sound and music as one switch, with an icon and a click that read the state from the
 * AudioManager each time instead of keeping a copy.
 */
using engine;

namespace client;

/// <summary>Switches sounds and music off together, and on again.</summary>
public class SoundButton
{
    private readonly Image icon;
    private readonly AudioManager audioManager;

    public SoundButton(SceneObject button, AudioManager audioManager)
    {
        (icon, this.audioManager) = (button.get<Image>()!, audioManager);
        button.get<Button>()!.clicked.add(toggle);
        refresh();
    }

    private bool isOn => audioManager.sound || audioManager.music;

    public void refresh() => icon.frame = isOn ? "sound_on" : "sound_off";

    private void toggle()
    {
        // With only the music on, isOn is true, so this click turns both off and the next one
        // turns both on.
        bool on = !isOn;
        audioManager.setSound(on);
        audioManager.setMusic(on);
        refresh();
        EngineUtil.playClickSound();
    }
}
