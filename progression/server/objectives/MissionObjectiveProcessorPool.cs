namespace core;

/// <summary>The games' objective processors; filled before the server starts.</summary>
public class MissionObjectiveProcessorPool
{
    private static readonly Logger logger = new("MissionObjectiveProcessorPool");

    private readonly Dictionary<int, MissionObjectiveProcessor> processors = [];

    public void register(MissionObjectiveProcessor processor) => processors[processor.type()] = processor;

    public MissionProcessingResult processObjective(MissionObjective objective, CardServerGameModel serverGameModel, Move move) =>
        processorOf(objective).process(objective, serverGameModel, move);

    /// <summary>Null when no game counts for this type.</summary>
    public MissionObjectiveProcessor? findByObjectiveType(int type) => processors.GetValueOrDefault(type);

    private MissionObjectiveProcessor processorOf(MissionObjective objective)
    {
        if (findByObjectiveType(objective.objectiveType) is { } processor)
        {
            return processor;
        }
        string problem = $"objective processor with type {objective.objectiveType} not present";
        logger.e(problem);
        throw new KeyNotFoundException(problem);
    }
}
