/*
 * Plugs the game into the shared server: its one game type, the serializers of its moves, answers
 * and status, its missions, and the creator of its tables.
 */
using core;

namespace septica;

public class SepticaRules : GameRules
{
    public override IReadOnlyList<CardModelConfig> gameTypes { get; } = [new SepticaModelConfig()];

    public override void registerMessages(SerializersPool pool) => pool.registerAll(
        new SepticaMoveSerializer(pool),
        new SepticaDoNotPlayMoveSerializer(pool),
        new SepticaDropCardMoveSerializer(pool),
        new SepticaResultMessageSerializer(pool),
        new SepticaStatusSerializer(pool),
        new SepticaModelResultSerializer(pool));

    public override void registerMissions(MissionObjectiveProcessorPool processors, MissionsFactory factory)
    {
        // The mission creator and the processor of a row are registered under the same type, so a
        // new row in ALL gets both.
        foreach (SepticaObjective objective in SepticaObjective.ALL)
        {
            factory.registerCreator(SepticaModelConfig.TYPE, objective.type, new SepticaMissionCreator(processors, objective));
            processors.register(new SepticaObjectiveProcessor(objective));
        }
    }

    public override ServerGameCreator creatorOf(CardModelConfig type, GlobalUsers users, MessageSender sender, Config config, Timer timer) =>
        new SepticaServerGameCreator(type, users, sender, config, timer);
}
