using core;

namespace zorvane;

/// <summary>Grids that are played one after the other, and then again from the first.</summary>
public class ZorvanePlaySequence : Serializable
{
    public const int TYPE = 1408;

    public ZorvanePlaySequence() => type = TYPE;

    /// <summary>The grid being played; -1 before the first.</summary>
    public int activeTable { get; set; } = -1;

    public List<ZorvaneTableModel> tables { get; } = [];

    public ZorvaneTableModel currentTable() => tables[activeTable];

    public void activateNextTable() => activeTable = Math.Max(-1, activeTable) + 1 < tables.Count ? Math.Max(-1, activeTable) + 1 : 0;
}

public class ZorvanePlaySequenceSerializer(SerializersPool pool) : RecordSerializer<ZorvanePlaySequence>(ZorvanePlaySequence.TYPE, pool,
    new Fields<ZorvanePlaySequence>()
        .number(s => s.activeTable, (s, v) => s.activeTable = v)
        .records(s => s.tables, '^'));
