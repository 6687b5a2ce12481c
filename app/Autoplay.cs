using System.Numerics;
using engine;

namespace app;

/// <summary>
/// Plays like somebody without a plan, with real input events: presses whatever button there is, and throws whatever lies
/// on the table upwards, which plays a card of the own hand.
/// </summary>
public sealed class Autoplay(Random chance)
{
    private const double PAUSE_SECONDS = 0.5;
    private const float THROW_UNITS = 300;

    private double nextAt;

    public void start() => Application.frame.add(playOn);
    public void stop() => Application.frame.remove(playOn);

    private void playOn()
    {
        if (Input.isPlaying || Application.seconds < nextAt)
        {
            return;
        }
        nextAt = Application.seconds + PAUSE_SECONDS;
        SceneObject[] things = [.. Scene.roots.SelectMany(playable)];
        if (things.Length == 0)
        {
            return;
        }
        SceneObject thing = things[chance.Next(things.Length)];
        if (thing.area is { } area)
        {
            Input.tap(area.toScreen(area.size / 2));
        }
        else if (Camera.main?.worldToScreen(thing.position) is { Z: > 0 } seen)
        {
            var place = new Vector2(seen.X, seen.Y);
            Input.drag(place, place + Canvas.toScreen(new Vector2(0, THROW_UNITS)));
        }
    }

    private static IEnumerable<SceneObject> playable(SceneObject top)
    {
        if (!top.activeSelf)
        {
            return [];
        }
        bool isPlayable = top.get<Button>() is { enabled: true, interactable: true } || top.get<Collider>() is { enabled: true };
        return top.children.SelectMany(playable).Concat(isPlayable ? [top] : []);
    }
}
