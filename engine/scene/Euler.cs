using System.Numerics;

namespace engine;

/// <summary>Turns in degrees: about z first, then x, then y, each clockwise seen against the axis (x right, y up, z forward).</summary>
public static class Euler
{
    private const float DEGREES = 180 / MathF.PI;

    public static Quaternion toRotation(Vector3 degrees) =>
        about(Vector3.UnitY, degrees.Y) * about(Vector3.UnitX, degrees.X) * about(Vector3.UnitZ, degrees.Z);

    public static Quaternion about(Vector3 axis, float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees / DEGREES);

    /// <summary>Each angle from 0 to below 360, x within 90 of level.</summary>
    public static Vector3 fromRotation(Quaternion rotation)
    {
        Vector3 forward = Vector3.Transform(Vector3.UnitZ, rotation);
        float x = MathF.Asin(Math.Clamp(-forward.Y, -1, 1));
        bool upright = MathF.Abs(forward.Y) < 0.99999f;
        Vector3 side = Vector3.Transform(Vector3.UnitX, rotation);
        Vector3 up = Vector3.Transform(Vector3.UnitY, rotation);
        // looking straight up or down, only the sum of the other two turns is known: all of it counts as y
        float y = upright ? MathF.Atan2(forward.X, forward.Z) : MathF.Atan2(-side.Z, side.X);
        float z = upright ? MathF.Atan2(side.Y, up.Y) : 0;
        return new Vector3(positive(x), positive(y), positive(z));
    }

    private static float positive(float radians)
    {
        float degrees = radians * DEGREES;
        return degrees < 0 ? degrees + 360 : degrees;
    }
}
