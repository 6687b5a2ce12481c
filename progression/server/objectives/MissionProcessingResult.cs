namespace core;

/// <summary>What a mission wants of its table after a move.</summary>
public class MissionProcessingResult
{
    /// <summary>The running game can no longer bring the mission forward.</summary>
    public bool finishGame { get; set; }
}
