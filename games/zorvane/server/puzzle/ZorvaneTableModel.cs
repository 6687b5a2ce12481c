using core;

namespace zorvane;

/// <summary>One grid as it is stored and sent: its cards row by row.</summary>
public class ZorvaneTableModel : Serializable
{
    public const int TYPE = 1407;

    public ZorvaneTableModel() => type = TYPE;

    public int width { get; set; }
    public int height { get; set; }

    /// <summary>The card that is taken when the grid is laid out.</summary>
    public int firstCardPlace { get; set; }

    public List<string> cards { get; } = [];
}

public class ZorvaneTableModelSerializer(SerializersPool pool) : RecordSerializer<ZorvaneTableModel>(ZorvaneTableModel.TYPE, pool,
    new Fields<ZorvaneTableModel>()
        .number(t => t.width, (t, v) => t.width = v)
        .number(t => t.height, (t, v) => t.height = v)
        .number(t => t.firstCardPlace, (t, v) => t.firstCardPlace = v)
        .texts(t => t.cards));
