/*
 * Each UTF-8 byte is XORed first and shifted second, so decode undoes the shift before the XOR.
 * encodeString puts an escape in front of a code that equals the escape or the end byte, which
 * lets ConnectionRead find the end of a frame.
 */
using System.Text;

namespace core;

/// <summary>Turns a text into one frame of bytes and back: UTF-8, XOR, shift, escapes, and an end byte.</summary>
public class ConnectionEncoderDecoder(EncoderConfig config)
{
    private const int SEVEN_BITS = 0;
    private const int EIGHT_BITS = 1;

    public byte[] encodeString(string s)
    {
        byte[] plain = Encoding.UTF8.GetBytes(s);
        // Room for the worst case: two bytes for each plain one, if all of them need an escape,
        // and the end byte.
        var frame = new byte[plain.Length * 2 + 1];
        int length = 0;
        foreach (byte letter in plain)
        {
            byte code = shifted((byte)(letter ^ config.xorValue), config.shiftValue);
            if (code == config.escape || code == config.termination)
            {
                frame[length++] = config.escape;
            }
            frame[length++] = code;
        }
        frame[length++] = config.termination;
        return frame[..length];
    }

    /// <summary>Reads a frame with its escapes and its end byte.</summary>
    public string decode(byte[] bytes, int len)
    {
        var plain = new byte[len];
        int length = 0;
        for (int i = 0; i < len - 1; i++)
        {
            if (bytes[i] == config.escape)
            {
                i++;
            }
            plain[length++] = (byte)(shifted(bytes[i], -config.shiftValue) ^ config.xorValue);
        }
        return Encoding.UTF8.GetString(plain, 0, length);
    }

    /// <summary>
    /// With seven bits, the added 128 keeps the sum positive when decode passes a negative shift: 3
    /// shifted by -5 gives 126, and 126 shifted by 5 gives 3 again.
    /// </summary>
    private byte shifted(byte code, int by) => config.version switch
    {
        SEVEN_BITS => (byte)((code + by + 128) % 128),
        EIGHT_BITS => (byte)(code + by),
        _ => code,
    };
}
