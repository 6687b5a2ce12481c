/*
 * Keeps a reminder's settings as texts in a map and converts them when they are asked for.
 */
using System.Globalization;

namespace core;

/// <summary>The rule of one kind of reminder.</summary>
public class NotificationConfig : Serializable
{
    public const int TYPE = 1000;

    public NotificationConfig() => type = TYPE;

    public string notificationType { get; set; } = "";
    public Dictionary<string, string> parameters { get; set; } = [];
    public List<int> schedule { get; set; } = [];

    /// <summary>
    /// Throws a KeyNotFoundException for an absent name and a FormatException for a text that is no
    /// whole number.
    /// </summary>
    public int intParam(string name) => int.Parse(parameters[name], CultureInfo.InvariantCulture);
    /// <summary>
    /// Just "1" counts as true, so "true" gives false; an absent name throws.
    /// </summary>
    public bool boolParam(string name) => parameters[name] == "1";
}

public class NotificationConfigSerializer(SerializersPool pool)
    : RecordSerializer<NotificationConfig>(NotificationConfig.TYPE, pool, new Fields<NotificationConfig>()
        .text(n => n.notificationType, (n, v) => n.notificationType = v)
        .map(n => n.parameters)
        .numbers(n => n.schedule));
