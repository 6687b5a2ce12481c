/*
 * Paints one layer of a theme frame onto a Skia canvas, with measures in theme units. paint sends
 * a block to paintBlock, which draws shadow, side, face and glint in that order and answers to the
 * frame's state; the other kinds go to paintPlain, which draws a single round rectangle the same
 * way in each state. margin and cap tell how far a layer reaches beyond the frame and how much of
 * its ends has to stay unstretched. The private helpers at the end return new paints that the
 * caller disposes of.
 */
using System.Numerics;
using SkiaSharp;

namespace engine;

/// <summary>
/// Theme files name their layers by these words, in upper or lower case, so renaming one changes
/// what the files may contain.
/// </summary>
internal enum LayerKind { SHADOW, BLOCK, FILL, LINE }

/// <summary>A length, or a share of the frame's height.</summary>
internal readonly record struct Measure(float amount, bool isShare)
{
    /// <summary>
    /// A share of 0.5 at height 80 gives 40; a plain amount ignores the height.
    /// </summary>
    public float of(float height) => isShare ? amount * height : amount;
}

/// <summary>One round rectangle of a frame. Which values count depends on the kind.</summary>
/// <param name="height">0: as high as the frame; otherwise measured from the upper edge, or below 0 from the lower one.</param>
internal sealed record FrameLayer(
    LayerKind kind, Vector4 inset, Measure radius, ThemeColor from, ThemeColor to, float width, float blur, float drop,
    float opacity, Measure lip, ThemeColor? lipColor, float height)
{
    private const float BLOCK_BLUR = 7;
    private const float BLOCK_DROP = 5;
    /// <summary>
    /// How much of the side still shows under a pressed block.
    /// </summary>
    public const float PRESSED_LIP = 3;
    private const float LIGHT_WIDTH = 3.5f;
    private const float LIGHT_OPACITY = 0.39f;

    private static readonly Color LIP_TINT = Color.parse("#40104A");
    private static readonly Color DISABLED_FACE = Color.parse("#DCCDB8");
    private static readonly Color DISABLED_LIP = Color.parse("#BFAE96");
    private static readonly Color SHADOW = Color.parse("#2A1438");

    /// <summary>
    /// A blur has all but faded at three times its sigma, hence the factor for shadows. A block
    /// with a shadow needs 7 * 2.5 + 5 = 22.5. A line with inset -2 and width 3 needs 5.
    /// </summary>
    public float margin => kind switch
    {
        LayerKind.SHADOW => blur * 3 + drop,
        LayerKind.BLOCK => opacity > 0 ? BLOCK_BLUR * 2.5f + BLOCK_DROP : 1,
        LayerKind.LINE => MathF.Max(0, -inset.X) + width,
        _ => 1,
    };

    /// <summary>
    /// Covers the inset, the round corner and the blur, within which the picture changes along the
    /// width. A block with radius 20 and no inset gives 20 + 2 + 14 = 36.
    /// </summary>
    public float cap(float height) =>
        MathF.Max(inset.X, inset.Z) + radius.of(height) + 2 + (kind == LayerKind.BLOCK ? BLOCK_BLUR * 2 : blur * 2);

    public void paint(SKCanvas canvas, float width, float height, Color face, FrameState state)
    {
        if (kind == LayerKind.BLOCK)
        {
            paintBlock(canvas, width, height, face, state);
        }
        else
        {
            paintPlain(canvas, width, height, face);
        }
    }

    private void paintPlain(SKCanvas canvas, float width, float height, Color face)
    {
        // The inset is ordered left, top, right, bottom.
        var box = new SKRect(inset.X, inset.Y, width - inset.Z, height - inset.W);
        if (this.height > 0)
        {
            box.Bottom = box.Top + this.height;
        }
        else if (this.height < 0)
        {
            // The height is negative here, so -10 leaves the lowest 10 units of the box.
            box.Top = box.Bottom + this.height;
        }
        // The radius goes by the frame's height but is held to half the shorter side of the box,
        // which may be much lower than the frame.
        float round = MathF.Min(radius.of(height), MathF.Min(box.Width, box.Height) / 2);
        using SKPaint paint = kind switch
        {
            LayerKind.SHADOW => shadow(blur, opacity),
            LayerKind.LINE => line(from.on(face), this.width),
            _ => gradient(from.on(face), to.on(face), box.Top, box.Bottom),
        };
        if (kind == LayerKind.SHADOW)
        {
            box.Offset(0, drop);
        }
        canvas.DrawRoundRect(box, round, round, paint);
    }

    /// <summary>The toy brick: a soft shadow, a dark lip, a face with a little light and a light line along its upper edge.</summary>
    private void paintBlock(SKCanvas canvas, float width, float height, Color face, FrameState state)
    {
        bool pressed = state == FrameState.PRESSED;
        bool disabled = state == FrameState.DISABLED;
        // Disabled comes first and replaces the face's colour altogether; pressed darkens it and
        // hovered lightens it.
        Color faceColor = disabled ? DISABLED_FACE
            : pressed ? new Color(face.r * 0.92f, face.g * 0.92f, face.b * 0.92f)
            : state == FrameState.HOVERED ? Color.mix(face, Color.WHITE, 0.1f)
            : face;
        // The lip takes its own colour if the theme names one, otherwise a darker, slightly tinted
        // face.
        Color edge = disabled ? DISABLED_LIP
            : lipColor?.on(face) ?? Color.mix(new Color(face.r * 0.66f, face.g * 0.66f, face.b * 0.66f), LIP_TINT, 0.12f);
        float thickness = pressed ? PRESSED_LIP : lip.of(height);
        // Pressing moves the face without resizing it. With height 80 and lip 10 it spans 0 to 70
        // at rest and 7 to 77 when pressed, above a side of 3.
        var box = new SKRect(0, pressed ? lip.of(height) - PRESSED_LIP : 0, width, height);
        float round = MathF.Min(radius.of(height), MathF.Min(width, height) / 2);
        // For a block the opacity is that of its shadow, and 0 means none. margin makes the same
        // distinction, so change both together.
        if (opacity > 0)
        {
            using SKPaint below = shadow(BLOCK_BLUR, disabled || pressed ? opacity * 0.35f : opacity);
            SKRect fallen = box;
            fallen.Offset(0, BLOCK_DROP);
            canvas.DrawRoundRect(fallen, round, round, below);
        }
        var top = new SKRect(box.Left, box.Top, box.Right, box.Bottom - thickness);
        using (SKPaint side = fill(edge))
        {
            // the face lower down: at the upper corners it would shine through the soft edge
            canvas.DrawRoundRect(new SKRect(top.Left, top.Top + thickness, top.Right, box.Bottom), round, round, side);
        }
        using (SKPaint light = gradient(Color.mix(faceColor, Color.WHITE, 0.16f), faceColor, top.Top, top.Bottom))
        {
            canvas.DrawRoundRect(top, round, round, light);
        }
        // The clip must not outlast the glint, or the frame's next layers would be cut to this
        // face as well.
        canvas.Save();
        using (var clip = new SKRoundRect(top, round, round))
        {
            canvas.ClipRoundRect(clip, antialias: true);
        }
        // The line is 3.5 wide and runs 1.5 inside the edge, so it reaches 0.25 beyond the face;
        // the clip cuts that off and 3.25 remain.
        using (SKPaint glint = line(Color.WHITE.withOpacity(LIGHT_OPACITY), LIGHT_WIDTH))
        {
            // longer than the face, so that only the upper edge shines
            canvas.DrawRoundRect(new SKRect(top.Left + 1.5f, top.Top + 1.5f, top.Right - 1.5f, top.Bottom + 22), round, round, glint);
        }
        canvas.Restore();
    }

    private static SKPaint fill(Color color) => new() { IsAntialias = true, Color = color.toSkia() };

    private static SKPaint line(Color color, float width) => new()
    {
        IsAntialias = true, Color = color.toSkia(), IsStroke = true, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>
    /// Blur is the sigma of the softening, not the distance it reaches.
    /// </summary>
    private static SKPaint shadow(float blur, float opacity) => new()
    {
        IsAntialias = true, Color = SHADOW.withOpacity(opacity).toSkia(),
        MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur),
    };

    /// <summary>
    /// Equal ends need no shader, so they become a plain fill.
    /// </summary>
    private static SKPaint gradient(Color from, Color to, float top, float bottom) => from == to ? fill(from) : new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, top), new SKPoint(0, bottom), [from.toSkia(), to.toSkia()], SKShaderTileMode.Clamp),
    };
}
