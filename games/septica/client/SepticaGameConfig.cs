/*
 * Tells the client what is particular to the Septica app: its name, config sources, game type,
 * boosters and the entries of the intro.
 */
using core;
using septica;

namespace client;

public class SepticaGameConfig : GameConfig
{
    public override string name => "Septica";
    public override string configUrl => "config/septica-googleplay-v7.json";
    public override string questUrl => "config/septica-quests-v2.config";
    public override string[] supportedGameTypes => [SepticaModelConfig.TYPE];
    public override string gameVersionName => "se";
    public override Booster[] itemsConfig => [Booster.spy(cap: 1), Booster.kick(cap: 2), .. Booster.DRINKS, .. Booster.emojis(cap: 2)];

    /// <summary>
    /// Upright, the intro is split in two: each landscape entry stands in exactly one of the
    /// portrait lists, so a new entry belongs in both layouts.
    /// </summary>
    public override IntroConfig introConfig => new()
    {
        landscape = "quest,q_septica,friend,daily,tour,multi", portraitOffline = "quest,q_septica,daily", portraitOnline = "friend,tour,multi",
    };
}
