namespace core;

/// <summary>What is shown of somebody at a table, be it a person or a computer player.</summary>
public interface PlayerInfo
{
    string imageId { get; set; }
    string frame { get; set; }
    string animal { get; set; }
    string? name { get; set; }
    int rating { get; }
}
