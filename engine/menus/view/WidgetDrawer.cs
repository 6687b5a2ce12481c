/*
 * Picks the drawing for a component by its type and hands frames and text to the brush; types
 * without a case draw nothing. Widgets are built from back to front, as later frames cover earlier
 * ones. Places within a widget are worked out from the brush's size, and running text from right
 * to left mirrors the toggle and the slider's fill. The draw list itself is touched only for its
 * clip.
 */
using System.Numerics;

namespace engine;

/// <summary>Draws what a single component shows, with the theme's parts.</summary>
internal sealed class WidgetDrawer(DrawList list)
{
    private const float KNOB_SHARE = 0.8f;
    private const float CARET_SHARE = 0.6f;
    private const double CARET_SECONDS = 1;

    private static readonly Color FADED = Color.WHITE.withOpacity(0.5f);
    private static readonly Color LINK = Color.parse("#1B5DB4");

    public void draw(Component component, in Brush brush, in Place place, Grounds grounds)
    {
        switch (component)
        {
            case Label { text: not "" } label:
                Ink ink = grounds.under(place);
                // The soft colour is used only on ink without an edge, and a colour set on the
                // label overrules both.
                bool isSoft = Theme.current.text(label.style).isSoft && ink.edgeWidth == 0;
                brush.text(label.layOut(place.size), Vector2.Zero, ink, label.color ?? (isSoft ? ink.soft : ink.text));
                break;
            case RichLabel rich:
                // The ground is looked up under the visible part, since a long text can reach far
                // beyond the clip.
                drawRichLabel(rich, brush, place, grounds.under(place.box().and(list.clip)));
                break;
            case Toggle toggle:
                drawToggle(toggle, brush);
                break;
            case Slider slider:
                drawSlider(slider, brush);
                break;
            case TextInput input:
                drawInput(input, brush, place);
                break;
            // The pattern also rules out a missing view, which drawScrollBar relies on. With
            // nothing hidden, no bar is drawn.
            case ScrollBar { view.hiddenHeight: > 0 } bar:
                drawScrollBar(bar, brush);
                break;
        }
    }

    private static void drawRichLabel(RichLabel rich, in Brush brush, in Place place, Ink ink)
    {
        foreach (RichBlock block in rich.layOut(place.size.X))
        {
            // Blocks out of sight are skipped, which spares long texts most of the work.
            if (brush.isVisible(block.top, block.height))
            {
                brush.text(block.text, new Vector2(0, block.top), ink, ink.text, block.links.Count == 0 ? null : block.isLink, LINK);
            }
        }
    }

    private static void drawToggle(Toggle toggle, in Brush brush)
    {
        Color color = toggle.interactable ? Color.WHITE : FADED;
        brush.frame(Theme.current.part(toggle.isOn ? "switch_on" : "switch_off"), Vector2.Zero, brush.size, FrameState.NORMAL, color);
        float knob = brush.size.Y * KNOB_SHARE;
        float rim = (brush.size.Y - knob) / 2;
        float slide = toggle.slide(Application.frameSeconds);
        // The knob travels between two equal rims. In a switch of 100 by 50 the knob is 40 and the
        // rim 5, so x runs from 5 to 55, or back from 55 to 5 when text runs right to left.
        float x = rim + (brush.size.X - rim * 2 - knob) * (TextDirection.isRightToLeft ? 1 - slide : slide);
        brush.frame(Theme.current.part("knob"), new Vector2(x, rim), new Vector2(knob), FrameState.NORMAL, color);
    }

    private static void drawSlider(Slider slider, in Brush brush)
    {
        float knob = brush.size.Y;
        // The knob is as wide as the slider is high and stays inside it. At 200 by 20 and a share
        // of 0.5, x is 90 and the fill meets the knob's middle at 100.
        float x = (brush.size.X - knob) * slider.fromLeft;
        brush.frame(Theme.current.part("slider"), Vector2.Zero, brush.size);
        float middle = x + knob / 2;
        float from = TextDirection.isRightToLeft ? middle : 0;
        brush.frame(Theme.current.part("slider_fill"), new Vector2(from, 0),
            brush.size with { X = TextDirection.isRightToLeft ? brush.size.X - middle : middle });
        brush.frame(Theme.current.part("slider_knob"), new Vector2(x, 0), new Vector2(knob));
    }

    private static void drawScrollBar(ScrollBar bar, in Brush brush)
    {
        float knob = bar.knobHeight(brush.size);
        // Position 1 is the top, so the share is turned round: a bar 200 high with a knob of 50 at
        // position 0.25 puts it at 112.5.
        float y = (1 - bar.view!.verticalPosition) * (brush.size.Y - knob);
        brush.frame(Theme.current.part("scrollbar"), Vector2.Zero, brush.size);
        brush.frame(Theme.current.part("scrollbar_knob"), new Vector2(0, y), brush.size with { Y = knob });
    }

    private void drawInput(TextInput input, in Brush brush, in Place place)
    {
        Frame frame = Theme.current.part("input");
        brush.frame(frame, Vector2.Zero, brush.size);
        PixelBox clip = list.clip;
        // Narrowed so that text shifted by the offset can't show outside the field. The old clip
        // has to be put back at the end, or whatever is drawn next would be cut too.
        list.clip = clip.and(place.box());
        TextBlock block = input.layOut(place.size, out float offset);
        if (input.isFocused)
        {
            // Before the text, so that the selection lies behind the letters.
            drawCaret(input, brush);
        }
        else if (input.text == "")
        {
            // Taken from the height but applied to left and right only, as its Y is 0.
            Vector2 margin = new(place.size.Y * TextInput.MARGIN, 0);
            brush.text(input.layOutPlaceholder(place.size - margin * 2), margin, frame.ink, frame.ink.soft);
        }
        brush.text(block, new Vector2(offset, 0), frame.ink, frame.ink.text);
        list.clip = clip;
    }

    private static void drawCaret(TextInput input, in Brush brush)
    {
        // Brought to the units of brush.size, in which the frames below are placed.
        float caret = input.caretX(input.caret) * brush.pixels;
        float other = input.caretX(input.selectedFrom) * brush.pixels;
        float height = brush.size.Y * CARET_SHARE;
        float top = (brush.size.Y - height) / 2;
        // The selection may run either way from the caret, hence the minimum and the absolute
        // width; with nothing selected the width is 0.
        brush.frame(Theme.current.part("selection"), new Vector2(MathF.Min(caret, other), top), new Vector2(MathF.Abs(caret - other), height));
        // Shown for the first half of each second: at 3.2 seconds it is visible, at 3.7 it is not.
        if (Application.seconds % CARET_SECONDS < CARET_SECONDS / 2)
        {
            float width = MathF.Max(2, brush.unit * 2);
            brush.frame(Theme.current.part("caret"), new Vector2(caret - width / 2, top), new Vector2(width, height));
        }
    }
}
