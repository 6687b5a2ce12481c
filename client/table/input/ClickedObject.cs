using engine;

namespace client;

/// <summary>What of the scene lies under the pointer, unless a menu took the press.</summary>
public class ClickedObject
{
    public SceneObject? find() =>
        Pointer.isOverMenu || Camera.main is not { } camera ? null : Picking.pick(camera, Pointer.position);
}
