/*
 * Makes particle effects that share one paper mesh, one set of coloured materials and one flight
 * setting.
 */
using engine;

namespace art;

/// <summary>Paper in the colours of the cards, shot up for a winner.</summary>
internal static class Confetti
{
    private const float HALF_WIDTH = 0.36f;
    private const float HALF_LENGTH = 0.55f;

    /// <summary>
    /// Two rectangles back to back, the second facing down, so that a spinning sheet has a front on
    /// either side.
    /// </summary>
    private static readonly Mesh PAPER = new("podium/paper", () => Flat.rectangle(HALF_WIDTH, HALF_LENGTH, 0, Color.WHITE)
        .add(Flat.rectangle(HALF_WIDTH, HALF_LENGTH, 0, Color.WHITE, faceDown: true)).toMesh());

    private static readonly Material[] COLORS =
        [.. new[] { "#FFC21A", "#F45C72", "#34BD78", "#5C9DF8", "#FFF8E9", "#A98BFF" }.Select(color => new Material { color = Color.parse(color) })];

    private static readonly ParticleFlight FLIGHT = new(
        count: 100, source: new(1.5f, 0.5f, 1.5f), push: new(0, 30, 0), scatter: new(42, 16, 30), brake: 3, fall: 3.2f, sway: 0.5f,
        spin: 1.6f, begin: 0.25f, life: 4);

    public static ParticleEffect effect() => new(PAPER, COLORS, FLIGHT);
}
