/*
 * Takes a portrait of every kind of pet with the same Photograph that pictures the rooms. Body,
 * tail and head are joined into one mesh, whose bounds set the camera and the zoom, and the eyes
 * follow as a mesh of their own.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>The pets as they sit at the table.</summary>
internal static class PetPictures
{
    private const int SIZE = 300;
    private const float DISTANCE = 6;

    /// <summary>Facing the sun, and a little aside.</summary>
    private const float TURN = MathF.PI - 0.42f;
    private static readonly Air DAYLIGHT = RoomStyles.ALL[0].air;

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
        Pets.KINDS.Select(pet => Photograph.kept("animals/icons/" + pet.kind, SIZE, SIZE, () => paint(pet.shape())));

    private static SKBitmap paint(PetShape pet)
    {
        Matrix4x4 turned = Matrix4x4.CreateRotationY(TURN);
        // Tail and head are first moved to their joints and then turned with the body. In the
        // other order the joints would stay unturned and the parts would come off.
        MeshData toy = new Shape().add(pet.buildBody(), turned)
            .add(pet.buildTail(), Matrix4x4.CreateTranslation(pet.rump) * turned)
            .add(pet.buildHead(), Matrix4x4.CreateTranslation(pet.neck) * turned).toMesh();
        Vector3 low = toy.positions.Aggregate(Vector3.Min);
        Vector3 high = toy.positions.Aggregate(Vector3.Max);
        Vector3 middle = (low + high) / 2;
        // The larger of width and height fills the picture, with a quarter to spare: a pet 2 high
        // gives 2.5 and a zoom of 12 / 2.5 = 4.8. Depth doesn't count.
        float size = Math.Max(high.X - low.X, high.Y - low.Y) * 1.25f;
        using var photograph = new Photograph(SIZE, SIZE, middle + new Vector3(0, 1.6f, -DISTANCE), middle, DISTANCE * 2 / size, DAYLIGHT);
        photograph.take(toy);
        photograph.take(new Shape().add(pet.buildEyes(), Matrix4x4.CreateTranslation(pet.eyeMiddle) * turned).toMesh());
        return photograph.develop();
    }
}
