/*
 * Turns texts into frames and back. Each UTF-8 byte is coded by xor and shift, a code that equals
 * a control code gets an escape in front, and an end code closes the frame. An instance keeps an
 * unfinished text and a pending escape between calls, so each stream needs its own.
 */
using System.Text;

namespace tests;

/// <summary>The test peer's own copy of the frame rules, so that the program is not measured by itself.</summary>
public class PeerFrames
{
    public static readonly byte[] HANDSHAKE = [1, 0, ESCAPE, END, XOR, SHIFT];

    private const byte ESCAPE = 0x47;
    private const byte END = 0x0A;
    private const byte XOR = 0x05;
    private const byte SHIFT = 0x03;

    private readonly List<byte> plain = [];
    private bool escaped;

    public static byte[] frame(string text)
    {
        var frame = new List<byte>();
        foreach (byte letter in Encoding.UTF8.GetBytes(text))
        {
            // The byte 0x02, for example, becomes 0x07 and then 0x0A, the end code, and therefore
            // needs the escape.
            byte code = (byte)((letter ^ XOR) + SHIFT);
            if (code is ESCAPE or END)
            {
                frame.Add(ESCAPE);
            }
            frame.Add(code);
        }
        return [.. frame, END];
    }

    /// <summary>The texts that these bytes complete.</summary>
    public List<string> texts(ReadOnlySpan<byte> arrived)
    {
        var complete = new List<string>();
        foreach (byte code in arrived)
        {
            if (!escaped && code == END)
            {
                // Decoded only when complete, because a letter of several bytes may arrive in
                // pieces.
                complete.Add(Encoding.UTF8.GetString([.. plain]));
                plain.Clear();
            }
            else if (!escaped && code == ESCAPE)
            {
                escaped = true;
            }
            else
            {
                // Undoes the steps in reverse order; the inner cast wraps, so code 0x00 becomes
                // 0xFD and then 0xF8.
                plain.Add((byte)((byte)(code - SHIFT) ^ XOR));
                escaped = false;
            }
        }
        return complete;
    }
}
