namespace engine;

/// <summary>Shows what somebody says beside the object it is on, for as long as reading takes.</summary>
public sealed class SpeechBubble : Component
{
    /// <summary>Where the bubble hangs, in degrees clockwise from straight above.</summary>
    public float anchorAngle { get; set; }

    /// <summary>Sounds a soft pop when something is said; null for silence.</summary>
    public SoundSource? voice { get; set; }

    public string text { get; private set; } = "";

    public void say(string newText) => text = newText;
}
