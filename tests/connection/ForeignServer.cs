/*
 * Plays a server with the frame and numbering rules of PeerFrames and PeerTalk. The caller moves
 * the clock and calls step, which reads at multiples of 30 ms and flushes the talk at multiples of
 * 60 ms, so the clock has to land on those. All lines share one talk, and its texts go to the line
 * that last sent a 34[ request.
 */
using System.Globalization;
using core;

namespace tests;

/// <summary>A remote server of another make, step by step: it follows every request for a repetition, and it is slow.</summary>
public class ForeignServer(ManualTime time)
{
    private const int READ_EVERY_MS = 30;
    private const int WRITE_EVERY_MS = 60;

    private readonly List<Line> lines = [];
    private readonly byte[] buffer = new byte[10000];

    public PeerTalk? talk { get; private set; }
    public List<int> received { get; } = [];

    public void accept(CommChannel channel)
    {
        channel.writeBytes(PeerFrames.HANDSHAKE);
        lines.Add(new Line(channel));
    }

    public void step()
    {
        if (time.now % READ_EVERY_MS == 0)
        {
            // Goes through a copy, because read removes a broken line from the list.
            lines.ToList().ForEach(read);
        }
        if (time.now % WRITE_EVERY_MS == 0)
        {
            talk?.flush();
        }
    }

    private void read(Line line)
    {
        try
        {
            line.frames.texts(buffer.AsSpan(0, line.channel.readBytes(buffer))).ForEach(line.texts.Enqueue);
        }
        catch (NotConnectedException)
        {
            lines.Remove(line);
            return;
        }
        // All bytes are taken at once but just one text is handled per reading, so a burst of ten
        // texts needs 300 ms.
        if (!line.texts.TryDequeue(out string? text))
        {
            return;
        }
        if (text.StartsWith("34[", StringComparison.Ordinal))
        {
            // Decided before a talk is created, so the first request is answered with 0 and a
            // return with the right token with 1.
            bool known = talk != null && text.Contains(talk.token, StringComparison.Ordinal);
            talk ??= new PeerTalk();
            talk.write = line.write;
            line.write($"34[1:{talk.token}:{(known ? 1 : 0)}]");
        }
        else if (talk!.take(text) is { } content)
        {
            // Cuts the number out of the content: "1[12]" gives 12.
            received.Add(int.Parse(content[2..^1], CultureInfo.InvariantCulture));
        }
    }

    private record Line(CommChannel channel)
    {
        public PeerFrames frames { get; } = new();
        public Queue<string> texts { get; } = [];

        public void write(string text)
        {
            try
            {
                channel.writeBytes(PeerFrames.frame(text));
            }
            catch (NotConnectedException)
            {
                // the client comes back and asks for it
            }
        }
    }
}
