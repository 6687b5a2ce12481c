using engine;

namespace client;

/// <summary>An object of the table that sounds come from; silent while its table is not in focus.</summary>
public interface AudioCapable
{
    bool muted { get; set; }
    SoundSource? audioSource { get; }
}
