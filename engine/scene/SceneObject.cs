using System.Numerics;
using System.Runtime.InteropServices;

namespace engine;

/// <summary>
/// A named place in the scene with a pose, children and components. Menus are made of the same objects:
/// one with an <see cref="Area"/> lies on the screen, its world position in pixels, y up, from the bottom left.
/// </summary>
public sealed class SceneObject
{
    private readonly List<SceneObject> childList = [];
    private readonly List<Component> componentList = [];
    private Vector3 ownPosition;
    private Quaternion ownRotation = Quaternion.Identity;
    private Vector3 ownScale = Vector3.One;
    private Matrix4x4 world = Matrix4x4.Identity;
    private bool worldIsCurrent;

    /// <summary>Without a parent the object is a root of the scene.</summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        this.name = name;
        this.parent = parent;
        (parent?.childList ?? Scene.rootList).Add(this);
    }

    public string name { get; set; }
    public SceneObject? parent { get; private set; }
    public IReadOnlyList<SceneObject> children => childList;
    public IReadOnlyList<Component> components => componentList;

    /// <summary>The same lists for what runs every frame: going through them allocates nothing.</summary>
    internal ReadOnlySpan<SceneObject> childSpan => CollectionsMarshal.AsSpan(childList);
    internal ReadOnlySpan<Component> componentSpan => CollectionsMarshal.AsSpan(componentList);

    /// <summary>Its place on the screen; null for an object of the three-dimensional scene.</summary>
    public Area? area { get; internal set; }

    public bool isDestroyed { get; private set; }

    /// <summary>Shown as far as it is up to this object alone.</summary>
    public bool activeSelf { get; private set; } = true;

    public bool activeInHierarchy
    {
        get
        {
            for (SceneObject? at = this; at != null; at = at.parent)
            {
                if (!at.activeSelf || at.isDestroyed)
                {
                    return false;
                }
            }
            return true;
        }
    }

    public void setActive(bool active)
    {
        if (activeSelf != active)
        {
            activeSelf = active;
            Area.layoutChanged(this);
        }
    }

    // ---- family ----

    public int siblingIndex
    {
        get => siblings.IndexOf(this);
        set
        {
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Area.layoutChanged(this);
        }
    }

    private List<SceneObject> siblings => parent?.childList ?? Scene.rootList;

    /// <summary>Moves the object under another parent (null: to the roots), either where it stands or with its local pose.</summary>
    public void setParent(SceneObject? newParent, bool keepWorldPose = true)
    {
        if (newParent == parent || isDestroyed)
        {
            return;
        }
        for (SceneObject? at = newParent; at != null; at = at.parent)
        {
            if (at == this)
            {
                throw new InvalidOperationException($"'{name}' can't lie below itself");
            }
        }
        Vector3 oldPosition = position;
        Quaternion oldRotation = rotation;
        Vector3 oldScale = scale;
        siblings.Remove(this);
        parent = newParent;
        siblings.Add(this);
        poseChanged();
        Area.layoutChanged(this);
        if (keepWorldPose)
        {
            rotation = oldRotation;
            scale = oldScale;
            position = oldPosition;
        }
    }

    /// <summary>The first object of this name, depth first, this object included, hidden ones too.</summary>
    public SceneObject? find(string wanted)
    {
        if (name == wanted)
        {
            return this;
        }
        foreach (SceneObject child in childList)
        {
            if (child.find(wanted) is { } found)
            {
                return found;
            }
        }
        return null;
    }

    /// <summary>Destroys the object and all below it. References to it stay valid and tell so by <see cref="isDestroyed"/>.</summary>
    public void destroy()
    {
        if (isDestroyed)
        {
            return;
        }
        siblings.Remove(this);
        Area.layoutChanged(this);
        markDestroyed();
    }

    public void destroyChildren()
    {
        foreach (SceneObject child in childList.ToArray())
        {
            child.destroy();
        }
    }

    private void markDestroyed()
    {
        isDestroyed = true;
        Tweens.cancel(this);
        foreach (Component component in componentList)
        {
            component.destroyed();
        }
        foreach (SceneObject child in childList)
        {
            child.markDestroyed();
        }
    }

    // ---- components ----

    public T add<T>(T component) where T : Component
    {
        componentList.Add(component);
        component.attachTo(this);
        return component;
    }

    /// <summary>The object's first component of this kind, or null.</summary>
    public T? get<T>() where T : class
    {
        foreach (Component component in componentList)
        {
            if (component is T found)
            {
                return found;
            }
        }
        return null;
    }

    /// <summary>The first component of this kind here or below, hidden objects included.</summary>
    public T? getBelow<T>() where T : class
    {
        if (get<T>() is { } own)
        {
            return own;
        }
        foreach (SceneObject child in childList)
        {
            if (child.getBelow<T>() is { } found)
            {
                return found;
            }
        }
        return null;
    }

    // ---- pose ----

    public Vector3 localPosition
    {
        get => area != null ? new Vector3(area.anchoredPosition, 0) : ownPosition;
        set
        {
            if (area != null)
            {
                area.anchoredPosition = new Vector2(value.X, value.Y);
                return;
            }
            ownPosition = value;
            poseChanged();
        }
    }

    public Quaternion localRotation
    {
        get => ownRotation;
        set
        {
            ownRotation = Quaternion.Normalize(value);
            poseChanged();
        }
    }

    public Vector3 localEuler
    {
        get => Euler.fromRotation(ownRotation);
        set => localRotation = Euler.toRotation(value);
    }

    public Vector3 localScale
    {
        get => ownScale;
        set
        {
            if (ownScale != value)
            {
                Area.layoutChanged(this);
            }
            ownScale = value;
            poseChanged();
        }
    }

    public Vector3 position
    {
        get => area != null ? new Vector3(area.screenPosition, 0) : worldMatrix.Translation;
        set
        {
            if (area != null)
            {
                area.screenPosition = new Vector2(value.X, value.Y);
                return;
            }
            localPosition = parent == null ? value : parent.toLocal(value);
        }
    }

    public Quaternion rotation
    {
        get => parent == null ? ownRotation : Quaternion.Normalize(parent.rotation * ownRotation);
        set => localRotation = parent == null ? value : Quaternion.Inverse(parent.rotation) * value;
    }

    public Vector3 euler
    {
        get => Euler.fromRotation(rotation);
        set => rotation = Euler.toRotation(value);
    }

    /// <summary>All scales above it multiplied; exact while no scaled parent is turned.</summary>
    public Vector3 scale
    {
        get => parent == null ? ownScale : parent.scale * ownScale;
        set
        {
            Vector3 above = parent?.scale ?? Vector3.One;
            localScale = new Vector3(
                above.X == 0 ? 0 : value.X / above.X,
                above.Y == 0 ? 0 : value.Y / above.Y,
                above.Z == 0 ? 0 : value.Z / above.Z);
        }
    }

    public Vector3 right => Vector3.Transform(Vector3.UnitX, rotation);
    public Vector3 up => Vector3.Transform(Vector3.UnitY, rotation);
    public Vector3 forward => Vector3.Transform(Vector3.UnitZ, rotation);

    /// <summary>From the object's own space into the world's.</summary>
    public Matrix4x4 worldMatrix
    {
        get
        {
            if (!worldIsCurrent)
            {
                Matrix4x4 own = Matrix4x4.CreateScale(ownScale) * Matrix4x4.CreateFromQuaternion(ownRotation);
                own.Translation = ownPosition;
                world = parent == null || area != null ? own : own * parent.worldMatrix;
                worldIsCurrent = true;
            }
            return world;
        }
    }

    public Vector3 toWorld(Vector3 point) => Vector3.Transform(point, worldMatrix);

    public Vector3 toLocal(Vector3 point) =>
        Matrix4x4.Invert(worldMatrix, out Matrix4x4 back) ? Vector3.Transform(point, back) : Vector3.Zero;

    /// <summary>Moves along the object's own current axes.</summary>
    public void move(Vector3 by) => localPosition += Vector3.Transform(by, ownRotation);

    /// <summary>Turns about one of the object's own current axes.</summary>
    public void turn(Vector3 axis, float degrees) => localRotation = ownRotation * Euler.about(axis, degrees);

    /// <summary>Turns so that forward points to the target and up stays up.</summary>
    public void lookAt(Vector3 target)
    {
        Vector3 direction = target - position;
        if (direction.LengthSquared() < 1e-12f)
        {
            return;
        }
        direction = Vector3.Normalize(direction);
        float level = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        float yaw = level < 1e-6f ? euler.Y : MathF.Atan2(direction.X, direction.Z) * 180 / MathF.PI;
        euler = new Vector3(-MathF.Atan2(direction.Y, level) * 180 / MathF.PI, yaw, 0);
    }

    private void poseChanged()
    {
        if (!worldIsCurrent)
        {
            // whoever below was current had made this one current first
            return;
        }
        worldIsCurrent = false;
        foreach (SceneObject child in childList)
        {
            child.poseChanged();
        }
    }
}
