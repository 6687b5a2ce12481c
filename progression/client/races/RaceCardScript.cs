using engine;

namespace client;

/// <summary>On the card of a race's level.</summary>
public class RaceCardScript : Component
{
    public int levelOrderNum { get; set; }
    public bool isLocked { get; set; } = true;
}
