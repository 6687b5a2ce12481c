using core;

namespace zorvane;

/// <summary>Grids to be solved.</summary>
public class MissionZorvaneObjective : MissionObjective
{
    public const int TYPE = 836;

    public MissionZorvaneObjective() => type = TYPE;

    public ZorvanePlaySequence playSequence { get; set; } = new();

    public override bool hasVisibleIcon() => false;
}

public class MissionZorvaneObjectiveSerializer(SerializersPool pool) : RecordSerializer<MissionZorvaneObjective>(MissionZorvaneObjective.TYPE, pool,
    new Fields<MissionZorvaneObjective>()
        .wrapped(MissionObjective.OBJECTIVE_TYPE)
        .record(o => o.playSequence, (o, v) => o.playSequence = v, mayBeMissing: true));
