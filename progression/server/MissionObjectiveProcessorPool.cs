/*
 * Finds the processor for an objective by the number of its type and hands the objective, the game
 * and the move on to it.
 */
namespace core;

/// <summary>The games' objective processors; filled before the server starts.</summary>
public class MissionObjectiveProcessorPool
{
    private static readonly Logger logger = new("MissionObjectiveProcessorPool");

    private readonly Dictionary<int, MissionObjectiveProcessor> processors = [];

    /// <summary>
    /// A second processor of the same type replaces the first.
    /// </summary>
    public void register(MissionObjectiveProcessor processor) => processors[processor.type()] = processor;

    public MissionObjectiveProcessor? findByObjectiveType(int type) => processors.GetValueOrDefault(type);

    public MissionProcessingResult processObjective(MissionObjective objective, CardServerGameModel serverGameModel, Move move)
    {
        if (findByObjectiveType(objective.objectiveType) is { } processor)
        {
            return processor.process(objective, serverGameModel, move);
        }
        // A missing processor is logged and thrown, not skipped, so callers need each objective's
        // type registered beforehand.
        string problem = $"objective processor with type {objective.objectiveType} not present";
        logger.e(problem);
        throw new KeyNotFoundException(problem);
    }
}
