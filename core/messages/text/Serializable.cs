namespace core;

/// <summary>Root of every object that travels or is stored as text.</summary>
public abstract class Serializable
{
    /// <summary>The record's type id on the wire.</summary>
    public int type { get; protected set; }
}
