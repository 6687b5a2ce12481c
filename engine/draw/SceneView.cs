using Raylib_cs;

namespace engine;

/// <summary>Shows what the main camera sees, behind the menus. Needs an open window.</summary>
public static class SceneView
{
    private static readonly SceneContent CONTENT = new();
    private static SceneDrawer? drawer;

    /// <summary>Once a frame, before the menus.</summary>
    public static void draw()
    {
        if (Camera.main is not { isActive: true } camera)
        {
            return;
        }
        CONTENT.collect(camera, Screen.width, Screen.height);
        Raylib.ClearBackground(SceneShader.bytes(CONTENT.light.haze));
        drawer ??= new SceneDrawer();
        drawer.begin(CONTENT);
        drawer.draw(CONTENT.still, CONTENT.light);
        drawer.draw(CONTENT.moving, CONTENT.light);
        drawer.end();
    }
}
