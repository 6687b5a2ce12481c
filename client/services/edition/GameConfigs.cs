namespace client;

/// <summary>The editions of the program, by their main game; one of them is built.</summary>
public static class GameConfigs
{
    public const string MAIN_GAME = "crazy_eights";

    public static readonly OrderedDictionary<string, GameConfig> CONFIGS = new() { [MAIN_GAME] = new CrazyEightsGameConfig() };
    public static readonly GameConfig MAIN_GAME_CONFIG = CONFIGS[MAIN_GAME];
}
