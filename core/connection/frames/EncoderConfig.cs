namespace core;

/// <summary>How the bytes of one connection are changed; the server end draws the values and tells them first of all.</summary>
public class EncoderConfig
{
    public const int HANDSHAKE_BYTES = 6;
    public const int LARGEST_CODE = 127;

    private const int LARGEST_VALUE = 126;

    public EncoderConfig(byte protocolVersion)
    {
        version = protocolVersion;
        do
        {
            (xorValue, shiftValue, escape, termination) = (draw(), draw(), draw(), draw());
        }
        while (escape == termination);
    }

    /// <summary>From the bytes of the handshake.</summary>
    public EncoderConfig(ReadOnlySpan<byte> codes) =>
        (version, escape, termination, xorValue, shiftValue) = (codes[0], codes[2], codes[3], codes[4], codes[5]);

    public byte version { get; }
    public byte xorValue { get; }
    public byte shiftValue { get; }
    public byte escape { get; }
    public byte termination { get; }

    // the second byte is kept for a way of compression
    public byte[] handshake() => [version, 0, escape, termination, xorValue, shiftValue];

    private static byte draw() => (byte)Random.Shared.Next(1, LARGEST_VALUE + 1);
}
