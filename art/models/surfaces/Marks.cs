/*
 * Gives each of four colour letters a mark of its own, read from path data or built from parts,
 * and any other letter a star.
 */
using SkiaSharp;

namespace art;

/// <summary>What stands for a colour, so that nobody has to tell colours apart: sun, heart, leaf and drop, about 1 from the middle.</summary>
internal static class Marks
{
    private const int RAYS = 9;

    public static SKPath of(char color) => color switch
    {
        'R' => SKPath.ParseSvgPathData(
            "M0 .95C-.35 .68 -1 .22 -1 -.3C-1 -.68 -.72 -.9 -.46 -.9C-.24 -.9 -.07 -.76 0 -.56C.07 -.76 .24 -.9 .46 -.9C.72 -.9 1 -.68 1 -.3C1 .22 .35 .68 0 .95Z"),
        'B' => SKPath.ParseSvgPathData("M0 -1.08C.16 -.62 .78 -.12 .78 .34C.78 .78 .42 1.02 0 1.02C-.42 1.02 -.78 .78 -.78 .34C-.78 -.12 -.16 -.62 0 -1.08Z"),
        'G' => SKPath.ParseSvgPathData("M-.86 .86C-1.12 .1 -.78 -.98 .92 -.92C1 .72 -.06 1.16 -.72 .72Z"),
        'Y' => sun(),
        _ => Outline.star(5, 1.05f, 0.55f),
    };

    private static SKPath sun()
    {
        using var builder = new SKPathBuilder();
        builder.AddCircle(0, 0, 0.52f);
        using SKPath ray = Outline.roundedRectangle(0.13f, 0.21f, 0.13f);
        for (int k = 0; k < RAYS; k++)
        {
            // PreConcat makes the ray move up by 0.83 before it turns about the origin, 40 degrees
            // further for each k. Turned first, the rays would all sit at one spot above the disc.
            SKMatrix placed = SKMatrix.CreateRotationDegrees(k * 360f / RAYS).PreConcat(SKMatrix.CreateTranslation(0, -0.83f));
            builder.AddPath(ray, in placed);
        }
        return builder.Detach();
    }
}
