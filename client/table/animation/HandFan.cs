using System.Numerics;
using engine;

namespace client;

/// <summary>Where the cards of a hand lie: on an arc, in two rows when there are many, those that can be played wider apart.</summary>
public static class HandFan
{
    public const float CARD_THICKNESS = 0.04f;
    private const float RADIUS = 42;
    private const float ENABLED_FORWARD = 42.3f;
    private const float DISABLED_FORWARD = 42.6f;
    private const int LONG_HAND = 13;
    private const int LONG_HAND_PORTRAIT = 7;

    /// <summary>The ratio is the window's for the own hand, else 2.</summary>
    public static Pose poseOf(IReadOnlyList<bool> disabled, int card, float ratio)
    {
        int count = disabled.Count;
        bool twoRows = count > LONG_HAND || (ratio < 0.9f && count > LONG_HAND_PORTRAIT);
        int half = twoRows ? count / 2 : 0;
        bool firstRow = card < half;
        (int start, int size) = firstRow ? (0, half) : (half, count - half);
        float rowOffset = firstRow ? ratio > 1 ? 2 : 3 : 0;
        int off = disabled.Skip(start).Take(size).Count(each => each);
        int offBefore = disabled.Skip(start).Take(card - start).Count(each => each);
        float spread = Math.Clamp(
            (ratio - (ratio - 1) / 1.35f) * 1.5f + (ratio < 1 ? 2 : 1.2f) * ratio * 0.15f * (LONG_HAND - size), 1, 2.5f);
        int on = size - off;
        float apart = on > 0 ? Math.Min(1, Math.Min(1, spread * 0.5f) * off / on) : 0;
        float together = off > 0 ? apart * on / off : 0;
        int place = card - start;
        float angle = (place - (size * 0.5f - 0.5f)) * spread + apart * (place - offBefore) - together * offBefore;
        return Pose.ORIGIN.move(0, CARD_THICKNESS * card, (disabled[card] ? DISABLED_FORWARD : ENABLED_FORWARD) - rowOffset)
            .turn(Vector3.UnitY, angle).move(0, 0, -RADIUS);
    }
}
