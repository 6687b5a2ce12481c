namespace engine;

/// <summary>What an object of the scene is able to do or to show.</summary>
public abstract class Component
{
    private SceneObject? holder;

    public bool enabled { get; set; } = true;

    public SceneObject owner => holder ?? throw new InvalidOperationException($"{GetType().Name} was not added to an object");

    /// <summary>Enabled itself, on an object that is shown and not destroyed.</summary>
    public bool isActive => enabled && holder is { activeInHierarchy: true };

    /// <summary>Called once, when the component has its owner.</summary>
    protected virtual void attached() { }

    /// <summary>Called once, when the owner is destroyed.</summary>
    protected internal virtual void destroyed() { }

    internal void attachTo(SceneObject newOwner)
    {
        holder = newOwner;
        attached();
    }
}
