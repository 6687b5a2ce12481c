using System.Globalization;

namespace tests;

/// <summary>The test peer's own copy of the numbering rules: one conversation, which outlives its transports.</summary>
public class PeerTalk
{
    private readonly List<string> outgoing = [];
    private int next;
    private int last = -1;

    public string token { get; } = Guid.NewGuid().ToString();

    /// <summary>To the question whether somebody is there.</summary>
    public string lastAnswer { get; set; } = "";

    /// <summary>Writes a text to the current transport.</summary>
    public Action<string> write { get; set; } = _ => { };

    /// <summary>Says it with the next <see cref="flush"/>.</summary>
    public void add(string text) => outgoing.Add(text);

    public void say(string text)
    {
        add(text);
        flush();
    }

    public void flush()
    {
        while (next < outgoing.Count)
        {
            string text = $"|{next}|{outgoing[next]}";
            next++;
            write(text);
        }
    }

    /// <summary>The content of the next text in order; null for everything else. Every request for a repetition is followed.</summary>
    public string? take(string text)
    {
        string[] parts = text.Split('|', 3);
        if (parts[0] == "gap")
        {
            next = Math.Clamp(number(parts[1]) + 1, 0, outgoing.Count);
        }
        if (parts is not ["", var numberText, var content])
        {
            return null;
        }
        int received = number(numberText);
        if (received != last + 1)
        {
            write($"gap|{last}");
            return null;
        }
        last = received;
        if (received % 10 == 0)
        {
            write($"rcv|{received}");
        }
        return content;
    }

    private static int number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
