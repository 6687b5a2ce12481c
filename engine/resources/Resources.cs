using SkiaSharp;

namespace engine;

/// <summary>Everything with a resource path. What has no art gives an empty object and one logged warning.</summary>
public static class Resources
{
    private static readonly HashSet<string> MISSING = [];
    private static readonly Dictionary<string, Texture> TEXTURES = [];
    private static readonly Dictionary<string, SoundClip> CLIPS = [];
    private static volatile HashSet<string> slowPictures = [];
    private static bool isReleaseAsked;

    public static ResourceSource? source { get; set; }

    /// <summary>A new object for every call.</summary>
    public static SceneObject blueprint(string path)
    {
        SceneObject made = source?.blueprint(path)?.Invoke() ?? MenuMarkup.template(path) ?? missing(path, new SceneObject(path));
        made.name = path[(path.LastIndexOf('/') + 1)..];
        return made;
    }

    /// <summary>The same texture for the same path, at once; its pixels follow.</summary>
    public static Texture texture(string path)
    {
        if (!TEXTURES.TryGetValue(path, out Texture? texture))
        {
            TEXTURES[path] = texture = new Texture(path);
        }
        return texture;
    }

    /// <summary>One that is never seen higher than this.</summary>
    public static Texture texture(string path, float shownUnits)
    {
        Texture picture = texture(path);
        picture.shownUnits = shownUnits;
        return picture;
    }

    /// <summary>
    /// Paints slow pictures one after the other, while the player does other things. They are kept for whoever shows them,
    /// now or after the next start.
    /// </summary>
    public static void paintAhead(IEnumerable<string> paths)
    {
        slowPictures = [.. paths];
        if (!GameWindow.isOpen)
        {
            return;
        }
        Task.Run(async () =>
        {
            foreach (string path in slowPictures)
            {
                (await Workshop.paintInTurn(() => picture(path)?.Invoke()))?.Dispose();
                FreedMemory.collect(isFinished: false);
            }
            FreedMemory.collect();
        });
    }

    /// <summary>One of those that are painted ahead.</summary>
    internal static bool isSlow(string path) => slowPictures.Contains(path);

    /// <summary>
    /// With the next frame, gives back large shapes and pictures that belong to nothing in the scene any more, such as those of a
    /// room that the player has left, and small pictures when nothing from their folder does, such as another set of cards.
    /// Whoever shows them again has them made again. Main thread.
    /// </summary>
    public static void releaseUnused() => isReleaseAsked = true;

    /// <summary>
    /// Before something large is made, such as a room: what the player has left doesn't wait for his return any longer. Main
    /// thread.
    /// </summary>
    public static void makePlace() => Together.makePlace();

    /// <summary>Between two frames, with an open window.</summary>
    internal static void tidy()
    {
        if (!Together.leaveOld() && !isReleaseAsked)
        {
            return;
        }
        isReleaseAsked = false;
        HashSet<string> meshes = [];
        HashSet<Texture?> textures = [];
        foreach (SceneObject root in Scene.roots)
        {
            collect(root);
        }
        Mesh.releaseLarge(meshes);
        HashSet<string> folders = [.. textures.Select(texture => folderOf(texture?.name ?? ""))];
        foreach (Texture texture in TEXTURES.Values)
        {
            if (!texture.isBeingPainted && !textures.Contains(texture) && (texture.isLarge || !folders.Contains(folderOf(texture.name))))
            {
                texture.giveBack();
            }
        }

        Task.Run(() =>
        {
            FreedMemory.collect();
            FreedMemory.trim();
        });

        static string folderOf(string path) => path[..(path.LastIndexOf('/') + 1)];

        void collect(SceneObject at)
        {
            if (at.get<Together>() is { isLeft: true })
            {
                return;
            }
            foreach (Component component in at.componentSpan)
            {
                if (component is MeshRenderer renderer)
                {
                    meshes.Add(renderer.mesh.name);
                    meshes.Add(renderer.distant?.mesh.name ?? renderer.mesh.name);
                    textures.Add(renderer.material.mainTexture);
                    textures.Add(renderer.material.shownTexture);
                    textures.Add(renderer.material.inlay);
                }
            }
            foreach (SceneObject child in at.childSpan)
            {
                collect(child);
            }
        }
    }

    public static bool hasTexture(string path) => find(path) != null;

    public static SoundClip sound(string path)
    {
        if (!CLIPS.TryGetValue(path, out SoundClip? clip))
        {
            CLIPS[path] = clip = new SoundClip(path);
            // told on machines without a sound device, too
            if (source != null && source.sound(path) == null)
            {
                Log.error($"there is no sound '{path}'");
            }
        }
        return clip;
    }

    /// <summary>A material of its own for every call.</summary>
    public static Material material(string path) => source?.material(path) ?? missing(path, new Material { name = path });

    /// <summary>Paints the picture; for worker threads. Null, and one logged warning, when there is none.</summary>
    internal static Func<SKBitmap>? picture(string path) => find(path) ?? missing<Func<SKBitmap>?>(path, null);

    private static Func<SKBitmap>? find(string path) => ReceivedPictures.maker(path) ?? source?.picture(path);

    private static T missing<T>(string path, T instead)
    {
        lock (MISSING)
        {
            if (MISSING.Add(path))
            {
                Log.warning($"there is no art for '{path}'");
            }
        }
        return instead;
    }
}
