using System.Numerics;

namespace art;

/// <summary>
/// The ground of every road: a ridge that winds and climbs along z, so that the low camera of the roads sees one stand above
/// the other. The stands are on its back; to both sides it falls to the sea or into a valley.
/// </summary>
/// <param name="stands">How many levels it has room for.</param>
internal sealed record RoadPlan(int stands, float shoulder = 30)
{
    /// <summary>Along z; on the winding road it is 22 to 24 from one stand to the next.</summary>
    public const float SPACING = 22;

    public const float RISE = 0.2f;

    /// <summary>The sea, or the valley's floor.</summary>
    public const float LOW = -7;

    /// <summary>Half the width of the way itself.</summary>
    public const float WAY = 3.7f;

    public const float BEFORE = 60;
    public const float BEHIND = 90;

    public float end => (stands - 1) * SPACING;

    /// <summary>The stands are as far to the left and right of the camera's line, in turn, so that none hides the next.</summary>
    public const float SWING = 4.4f;

    /// <summary>The camera's line.</summary>
    public static float axis(float z) => 16 * MathF.Sin(z * MathF.Tau / 230 + 0.4f) - 6.2f;

    /// <summary>The way leads from stand to stand.</summary>
    public static float way(float z) => axis(z) + swing(z);

    public static float swing(float z) => SWING * MathF.Cos(z * MathF.PI / SPACING);

    public static float heading(float z) => MathF.Atan2(axis(z + 3) - axis(z - 3), 6);

    public Vector3 stand(int number) => on(0, number * SPACING);

    /// <summary>A point of the ground so far to the right of the road's middle.</summary>
    public Vector3 on(float aside, float z) => new(axis(z) + aside, height(aside, z), z);

    /// <summary>A point so far to the right of the way's middle, measured across the way.</summary>
    public Vector3 onWay(float aside, float along)
    {
        float lean = MathF.Atan2(way(along + 1) - way(along - 1), 2);
        (float x, float z) = (way(along) + MathF.Cos(lean) * aside, along - MathF.Sin(lean) * aside);
        return new Vector3(x, heightAt(x, z), z);
    }

    /// <summary>Below the sea where the ridge has ended.</summary>
    public float height(float aside, float z)
    {
        float away = MathF.Abs(aside);
        float side = aside < 0 ? 1.7f : 0;
        float hills = Math.Clamp((away - 9) / 16, 0, 1) * (1.3f * MathF.Sin(z * 0.11f + side * 2 + away * 0.12f) + 0.9f);
        float fallen = MathF.Max(0, away - shoulder - 6 * MathF.Sin(z * 0.052f + side));
        float fall = fallen * fallen * 0.045f;
        float top = (Math.Clamp(z, -40, end + 50) + 2) * RISE;
        // across the camera's line it is level
        top += RISE * MathF.Sin(heading(z)) * Math.Clamp(aside, -40, 40);
        // the first stands are at the beach, the last ones below the top
        float front = MathF.Max(0, -z - 30) * 0.3f;
        float back = MathF.Max(0, z - end - 50);
        return top + hills - fall - front - back * back * 0.02f;
    }

    /// <summary>Beside the way, between the stands.</summary>
    public IEnumerable<Vector3> lamps()
    {
        for (int k = -1; k < stands + 1; k++)
        {
            yield return onWay((k % 2 == 0 ? 1 : -1) * (WAY + 2.4f), (k + 0.5f) * SPACING);
        }
    }

    public float heightAt(float x, float z) => height(x - axis(z), z);
}
