/*
 * Curves for tweens, held as shared delegates without state. They all lead from 0 at time 0 to 1
 * at time 1, so a tween ends exactly on its target; spring passes 1 on the way.
 */
namespace engine;

/// <summary>How a tween spends its time: from the share of time that has passed to the share of the way.</summary>
public static class Ease
{
    private const float BOUNCE_STEEPNESS = 7.5625f;
    private const float BOUNCE_BEATS = 2.75f;

    public delegate float Curve(float time);

    public static readonly Curve linear = t => t;
    public static readonly Curve inQuad = t => t * t;
    public static readonly Curve outQuad = t => 1 - (1 - t) * (1 - t);
    public static readonly Curve inCubic = t => t * t * t;
    public static readonly Curve outCubic = t => 1 - MathF.Pow(1 - t, 3);
    public static readonly Curve inOutSine = t => (1 - MathF.Cos(MathF.PI * t)) / 2;
    /// <summary>
    /// The power alone would give about 0.001 at time 0, a small jump at the start.
    /// </summary>
    public static readonly Curve inExponential = t => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));
    public static readonly Curve outBounce = bounce;

    /// <summary>Overshoots and swings in.</summary>
    public static readonly Curve spring = t =>
        t >= 1 ? 1 : 1 - MathF.Exp(-6 * t) * MathF.Cos(MathF.PI * 3.5f * t) * (1 - t);

    /// <summary>
    /// Four parabolas that meet at height 1, because the steepness is the beats squared. Time 0.5
    /// falls in the second: 0.0156 above its floor of 0.75.
    /// </summary>
    private static float bounce(float t)
    {
        (float start, float floor) = t switch
        {
            < 1 / BOUNCE_BEATS => (0f, 0f),
            < 2 / BOUNCE_BEATS => (1.5f, 0.75f),
            < 2.5f / BOUNCE_BEATS => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        float since = t - start / BOUNCE_BEATS;
        return BOUNCE_STEEPNESS * since * since + floor;
    }
}
