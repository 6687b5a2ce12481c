using System.Numerics;
using engine;

namespace client;

/// <summary>How the own hand lies before the camera in a window of this format.</summary>
public readonly record struct OwnHand(bool isPortrait, float ratio)
{
    private const float CARD_WIDTH = 5.5f;
    private const float FROM_EDGE = 0.2f;

    /// <summary>A higher hand would cover the pile.</summary>
    private const float HIGHEST = 9.3f;

    /// <summary>Of the window's width; the rest belongs to the buttons.</summary>
    private const float SHARE = 0.67f;

    public float scale => isPortrait ? 0.5f : ratio / ((2.5f - ratio) / -3 + 2.3f);

    public HandFan fan => isPortrait ? new HandFan(room, 7, 2.45f) : new HandFan(room, 13, 2, Math.Max(0, HIGHEST / scale - HandFan.HEIGHT));

    /// <summary>From the camera. Upright there are buttons below the hand, else it reaches down to the window's edge.</summary>
    public Vector3 position => new(0, isPortrait ? -8.2f : HandFan.LOWEST * scale - viewHeight / 2 + FROM_EDGE, distance);

    private float distance => isPortrait ? 25 : 20;
    private float viewHeight => 2 * distance * MathF.Tan(Camera.main!.fieldOfView / 2 * MathF.PI / 180);
    private float room => viewHeight * ratio * SHARE / scale - CARD_WIDTH;
}
