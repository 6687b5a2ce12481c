using System.Numerics;
using engine;

namespace art;

/// <summary>The hand of the hints above the table: flat like a card, its fingertip at the origin, with a ring where it touches.</summary>
internal static class AssistantHand
{
    private const float HALF = 11;
    private const float RING = 7;

    /// <summary>From the middle of the picture to the fingertip.</summary>
    private static readonly Vector3 FINGERTIP = new(0.36f * HALF, 0, -0.72f * HALF);

    private static readonly Mesh PICTURE = new("table/assistant_hand", () => Flat.rectangle(HALF, HALF, 0, Color.WHITE).toMesh());
    private static readonly Mesh TOUCH = new("table/assistant_touch", () => Flat.rectangle(RING, RING, -0.5f, Color.WHITE).toMesh());

    public static SceneObject build()
    {
        var hand = new SceneObject("assistant_hand");
        new SceneObject("touch", hand).show(TOUCH, Look.pictured("menu/assistant/tap", isLit: false, isTransparent: true));
        new SceneObject("picture", hand) { localPosition = -FINGERTIP }
            .show(PICTURE, Look.pictured("menu/assistant/hand", isLit: false, isTransparent: true));
        return hand;
    }
}
