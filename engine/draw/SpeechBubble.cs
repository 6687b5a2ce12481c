/*
 * Keeps one spoken text and shows it as a paper bubble hung in the scene. Saying something
 * measures the text, hands a painter to the sign and restarts the clock. From then on addTo works
 * out from that clock alone whether the bubble is still shown and how large, and turns it to the
 * camera. The half sizes link the two steps: they are measured once in the picture's pixels, and
 * placing needs them to put the tail's tip beside the owner.
 */
using System.Numerics;
using SkiaSharp;

namespace engine;

/// <summary>Shows what somebody says beside the object it is on, for as long as reading takes.</summary>
public sealed class SpeechBubble : Component
{
    private const double SHORTEST_SECONDS = 2;
    private const double SECONDS_PER_CHARACTER = 0.07;
    private const double CHANGE_SECONDS = 0.25;

    private const float TEXT_SIZE = 40;
    private const float WIDEST_LINE = 440;
    private const float LINE_SPACING = 1.2f;
    private const float PADDING = 26;
    private const float CORNER = 34;
    private const float TAIL_LENGTH = 34;
    private const float TAIL_WIDTH = 22;
    private const float SHADOW = 6;

    /// <summary>On the screen, in units of the theme: who sits far away is read as well as who sits near.</summary>
    private const float SHOWN_TEXT_SIZE = 22;

    /// <summary>From the object's middle to the tip of the tail.</summary>
    private const float GAP = 4.5f;

    /// <summary>The bubble hangs this share of the way from the camera to the object, so that nothing stands before it.</summary>
    private const float NEARER = 0.5f;

    private const string SOUND = "sounds/pop";

    private readonly Sign sign = new();
    /// <summary>
    /// Half of the sheet with its padding but without tail and shadow, in pixels of the painted
    /// picture. Stays at the last text that wasn't blank.
    /// </summary>
    private float halfHeight;
    private float halfWidth;
    private double saidAt;

    /// <summary>Where the bubble hangs, in degrees clockwise from straight above.</summary>
    public float anchorAngle { get; set; }

    /// <summary>Sounds a soft pop when something is said; null for silence.</summary>
    public SoundSource? voice { get; set; }

    public string text { get; private set; } = "";

    /// <summary>
    /// A blank text ends the bubble at once, and the same text again starts its time anew. Set
    /// anchorAngle before: the tail is painted for the angle of this moment.
    /// </summary>
    public void say(string newText)
    {
        text = newText;
        saidAt = Application.seconds;
        if (string.IsNullOrWhiteSpace(newText))
        {
            return;
        }
        TextBlock block = TextBlock.fit(
            new ShapedText(newText, false), new Vector2(WIDEST_LINE, float.PositiveInfinity), TEXT_SIZE, TEXT_SIZE, 1, LINE_SPACING,
            TextAlign.CENTER, wrapsFirst: true);
        (halfWidth, halfHeight) = (block.width / 2 + PADDING, block.height / 2 + PADDING);
        (float wide, float high, float angle) = (halfWidth, halfHeight, anchorAngle);
        sign.paint(newText, () => paint(block, wide, high, angle));
        voice?.playOneShot(Resources.sound(SOUND));
    }

    internal void addTo(SceneContent content, SceneObject eye)
    {
        // With 50 characters it stays 2 + 50 * 0.07 = 5.5 seconds.
        double left = SHORTEST_SECONDS + text.Length * SECONDS_PER_CHARACTER - (Application.seconds - saidAt);
        if (string.IsNullOrWhiteSpace(text) || left <= 0)
        {
            return;
        }
        // The nearer end of its time counts, so it grows in the first quarter of a second and
        // shrinks in the last. The lower limit keeps the scale above zero.
        float size = Ease.outCubic((float)Math.Clamp(Math.Min(left, Application.seconds - saidAt) / CHANGE_SECONDS, 0.01, 1));
        (float sin, float cos) = MathF.SinCos(anchorAngle * MathF.PI / 180);
        Vector3 direction = eye.right * sin + eye.up * cos;
        // From the middle to the sheet's edge in that direction, corners taken as square. Straight
        // above, sin is 0 and the limit of 0.001 avoids a division by zero, so halfHeight wins.
        float reach = MathF.Min(halfWidth / MathF.Max(MathF.Abs(sin), 0.001f), halfHeight / MathF.Max(MathF.Abs(cos), 0.001f));
        // Along the view, not straight to the object, as perspective shrinks things by this depth.
        float depth = Vector3.Dot(owner.position - eye.position, eye.forward);
        float unitsPerPixel = eye.get<Camera>()!.unitsPerPixel(depth) * Canvas.pixelsPerUnit * Theme.unit * SHOWN_TEXT_SIZE / TEXT_SIZE;
        // Only the bubble's own length is scaled by size, so the tip stays at GAP while the bubble
        // grows out of it.
        Vector3 middle = owner.position + direction * (GAP + (reach + TAIL_LENGTH) * unitsPerPixel * size);
        Matrix4x4 place = Matrix4x4.CreateScale(size * NEARER) * Matrix4x4.CreateFromQuaternion(eye.rotation);
        // Half as far and, by the scale above, half as large looks the same to the camera; both
        // must use the same share.
        place.Translation = Vector3.Lerp(eye.position, middle, NEARER);
        sign.addTo(content, place, unitsPerPixel);
    }

    protected internal override void destroyed() => sign.release();

    private static SKBitmap paint(TextBlock block, float halfWidth, float halfHeight, float angle)
    {
        // The same on all sides, though tail and shadow need it only on some, so that the
        // picture's middle stays the sheet's middle, which addTo places.
        float margin = TAIL_LENGTH + SHADOW * 2;
        var picture = new SKBitmap(new SKImageInfo(
            (int)((halfWidth + margin) * 2), (int)((halfHeight + margin) * 2), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        canvas.Translate(picture.Width / 2f, picture.Height / 2f);
        using SKPath outline = outlineOf(halfWidth, halfHeight, angle);
        using var paper = new SKPaint { IsAntialias = true, Color = Theme.current.color("lip").toSkia() };
        canvas.Translate(0, SHADOW);
        canvas.DrawPath(outline, paper);
        canvas.Translate(0, -SHADOW);
        paper.Color = Theme.current.color("cream").toSkia();
        canvas.DrawPath(outline, paper);
        canvas.Translate(-WIDEST_LINE / 2, -block.height / 2);
        TextPainter.draw(canvas, block, 0, Theme.current.color("ink").toSkia(), 0);
        return picture;
    }

    /// <summary>A rounded sheet with a tail that points back to who speaks.</summary>
    private static SKPath outlineOf(float halfWidth, float halfHeight, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle * MathF.PI / 180);
        float reach = TAIL_LENGTH + MathF.Min(
            halfWidth / MathF.Max(MathF.Abs(sin), 0.001f), halfHeight / MathF.Max(MathF.Abs(cos), 0.001f));
        using var sheet = new SKPathBuilder();
        sheet.AddRoundRect(new SKRoundRect(new SKRect(-halfWidth, -halfHeight, halfWidth, halfHeight), CORNER));
        using var tail = new SKPathBuilder();
        float root = reach - TAIL_LENGTH * 1.2f;
        // Opposite to the side where the bubble hangs, with y down as in the picture: at 0 degrees
        // the tip is below, at 90 degrees on the left.
        tail.MoveTo(-sin * reach, cos * reach);
        tail.LineTo(-sin * root + cos * TAIL_WIDTH, cos * root + sin * TAIL_WIDTH);
        tail.LineTo(-sin * root - cos * TAIL_WIDTH, cos * root - sin * TAIL_WIDTH);
        tail.Close();
        using SKPath whole = sheet.Detach();
        using SKPath pointing = tail.Detach();
        return whole.Op(pointing, SKPathOp.Union);
    }
}
