/*
 * Gathers the bytes of a channel in encodedArray until an end byte arrives that is not escaped,
 * then has ConnectionEncoderDecoder turn the frame into text. The place in the last chunk, the
 * frame so far and the escape state stay in fields, so a frame may be spread over several calls of
 * read. Nothing here locks, so calls on one instance must not overlap.
 */
namespace core;

/// <summary>Cuts whole texts out of the bytes of a channel.</summary>
public class ConnectionRead(CommChannel commChannel, EncoderConfig encoding, ConnectionEncoderDecoder encoderDecoder)
{
    private const int BUFFERS_SIZE = 10000;
    private const int MAX_BUFFERS_SIZE = 1000000;

    private readonly byte[] readArray = new byte[BUFFERS_SIZE];
    private int readArrayLen;
    private int readArrayIndex;
    private byte[] encodedArray = new byte[BUFFERS_SIZE];
    private int encodedArrayIndex;
    private bool isUnderEscape;

    /// <summary>The next whole text, or null; a part of one waits for its rest.</summary>
    public string? read()
    {
        while (true)
        {
            // The channel is asked only when the last chunk is used up; otherwise frames still
            // waiting in it would be overwritten.
            if (readArrayIndex == readArrayLen)
            {
                (readArrayIndex, readArrayLen) = (0, 0);
                int arrived = commChannel.readBytes(readArray);
                if (arrived == 0)
                {
                    return null;
                }
                readArrayLen = arrived > 0 ? arrived : throw new CommunicationException("End of stream");
            }
            byte next = readArray[readArrayIndex++];
            collect(next);
            // This test has to come first: the byte after an escape is data, even if it equals the
            // escape or the end byte.
            if (isUnderEscape)
            {
                isUnderEscape = false;
            }
            else if (next == encoding.escape)
            {
                isUnderEscape = true;
            }
            else if (next == encoding.termination)
            {
                int length = encodedArrayIndex;
                encodedArrayIndex = 0;
                return encoderDecoder.decode(encodedArray, length);
            }
        }
    }

    private void collect(byte next)
    {
        if (encodedArrayIndex == encodedArray.Length)
        {
            // The array grows in steps of 10000 up to 1000000 bytes, escapes and end byte
            // included; one byte more is refused.
            if (encodedArray.Length + BUFFERS_SIZE > MAX_BUFFERS_SIZE)
            {
                throw new CommunicationException("Input data too big");
            }
            Array.Resize(ref encodedArray, encodedArray.Length + BUFFERS_SIZE);
        }
        encodedArray[encodedArrayIndex++] = next;
    }
}
