using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace engine;

/// <summary>
/// What is seen in one moment, in canvas units: finds where something that is laid over it hides as little as possible, and
/// nothing that can be pressed as long as there is such a place.
/// </summary>
public sealed class FreeRoom
{
    /// <summary>Places lie so far apart.</summary>
    private const float STEP = 20;

    /// <summary>Between what is laid over and its neighbours.</summary>
    private const float GAP = 8;

    /// <summary>So much of what is laid over may hide what only is seen, to stay a unit nearer to the wanted place.</summary>
    private static readonly Vector2 NEARNESS = new(1 / 900f, 1 / 9000f);

    private readonly List<Box> pressable = [];
    private readonly List<Box> visible = [];

    /// <summary>Things of the scene that can't be touched now, such as the other cards.</summary>
    private readonly List<Box> untouchable = [];

    private readonly record struct Box(Vector2 low, Vector2 high)
    {
        public static Box around(ReadOnlySpan<Vector2> points)
        {
            var box = new Box(new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
            foreach (Vector2 point in points)
            {
                box = new Box(Vector2.Min(box.low, point), Vector2.Max(box.high, point));
            }
            return box;
        }

        public Box and(Box other) => new(Vector2.Max(low, other.low), Vector2.Min(high, other.high));

        public bool contains(Vector2 point) => point.X >= low.X && point.Y >= low.Y && point.X < high.X && point.Y < high.Y;
    }

    /// <param name="laidOver">Hides nothing itself.</param>
    public FreeRoom(SceneObject laidOver)
    {
        Canvas.refreshLayout();
        if (Camera.main is { } camera)
        {
            foreach (SceneObject root in Scene.roots)
            {
                addThings(root, camera);
            }
        }
        foreach (SceneObject root in Scene.roots)
        {
            addWidgets(root, laidOver, null, new Place(Matrix3x2.Identity, Canvas.size), new Box(Vector2.Zero, Canvas.size));
        }
        visible.AddRange(untouchable);
    }

    /// <param name="corner">Its lower left one.</param>
    public bool isPressable(Vector2 corner, Vector2 size) => hidden(pressable, new Box(corner, corner + size)) > 0;

    /// <summary>Nothing else may lie there.</summary>
    public void take(Vector2 corner, Vector2 size) => pressable.Add(new Box(corner, corner + size));

    /// <summary>The lower left corner of the best place; one near the wanted one if there is a choice.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Vector2 find(Vector2 size, Vector2 wanted)
    {
        var margin = new Vector2(GAP);
        Vector2 covered = size + 2 * margin;
        Vector2 farthest = Vector2.Max(margin, Canvas.size - size - margin);
        Vector2 best = Vector2.Clamp(wanted, margin, farthest);
        (float pressable, float visible) least = (float.PositiveInfinity, float.PositiveInfinity);
        look(best);
        for (float x = GAP; x <= farthest.X; x += STEP)
        {
            for (float y = GAP; y <= farthest.Y; y += STEP)
            {
                look(new Vector2(x, y));
            }
        }
        return best;

        void look(Vector2 corner)
        {
            float way = Vector2.Dot(Vector2.Abs(corner - wanted), NEARNESS) * covered.X * covered.Y;
            if (least.pressable == 0 && way >= least.visible)
            {
                return;
            }
            var box = new Box(corner - margin, corner + size + margin);
            float pressed = hidden(pressable, box);
            if (pressed <= least.pressable && (pressed, way + hidden(visible, box)) is var cost && cost.CompareTo(least) < 0)
            {
                (best, least) = (corner, cost);
            }
        }
    }

    // the first message must not wait until this has become fast
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static float hidden(List<Box> things, Box box)
    {
        float area = 0;
        foreach (Box thing in CollectionsMarshal.AsSpan(things))
        {
            float width = MathF.Min(thing.high.X, box.high.X) - MathF.Max(thing.low.X, box.low.X);
            float height = MathF.Min(thing.high.Y, box.high.Y) - MathF.Max(thing.low.Y, box.low.Y);
            area += width > 0 && height > 0 ? width * height : 0;
        }
        return area;
    }

    /// <summary>Of the scene, what can be touched at some time.</summary>
    private void addThings(SceneObject node, Camera camera)
    {
        if (!node.activeSelf || node.area != null)
        {
            return;
        }
        if (node.get<Collider>() is { mesh.built: { } mesh } collider)
        {
            Span<Vector2> corners = stackalloc Vector2[8];
            for (int i = 0; i < corners.Length; i++)
            {
                Vector3 seen = camera.worldToScreen(node.toWorld(new Vector3(
                    (i & 1) == 0 ? mesh.low.X : mesh.high.X, (i & 2) == 0 ? mesh.low.Y : mesh.high.Y, (i & 4) == 0 ? mesh.low.Z : mesh.high.Z)));
                if (seen.Z < Camera.NEAR)
                {
                    return;
                }
                corners[i] = Canvas.fromScreen(new Vector2(seen.X, seen.Y));
            }
            (collider.enabled ? pressable : untouchable).Add(Box.around(corners));
        }
        foreach (SceneObject child in node.childSpan)
        {
            addThings(child, camera);
        }
    }

    /// <summary>In the order in which they are drawn: what lies on others takes their presses.</summary>
    private void addWidgets(SceneObject node, SceneObject laidOver, Area? parent, in Place above, Box clip)
    {
        if (!node.activeSelf || node.area is not { } area || node == laidOver)
        {
            return;
        }
        Place place = above.below(parent, area);
        Box box = Box.around([corner(place, 0, 0), corner(place, 1, 0), corner(place, 0, 1), corner(place, 1, 1)]).and(clip);
        bool isSeen = box.low.X < box.high.X && box.low.Y < box.high.Y;
        if (isSeen)
        {
            if (HitTest.takesPresses(node))
            {
                pressable.RemoveAll(isCovered);
                untouchable.RemoveAll(isCovered);
            }
            if (node.get<Label>() is { text: not "" } || node.get<Image>() is { enabled: true, color.a: > 0 })
            {
                visible.Add(box);
            }
        }
        foreach (SceneObject child in node.childSpan)
        {
            addWidgets(child, laidOver, area, place, node.get<ScrollView>() == null ? clip : box);
        }
        // what is on a button belongs to it, and one that can't be pressed yet tells when it can
        if (isSeen && (KeyFocus.canHaveFocus(node) || node.get<Button>() != null))
        {
            pressable.Add(box);
        }

        bool isCovered(Box thing) => box.contains((thing.low + thing.high) / 2);
    }

    private static Vector2 corner(in Place place, float x, float y) => Vector2.Transform(place.size * new Vector2(x, y), place.toScreen);
}
