using System.Numerics;
using engine;

namespace client;

/// <summary>A hint that taps a button of a menu.</summary>
public abstract class MenuButtonAssistant(string name, AssistantServices services, HintPanel panel) : Assistant(name, services)
{
    protected HintPanel panel { get; } = panel;

    protected override void setActive(bool active) => panel.setActive(active);

    /// <summary>Below the menus; null when this edition or the moment doesn't have it.</summary>
    public static SceneObject? findButton(string menu, string button) =>
        Scene.findRoot("menu")?.find(menu)?.find(button) is { activeInHierarchy: true } found ? found : null;

    public static bool canBePressed(SceneObject? button) =>
        button?.get<Button>() is { enabled: true, interactable: true } && Input.reaches(button);

    /// <summary>In pixels.</summary>
    protected static Vector2 middleOf(SceneObject button) => button.area!.toScreen(button.area.size / 2);

    protected static Vector2 units(float right, float up) => Canvas.toScreen(new Vector2(right, up));
}
