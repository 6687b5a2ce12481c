using System.Globalization;

namespace client;

/// <summary>One planned notification. The data tells later which one brought the player back.</summary>
public record NotificationResult(string name, string title, string text, TimeSpan delay)
{
    private const char SEPARATOR = ',';
    private const int ID_LENGTH = 8;

    public string id { get; init; } = Guid.NewGuid().ToString()[..ID_LENGTH];

    /// <summary>Minutes.</summary>
    public string delayStr => delay.TotalMinutes.ToString(CultureInfo.InvariantCulture);

    public string data => string.Join(SEPARATOR, name, id, delayStr);

    /// <summary>Null when the text is not the data of a notification.</summary>
    public static NotificationResult? fromCustomData(string data) =>
        data.Split(SEPARATOR) is [var name, var id, var minutes, ..]
        && double.TryParse(minutes, NumberStyles.Float, CultureInfo.InvariantCulture, out double delay)
            ? new NotificationResult(name, "", "", TimeSpan.FromMinutes(delay)) { id = id }
            : null;
}
