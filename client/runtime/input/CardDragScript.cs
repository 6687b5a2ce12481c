using engine;

namespace client;

/// <summary>On a card's object: which card it shows, and whether it may be played now.</summary>
public class CardDragScript : Component
{
    public string gameType { get; set; } = "";
    public string card { get; set; } = "";
    public bool droppable { get; set; }
}
