namespace engine;

/// <summary>How a sound takes part in the mix.</summary>
/// <param name="variations">More than one: there are as many sounds, their names ending in _1, _2 and so on, played in turn with small differences.</param>
/// <param name="musicDown">Decibels by which the music steps back meanwhile.</param>
/// <param name="musicBack">Seconds in which it returns.</param>
/// <param name="isVoice">Breaks off what the same source said last.</param>
public sealed record SoundRole(int variations = 1, float musicDown = 0, float musicBack = 0, bool isVoice = false)
{
    public static readonly SoundRole PLAIN = new();
}
