namespace core;

/// <summary>The games' objective processors; filled before the server starts.</summary>
public class MissionObjectiveProcessorPool
{
    private static readonly Logger logger = new("MissionObjectiveProcessorPool");

    private readonly Dictionary<int, MissionObjectiveProcessor> processors = [];

    /// <summary>Of two for one type, one game's missions would count what the other's ask for.</summary>
    public void register(MissionObjectiveProcessor processor)
    {
        if (!processors.TryAdd(processor.type(), processor))
        {
            throw new InvalidOperationException(FormattableString.Invariant(
                $"Duplicate objective: {processor.type()}, used by {processors[processor.type()]} and {processor}"));
        }
    }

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
