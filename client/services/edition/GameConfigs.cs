namespace client;

public static class GameConfigs
{
    public const string MAIN_GAME = "crazy_eights";

    public static readonly GameConfig MAIN_GAME_CONFIG = new CrazyEightsGameConfig();
}
