using engine;
using SkiaSharp;

namespace art;

/// <summary>Everything the program shows and plays, by resource path.</summary>
public sealed class Art : ResourceSource
{
    public Func<SKBitmap>? picture(string path) => Pictures.find(path) ?? SurfacePictures.find(path) ?? Rooms.picture(path);
    public Func<float[]>? sound(string path) => Sounds.find(path);
    public SoundRole soundRole(string path) => Sounds.role(path);
    public Func<SceneObject>? blueprint(string path) => Models.find(path);
    public Material? material(string path) => null;
}
