namespace client;

/// <summary>A short text for the player, in his language.</summary>
public class UiMessage : LocalMessage
{
    public const int TYPE = 2009;

    public UiMessage() => type = TYPE;

    public UiMessage(string message) : this() => this.message = message;

    public string? message { get; set; }

    /// <summary>The text goes away before its time.</summary>
    public bool isAnswered { get; set; }

    public override bool isImmediate() => true;
}
