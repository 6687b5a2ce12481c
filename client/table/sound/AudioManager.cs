/*
 * Turns the stored sound, music and volume settings into the state of the scene's sound sources.
 * The setters store the new value first and then call apply, which works out everything afresh
 * from the settings, the active flag and the chosen music source. Until activate is called, apply
 * keeps both music sources stopped and the effects muted, and playSound does nothing. The main
 * camera and both music objects must exist before the constructor runs.
 */
using engine;

namespace client;

/// <summary>Music and sounds as the player wants them; silent until the splash is over.</summary>
public class AudioManager
{
    /// <summary>
    /// Added only while the music setting is on: volume 0.5 gives effects 0.7, 0.9 is capped at 1,
    /// and 0 stays 0.
    /// </summary>
    private const float OVER_MUSIC = 0.2f;

    private static readonly string[] AT_TABLE =
    [
        "timer_beep", "deal_card", "drop_card", "draw_card", "wild4", "draw2", "skip", "reverse", "horn", "last_drop", "coins", "shield",
        "success_jingle",
    ];

    private readonly SettingsStorage settingsStorage;
    private readonly SoundSource menuMusic;
    private readonly SoundSource gameMusic;
    private SoundSource activeMusic;
    private bool active;

    public AudioManager(SettingsStorage settingsStorage)
    {
        this.settingsStorage = settingsStorage;
        SceneObject camera = Camera.main!.owner;
        menuMusic = EngineUtil.findObject(camera, "music_menu").get<SoundSource>()!;
        gameMusic = EngineUtil.findObject(camera, "music_game").get<SoundSource>()!;
        activeMusic = menuMusic;
        apply();
    }

    public bool sound => settingsStorage.sound;
    public bool music => settingsStorage.music;
    public float volume => settingsStorage.volume;

    /// <summary>Sounds are a little louder than the music they play over; all the way down is silence.</summary>
    public float effectVolume => volume == 0 ? 0 : Math.Min(1, music ? volume + OVER_MUSIC : volume);

    public void activate()
    {
        active = true;
        apply();
        _ = gameMusic.clip?.prepare();
        // Only a head start for these names: playSound looks up whatever name it is given, listed
        // or not.
        Array.ForEach(AT_TABLE, name => _ = Resources.sound("sounds/" + name).prepare());
    }

    public void setVolume(float newVolume)
    {
        settingsStorage.volume = newVolume;
        apply();
    }

    public void setSound(bool on)
    {
        settingsStorage.sound = on;
        apply();
    }

    public void setMusic(bool on)
    {
        settingsStorage.music = on;
        apply();
    }

    public void changeActiveMusicSource(bool menu)
    {
        // The choice is kept even while inactive or with music off, so a later apply starts the
        // right source.
        activeMusic = menu ? menuMusic : gameMusic;
        apply();
    }

    /// <summary>Plays "sounds/" and this name from the object; twice the speed is an octave higher.</summary>
    public void playSound(AudioCapable? source, string name, float loudness = 1, float speed = 1)
    {
        // The settings are read on each call, so a change counts from the next sound on; a null
        // source fails the pattern and plays nothing.
        if (active && sound && source is { muted: false })
        {
            source.audioSource?.playOneShot(Resources.sound("sounds/" + name), loudness * effectVolume, speed);
        }
    }

    private void apply()
    {
        // Without that root the loop is empty, and children that have no SoundSource are passed
        // over.
        foreach (SceneObject child in Scene.findRoot("sound_effects")?.children ?? [])
        {
            if (child.get<SoundSource>() is { } effect)
            {
                (effect.muted, effect.volume) = (!sound || !active, effectVolume);
            }
        }
        foreach (SoundSource source in new[] { menuMusic, gameMusic })
        {
            source.volume = volume;
            if (active && music && source == activeMusic)
            {
                source.play();
            }
            else
            {
                source.stop();
            }
        }
    }
}
