namespace client;

/// <summary>Pets are shown or not.</summary>
public class AnimalsEnabledLocalMessage : LocalMessage
{
    public const int TYPE = 2010;

    public AnimalsEnabledLocalMessage() => type = TYPE;

    public bool enabled { get; set; }
}
