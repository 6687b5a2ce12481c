using core;
using engine;

namespace client;

/// <summary>On what can be touched of a seat: whose it is.</summary>
public class PlayerInfoScript : Component
{
    public int place { get; set; }
    public PlayerInfo? playerInfo { get; set; }
}
