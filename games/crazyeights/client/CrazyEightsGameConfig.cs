/*
 * Describes this client to the shared code: its name, configuration paths, supported game types,
 * boosters and intro layout. The members are computed on each read and keep no state.
 */
using core;
using crazy2vs2;
using crazyeights;

namespace client;

public class CrazyEightsGameConfig : GameConfig
{
    public override string name => "Crazy Eights";
    public override string configUrl => "config/crazyeights-googleplay-v9.json";
    public override string questUrl => "config/crazy_eights-quests-v5.config";
    public override string[] supportedGameTypes => [CrazyEightsModelConfig.TYPE, Crazy2vs2ModelConfig.TYPE];
    public override string gameVersionName => "ce";
    public override bool friendsSupported => true;

    /// <summary>
    /// The game's own boosters come first and carry their caps from CrazyEightsItems; the caps
    /// given here concern only the shared ones.
    /// </summary>
    public override Booster[] itemsConfig =>
        [.. CrazyEightsItems.ALL, Booster.spy(cap: 1), Booster.shield(cap: 5), Booster.kick(cap: 2), .. Booster.DRINKS, .. Booster.emojis(cap: 2)];

    public override IntroConfig introConfig => new()
    {
        landscape = "quest,p_crazy_eights,daily", portraitOffline = "quest,p_crazy_eights,daily", portraitOnline = "",
    };
}
