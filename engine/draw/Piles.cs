using System.Numerics;
using System.Runtime.InteropServices;

namespace engine;

/// <summary>
/// Leaves out what nobody sees of a pile: of cards that lie exactly on each other only the uppermost face and the lowest
/// shadow are drawn. Without this a whole deck costs hundreds of drawings, and all its shadows together are black.
/// </summary>
internal sealed class Piles
{
    private const float NEXT_CARD = 0.09f;
    private const float SAME_PLACE = 100;

    private readonly record struct Place(BuiltMesh mesh, int across, int along, int turn);

    private readonly Dictionary<Place, float> neighbours = [];

    /// <summary>The things come from back to front.</summary>
    public void thin(List<SceneItem> items)
    {
        Span<SceneItem> all = CollectionsMarshal.AsSpan(items);
        neighbours.Clear();
        for (int index = all.Length - 1; index >= 0; index--)
        {
            if (!all[index].material.isSoft)
            {
                thin(ref all[index]);
            }
        }
        neighbours.Clear();
        foreach (ref SceneItem item in all)
        {
            if (item.material.isSoft)
            {
                thin(ref item);
            }
        }
        items.RemoveAll(item => item.isHidden);
    }

    private void thin(ref SceneItem item)
    {
        if (item.material.isLast)
        {
            return;
        }
        Matrix4x4 world = item.world;
        Vector3 up = Vector3.Normalize(new Vector3(world.M21, world.M22, world.M23));
        Vector3 right = Vector3.Normalize(new Vector3(world.M11, world.M12, world.M13));
        Vector3 at = world.Translation;
        var place = new Place(
            item.mesh, rounded(Vector3.Dot(at, right)), rounded(Vector3.Dot(at, Vector3.Cross(up, right))), rounded(right.X + up.X * 2 + up.Z * 3));
        float height = Vector3.Dot(at, up);
        if (neighbours.TryGetValue(place, out float neighbour) && MathF.Abs(height - neighbour) < NEXT_CARD)
        {
            item = item with { isHidden = true };
        }
        neighbours[place] = height;
    }

    private static int rounded(float value) => (int)MathF.Round(value * SAME_PLACE);
}
