/*
 * Holds the size limits and the difficulty settings, of which an update touches only the latter.
 */
namespace core;

/// <summary>Sizes of the connection layer and of the game server.</summary>
public class GeneralConfig
{
    public int maxNumberConnections { get; set; }
    public int gameLoopers { get; set; }
    public int numReaderThreads { get; set; }
    public int numWriterThreads { get; set; }
    public int maxUsersInGame { get; set; }
    public int maxCreatedGamesPerUser { get; set; }
    public int maxJoinedGamesPerUser { get; set; }
    public DifficultyConfigs difficultyConfigs { get; set; } = new();

    public void update(GeneralConfig? generalConfig)
    {
        // A null argument changes nothing. The sizes keep their values even if the newer
        // configuration has others, as only the difficulty maps are merged.
        if (generalConfig?.difficultyConfigs is { } newConfigs)
        {
            difficultyConfigs.update(newConfigs);
        }
    }
}
