using engine;

namespace art;

/// <summary>Materials that many things share, and short ways to give an object its look.</summary>
internal static class Look
{
    /// <summary>Only the colours of the mesh.</summary>
    public static readonly Material PAINTED = new() { name = "painted" };

    /// <summary>Shadows and glows: the mesh's colours tint what lies behind.</summary>
    public static readonly Material SOFT = new() { name = "soft", isLit = false, isTransparent = true, isSoft = true };

    public static SceneObject show(this SceneObject owner, Mesh mesh, Material? material = null)
    {
        owner.add(new MeshRenderer(mesh, material ?? PAINTED));
        return owner;
    }

    /// <summary>For what hardly ever changes.</summary>
    public static SceneObject showStill(this SceneObject owner, Mesh mesh, Material? material = null)
    {
        owner.add(new MeshRenderer(mesh, material ?? PAINTED) { isStill = true });
        return owner;
    }

    public static SceneObject with(this SceneObject owner, Component component)
    {
        owner.add(component);
        return owner;
    }

    /// <summary>A surface that gets its picture later, or changes it.</summary>
    public static Material pictured(string? picture = null, bool isLit = true, bool isTransparent = false, bool isSoft = false) =>
        new() { name = picture ?? "picture", mainTexture = picture == null ? null : Resources.texture(picture), isLit = isLit,
            isTransparent = isTransparent, isSoft = isSoft };
}
