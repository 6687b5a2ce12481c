using SkiaSharp;

namespace engine;

/// <summary>
/// Makes what the program shows and plays, by resource path. Each answer is null when there is nothing under the path.
/// The functions given back by <see cref="picture"/> and <see cref="sound"/> do the work; they run on worker threads.
/// </summary>
public interface ResourceSource
{
    Func<SKBitmap>? picture(string path);

    /// <summary>Samples of both ears in turn, 44,100 a second each, from -1 to 1.</summary>
    Func<float[]>? sound(string path);

    SoundRole soundRole(string path) => SoundRole.PLAIN;

    /// <summary>Builds a new object with its children and components. Main thread; shapes and pictures come later by themselves.</summary>
    Func<SceneObject>? blueprint(string path);

    Material? material(string path);
}
