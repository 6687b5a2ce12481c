/*
 * Plugs the puzzle into the general game server: its game type, the serializers of its messages,
 * its missions and the creator of its games. A new message needs its serializer in
 * registerMessages, or the pool won't know it.
 */
using core;

namespace zorvane;

public class ZorvaneRules : GameRules
{
    public override IReadOnlyList<CardModelConfig> gameTypes { get; } = [new ZorvaneModelConfig()];

    /// <summary>
    /// The base ZorvaneMove is registered too, since the serializers of the single moves wrap its
    /// type.
    /// </summary>
    public override void registerMessages(SerializersPool pool) => pool.registerAll(
        new ZorvaneMoveSerializer(pool),
        new ZorvaneTableCardsMoveSerializer(pool),
        new ZorvanePlayCardMoveSerializer(pool),
        new ZorvaneResultMessageSerializer(pool),
        new ZorvaneStatusSerializer(pool),
        new ZorvaneUndoMoveSerializer(pool),
        new ZorvaneModelResultSerializer(pool),
        new ZorvaneTableModelSerializer(pool),
        new ZorvanePlaySequenceSerializer(pool),
        new ZorvaneSetPlaySequenceMoveSerializer(pool),
        new ZorvaneMagicMoveSerializer(pool),
        new ZorvaneDailyMissionsSerializer(pool),
        new MissionZorvaneObjectiveSerializer(pool),
        new ZorvaneDuelUpdateMsgSerializer(pool));

    public override void registerMissions(MissionObjectiveProcessorPool processors, MissionsFactory factory)
    {
        // The creator is filed under the game type and the objective type together. The processor
        // registered below reports the same objective type, 901, through type().
        factory.registerCreator(
            ZorvaneModelConfig.TYPE, DefaultZorvaneObjectiveProcessor.DEFAULT_ZORVANE_OBJECTIVE_TYPE, new ZorvaneDefaultMissionCreator(processors));
        processors.register(new DefaultZorvaneObjectiveProcessor());
    }

    public override ServerGameCreator creatorOf(CardModelConfig type, GlobalUsers users, MessageSender sender, Config config, Timer timer) =>
        new ZorvaneServerGameCreator(type, users, sender, config, timer);
}
