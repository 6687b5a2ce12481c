using core;
using engine;

namespace client;

/// <summary>On what can be touched of a level: its card, and the lid and base of its chest.</summary>
public class QuestCardScript : Component
{
    public LocalMission? mission { get; set; }
    public LocalMissionStatus? status { get; set; }
    public bool isChest { get; set; }
}
