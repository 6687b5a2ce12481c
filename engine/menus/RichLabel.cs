/*
 * Cuts a long text at its line breaks into blocks, lays these out below each other and tells which
 * link a click hits. Both the size question and the click go through layOut, which fills the
 * shared list of blocks anew only when width, unit, language or text have changed. A hit glyph
 * leads back through its cluster, an index into the shown text, to a link, whose target goes out
 * by linkClicked.
 */
using System.Numerics;
using System.Text;

namespace engine;

/// <summary>A paragraph or heading of a long text, in canvas units from the label's top left corner.</summary>
/// <param name="links">Characters of the shown text and where they lead.</param>
internal sealed record RichBlock(TextBlock text, float top, List<(int from, int to, string target)> links)
{
    public float height => text.height;
    public readonly Predicate<int> isLink = index => links.Exists(link => index >= link.from && index < link.to);

    /// <summary>
    /// Where no link covers the index, Find gives a default tuple, whose target is null.
    /// </summary>
    public string? linkAt(int index) => links.Find(link => index >= link.from && index < link.to).target;
}

/// <summary>Long text with headings and links, written by ourselves: "# heading", "[shown](link)".</summary>
public sealed class RichLabel : Component, Fitting
{
    /// <summary>Between two blocks, as a share of a line.</summary>
    private const float GAP = 0.35f;

    public readonly Signal<string> linkClicked = new();

    private readonly List<RichBlock> blocks = [];
    private string ownText = "";
    /// <summary>
    /// The text is not part of this key, so the setter has to clear it, or the old blocks would
    /// stay.
    /// </summary>
    private (float width, float unit, string language) laidOutFor;

    public string text
    {
        get => ownText;
        set
        {
            ownText = value;
            laidOutFor = default;
            Canvas.layoutIsCurrent = false;
        }
    }

    Vector2 Fitting.neededSize(float width)
    {
        List<RichBlock> all = layOut(width);
        return new Vector2(width, all.Count == 0 ? 0 : all[^1].top + all[^1].height);
    }

    /// <summary>
    /// The list is the label's own and is refilled by a later layout, so no caller may keep it.
    /// </summary>
    internal List<RichBlock> layOut(float width)
    {
        if (laidOutFor == (width, Theme.unit, TextDirection.language))
        {
            return blocks;
        }
        laidOutFor = (width, Theme.unit, TextDirection.language);
        blocks.Clear();
        float top = 0;
        foreach (string line in text.Split('\n'))
        {
            bool isHeading = line.StartsWith("# ");
            TextStyle style = Theme.current.text(isHeading ? "rich_heading" : "paragraph");
            string shown = readLinks(isHeading ? line[2..] : line, out List<(int, int, string)> links);
            TextBlock block = new FittedText().get(shown, style, new Vector2(width, float.PositiveInfinity));
            blocks.Add(new RichBlock(block, top, links));
            // Height 40 and line height 20 put the next block 47 units lower.
            top += block.height + block.lineHeight * GAP;
        }
        return blocks;
    }

    /// <param name="point">Canvas units from the top left corner.</param>
    internal void click(Vector2 point, float width)
    {
        foreach (RichBlock block in layOut(width))
        {
            foreach (PlacedGlyph glyph in block.text.glyphs)
            {
                // With top 100, glyph.y 30, size 24 and line height 30 the middle is 122, and
                // heights between 107 and 137 hit.
                float middle = block.top + glyph.y - block.text.size / 3;
                bool isHit = point.X >= glyph.x && point.X < glyph.x + glyph.advance
                    && MathF.Abs(point.Y - middle) < block.text.lineHeight / 2;
                if (isHit && block.linkAt(glyph.cluster) is { } target)
                {
                    linkClicked.invoke(target);
                    // The search must end here: a listener may cause a new layout, which empties
                    // the list being walked.
                    return;
                }
            }
        }
    }

    /// <summary>
    /// "See [rules](r1)" is shown as "See rules" with the link (4, 9, "r1"); the end is the first
    /// character after it.
    /// </summary>
    private static string readLinks(string line, out List<(int from, int to, string target)> links)
    {
        links = [];
        var shown = new StringBuilder();
        int at = 0;
        while (at < line.Length)
        {
            int open = line.IndexOf('[', at);
            int middle = open < 0 ? -1 : line.IndexOf("](", open, StringComparison.Ordinal);
            int close = middle < 0 ? -1 : line.IndexOf(')', middle);
            // An unfinished link ends the search, and the rest is shown as written.
            if (close < 0)
            {
                break;
            }
            shown.Append(line, at, open - at);
            links.Add((shown.Length, shown.Length + middle - open - 1, line[(middle + 2)..close]));
            shown.Append(line, open + 1, middle - open - 1);
            at = close + 1;
        }
        return shown.Append(line, at, line.Length - at).ToString();
    }
}
