using engine;

namespace client;

/// <summary>On what can be touched of a seat: which one it is.</summary>
public class PlayerInfoScript : Component
{
    public int place { get; set; }
}
