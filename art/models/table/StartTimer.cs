/*
 * Builds a cube whose four upright sides each carry a text child, num_0 to num_3; whoever changes
 * the number must set all four.
 */
using System.Numerics;
using engine;

namespace art;

/// <summary>A toy cube that shows the same number on its four sides.</summary>
internal static class StartTimer
{
    private const float SIZE = 7;
    private const float MIDDLE = 4.5f;

    private static readonly Mesh BOX = new("table/timer",
        () => Solids.box(Vector3.Zero, new Vector3(SIZE), 1.1f, Color.WHITE.withOpacity(0.4f)).toMesh());

    public static SceneObject build()
    {
        var timer = new SceneObject("start_game_timer");
        SceneObject box = new SceneObject("box", timer) { localPosition = new Vector3(0, MIDDLE, 0) }
            .show(BOX, Look.pictured("table/color_material/select_color_red"));
        for (int side = 0; side < 4; side++)
        {
            var turned = Euler.toRotation(new Vector3(0, side * 90, 0));
            // One rotation both places and turns the text. Side 0 lies at z = -3.56, which is 0.06
            // before the face, so the text does not sink into the box.
            new SceneObject("num_" + side, box) { localPosition = Vector3.Transform(new Vector3(0, 0, -SIZE / 2 - 0.06f), turned),
                localRotation = turned }
                .add(new SceneText { size = SIZE * 0.8f });
        }
        return timer;
    }
}
