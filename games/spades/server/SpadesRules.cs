/*
 * Ties spades to the common server code: it names the one game type, and passes registration on to
 * SpadesInitializer and the making of tables to SpadesServerGameCreator.
 */
using core;

namespace spades;

public class SpadesRules : GameRules
{
    /// <summary>
    /// Built once per instance, so callers see the same config object each time.
    /// </summary>
    public override IReadOnlyList<CardModelConfig> gameTypes { get; } = [new SpadesModelConfig()];
    public override void registerMessages(SerializersPool pool) => SpadesInitializer.registerMessages(pool);

    public override void registerMissions(MissionObjectiveProcessorPool processors, MissionsFactory factory) =>
        SpadesInitializer.registerMissions(processors, factory);

    public override ServerGameCreator creatorOf(CardModelConfig type, GlobalUsers users, MessageSender sender, Config config, Timer timer) =>
        new SpadesServerGameCreator(type, users, sender, config, timer);
}
