using System.Numerics;

namespace engine;

/// <summary>A place and a turn, worked out step by step along and about its own current axes.</summary>
public record struct Pose(Vector3 position, Quaternion rotation)
{
    public static readonly Pose ORIGIN = new(Vector3.Zero, Quaternion.Identity);

    public readonly Pose move(float x, float y, float z) =>
        this with { position = position + Vector3.Transform(new Vector3(x, y, z), rotation) };

    public readonly Pose turn(Vector3 axis, float degrees) => this with { rotation = rotation * Euler.about(axis, degrees) };

    public readonly void applyTo(SceneObject target) => (target.localPosition, target.localRotation) = (position, rotation);

    public static Pose of(SceneObject target) => new(target.localPosition, target.localRotation);
}
