/*
 * Checks the coding of texts and the cutting of frames from a stream, with PeerFrames as the
 * independent counterpart that writes the frames.
 */
using core;
using Xunit;

namespace tests;

public class FrameTests
{
    /// <summary>
    /// The same six bytes as PeerFrames.HANDSHAKE, so that both sides code alike.
    /// </summary>
    private static readonly EncoderConfig CODES = new([1, 0, 0x47, 0x0A, 0x05, 0x03]);

    [Fact]
    public void codesATextAsAgreed() =>
        Assert.Equal([0x47, 0x47, 0x4A, 0x0A], new ConnectionEncoderDecoder(CODES).encodeString("AB"));

    [Theory]
    [InlineData(0, "plain", true)]
    [InlineData(0, "Zoë", false)]
    [InlineData(1, "Zoë, 東京, \ud83c\udccf", true)]
    [InlineData(2, "Zoë", true)]
    public void everyTextComesBackWhateverTheCodes(byte version, string text, bool same)
    {
        for (int i = 0; i < 200; i++)
        {
            // A new config each time, so the result must not depend on the codes that one of them
            // happens to have.
            var coder = new ConnectionEncoderDecoder(new EncoderConfig(version));
            byte[] frame = coder.encodeString(text);
            Assert.Equal(same, coder.decode(frame, frame.Length) == text);
        }
    }

    [Fact]
    public void cutsTextsFromPiecesOfAnySize()
    {
        // The empty text is a lone end code. The third holds 0x0A and 0x47 as letters, which are
        // coded as 0x12 and 0x45 and so neither end nor escape anything.
        string[] texts = ["", "AB", "\n\u0001G", new string('x', 25000)];
        byte[] all = [.. texts.SelectMany(PeerFrames.frame)];
        // Pieces of one byte also part an escape from the code behind it.
        foreach (int piece in new[] { 1, 2, 7, all.Length })
        {
            (LocalCommChannel peer, LocalCommChannel own) = LocalCommChannel.pair();
            var reader = new ConnectionRead(own, CODES, new ConnectionEncoderDecoder(CODES));
            var read = new List<string>();
            foreach (byte[] part in all.Chunk(piece))
            {
                peer.writeBytes(part);
                // One piece can complete several texts, so reading goes on until null.
                while (reader.read() is { } text)
                {
                    read.Add(text);
                }
            }
            Assert.Equal(texts, read);
        }
    }

    [Theory]
    [InlineData(1000000, true)]
    [InlineData(1000001, false)]
    public void refusesAFrameThatIsTooLong(int length, bool readable)
    {
        (LocalCommChannel peer, LocalCommChannel own) = LocalCommChannel.pair();
        // Each x takes one byte and the end code another, so the frame has exactly the given
        // length; 1000000 is the longest that is accepted.
        peer.writeBytes(PeerFrames.frame(new string('x', length - 1)));
        var reader = new ConnectionRead(own, CODES, new ConnectionEncoderDecoder(CODES));
        Exception? refusal = Record.Exception(() => Assert.Equal(length - 1, reader.read()!.Length));
        Assert.Equal(readable, refusal == null);
        Assert.True(readable || refusal is CommunicationException);
    }
}
