using System.Numerics;
using System.Runtime.InteropServices;

namespace engine;

/// <summary>
/// Leaves out what nobody sees of a pile: of cards that lie exactly on each other only the uppermost face and the lowest
/// shadow are drawn, and their edges are drawn as a few thick ones. Without this a whole deck costs hundreds of drawings,
/// and all its shadows together are black.
/// </summary>
internal sealed class Piles
{
    private const float NEXT_CARD = 0.09f;
    private const float SAME_PLACE = 100;
    private const int EDGES_TOGETHER = 14;

    private readonly record struct Place(BuiltMesh mesh, int across, int along, int turn);

    private readonly record struct Neighbour(int index, int count, Vector3 start, Vector3 position);

    private readonly Dictionary<Place, Neighbour> neighbours = [];
    private Neighbour last;

    /// <summary>The things come from back to front.</summary>
    public void thin(List<SceneItem> items)
    {
        Span<SceneItem> all = CollectionsMarshal.AsSpan(items);
        neighbours.Clear();
        for (int index = all.Length - 1; index >= 0; index--)
        {
            if (!all[index].material.isSoft && !all[index].material.isLast)
            {
                all[index] = all[index] with { isHidden = liesOnNeighbour(all, index, int.MaxValue) };
            }
        }
        neighbours.Clear();
        for (int index = 0; index < all.Length; index++)
        {
            if (all[index].material.isSoft)
            {
                all[index] = all[index] with { isHidden = liesOnNeighbour(all, index, int.MaxValue) };
            }
            else if (all[index].material.isLast && liesOnNeighbour(all, index, EDGES_TOGETHER))
            {
                thicken(all, index);
            }
        }
        items.RemoveAll(item => item.isHidden);
    }

    private bool liesOnNeighbour(Span<SceneItem> all, int index, int most)
    {
        Matrix4x4 world = all[index].world;
        Vector3 up = Vector3.Normalize(new Vector3(world.M21, world.M22, world.M23));
        Vector3 right = Vector3.Normalize(new Vector3(world.M11, world.M12, world.M13));
        Vector3 at = world.Translation;
        var place = new Place(all[index].mesh, rounded(Vector3.Dot(at, right)), rounded(Vector3.Dot(at, Vector3.Cross(up, right))),
            rounded(right.X + up.X * 2 + up.Z * 3));
        bool lies = neighbours.TryGetValue(place, out Neighbour neighbour)
            && neighbour.count < most && Vector3.Distance(at, neighbour.position) < NEXT_CARD;
        last = lies ? neighbour with { count = neighbour.count + 1, position = at } : new Neighbour(index, 1, at, at);
        neighbours[place] = last;
        return lies;
    }

    /// <summary>Lets the first edge of some reach to this one, which is then hidden.</summary>
    private void thicken(Span<SceneItem> all, int index)
    {
        ref SceneItem first = ref all[last.index];
        Matrix4x4 world = all[index].world;
        Matrix4x4 thick = Matrix4x4.CreateScale(1, last.count, 1) * world;
        thick.Translation = (last.start + world.Translation) / 2;
        first = first with { world = thick };
        all[index] = all[index] with { isHidden = true };
    }

    private static int rounded(float value) => (int)MathF.Round(value * SAME_PLACE);
}
