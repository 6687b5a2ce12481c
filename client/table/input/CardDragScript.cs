using engine;

namespace client;

/// <summary>On a card's object: which card it shows, and whether it may be played now.</summary>
public class CardDragScript : Component
{
    public string gameType { get; set; } = "";
    public string card { get; set; } = "";
    public bool droppable { get; set; }

    /// <summary>It lies on the table: a tap plays it, and it can't be dragged.</summary>
    public bool isTapped { get; set; }

    /// <summary>A hint points at it.</summary>
    public bool isAdvised { get; set; }
}
