namespace engine;

/// <summary>A sound or a piece of music by name; it is rendered on a worker thread when first asked for, and then kept.</summary>
public sealed class SoundClip(string name)
{
    private Task<short[]?>[]? variations;
    private int last;

    public string name { get; } = name;

    internal SoundRole role
    {
        get => field ??= Resources.source?.soundRole(name) ?? SoundRole.PLAIN;
        init;
    }

    /// <summary>Has it rendered ahead: a sound that would come late is left out.</summary>
    public async Task prepare()
    {
        if (await SoundDevice.isThere)
        {
            await next();
        }
    }

    /// <summary>Samples of both ears in turn; one of the variations that was not heard last.</summary>
    internal Task<short[]?> next()
    {
        variations ??= role.variations == 1
            ? [render(name)]
            : [.. Enumerable.Range(1, role.variations).Select(number => render($"{name}_{number}"))];
        if (variations.Length > 1)
        {
            last = (last + Random.Shared.Next(1, variations.Length)) % variations.Length;
        }
        return variations[last];
    }

    private static Task<short[]?> render(string path)
    {
        return Resources.source?.sound(path) is { } make
            ? Workshop.make(path, () => ArtCache.get(path, () => inSixteenBits(make())))
            : Task.FromResult<short[]?>(null);
    }

    private static short[] inSixteenBits(float[] samples) =>
        Array.ConvertAll(samples, sample => (short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
}
