using System.Numerics;

namespace engine;

/// <summary>How the pieces of a <see cref="ParticleEffect"/> fly, in units of its object's space and in seconds.</summary>
/// <param name="count">Pieces in one play.</param>
/// <param name="source">Half the size of the box in which they begin.</param>
/// <param name="push">Where to they are shot, and how fast.</param>
/// <param name="scatter">How much faster or slower along each axis some are shot.</param>
/// <param name="brake">The air's: so many times a second a piece would lose all of its push.</param>
/// <param name="fall">How fast they sink in the end.</param>
/// <param name="sway">How far they swing to the sides meanwhile.</param>
/// <param name="spin">Turns a second of the quickest.</param>
/// <param name="begin">The last piece starts so much later than the first.</param>
/// <param name="life">Of each piece; it shrinks away at the end.</param>
public sealed record ParticleFlight(
    int count, Vector3 source, Vector3 push, Vector3 scatter, float brake, float fall, float sway, float spin, float begin, float life)
{
    /// <summary>Every piece starts anew until the effect is stopped.</summary>
    public bool isEndless { get; init; }
}

/// <summary>Many small things of one shape that are shot from the object, once for every call of <see cref="play"/>.</summary>
/// <param name="looks">Taken in turn.</param>
public sealed class ParticleEffect(Mesh shape, Material[] looks, ParticleFlight flight) : Component
{
    private const float APPEAR_SECONDS = 0.1f;
    private const float VANISH_SECONDS = 0.5f;
    private const float SWAYS_PER_SECOND = 0.7f;

    private readonly record struct Piece(float begin, Vector3 start, Vector3 push, Vector3 axis, float spin, float phase);

    private readonly Piece[] pieces = scattered(flight);
    private double startedAt = double.NegativeInfinity;

    public void play() => startedAt = Application.seconds;

    public void stop() => startedAt = double.NegativeInfinity;

    internal void addTo(SceneContent content)
    {
        float passed = (float)(Application.seconds - startedAt);
        if (passed > flight.begin + flight.life && !(flight.isEndless && double.IsFinite(startedAt)))
        {
            return;
        }
        for (int i = 0; i < pieces.Length; i++)
        {
            float age = passed - pieces[i].begin;
            age = flight.isEndless ? age % flight.life : age;
            if (age > 0 && age < flight.life)
            {
                content.add(shape, looks[i % looks.Length], placed(pieces[i], age) * owner.worldMatrix);
            }
        }
    }

    private Matrix4x4 placed(in Piece piece, float age)
    {
        float size = MathF.Min(1, MathF.Min(age / APPEAR_SECONDS, (flight.life - age) / VANISH_SECONDS));
        // the air takes the push away and leaves the falling
        float pushed = (1 - MathF.Exp(-flight.brake * age)) / flight.brake;
        (float sin, float cos) = MathF.SinCos((piece.phase + age * SWAYS_PER_SECOND) * MathF.Tau);
        Matrix4x4 place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromAxisAngle(piece.axis, (piece.phase + piece.spin * age) * MathF.Tau);
        place.Translation = piece.start + piece.push * pushed + new Vector3(0, -flight.fall * (age - pushed), 0)
            + new Vector3(sin, 0, cos) * flight.sway * MathF.Min(1, age);
        return place;
    }

    private static Piece[] scattered(ParticleFlight flight)
    {
        var random = new Random(flight.count);
        return [.. Enumerable.Range(0, flight.count).Select(_ => new Piece(
            random.NextSingle() * flight.begin, anywhere() * flight.source, flight.push + anywhere() * flight.scatter,
            Vector3.Normalize(anywhere() + Vector3.UnitX * 1.5f), (0.5f + random.NextSingle() / 2) * flight.spin, random.NextSingle()))];

        Vector3 anywhere() => new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vector3.One;
    }
}
