namespace client;

public static class GameConfigs
{
    public static readonly GameConfig MAIN_GAME_CONFIG = new CrazyEightsGameConfig();
}
