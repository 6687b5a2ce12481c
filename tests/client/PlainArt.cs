/*
 * Answers requests for art with the least that works: a picture of one pixel, two sound samples, a
 * bare material, and objects whose named parts carry one of each component. Code that looks up a
 * part or a component therefore finds it without any asset files. Blueprints whose path starts
 * with "menu/" are the exception and yield null.
 */
using engine;
using SkiaSharp;

namespace tests;

/// <summary>Art without looks: every object has all the parts that anybody may ask for.</summary>
public class PlainArt : ResourceSource
{
    private static readonly Mesh NO_MESH = new("none", () => new MeshData([], [], [], [], []));

    /// <summary>
    /// A part that is looked up by name in a built object has to stand here, or the lookup finds
    /// nothing.
    /// </summary>
    private static readonly string[] PARTS =
    [
        "front", "back", "selected", "outline", "player_image", "frame", "points", "box", "num_0", "num_1", "num_2", "num_3",
        "surface", "animal_mesh", "snapshot_camera", "cylinders", "name1", "name2", "points1", "points2", "image1", "image2", "frame1",
        "frame2",
    ];

    public Func<SKBitmap>? picture(string path) => () => new SKBitmap(1, 1);
    public Func<float[]>? sound(string path) => () => new float[2];
    /// <summary>
    /// The method itself is handed out, so each call of it builds a separate tree that one user can
    /// change without touching another's.
    /// </summary>
    public Func<SceneObject>? blueprint(string path) => path.StartsWith("menu/") ? null : build;
    public Material? material(string path) => new();

    private static SceneObject build()
    {
        var root = new SceneObject("built");
        furnish(root);
        foreach (string part in PARTS)
        {
            furnish(new SceneObject(part, root));
        }
        return root;
    }

    private static void furnish(SceneObject part)
    {
        part.add(new MeshRenderer(NO_MESH, new Material()));
        part.add(new Collider(NO_MESH));
        part.add(new SceneText());
        part.add(new Camera());
        part.add(new Light());
        part.add(new Animator());
        part.add(new SpeechBubble());
        part.add(new SoundSource());
    }
}
