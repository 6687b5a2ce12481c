/*
 * Turns the test of the common objective round, so that it is fulfilled from the start and lost by
 * gaining points.
 */
namespace core;

/// <summary>An objective that holds until its target is reached.</summary>
public class MissionLessThanObjective : MissionObjective
{
    public const int TYPE = 826;

    public MissionLessThanObjective() => type = TYPE;

    /// <summary>
    /// With a target of 3, 2 points still complete it, but 3 don't.
    /// </summary>
    public override bool completed(bool secondTry) => !base.completed(secondTry);
    public override bool allowsExtendMatch(bool secondTry) => completed(secondTry);
}

public class MissionLessThanObjectiveSerializer(SerializersPool pool)
    : RecordSerializer<MissionLessThanObjective>(MissionLessThanObjective.TYPE, pool,
        new Fields<MissionLessThanObjective>().wrapped(MissionObjective.OBJECTIVE_TYPE));
