using crazy2vs2;
using crazyeights;

namespace client;

public class CrazyEightsGameConfig : GameConfig
{
    public override string gameSpecificFolder => "game_specific/crazy_eights";
    public override string[] supportedGameTypes => [CrazyEightsModelConfig.TYPE, Crazy2vs2ModelConfig.TYPE];
    public override string gameVersionName => "ce";

    // every release puts its own mailbox here: nothing under .example ever exists
    public override string contactAddress => "feedback@crazy-eights.example";

    public override ItemsConfig itemsConfig => new(
        maxNumSpy: 1, maxNumShield: 5, maxNumKick: 2, maxNumSuperWildDrawTwo: 1, maxNumSuperWildColor: 1, maxDraw5: 1,
        maxNumEmoji: 2);
}
