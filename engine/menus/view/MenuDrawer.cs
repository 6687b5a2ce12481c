using System.Numerics;

namespace engine;

/// <summary>Turns the shown menus into a draw list: parents first, later siblings above earlier ones.</summary>
internal sealed class MenuDrawer(DrawList list)
{
    private const float ICON_SHARE = 0.6f;
    private const float ICON_RAISED = 0.03f;

    private const double CARET_SECONDS = 1;

    private static readonly Color LINK = Color.parse("#1B5DB4");
    private static readonly Color DISABLED_TEXT = Color.parse("#8C7A82");

    public void drawAll()
    {
        list.clear();
        foreach (SceneObject root in Scene.rootList)
        {
            draw(root, null, Place.root, Theme.current.ink);
        }
    }

    private void draw(SceneObject node, Area? parent, in Place above, Ink ink)
    {
        if (!node.activeSelf || node.area is not { } area)
        {
            return;
        }
        Place place = above.below(parent, area);
        if (place.toScreen.GetDeterminant() == 0)
        {
            return;
        }
        var brush = new Brush(list, place);
        Frame? face = null;
        if (node.get<Button>() is { enabled: true, style: { } style } button && Theme.current.frame(style) is { } found)
        {
            face = found;
            drawFace(button, face, ref place, ref brush, ref ink);
        }
        if (node.get<Image>() is { enabled: true } image)
        {
            drawImage(image, face, brush, ref ink);
        }
        foreach (Component component in node.componentSpan)
        {
            if (component.enabled)
            {
                drawWidget(component, brush, place, ink);
            }
        }
        PixelBox clip = list.clip;
        if (node.get<ScrollView>() != null)
        {
            list.clip = clip.and(place.box());
        }
        if (!list.clip.isEmpty)
        {
            foreach (SceneObject child in node.childSpan)
            {
                draw(child, area, place, ink);
            }
        }
        list.clip = clip;
        if (MenuInput.showsFocus && MenuInput.focused == node)
        {
            Vector2 size = brush.sizeInPixels;
            brush.frame(part("focus"), 0, 0, size.X, size.Y, FrameState.NORMAL, Color.WHITE);
        }
    }

    /// <summary>A pressed button sinks, and with it all that stands on it.</summary>
    private void drawFace(Button button, Frame face, ref Place place, ref Brush brush, ref Ink ink)
    {
        FrameState state = !button.interactable ? FrameState.DISABLED
            : MenuInput.pressed == button ? FrameState.PRESSED
            : MenuInput.hovered == button ? FrameState.HOVERED
            : FrameState.NORMAL;
        Vector2 size = brush.sizeInPixels;
        brush.frame(face, 0, 0, size.X, size.Y, state, Color.WHITE);
        ink = state == FrameState.DISABLED ? new Ink(face.face, DISABLED_TEXT, DISABLED_TEXT, 0, 0) : face.ink;
        if (state == FrameState.PRESSED)
        {
            float lower = MathF.Max(0, face.lip(size.Y / brush.unit) - FrameLayer.PRESSED_LIP) * Theme.unit;
            place = place with { toScreen = Matrix3x2.CreateTranslation(0, -lower) * place.toScreen };
            brush = new Brush(list, place);
        }
    }

    private void drawImage(Image image, Frame? face, in Brush brush, ref Ink ink)
    {
        Vector2 size = brush.sizeInPixels;
        Texture? texture = image.material != null ? image.material.mainTexture : image.sprite;
        Color color = image.material?.color ?? image.color;
        string? name = texture?.name ?? image.frame;
        if (name == null || color.a <= 0)
        {
            return;
        }
        if (texture is { cameraPicture: > 0 and var picture })
        {
            brush.cameraPicture(picture, color);
            return;
        }
        if (Theme.current.frame(name) is { } frame)
        {
            Vector2 share = new(image.fillKind == FillKind.HORIZONTAL ? image.fillAmount : 1, image.fillKind == FillKind.VERTICAL ? image.fillAmount : 1);
            brush.frame(frame, 0, size.Y * (1 - share.Y), size.X * share.X, size.Y * share.Y, FrameState.NORMAL, color);
            ink = frame.ink;
            return;
        }
        Vector2 corner = Vector2.Zero;
        if (face != null)
        {
            // a picture on a button is its icon
            float side = MathF.Min(size.X, size.Y) * ICON_SHARE;
            corner = new Vector2((size.X - side) / 2, (size.Y - side) / 2 - size.Y * ICON_RAISED);
            size = new Vector2(side);
        }
        if (texture == null)
        {
            if (Theme.current.shape(name) is { } shape)
            {
                brush.shape(shape, corner + size / 2, MathF.Min(size.X, size.Y), ink, color == Color.WHITE ? ink.text : color);
            }
            return;
        }
        drawPicture(image, name, brush, corner, size, color);
    }

    private static void drawPicture(Image image, string path, in Brush brush, Vector2 corner, Vector2 size, Color color)
    {
        float shown = Math.Clamp(image.fillAmount, 0, 1);
        switch (image.fillKind)
        {
            case FillKind.HORIZONTAL:
                brush.picture(path, corner, size, Vector2.Zero, new Vector2(shown, 1), color);
                break;
            case FillKind.VERTICAL:
                brush.picture(path, corner, size, new Vector2(0, 1 - shown), Vector2.One, color);
                break;
            case FillKind.RADIAL when shown < 1:
                brush.sector(path, corner, size, shown, color);
                break;
            default:
                brush.picture(path, corner, size, Vector2.Zero, Vector2.One, color);
                break;
        }
    }

    private void drawWidget(Component component, in Brush brush, in Place place, Ink ink)
    {
        switch (component)
        {
            case Label { text: not "" } label:
                bool isSoft = Theme.current.text(label.style).isSoft && ink.edgeWidth == 0;
                brush.text(label.layOut(place.size), Vector2.Zero, ink, label.color ?? (isSoft ? ink.soft : ink.text));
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
            case RichLabel rich:
                drawRichLabel(rich, brush, place, ink);
                break;
            case ScrollBar bar:
                drawScrollBar(bar, brush);
                break;
        }
    }

    private static void drawToggle(Toggle toggle, in Brush brush)
    {
        Vector2 size = brush.sizeInPixels;
        Color color = Color.WHITE.withOpacity(toggle.interactable ? 1 : 0.5f);
        brush.frame(part(toggle.isOn ? "switch_on" : "switch_off"), 0, 0, size.X, size.Y, FrameState.NORMAL, color);
        float knob = size.Y * 0.8f;
        float rim = (size.Y - knob) / 2;
        float x = rim + (size.X - rim * 2 - knob) * toggle.slide(Application.frameSeconds);
        brush.frame(part("knob"), x, rim, knob, knob, FrameState.NORMAL, color);
    }

    private static void drawSlider(Slider slider, in Brush brush)
    {
        Vector2 size = brush.sizeInPixels;
        float knob = size.Y;
        float x = (size.X - knob) * slider.share;
        brush.frame(part("slider"), 0, 0, size.X, size.Y, FrameState.NORMAL, Color.WHITE);
        brush.frame(part("slider_fill"), 0, 0, x + knob / 2, size.Y, FrameState.NORMAL, Color.WHITE);
        brush.frame(part("slider_knob"), x, 0, knob, knob, FrameState.NORMAL, Color.WHITE);
    }

    private void drawInput(TextInput input, in Brush brush, in Place place)
    {
        Vector2 size = brush.sizeInPixels;
        Frame frame = part("input");
        brush.frame(frame, 0, 0, size.X, size.Y, FrameState.NORMAL, Color.WHITE);
        PixelBox clip = list.clip;
        list.clip = clip.and(place.box());
        TextBlock block = input.layOut(place.size, out float offset);
        if (input.text == "" && !input.isFocused)
        {
            Vector2 margin = new(place.size.Y * TextInput.MARGIN, 0);
            brush.text(input.layOutPlaceholder(place.size - margin * 2), margin, frame.ink, frame.ink.soft);
        }
        if (input.isFocused)
        {
            float caret = input.caretX(input.caret) * brush.pixels;
            float other = input.caretX(input.selectedFrom) * brush.pixels;
            float top = size.Y * 0.2f;
            brush.frame(part("selection"), MathF.Min(caret, other), top, MathF.Abs(caret - other), size.Y * 0.6f, FrameState.NORMAL, Color.WHITE);
            if (Application.seconds % CARET_SECONDS < CARET_SECONDS / 2)
            {
                brush.frame(part("caret"), caret - brush.unit, top, MathF.Max(2, brush.unit * 2), size.Y * 0.6f, FrameState.NORMAL, Color.WHITE);
            }
        }
        brush.text(block, new Vector2(offset, 0), frame.ink, frame.ink.text);
        list.clip = clip;
    }

    private void drawRichLabel(RichLabel rich, in Brush brush, in Place place, Ink ink)
    {
        foreach (RichBlock block in rich.layOut(place.size.X))
        {
            if (brush.isVisible(block.top, block.height))
            {
                brush.text(block.text, new Vector2(0, block.top), ink, ink.text, block.links.Count == 0 ? null : block.isLink, LINK);
            }
        }
    }

    private static void drawScrollBar(ScrollBar bar, in Brush brush)
    {
        if (bar.view is not { hiddenHeight: > 0 } view)
        {
            return;
        }
        Vector2 size = brush.sizeInPixels;
        float knob = bar.knobHeight(size);
        float y = (1 - view.verticalPosition) * (size.Y - knob);
        brush.frame(part("scrollbar"), 0, 0, size.X, size.Y, FrameState.NORMAL, Color.WHITE);
        brush.frame(part("scrollbar_knob"), 0, y, size.X, knob, FrameState.NORMAL, Color.WHITE);
    }

    private static Frame part(string name) =>
        Theme.current.frame(name) ?? throw new InvalidOperationException($"theme.xml has no frame '{name}'");
}
