/*
 * Walks the active scene objects from each root and fills the draw list in painting order: a
 * button's face, its image, its other components, its children, then the focus frame. Grounds is
 * filled on the same walk, so a frame has to be recorded before the shapes and widgets that take
 * their ink from it. The list's clip is shared state too: scroll views and partly filled frames
 * narrow it and put it back afterwards.
 */
using System.Numerics;

namespace engine;

/// <summary>Turns the shown menus into a draw list: parents first, later siblings above earlier ones.</summary>
internal sealed class MenuDrawer(DrawList list)
{
    private const float ICON_SHARE = 0.6f;

    /// <summary>Pictures have a margin of their own.</summary>
    private const float PICTURE_SHARE = 0.76f;
    private const float ICON_RAISED = 0.03f;

    private static readonly Color DISABLED_TEXT = Color.parse("#8C7A82");

    private readonly Grounds grounds = new();
    private readonly WidgetDrawer widgets = new(list);

    public void drawAll()
    {
        list.clear();
        grounds.clear();
        foreach (SceneObject root in Scene.rootList)
        {
            draw(root, null, Place.root);
        }
    }

    private void draw(SceneObject node, Area? parent, in Place above)
    {
        // Leaving here also leaves out all children, since only this method goes down to them.
        if (!node.activeSelf || node.area is not { } area)
        {
            return;
        }
        // An area squeezed to nothing is skipped with its children. The test against the clip only
        // runs where something has narrowed it, as a scroll view does.
        Place place = above.below(parent, area);
        // of a long list, only the buttons in view have their pictures painted
        if (place.toScreen.GetDeterminant() == 0
            || (list.clip != PixelBox.EVERYTHING && node.get<Button>() != null && list.clip.and(place.box()).isEmpty))
        {
            return;
        }
        var brush = new Brush(list, place);
        Frame? face = null;
        if (node.get<Button>() is { enabled: true, style: { } style } button && Theme.current.frame(style) is { } found)
        {
            face = found;
            // Place and brush go by reference because a pressed face lowers both, and the image,
            // components, children and focus frame below must follow it.
            drawFace(button, face, ref place, ref brush);
        }
        if (node.get<Image>() is { enabled: true } image)
        {
            drawImage(image, face != null, brush, place);
        }
        foreach (Component component in node.componentSpan)
        {
            if (component.enabled)
            {
                widgets.draw(component, brush, place, grounds);
            }
        }
        drawChildren(node, area, place);
        // Comes after the children so that they can't cover it.
        if (MenuInput.showsFocus && MenuInput.focused == node)
        {
            brush.frame(Theme.current.part("focus"), Vector2.Zero, brush.size);
        }
    }

    private void drawChildren(SceneObject node, Area area, in Place place)
    {
        PixelBox clip = list.clip;
        if (node.get<ScrollView>() != null)
        {
            // Narrows the clip it found, so a scroll view inside another shows only what both let
            // through.
            list.clip = clip.and(place.box());
        }
        if (!list.clip.isEmpty)
        {
            foreach (SceneObject child in node.childSpan)
            {
                draw(child, area, place);
            }
        }
        list.clip = clip;
    }

    /// <summary>A pressed button sinks, and with it all that stands on it.</summary>
    private void drawFace(Button button, Frame face, ref Place place, ref Brush brush)
    {
        // The first match wins: a button that can't be used looks disabled even while pressed or
        // hovered.
        FrameState state = !button.interactable ? FrameState.DISABLED
            : MenuInput.pressed == button ? FrameState.PRESSED
            : MenuInput.hovered == button ? FrameState.HOVERED
            : FrameState.NORMAL;
        brush.frame(face, Vector2.Zero, brush.size, state);
        grounds.add(place, state == FrameState.DISABLED ? new Ink(face.face, DISABLED_TEXT, DISABLED_TEXT, 0, 0) : face.ink);
        if (state == FrameState.PRESSED)
        {
            // The lip is asked for in theme units and the result turned into canvas units. With a
            // lip of 6 and a pressed lip of 2, the button sinks by 4 theme units; a flatter one
            // stays put.
            float lower = MathF.Max(0, face.lip(brush.size.Y / brush.unit) - FrameLayer.PRESSED_LIP) * Theme.unit;
            place = place with { toScreen = Matrix3x2.CreateTranslation(0, -lower) * place.toScreen };
            // A brush keeps the place it was made with, so the lowered place needs a new one.
            brush = new Brush(list, place);
        }
    }

    private void drawImage(Image image, bool isIcon, in Brush brush, in Place place)
    {
        // A material hides the sprite, even when it has no texture; the name then comes from the
        // image's frame.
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
            drawFrame(image, frame, brush, place, color);
            grounds.add(place, frame.ink);
            return;
        }
        Vector2 size = brush.size;
        Vector2 corner = Vector2.Zero;
        if (isIcon)
        {
            // On a button of 200 by 80 pixels a shape gets a side of 48, a picture 60.8; the
            // shape's corner lies at 76 and 13.6, which is 2.4 above centred.
            size = new Vector2(MathF.Min(size.X, size.Y) * (texture == null ? ICON_SHARE : PICTURE_SHARE));
            corner = (brush.size - size) / 2 - new Vector2(0, brush.size.Y * ICON_RAISED);
        }
        if (texture != null)
        {
            drawPicture(image, name, brush, corner, size, color);
        }
        else if (Theme.current.shape(name) is { } shape)
        {
            Ink ink = grounds.under(place);
            // White stands for no colour of its own and gives way to the text colour of the ground
            // beneath.
            brush.shape(shape, corner + size / 2, MathF.Min(size.X, size.Y), ink, color == Color.WHITE ? ink.text : color);
        }
    }

    private void drawFrame(Image image, Frame frame, in Brush brush, in Place place, Color color)
    {
        // A radial fill has no effect on a frame: both shares stay 1.
        Vector2 share = new(
            image.fillKind == FillKind.HORIZONTAL ? image.fillAmount : 1, image.fillKind == FillKind.VERTICAL ? image.fillAmount : 1);
        Vector2 shown = brush.size * share;
        if (share.X <= 0 || share.Y <= 0)
        {
            return;
        }
        // what is shorter than its round ends is cut from a longer one: its own corners would stand out of the bar's
        Vector2 whole = Vector2.Max(shown, new Vector2(MathF.Min(brush.size.X, brush.size.Y)));
        PixelBox clip = list.clip;
        if (whole != shown)
        {
            // A bar of 200 by 20 filled to 0.05 shows 10 by 20: the frame is drawn 20 by 20 and
            // clipped to 10. Place counts y upwards, so a vertical part starts at the bottom
            // without a shift.
            Vector2 part = place.size * share;
            float start = TextDirection.isRightToLeft ? place.size.X - part.X : 0;
            list.clip = clip.and(new Place(Matrix3x2.CreateTranslation(start, 0) * place.toScreen, part).box());
        }
        float left = TextDirection.isRightToLeft ? brush.size.X - whole.X : 0;
        brush.frame(frame, new Vector2(left, brush.size.Y - whole.Y), whole, FrameState.NORMAL, color);
        list.clip = clip;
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
                // Fills from the bottom: at 0.25 the lowest quarter is shown, in its own position.
                brush.picture(path, corner, size, new Vector2(0, 1 - shown), Vector2.One, color);
                break;
            // A full circle goes to the default case, which needs one quad instead of many
            // sectors.
            case FillKind.RADIAL when shown < 1:
                brush.sector(path, corner, size, shown, color);
                break;
            default:
                brush.picture(path, corner, size, Vector2.Zero, Vector2.One, color);
                break;
        }
    }
}
