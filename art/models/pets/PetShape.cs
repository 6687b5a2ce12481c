using System.Numerics;
using engine;

namespace art;

/// <summary>
/// A four-legged toy: about 1.15 high, looking along z, its feet on the ground. Body, head and tail are bodies of their own,
/// so that they can move.
/// </summary>
internal sealed class PetShape
{
    private const int CELLS = 30;
    private const int TAIL_CELLS = 12;

    // triangles: eight pets must move smoothly on a computer without a graphics card
    private const int MOST_OF_BODY = 1200;
    private const int MOST_OF_HEAD = 1250;
    private const int MOST_OF_TAIL = 140;

    private static readonly Color EYE = Tint.of(0x22142E, 0.9f);
    private static readonly Color GLINT = Tint.of(0xFFFFFF, 1);

    private readonly List<(Vector3 at, Vector3 outward, float radius)> eyes = [];

    public Blob body { get; } = soft();
    public Blob head { get; } = soft();
    public Blob tail { get; } = soft();

    /// <summary>Small hard things on the head, such as tusks.</summary>
    public Shape headExtras { get; } = new();

    /// <summary>What head and tail turn about.</summary>
    public required Vector3 neck { get; init; }
    public required Vector3 rump { get; init; }

    public void legs(float apart, float front, float back, float radius, Color color, Color foot) => body.both(side =>
    {
        foreach ((float z, float lean) in new[] { (front, 0.03f), (back, 0) })
        {
            float x = side * apart * 1.13f;
            body.bar(new Vector3(side * apart, 0.3f, z), new Vector3(x, 0.075f, z + lean), radius * 0.92f, radius, color, 0.07f);
            body.ball(new Vector3(x, 0.055f, z + lean + 0.035f), new Vector3(radius * 1.05f, 0.06f, radius * 1.2f), foot, 0.03f);
        }
    });

    /// <summary>Both eyes sit where these directions leave the finished head.</summary>
    public void addEyes(Vector3 from, Vector3 direction, float radius)
    {
        foreach (int side in new[] { -1, 1 })
        {
            var hand = new Vector3(side, 1, 1);
            Vector3 outward = Vector3.Normalize(direction * hand);
            eyes.Add((head.surface(from * hand, outward) - outward * radius * 0.45f, outward, radius));
        }
    }

    public Shape buildBody() => built(body, CELLS, MOST_OF_BODY, Vector3.Zero, head, tail);
    public Shape buildTail() => built(tail, TAIL_CELLS, MOST_OF_TAIL, rump, body);

    public Shape buildHead() => built(head, CELLS, MOST_OF_HEAD, neck, body).add(headExtras, Matrix4x4.CreateTranslation(-neck));

    /// <summary>Round their own middle, so that they can be closed.</summary>
    public Shape buildEyes()
    {
        var made = new Shape();
        foreach ((Vector3 at, Vector3 outward, float radius) in eyes)
        {
            Vector3 center = at - eyeMiddle;
            made.add(Solids.ball(center, new Vector3(radius, radius * 1.18f, radius), EYE, 10));
            made.add(Solids.ball(center + new Vector3(radius * 0.32f, radius * 0.5f, 0) + outward * radius * 0.82f, radius * 0.34f, GLINT, 6));
        }
        return made;
    }

    public Vector3 eyeMiddle => (eyes[0].at + eyes[1].at) / 2;

    private static Blob soft() => new() { ground = 0, creaseShade = 0.6f };

    private static Shape built(Blob part, int cells, int most, Vector3 pivot, params Blob[] neighbours)
    {
        part.neighbours.AddRange(neighbours);
        return new Shape().add(part.skin(cells).thinned(most), Matrix4x4.CreateTranslation(-pivot));
    }
}
