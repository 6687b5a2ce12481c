/*
 * Adds a colour to the common objective, and its serializer wraps the record of MissionObjective
 * ahead of the colour, so that points and target are stored with it.
 */
namespace core;

/// <summary>An objective about one colour.</summary>
public class MissionColorObjective : MissionObjective
{
    public const int TYPE = 820;

    public MissionColorObjective() => type = TYPE;

    public string color { get; set; } = "";
}

public class MissionColorObjectiveSerializer(SerializersPool pool)
    : RecordSerializer<MissionColorObjective>(MissionColorObjective.TYPE, pool, new Fields<MissionColorObjective>()
        .wrapped(MissionObjective.OBJECTIVE_TYPE)
        .text(m => m.color, (m, v) => m.color = v));
