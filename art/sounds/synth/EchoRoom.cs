namespace art;

/// <summary>A small warm room around a sound: how much of it is heard, the seconds its echo takes to fade by 60 dB, and its size.</summary>
internal sealed record EchoRoom(double share, double ring, double size = 1)
{
    public static readonly EchoRoom CLOSE = new(0.05, 0.22, 0.5);
    public static readonly EchoRoom TABLE = new(0.09, 0.4);
    public static readonly EchoRoom STAGE = new(0.14, 0.7);
    public static readonly EchoRoom HALL = new(0.13, 1.1);

    private const double RUMBLE = 0.03;
    private const double DULLING = 0.45;

    /// <summary>The ways from wall to wall, in milliseconds; none is a multiple of another.</summary>
    private static readonly double[] PATHS = [17.3, 19.9, 23.1, 26.7, 29.3, 33.7, 37.9, 41.3];

    /// <summary>Every path feeds all others and loses its treble. A loop is led up to by its own end, so that the room already rings.</summary>
    public void around(StereoMix mix)
    {
        double[][] air = [.. PATHS.Select(path => Tones.silence(size * path / 1000))];
        double[] keep = [.. air.Select(path => Math.Pow(0.001, path.Length / (ring * Tones.SAMPLES_PER_SECOND)))];
        double[] arriving = new double[PATHS.Length];
        double rumbleLeft = 0;
        double rumbleRight = 0;
        int leadIn = mix.loops ? Math.Min(mix.length, (int)(2 * ring * Tones.SAMPLES_PER_SECOND)) : 0;

        for (int step = 0; step < leadIn + mix.length; step++)
        {
            Span<float> ears = mix.samples.AsSpan(2 * ((step - leadIn + mix.length) % mix.length), 2);
            rumbleLeft += RUMBLE * (ears[0] - rumbleLeft);
            rumbleRight += RUMBLE * (ears[1] - rumbleRight);
            double sum = 0;
            for (int path = 0; path < air.Length; path++)
            {
                arriving[path] += DULLING * (air[path][step % air[path].Length] - arriving[path]);
                sum += arriving[path];
            }
            double left = 0;
            double right = 0;
            for (int path = 0; path < air.Length; path++)
            {
                bool isLeft = path % 2 == 0;
                double entering = isLeft ? ears[0] - rumbleLeft : ears[1] - rumbleRight;
                air[path][step % air[path].Length] = entering + keep[path] * (arriving[path] - 2 * sum / air.Length);
                double heard = path % 4 < 2 ? arriving[path] : -arriving[path];
                (left, right) = isLeft ? (left + heard, right) : (left, right + heard);
            }
            if (step >= leadIn)
            {
                ears[0] += (float)(share * left);
                ears[1] += (float)(share * right);
            }
        }
    }
}
