/*
 * Supplies the shared game code with Zorvane's values through overridden properties, from its
 * configuration and quest files to its one game type and the items it sells.
 */
using core;
using zorvane;

namespace client;

public class ZorvaneGameConfig : GameConfig
{
    public override string name => "Zorvane";
    public override string configUrl => "config/zorvane-googleplay-v6.json";
    public override string questUrl => "config/zorvane-quests-v1.config";
    public override string[] supportedGameTypes => [ZorvaneModelConfig.TYPE];
    public override string gameVersionName => "zv";
    public override Booster[] itemsConfig => ZorvaneItems.ALL;

    /// <summary>
    /// Upright, the duel is listed only for online play; landscape names all three at once.
    /// </summary>
    public override IntroConfig introConfig => new() { landscape = "daily,quest,duel", portraitOffline = "daily,quest", portraitOnline = "duel" };

    public override bool availableForDownload => false;
    public override string copyrightYear => "2022";
}
