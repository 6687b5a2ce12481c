/*
 * Presents both games to the server as one set of rules, passing registration on to
 * CrazyEightsInitializer.
 */
using core;
using crazy2vs2;

namespace crazyeights;

public class CrazyEightsRules : GameRules
{
    public override IReadOnlyList<CardModelConfig> gameTypes { get; } = [new CrazyEightsModelConfig(), new Crazy2vs2ModelConfig()];
    public override void registerMessages(SerializersPool pool) => CrazyEightsInitializer.registerMessages(pool);

    public override void registerMissions(MissionObjectiveProcessorPool processors, MissionsFactory factory) =>
        CrazyEightsInitializer.registerMissions(processors, factory);

    /// <summary>
    /// One creator class serves both games; the config passed as type makes the difference, so a
    /// further variant needs an entry in gameTypes.
    /// </summary>
    public override ServerGameCreator creatorOf(CardModelConfig type, GlobalUsers users, MessageSender sender, Config config, Timer timer) =>
        new CrazyEightsServerGameCreator(type, users, sender, config, timer);
}
