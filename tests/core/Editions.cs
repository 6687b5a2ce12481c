using client;

namespace tests;

/// <summary>The games as the program knows them, for tests that need any one edition.</summary>
public static class Editions
{
    public static readonly GameConfigs CRAZY_EIGHTS = app.Games.configs("crazy_eights");
}
