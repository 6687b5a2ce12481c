namespace art;

/// <summary>What all movements of toys are made of.</summary>
internal static class Motion
{
    /// <summary>From 0 over 1 and -1 back to 0 in each turn.</summary>
    public static float wave(float turns) => MathF.Sin(turns * MathF.Tau);

    /// <summary>From 0 up to 1 and back between two moments.</summary>
    public static float bump(float at, float from, float to) =>
        at <= from || at >= to ? 0 : MathF.Sin((at - from) / (to - from) * MathF.PI);
}
