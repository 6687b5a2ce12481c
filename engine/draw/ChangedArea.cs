namespace engine;

/// <summary>Finds out in which part of the window something came, went or moved since the frame before.</summary>
internal sealed class ChangedArea
{
    private Dictionary<int, PixelBox> shown = [];
    private Dictionary<int, PixelBox> now = [];

    /// <param name="look">The same number for what looks the same at the same place.</param>
    public void add(int look, PixelBox box) => now[look] = now.GetValueOrDefault(look).around(box);

    /// <summary>Once a frame, after all was added.</summary>
    public PixelBox take()
    {
        PixelBox changed = PixelBox.NOTHING;
        foreach ((int look, PixelBox box) in now)
        {
            changed = shown.Remove(look) ? changed : changed.around(box);
        }
        foreach (PixelBox gone in shown.Values)
        {
            changed = changed.around(gone);
        }
        shown.Clear();
        (shown, now) = (now, shown);
        return changed;
    }
}
