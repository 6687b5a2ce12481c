using engine;

namespace client;

/// <summary>What is in the scene from the first frame on: the eye with its music, the sounds of buttons, and all menus.</summary>
public static class Stage
{
    public static void build()
    {
        var eye = new SceneObject("main_camera");
        Camera.main = eye.add(new Camera());
        addSound("music_menu", eye, "music_menu", loop: true);
        addSound("music_game", eye, "music_game", loop: true);
        addSound("button_click", new SceneObject("sound_effects"), "sounds/button_click", loop: false);
        MenuMarkup.load("menu");
    }

    private static void addSound(string name, SceneObject parent, string clip, bool loop) =>
        new SceneObject(name, parent).add(new SoundSource { clip = Resources.sound(clip), loop = loop, isPlaceless = true });
}
