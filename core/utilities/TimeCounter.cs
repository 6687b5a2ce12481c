namespace core;

/// <summary>A source of time for <see cref="Timer"/>.</summary>
public interface TimeCounter
{
    long millis();
    long localMillis();
}
