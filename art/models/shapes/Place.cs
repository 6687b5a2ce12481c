using System.Numerics;

namespace art;

/// <summary>Where a part goes: sized, tipped over to the side, turned (in radians) and moved.</summary>
internal static class Place
{
    public static Matrix4x4 at(float x, float y, float z, float size = 1, float yaw = 0, float roll = 0) =>
        at(new Vector3(x, y, z), new Vector3(size), yaw, roll);

    public static Matrix4x4 at(Vector3 position, Vector3 size, float yaw = 0, float roll = 0) =>
        Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(roll) * Matrix4x4.CreateRotationY(yaw) * Matrix4x4.CreateTranslation(position);

    /// <summary>The direction at this angle on the level, from x towards z.</summary>
    public static Vector3 around(float angle, float radius = 1, float height = 0) =>
        new(MathF.Cos(angle) * radius, height, MathF.Sin(angle) * radius);
}
