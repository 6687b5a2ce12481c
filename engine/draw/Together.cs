namespace engine;

/// <summary>Everything below its object is seen at once, as soon as the last part of it is made.</summary>
public sealed class Together : Component
{
    private bool wasReady;

    internal bool isReady => wasReady = wasReady || SceneView.prepare(owner);
}
